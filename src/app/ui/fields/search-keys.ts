import { CodeInField } from '../../core/scanner/code-in-field';
import { leaveSearch } from './leave-field';

/** What Enter does in a search: it takes the keyboard away, or ends a code that a hand scanner reads. */
export class SearchKeys {
  private readonly inField = new CodeInField();

  /** Gives a code with its last key. It takes the place of what stood in the search before. */
  hear(event: KeyboardEvent): string | undefined {
    const field = event.target as HTMLInputElement;
    const isTaken = field !== document.activeElement; // By the page's own scanner.
    const code = this.inField.hear(field, event);
    leaveSearch(event);
    if (isTaken || code === undefined) {
      return undefined;
    }
    field.focus(); // The next piece is read at once.
    field.select();
    return code;
  }
}
