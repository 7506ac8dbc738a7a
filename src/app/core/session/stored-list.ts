/** The keys under which the two carts are stored. They end with the session. */
export const JEWELLERY_CART = 'cartItems_JS';
export const GEMS_CART = 'cartItems_Gems';

/** A list in local storage. Every change is stored at once. */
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

  /** Puts the item before all others. */
  add(item: T): void {
    this.items = [item, ...this.items];
  }
}
