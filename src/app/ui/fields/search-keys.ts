import { CodeInField } from '../../core/scanner/code-in-field';
import { leaveSearch } from './leave-field';

/** What Enter does in a search: it takes the keyboard away, or ends a code that a hand scanner reads. */
export class SearchKeys {
  private readonly inField = new CodeInField();

  /** Gives a code with its last key. It takes the place of what stood in the search before. */
  hear(event: KeyboardEvent, field = event.target as HTMLInputElement): string | undefined {
    const isTaken = field !== document.activeElement; // By the page's own scanner.
    const code = this.inField.hear(field, event);
    leaveSearch(event);
    if (isTaken || code === undefined) {
      return undefined;
    }
    field.value = code;
    field.focus(); // The next piece is read at once, in place of this one.
    field.select();
    return code;
  }
}
