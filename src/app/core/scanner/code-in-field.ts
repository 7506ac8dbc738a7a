import { isEnter } from '../messages/typing';

/** A hand scanner needs fewer milliseconds for a key, as no person does for so many in a row. */
const QUICKEST_KEY = 30;
const SHORTEST_CODE = 3;
/** A hand scanner never pauses for so many milliseconds within a code, as a person does. */
export const PAUSE = 100;

/** Finds out what a hand scanner has typed into a field that still had the focus. */
export class CodeInField {
  private text = '';
  private since = 0;
  private until = 0;
  private before = '';

  /** Gives the code with its last key, and then takes it out of the field again. */
  hear(field: HTMLInputElement | HTMLTextAreaElement, event: KeyboardEvent): string | undefined {
    const { key, timeStamp } = event;
    if (key.length === 1) {
      if (timeStamp - this.until > PAUSE) {
        this.text = '';
        this.since = timeStamp;
        this.before = field.value;
      }
      this.text += key;
      this.until = timeStamp;
    }
    const { text, since } = this;
    const isQuick = timeStamp - since < text.length * QUICKEST_KEY;
    if (!isEnter(event) || text.length < SHORTEST_CODE || !isQuick) {
      return undefined;
    }
    this.text = '';
    // A search goes on to show what it looks for.
    if (field.type !== 'search') {
      field.value = this.before;
      field.dispatchEvent(new Event('input', { bubbles: true }));
    }
    field.blur();
    return text;
  }
}
