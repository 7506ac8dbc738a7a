import type { LentLine } from './lent-line';

/** The ticked lines in the order of ticking, with what is typed for them. They outlast any list. */
export class TickedLines<Unit extends string> {
  private readonly ticked = new Map<number, LentLine<Unit>>();

  get count(): number {
    return this.ticked.size;
  }

  get lines(): LentLine<Unit>[] {
    return [...this.ticked.values()];
  }

  has({ id }: LentLine<Unit>): boolean {
    return this.ticked.has(id);
  }

  toggle(line: LentLine<Unit>): void {
    if (!this.ticked.delete(line.id)) {
      this.ticked.set(line.id, line);
    }
  }

  /**
   * A ticked line that is loaded anew takes the old one's place, with what was typed for that. Where less
   * is out than before, that has come back, and the tick goes.
   */
  renew(line: LentLine<Unit>): void {
    const old = this.ticked.get(line.id);
    if (!old) {
      return;
    }
    const units = Object.keys(line.quantities) as Unit[];
    if (units.some(unit => line.quantities[unit].out < old.quantities[unit].out)) {
      this.ticked.delete(line.id);
    } else {
      for (const unit of units) {
        line.quantities[unit].back = old.quantities[unit].back;
      }
      this.ticked.set(line.id, line);
    }
  }

  clear(): void {
    this.ticked.clear();
  }
}
