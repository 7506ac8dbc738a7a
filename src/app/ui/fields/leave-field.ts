const isField = (element: EventTarget | null): boolean =>
  element instanceof Element && element.matches('input, textarea');

/** Whether the user can type at this moment. */
export const isTyping = (): boolean => isField(document.activeElement);

/** Resolves once no field is in use: what comes unasked before that would take the next keys. */
export async function typingEnds(): Promise<void> {
  for (let isIn = isTyping(); isIn;) {
    const left = await new Promise<FocusEvent>(resolve => {
      document.addEventListener('focusout', resolve, { once: true });
    });
    isIn = isField(left.relatedTarget);
  }
}

/** The code of every key that an input method takes. */
const COMPOSING = 229;

/**
 * Runs what the field in use does when it is left. A tap on a button doesn't take the focus away on
 * every phone, and the back button never does.
 */
export function leaveField(): void {
  if (isTyping()) {
    (document.activeElement as HTMLElement).blur();
  }
}

/** The keyboard's "Search" takes the keyboard away. The Enter that takes a composed word doesn't. */
export function leaveSearch(event: Event): void {
  // eslint-disable-next-line @typescript-eslint/no-deprecated -- WebKit says it in no other way.
  if ((event as KeyboardEvent).keyCode !== COMPOSING) {
    (event.target as HTMLElement).blur();
  }
}
