import { isEnter } from '../../core/messages/typing';

/** Whether the user can type at this moment. */
export const isTyping = (): boolean => Boolean(document.activeElement?.matches('input, textarea'));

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
  if (isEnter(event)) {
    (event.target as HTMLElement).blur();
  }
}
