import { isEnter } from '../messages/typing';

/** A hand scanner needs fewer milliseconds for a key, as no person does for so many in a row. */
const QUICKEST_KEY = 30;
const SHORTEST_CODE = 3;
/** A hand scanner never pauses for so many milliseconds within a code, as a person does. */
export const PAUSE = 100;

/** Tells a hand scanner, which types what it reads, from a person. */
class QuickKeys {
  private text = '';
  private since = 0;
  private until = 0;

  /** Gives a code with its last key. `begins` is called before the first key of what may be one. */
  hear(event: KeyboardEvent, begins?: () => void): string | undefined {
    const { key, timeStamp } = event;
    if (key.length === 1) {
      if (timeStamp - this.until > PAUSE) {
        this.text = '';
        this.since = timeStamp;
        begins?.();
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
    return text;
  }
}

/** Finds out what a hand scanner has typed into a field that still had the focus. */
export class CodeInField {
  private readonly keys = new QuickKeys();
  private before = '';

  /** Gives the code with its last key, and then takes it out of the field again. */
  hear(field: HTMLInputElement | HTMLTextAreaElement, event: KeyboardEvent): string | undefined {
    const code = this.keys.hear(event, () => (this.before = field.value));
    if (code === undefined) {
      return undefined;
    }
    // A search goes on to show what it looks for.
    if (field.type !== 'search') {
      field.value = this.before;
      field.dispatchEvent(new Event('input', { bubbles: true }));
    }
    field.blur();
    return code;
  }
}

/** Keeps a hand scanner's Enter from pressing the button that has the focus. */
export function dropStrayEnter(): void {
  const keys = new QuickKeys();
  document.addEventListener('keydown', event => {
    if (keys.hear(event) && document.activeElement?.matches('button, ion-button, a')) {
      event.preventDefault();
    }
  });
}
