import { isEnter, isInField } from '../messages/typing';

/** A hand scanner needs fewer milliseconds for a key, as no person does for so many in a row. */
const QUICKEST_KEY = 30;
const SHORTEST_CODE = 3;
/** A hand scanner never pauses for so many milliseconds within a code, as a person does. */
export const PAUSE = 100;

/** Whether a key may be the first one of a code, or of a word: a blank presses a button. */
export const beginsText = ({ key, ctrlKey, metaKey }: KeyboardEvent): boolean =>
  key.length === 1 && key !== ' ' && !ctrlKey && !metaKey;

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
    const { text } = this;
    if (!isEnter(event) || text.length < SHORTEST_CODE || !this.isQuick(timeStamp)) {
      return undefined;
    }
    this.text = '';
    return text;
  }

  /** Whether the last keys came from a scanner, which may not have read the whole code. */
  isAmid({ timeStamp }: KeyboardEvent): boolean {
    return this.text.length > 1 && this.isQuick(timeStamp);
  }

  private isQuick(timeStamp: number): boolean {
    return timeStamp - this.since < this.text.length * QUICKEST_KEY;
  }
}

/** Finds out what a hand scanner has typed into a field that still had the focus. */
export class CodeInField {
  private readonly keys = new QuickKeys();
  private before = '';

  /** `begins` is called before the first key of what may be a code, `taken` once that is out again. */
  constructor(private readonly tells: { begins?: () => void; taken?: () => void } = {}) {}

  /** Gives the code with its last key, and then takes it out of the field again. */
  hear(field: HTMLInputElement | HTMLTextAreaElement, event: KeyboardEvent): string | undefined {
    const code = this.keys.hear(event, () => {
      this.before = field.value;
      this.tells.begins?.();
    });
    if (code === undefined) {
      return undefined;
    }
    // A search goes on to show what it looks for.
    if (field.type !== 'search') {
      field.value = this.before;
      field.dispatchEvent(new Event('input', { bubbles: true }));
    }
    this.tells.taken?.();
    field.blur();
    return code;
  }
}

/** Keeps the blanks and the Enter of a hand scanner from pressing what was tapped last. */
export function dropStrayKeys(): void {
  const keys = new QuickKeys();
  const hear = (event: KeyboardEvent) => {
    const isOfCode = keys.hear(event) !== undefined || (event.key === ' ' && keys.isAmid(event));
    if (isOfCode && !isInField(document.activeElement)) {
      event.preventDefault();
      event.stopPropagation(); // Who listens for codes does so at the document, too.
    }
  };
  document.addEventListener('keydown', hear, true);
}
