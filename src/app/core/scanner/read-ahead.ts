import { Injectable } from '@angular/core';

/**
 * What a hand scanner types while the app still deals with the code before: the user reads one piece
 * after the other, and the field for codes isn't there yet.
 */
@Injectable({ providedIn: 'root' })
export class ReadAhead {
  private typed = '';
  private heard?: () => void;

  /** Whether a whole code is waiting. */
  get hasCode(): boolean {
    return this.typed.includes('\n');
  }

  /**
   * Listens until the returned function is called. What nobody has taken by then is dropped. `heard`
   * tells of every whole code.
   */
  listen(heard?: () => void): () => void {
    this.typed = '';
    this.heard = heard;
    document.addEventListener('keydown', this.hear, true);
    return () => {
      document.removeEventListener('keydown', this.hear, true);
      this.typed = '';
    };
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
      const end = this.typed.lastIndexOf('\n') + 1;
      this.typed = `${this.typed.slice(0, end)}${code}\n${this.typed.slice(end)}`;
    }
  }

  private readonly hear = (event: KeyboardEvent): void => {
    const { key, target, ctrlKey, metaKey } = event;
    const isInField = target instanceof Element && target.matches('input, textarea');
    const isOfCode = key === 'Enter' || key === ' ' ? this.typed !== '' : key.length === 1;
    if (isOfCode && !isInField && !ctrlKey && !metaKey) {
      this.typed += key === 'Enter' ? '\n' : key;
      event.preventDefault(); // Enter would press the button that has the focus.
      if (key === 'Enter') {
        this.heard?.();
      }
    }
  };
}
