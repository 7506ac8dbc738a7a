/** What a business tells the one stock form. */

import type { Observable } from 'rxjs';
import type { AnswerEnvelope, GalleryImage, Id } from '../api/records';
import type { Values } from '../api/request-fields';
import type { TextKey } from '../core/texts';
import type { FieldRows } from './fields/entry-field';

export interface EntryTexts {
  addTitle: TextKey;
  editTitle: TextKey;
  /** The third step holds the business's rows, the last one the images. */
  steps: readonly TextKey[];
  /** Asked before the form is left. */
  question: TextKey;
}

/** The fields of the first two steps. */
export type EntrySteps<R> = readonly [FieldRows<R>, FieldRows<R>];

export type EditAnswer = AnswerEnvelope & { gallery_data?: GalleryImage[] };

/** An item while it is entered: its values, its rows and their checks. Drafts know no framework. */
export interface Draft<R, A> {
  /** The entered values, in the order of the post. */
  readonly addStockForm: R;
  /** The id of the stored item; empty until that is taken in. */
  readonly stock_id: Id;
  /** Everything that keeps the user on this step. */
  faults(step: number): TextKey[];
  /** The first fault in the item's rows, which stops the save. */
  rowFault?(): TextKey | undefined;
  /** Takes the stored item in. An answer without it changes nothing. */
  takeIn(answer: A): void;
  /** Removes the stored rows that this form has sent as new ones before, and sends again. */
  removeUnknown?(answer: A): void;
  /** The record of the post, but for the images. */
  posted(): Values;
}

export interface EntryRequests<A> {
  stored: (stock_no: Id) => Observable<A>;
  /** Adds the draft's rows to the record. */
  save: (record: Values) => Observable<AnswerEnvelope>;
}

/** What jewellery and silver post after their values. */
export function closingFields(id: Id, removedIds: readonly Id[]): Values {
  return { default_gallery_id: '', removed_jewellery_stock_ids: removedIds.join(), id };
}
