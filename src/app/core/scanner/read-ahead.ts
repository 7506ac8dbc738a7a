import { Injectable } from '@angular/core';
import { isInField } from '../messages/typing';
import { CodeInField, PAUSE } from './code-in-field';

/**
 * What a hand scanner types while the app still deals with the code before: the user reads one piece
 * after the other, and the field for codes isn't there yet.
 */
@Injectable({ providedIn: 'root' })
export class ReadAhead {
  private typed = '';
  private heard?: () => void;
  private isMeant = (): boolean => true;
  private lastKeyAt = 0;
  private listening?: object;
  private readonly inField = new CodeInField();

  /** Whether a whole code is waiting. */
  get hasCode(): boolean {
    return this.typed.includes('\n');
  }

  /** Whether what is read at this moment is for somebody. */
  get isListening(): boolean {
    return this.listening !== undefined && this.isMeant();
  }

  /**
   * Listens until the returned function is called, or somebody else listens, who also gets the codes
   * that wait. Who stops drops them, but for one that is just being read. `heard` tells of every whole
   * code, also of one that went into a field. Keys that aren't `meant` for the listener go their way.
   */
  listen(heard?: () => void, isMeant = () => true): () => void {
    const listening = {};
    this.typed = this.listening ? this.typed : this.begun;
    this.listening = listening;
    this.heard = heard;
    this.isMeant = isMeant;
    document.addEventListener('keydown', this.hear, true);
    return () => {
      if (this.listening === listening) {
        document.removeEventListener('keydown', this.hear, true);
        this.forget();
        this.listening = undefined;
      }
    };
  }

  /** Listens as long as nobody else does. */
  listenMeanwhile(): () => void {
    return this.listening ? () => undefined : this.listen();
  }

  /** Drops the codes that wait. */
  forget(): void {
    this.typed = this.begun;
  }

  /** The beginning of a code that is being read at this moment. */
  private get begun(): string {
    const isOver = performance.now() - this.lastKeyAt > PAUSE;
    return isOver ? '' : this.typed.slice(this.waiting.length);
  }

  /** The whole codes, each with a line's end behind it. */
  private get waiting(): string {
    return this.typed.slice(0, this.typed.lastIndexOf('\n') + 1);
  }

  /** The code that was read first, with a line's end behind it, or the beginning of one. */
  take(): string {
    const [first = ''] = /^.*\n?/.exec(this.typed) ?? [];
    this.typed = this.typed.slice(first.length);
    return first;
  }

  /** Puts a code behind those that wait, unless it was read again meanwhile. */
  putBack(code: string): void {
    if (!`\n${this.typed}`.includes(`\n${code}\n`)) {
      const { typed, waiting } = this;
      this.typed = `${waiting}${code}\n${typed.slice(waiting.length)}`;
    }
  }

  private readonly hear = (event: KeyboardEvent): void => {
    if (!this.isMeant()) {
      return;
    }
    const { key, ctrlKey, metaKey } = event;
    // A key goes where the focus is by now: the scanner's dialog may have taken it.
    const field = document.activeElement;
    if (isInField(field)) {
      this.hearInField(field, event);
      return;
    }
    if (this.heard) {
      this.dropSlow(event);
    }
    this.lastKeyAt = event.timeStamp;
    const isOfCode = key === 'Enter' || key === ' ' ? this.typed !== '' : key.length === 1;
    if (isOfCode && !ctrlKey && !metaKey) {
      this.typed += key === 'Enter' ? '\n' : key;
      event.preventDefault(); // Enter would press the button that has the focus.
      if (key === 'Enter') {
        this.heard?.();
      }
    }
  };

  /** Who types a word beside the search reads no code with it, nor spoils the next one. */
  private dropSlow({ key, timeStamp }: KeyboardEvent): void {
    const { typed, waiting } = this;
    const isSlow = timeStamp - this.lastKeyAt > PAUSE;
    if (isSlow || (key === 'Enter' && typed.length - waiting.length < 2)) {
      this.typed = waiting;
    }
  }

  /** The user reads on while a price or a search still has the focus. The dialog sees to its own field. */
  private hearInField(field: Element | null, event: KeyboardEvent): void {
    const isText = field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement;
    if (isText && !field.closest('scan-page')) {
      const code = this.inField.hear(field, event);
      if (code) {
        this.typed = `${this.waiting}${code}\n`;
        this.heard?.();
      }
    }
  }
}
