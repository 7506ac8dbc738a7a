import type { Described } from './items';
import { Refusal } from './refusal';

/** The goods or designs of one business: all that the shop ever had. */
export class Collection<T extends Described> {
  private entries = new Map<number, T>();

  /** All entries, newest first. */
  get all(): T[] {
    return [...this.entries.values()].reverse();
  }

  /** Adds an entry, or puts its new state in the old one's place. */
  put(entry: T): T {
    this.entries.set(entry.id, entry);
    return entry;
  }

  /** Adds what the shop had before all the others; the last of them is the oldest. */
  putOldest(entries: T[]): void {
    const older = entries.map((entry): [number, T] => [entry.id, entry]).reverse();
    this.entries = new Map([...older, ...this.entries]);
  }

  find(id: number): T | undefined {
    return this.entries.get(id);
  }

  withId(id: number): T {
    return this.found(this.find(id));
  }

  withNumber(number: string): T {
    return this.found(this.scanned(number));
  }

  /** Finds an entry by its number or barcode; none when the code is not known. */
  scanned(code: string): T | undefined {
    const isMeant = ({ number, barcode }: T) => number === code || barcode === code;
    return code ? this.all.find(isMeant) : undefined;
  }

  private found(entry: T | undefined): T {
    if (!entry) {
      throw new Refusal('This item is not known.');
    }
    return entry;
  }
}
