/**
 * Runs what the field in use does when it is left. A tap on a button doesn't take the focus away on
 * every phone, and the back button never does.
 */
export function leaveField(): void {
  if (document.activeElement?.matches('input, textarea')) {
    (document.activeElement as HTMLElement).blur();
  }
}

/** The keyboard's "Search" takes the keyboard away. The Enter that takes a composed word doesn't. */
export function leaveSearch(event: Event): void {
  // eslint-disable-next-line @typescript-eslint/no-deprecated -- WebKit tells them apart in no other way.
  if ((event as KeyboardEvent).keyCode === 13) {
    (event.target as HTMLElement).blur();
  }
}
