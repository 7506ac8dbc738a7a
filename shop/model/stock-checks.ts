import type { Collection } from './collection';
import type { Goods } from './goods';
import type { Item, JewelleryItem } from './items';
import { Refusal, refuse } from './refusal';

/** A check of the shelves. */
interface StockCheckRun {
  id: number;
  name: string;
  description: string;
  /** The run keeps its pieces from being sold or lent until it is finished. */
  isLocked: boolean;
  /** The pieces that were in stock when the run began, by id. */
  pieces: Map<number, JewelleryItem>;
  /** The pieces that were found, in the order of finding. */
  checked: Set<JewelleryItem>;
  isFinished: boolean;
}

/** The checks of the jewellery shelves. They move no goods: they only note what was found. */
export class StockChecks {
  private readonly runs: StockCheckRun[] = [];

  constructor(
    private readonly jewellery: Collection<JewelleryItem>,
    private readonly goods: Goods,
    private readonly newId: () => number,
  ) {}

  /** The pieces that a run would look for if it began now. */
  get inStock(): JewelleryItem[] {
    return this.jewellery.all.filter(piece => this.goods.has(piece, 'stock'));
  }

  /** The runs that are under way, oldest first. */
  get unfinished(): StockCheckRun[] {
    return this.runs.filter(({ isFinished }) => !isFinished);
  }

  begin(given: Pick<StockCheckRun, 'name' | 'description' | 'isLocked'>): StockCheckRun {
    const { name } = given;
    refuse(
      !name && 'Please enter a name for the stock check.',
      this.unfinished.some(run => run.name.toLowerCase() === name.toLowerCase()) &&
        `There is already a stock check "${name}".`,
    );
    const run: StockCheckRun = {
      ...given,
      id: this.newId(),
      pieces: new Map(this.inStock.map(piece => [piece.id, piece])),
      checked: new Set(),
      isFinished: false,
    };
    this.runs.push(run);
    return run;
  }

  /** The run with this id. One that is unknown or finished is refused. */
  running(id: number): StockCheckRun {
    const run = this.runs.find(other => other.id === id);
    if (!run) {
      throw new Refusal('This stock check is not known.');
    }
    refuse(run.isFinished && `The stock check "${run.name}" is finished.`);
    return run;
  }

  /** Marks all of the pieces or, when one is not of the run, none. */
  mark(run: StockCheckRun, ids: number[]): void {
    const found = ids.flatMap(id => run.pieces.get(id) ?? []);
    refuse(
      ids.length === 0 && 'Please select an item.',
      found.length < ids.length && `An item is not part of the stock check "${run.name}".`,
    );
    for (const piece of found) {
      run.checked.add(piece);
    }
  }

  /** The run that keeps an item on its shelf. */
  locking({ id }: Item): StockCheckRun | undefined {
    return this.unfinished.find(({ isLocked, pieces }) => isLocked && pieces.has(id));
  }
}
