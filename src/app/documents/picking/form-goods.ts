import type { Observable } from 'rxjs';
import type { LookupKind } from '../../api/queries';
import type { AnswerEnvelope, Id, SuggestionAnswer } from '../../api/records';
import type { PageRef } from '../../core/pages/navigation';
import type { ScanTexts } from './scan-loop';
import type { StockFieldTexts } from './stock-field';

/** What is on the form at the moment when something is picked. */
export interface Picking {
  selected_StockIds: readonly Id[];
  customer_id: Id;
}

/** A page that shows one item, with a way to take it into the form. */
export interface PickPage {
  itemDetail?: object;
  isForAddEdit?: boolean;
  receiptItemDetail?: boolean;
  close: (isPicked?: true) => unknown;
}

/** How goods get onto a form. `R` is an item as the server describes it, `L` the line it becomes. */
export interface FormGoods<L, R> {
  stockField: StockFieldTexts;
  /** A page of the item numbers to choose from. */
  numbers: (page: number, text: string, form: Picking) => Observable<SuggestionAnswer>;
  /** Looks an item up. `record` is undefined when there is none. */
  item: (
    value: Id,
    kind: LookupKind,
    form: Picking,
  ) => Observable<AnswerEnvelope & { record: R | undefined }>;
  /** The page that shows an item chosen by its number. */
  pickPage: PageRef<PickPage>;
  /** The parameter `itemDetail` of that page, where it isn't `{ stock_data: item }`. */
  itemDetail?: (item: R) => object;
  /** Opens the list to pick from. */
  advanceSearch: (form: Picking) => Promise<unknown>;
  takenIn: (item: R) => L;
  /** The code by which a scan finds the line again. */
  codeOf: (line: L) => unknown;
  scanTexts: ScanTexts;
  /** A scan removes a line even if it is locked. */
  scanRemovesLocked?: boolean;
  /** The lines that the document takes from the cart, from the top line to the last. */
  cartLines: () => L[];
  emptyCart: () => void;
}
