import { Refusal } from '../model/refusal';

/** Values that the app sent: all travel as texts, and each is read once, as what it should be. */
export class Fields {
  protected readonly values = new Map<string, string>();

  set(name: string, value: string): void {
    this.values.set(name, value);
  }

  has(name: string): boolean {
    return this.values.has(name);
  }

  /** All fields by name, as they came. */
  all(): Record<string, string> {
    return Object.fromEntries(this.values);
  }

  /** Whether anything is typed. The forms also send their blank rows, a stored one with its id. */
  get isFilled(): boolean {
    return Object.keys(this.all()).some(name => name !== 'id' && this.text(name));
  }

  /** The text of a field, without blanks at its ends; the empty text when nothing came. */
  text(name: string): string {
    return this.values.get(name)?.trim() ?? '';
  }

  /** The number in a field; 0 when nothing came. What isn't a number is refused. */
  number(name: string): number {
    const value = Number(this.text(name));
    if (!Number.isFinite(value)) {
      throw new Refusal(`${name}: "${this.text(name)}" is not a number.`);
    }
    return value;
  }

  /** The ids in a comma list; none when nothing came. */
  ids(name: string): number[] {
    return this.texts(name).map(Number);
  }

  texts(name: string): string[] {
    return this.text(name).split(',').filter(Boolean);
  }

  /** The day in a field, as 2024-03-05. The app also writes 2024-3-05. */
  day(name: string): string {
    const text = this.text(name);
    if (!text) {
      return '';
    }
    const [, year = '', month = '', day = ''] = /^(\d{4})-(\d{1,2})-(\d{1,2})$/.exec(text) ?? [];
    const written = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;
    const time = Date.parse(written);
    // 31 February would be read as a day in March.
    if (Number.isNaN(time) || !new Date(time).toISOString().startsWith(written)) {
      throw new Refusal(`${name}: "${text}" is not a date.`);
    }
    return written;
  }

  isSet(name: string): boolean {
    return ['1', 'true', 'yes'].includes(this.text(name).toLowerCase());
  }
}

/**
 * What came with a request, in its query or its form. "date" is a field of its own, "Sale[date]"
 * belongs to the record Sale. "Item[price][3]", "Item[3][price]" and "Item[price][]" belong to
 * lines: the empty brackets stand for the next line that has no price yet.
 */
export class Sent extends Fields {
  private readonly records = new Map<string, Fields>();
  private readonly lists = new Map<string, string[]>();
  private readonly rows = new Map<string, Map<number, Fields>>();

  constructor(pairs: Iterable<[string, unknown]>) {
    super();
    for (const [name, value] of pairs) {
      this.take(name, String(value));
    }
  }

  /** The header of a document or a form: `record('JewellerySale').text('remarks')`. */
  record(model: string): Fields {
    return entry(this.records, model, () => new Fields());
  }

  /** The lines of a document, in their order. */
  lines(model: string): Fields[] {
    return [...(this.rows.get(model) ?? [])].sort(([a], [b]) => a - b).map(([, line]) => line);
  }

  /** The values of a name that was sent several times, as "ids[]". */
  list(name: string): string[] {
    return this.lists.get(name) ?? [];
  }

  private take(name: string, value: string): void {
    const [, model = name, first, second] =
      /^([^[]+)(?:\[(.*?)\])?(?:\[(.*?)\])?$/.exec(name) ?? [];
    if (first === undefined) {
      this.set(model, value);
    } else if (first === '') {
      entry(this.lists, model, () => []).push(value);
    } else if (second === undefined) {
      this.record(model).set(first, value);
    } else {
      this.takeLine(model, /^\d+$/.test(first) ? [second, first] : [first, second], value);
    }
  }

  private takeLine(model: string, [field, place]: [string, string], value: string): void {
    const rows = entry(this.rows, model, () => new Map<number, Fields>());
    let number = Number(place);
    while (place === '' && rows.get(number)?.has(field)) {
      number++;
    }
    entry(rows, number, () => new Fields()).set(field, value);
  }
}

function entry<K, V>(map: Map<K, V>, key: K, make: () => V): V {
  const found = map.get(key) ?? make();
  map.set(key, found);
  return found;
}
