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

  /** Unticks a line of which something else is out by now. Then the answer is false. */
  compare({ id, quantities }: LentLine<Unit>): boolean {
    const old = this.ticked.get(id)?.quantities;
    const isOther = (unit: Unit) => old && quantities[unit].pending !== old[unit].pending;
    return !(Object.keys(quantities) as Unit[]).some(isOther) || !this.ticked.delete(id);
  }

  /** Puts a line that is listed anew in the place of the ticked one, with what was typed for that. */
  renew(line: LentLine<Unit>): boolean {
    const isSame = this.compare(line);
    const old = this.ticked.get(line.id);
    if (old) {
      for (const unit of Object.keys(line.quantities) as Unit[]) {
        line.quantities[unit].back = old.quantities[unit].back;
      }
      line.typed = old.typed;
      this.ticked.set(line.id, line);
    }
    return isSame;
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
