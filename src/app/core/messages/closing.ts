type Overlay = HTMLIonAlertElement | HTMLIonToastElement;

const closing = new WeakSet<Overlay>();

/**
 * Resolves when an alert or toast begins to go; call it before the overlay is presented. A button
 * counts from its tap, though the framework lets the entry play to its end first.
 */
export async function beginsToClose(overlay: Overlay): Promise<void> {
  await new Promise(resolve => {
    void overlay.onWillDismiss().then(resolve);
    overlay.addEventListener('click', ({ target }) => {
      if (target instanceof Element && target.closest('.alert-button')) {
        resolve(target);
      }
    });
  });
  closing.add(overlay);
}

/** Whether an alert or toast fades, or is gone. */
export function isClosing(overlay: Overlay): boolean {
  return closing.has(overlay);
}
