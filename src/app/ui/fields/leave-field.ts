/** Something can be typed at this moment. */
export function isTyping(): boolean {
  return document.activeElement?.matches('input, textarea') ?? false;
}

/**
 * Runs what the field in use does when it is left. A tap on a button doesn't take the focus away on
 * every phone, and the back button never does.
 */
export function leaveField(): void {
  if (isTyping()) {
    (document.activeElement as HTMLElement).blur();
  }
}
