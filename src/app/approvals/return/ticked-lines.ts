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

  /** A line that is listed anew. A ticked one stays itself: somebody may be typing in its card. */
  listed(line: LentLine<Unit>): LentLine<Unit> {
    const old = this.ticked.get(line.id);
    if (!old) {
      return line;
    }
    const { quantities, typed } = old;
    for (const unit of Object.keys(quantities) as Unit[]) {
      Object.assign(quantities[unit], line.quantities[unit], { back: quantities[unit].back });
    }
    return Object.assign(old, line, { quantities, typed });
  }

  clear(): void {
    this.ticked.clear();
  }
}
