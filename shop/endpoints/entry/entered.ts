import type { Fields } from '../../http/sent';
import { refuse } from '../../model/refusal';

/**
 * Reads a stock form, and collects what is wrong with it, so that the user hears all of it at once.
 * `label` is what the form calls the field.
 */
export class Entered {
  constructor(
    readonly sent: Fields,
    private readonly faults = new Set<string>(),
  ) {}

  /** Reads a row of the same form. */
  row(sent: Fields): Entered {
    return new Entered(sent, this.faults);
  }

  /** The text of a field; null for a blank. */
  text(name: string): string | null {
    return this.sent.text(name) || null;
  }

  required(name: string, label: string): string {
    this.note(!this.text(name) && `${label} is required.`);
    return this.sent.text(name);
  }

  /** The number in a field; null for a blank. */
  figure(name: string, label: string): number | null {
    if (!this.text(name)) {
      return null;
    }
    const figure = Number(this.text(name));
    this.note(!Number.isFinite(figure) && `${label} is not a number.`);
    this.note(figure < 0 && `${label} can't be below 0.`);
    return figure;
  }

  requiredFigure(name: string, label: string): number {
    this.required(name, label);
    return this.figure(name, label) ?? 0;
  }

  /** A figure that an item has to have, or no list of the stock would show it. */
  quantity(name: string, label: string): number {
    const figure = this.requiredFigure(name, label);
    this.note(
      this.text(name) !== null && figure >= 0 && figure < 0.001 && `${label} must be above 0.`,
    );
    return figure;
  }

  pieces(name: string, label: string): number | null {
    const pieces = this.figure(name, label);
    this.note((pieces ?? 0) % 1 > 0 && `${label} must be a whole number.`);
    return pieces;
  }

  note(fault: string | false): void {
    if (fault) {
      this.faults.add(fault);
    }
  }

  /** Refuses the form if anything is wrong, before anything changes. */
  refuseFaults(): void {
    refuse(...this.faults);
  }
}
