/** The keys under which the two carts are stored. They end with the session. */
export const JEWELLERY_CART = 'cartItems_JS';
export const GEMS_CART = 'cartItems_Gems';

/** A list in local storage, newest entry first. Every change is stored at once. */
export class StoredList<T> {
  /** `read` makes stored entries usable; without it they are taken as they were stored. */
  constructor(
    private readonly storageKey: string,
    private readonly read = (stored: unknown[]) => stored as T[],
  ) {}

  /** The entries. What can't be read as a list is an empty one. */
  get items(): T[] {
    try {
      const stored: unknown = JSON.parse(localStorage.getItem(this.storageKey) ?? '[]');
      return Array.isArray(stored) ? this.read(stored.filter(item => item !== null)) : [];
    } catch {
      return [];
    }
  }

  set items(items: T[]) {
    localStorage.setItem(this.storageKey, JSON.stringify(items));
  }

  add(item: T): void {
    this.items = [item, ...this.items];
  }

  remove(matches: (item: T) => boolean): void {
    const items = this.items;
    const index = items.findIndex(matches);
    if (index >= 0) {
      this.items = items.toSpliced(index, 1);
    }
  }

  /** Replaces an entry. An index outside the list changes nothing. */
  update(index: number, item: T): void {
    const items = this.items;
    if (index in items) {
      this.items = items.with(index, item);
    }
  }
}
