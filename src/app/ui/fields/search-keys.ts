import { CodeInField } from '../../core/scanner/code-in-field';
import { leaveSearch } from './leave-field';

/** What Enter does in a search: it takes the keyboard away, or ends a code that a hand scanner reads. */
export class SearchKeys {
  private readonly inField = new CodeInField();

  /** Gives a code with its last key. It takes the place of what stood in the search before. */
  hear(event: KeyboardEvent): string | undefined {
    const { target } = event;
    const isTaken = target !== document.activeElement; // By the page's own scanner.
    const code = target instanceof HTMLInputElement ? this.inField.hear(target, event) : undefined;
    leaveSearch(event);
    return isTaken ? undefined : code;
  }
}
