export const MASTERS = [
  'category',
  'sub_category',
  'metal',
  'metal_color',
  'metal_purity',
  'certificate_type',
  'supplier',
  'stone',
  'shape',
  'size',
  'cut',
  'color',
  'quality',
  'origin',
  'fluorescence',
  'treatment',
  'lab',
] as const;
export type MasterName = (typeof MASTERS)[number];
/** What an item is, by the ids of the names that the shop uses for it. */
export type Attributes = Partial<Record<MasterName, number>>;

export interface Master {
  id: number;
  name: string;
}

const alphabet = new Intl.Collator('en', { numeric: true });

/** The lists of names that goods are described with, in the order of the alphabet. */
export class Masters {
  private readonly lists = new Map<MasterName, Master[]>();
  private readonly names = new Map<number, string>();

  constructor(private readonly newId: () => number) {}

  list(master: MasterName): readonly Master[] {
    return this.lists.get(master) ?? [];
  }

  /** The name with this id; null where an item has no such attribute. */
  name(id: number | undefined): string | null {
    return this.names.get(id ?? 0) ?? null;
  }

  /** The id of a typed name. One that the shop doesn't know yet is added. */
  idOf(master: MasterName, typed: string): number | undefined {
    const name = typed.trim();
    if (!name) {
      return undefined;
    }
    const isSame = (entry: Master) => entry.name.toLowerCase() === name.toLowerCase();
    return this.list(master).find(isSame)?.id ?? this.add(master, name);
  }

  attributes(names: Partial<Record<MasterName, string>>): Attributes {
    const masters = Object.keys(names) as MasterName[];
    return Object.fromEntries(
      masters.map(master => [master, this.idOf(master, names[master] ?? '')]),
    );
  }

  private add(master: MasterName, name: string): number {
    const id = this.newId();
    const list = [...this.list(master), { id, name }];
    this.lists.set(
      master,
      list.sort((a, b) => alphabet.compare(a.name, b.name)),
    );
    this.names.set(id, name);
    return id;
  }
}
