/** Windows of the user and questions. None stays behind while what lies beneath it goes. */
export const WINDOWS = 'ion-modal, ion-alert, ion-popover, ion-action-sheet';

const closing = new WeakSet<EventTarget>();
for (const kind of ['Modal', 'Alert', 'Popover', 'ActionSheet']) {
  document.addEventListener(
    `ion${kind}WillPresent`,
    ({ target }) => target && closing.delete(target),
  );
  document.addEventListener(`ion${kind}WillDismiss`, ({ target }) => target && closing.add(target));
}

const shownSince = new WeakMap<EventTarget, number>();
document.addEventListener('ionToastWillPresent', ({ target }) => {
  shownSince.set(target as Element, performance.now());
});

/** Whether a notice had come too late for anybody to have read it by that time. */
export const isUnread = (overlay: Element, at: number): boolean =>
  at - (shownSince.get(overlay) ?? 0) < 1000;

/** The open overlays of this kind, newest first. */
export const openOverlays = <E extends HTMLElement = HTMLIonModalElement>(kind: string): E[] =>
  [...document.querySelectorAll<E>(`:is(${kind}):not(.overlay-hidden)`)].reverse();

/** Whether the overlay lies above the page, which may lie in one itself. The newest comes last. */
export const isAbove = (overlay: HTMLElement, page: HTMLElement): boolean =>
  page.compareDocumentPosition(overlay) === Node.DOCUMENT_POSITION_FOLLOWING;

/** Whether the user has opened something above the page. A closing window is as good as gone. */
export const isCovered = (page: HTMLElement, kind = WINDOWS): boolean =>
  openOverlays(kind).some(overlay => isAbove(overlay, page) && !closing.has(overlay));

/** Resolves once the user has read what the app has told by itself above the page. */
export async function messagesRead(page: HTMLElement): Promise<void> {
  const messages = openOverlays<HTMLIonAlertElement>('ion-alert').filter(
    alert => isAbove(alert, page) && !closing.has(alert) && alert.buttons.length === 1,
  );
  for (const alert of messages) {
    await alert.onWillDismiss();
    closing.add(alert); // The document hears of it only after this.
  }
}

/** Whether the page, or a button, lies in a window that closes. */
export const isClosing = (place: Element): boolean =>
  closing.has(place.closest('ion-modal, ion-popover') ?? place);

/** Resolves once no window is on its way out. */
export async function windowsSettled(): Promise<void> {
  const going = openOverlays(WINDOWS).filter(overlay => closing.has(overlay));
  await Promise.all(going.map(overlay => overlay.onDidDismiss()));
}
