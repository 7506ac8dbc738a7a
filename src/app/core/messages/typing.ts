export const isInField = (target: EventTarget | null): boolean =>
  target instanceof Element &&
  target.closest('ion-input, ion-textarea, input:not([type=checkbox], [type=radio])') !== null;

/** The Enter that takes a composed word has another code. */
export function isEnter(event: Event): boolean {
  // eslint-disable-next-line @typescript-eslint/no-deprecated -- WebKit says it in no other way.
  return (event as KeyboardEvent).keyCode === 13;
}
