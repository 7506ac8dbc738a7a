import { amountOf, rounded } from '../../core/values/numbers';
import type { ReturnLine, ReturnRules } from './return-kind';

/**
 * The lines of a return, in the order in which they were chosen. Rows come and go with every
 * search: a row is ticked while a line has the same sold item, and then it shows that line.
 */
export class ReturnSelection<L extends ReturnLine> {
  private readonly bySold = new Map<string, L>();
  lines: L[] = [];
  /** Whether "UnCheck All" is offered. */
  isNewChecked = false;

  constructor(readonly rules: ReturnRules<L>) {}

  get totalPrice(): number {
    return rounded(this.lines.reduce((sum, line) => sum + amountOf(this.rules.amount(line)), 0));
  }

  lineOf(row: L): L | undefined {
    return this.bySold.get(this.keyOf(row));
  }

  /** Ticks a row or unticks it, which takes a stored line off too; ticked again it is a new one. */
  toggle(row: L): void {
    const line = this.lineOf(row);
    if (line) {
      this.remove(line);
      this.isNewChecked = this.lines.some(({ id }) => !id);
    } else {
      this.rules.ticked?.(row);
      this.set([...this.lines, row]);
      this.isNewChecked = true;
    }
  }

  remove(line: L): void {
    this.set(this.lines.filter(other => other !== line));
  }

  keepStored(): void {
    this.set(this.lines.filter(({ id }) => id));
  }

  set(lines: L[]): void {
    this.lines = lines;
    this.isNewChecked &&= lines.length > 0;
    this.bySold.clear();
    for (const line of lines) {
      this.bySold.set(this.keyOf(line), line);
    }
  }

  /** Offers "UnCheck All" if one of these rows, which the user sees now, is ticked. */
  checkSelectedItems(rows: readonly L[]): void {
    this.isNewChecked = rows.some(row => this.lineOf(row));
  }

  private keyOf(line: L): string {
    return `${this.rules.stockOf(line).id} ${this.rules.saleOf?.(line) ?? ''}`;
  }
}
