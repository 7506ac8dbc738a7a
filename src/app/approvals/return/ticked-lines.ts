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
   * Puts a line that is loaded anew in the place of the ticked one, with what was typed for that.
   * Where something else is out by now the line is unticked, and the answer is false.
   */
  renew(line: LentLine<Unit>): boolean {
    const old = this.ticked.get(line.id);
    const units = Object.keys(line.quantities) as Unit[];
    if (!old) {
      return true;
    }
    if (units.some(unit => line.quantities[unit].pending !== old.quantities[unit].pending)) {
      this.ticked.delete(line.id);
      return false;
    }
    for (const unit of units) {
      line.quantities[unit].back = old.quantities[unit].back;
    }
    line.typed = old.typed;
    this.ticked.set(line.id, line);
    return true;
  }

  drop(lines: readonly LentLine<Unit>[]): void {
    for (const { id } of lines) {
      this.ticked.delete(id);
    }
  }

  clear(): void {
    this.ticked.clear();
  }
}
