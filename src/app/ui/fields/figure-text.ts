import { figureFor, isFigure } from '../../core/values/typed';

/**
 * Keeps the text of a number field a figure, whatever is typed, pasted or composed there: the
 * framework and the page hear of nothing else. `refuse` tells of a whole text that is none.
 */
export class FigureText {
  /** The text before and after what is put in, and what that takes the place of. */
  private place = { before: '', replaced: '', after: '' };
  private isComposing = false;
  /** The text that is being composed is no figure yet, and nobody has heard of it. */
  private isHeldBack = false;

  constructor(
    field: HTMLElement,
    private readonly refuse: () => void,
  ) {
    const on = (type: string, act: (input: HTMLInputElement, event: Event) => void) => {
      // Captured, so that this listener is the first to hear of an event.
      field.addEventListener(
        type,
        event => {
          act(event.target as HTMLInputElement, event);
        },
        true,
      );
    };
    on('beforeinput', (input, event) => {
      if (!this.isComposing) {
        this.notePlace(input);
        this.keepOut(event as InputEvent);
      }
    });
    on('input', this.putRight.bind(this));
    on('blur', finish);
    on('compositionstart', input => {
      this.notePlace(input);
      this.isComposing = true;
    });
    // Heard last: the framework takes in nothing until it has heard of the end itself.
    field.addEventListener('compositionend', ({ target }) => {
      this.isComposing = false;
      if (this.isHeldBack) {
        target?.dispatchEvent(new InputEvent('input', { bubbles: true }));
      }
    });
  }

  private notePlace({ value, selectionStart, selectionEnd }: HTMLInputElement): void {
    const [start, end] = [selectionStart ?? value.length, selectionEnd ?? value.length];
    this.place = {
      before: value.slice(0, start),
      replaced: value.slice(start, end),
      after: value.slice(end),
    };
  }

  private keepOut(event: InputEvent): void {
    const { data } = event;
    if (data && this.read(data) === undefined) {
      event.preventDefault();
    }
  }

  /** Puts right what could not be kept out, such as "1,250" at once, or any composition. */
  private putRight(input: HTMLInputElement, event: Event): void {
    this.isHeldBack = !isFigure(input.value);
    if (!this.isHeldBack) {
      return;
    }
    if (this.isComposing) {
      event.stopImmediatePropagation();
      return;
    }
    const { value } = input;
    const { before, replaced, after } = this.placeIn(value);
    const typed = value.slice(before.length, value.length - after.length);
    const figure = this.read(typed) ?? replaced;
    input.value = before + figure + after;
    const caret = before.length + figure.length;
    input.setSelectionRange(caret, caret);
    this.isHeldBack = false;
  }

  /** Where the new text stands. A keyboard that corrects earlier text has changed the whole. */
  private placeIn(value: string) {
    const { before, replaced, after } = this.place;
    const isAround =
      value.length >= before.length + after.length &&
      value.startsWith(before) &&
      value.endsWith(after);
    return isAround
      ? this.place
      : (this.place = { before: '', replaced: before + replaced + after, after: '' });
  }

  private read(typed: string): string | undefined {
    const { before, after } = this.place;
    const figure = figureFor(typed, [before, after]);
    if (figure === undefined && typed.length > 1) {
      this.refuse();
    }
    return figure;
  }
}

/** Takes off what leads on to no digit: "12." is 12, and "." nothing. */
function finish(input: HTMLInputElement): void {
  const figure = input.value.replace(/[-.]+$/, '');
  if (figure !== input.value) {
    input.value = figure;
    input.dispatchEvent(new InputEvent('input', { bubbles: true }));
  }
}
