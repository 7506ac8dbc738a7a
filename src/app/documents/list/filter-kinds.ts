import type { TextKey } from '../../core/texts';
import type { DateBounds } from './date-range';

type Bounds<T> = Record<keyof DateBounds, T>;

/** The days by which a filter narrows, and its words for them. */
export interface FilterKind {
  dateName: TextKey;
  /** What the list that opens the filter calls the first and the last day. */
  keys: Bounds<string>;
  captions: Bounds<TextKey>;
  /** The titles of the day pickers, where they differ from the captions. */
  pickerTitles?: Bounds<TextKey>;
  /** A first day after the last one is refused. */
  isOrdered: boolean;
  /** With `isOrdered`, a day after today is refused too. */
  endsToday: boolean;
  customerSearch: { searchHint: TextKey; none: TextKey };
  /** The list's choices are there again also when it doesn't say that it is narrowed. */
  restoresAlways: boolean;
}

export const BY_CREATION_DATE: FilterKind = {
  dateName: 'Creation Date',
  keys: { from: 'start_date', to: 'end_date' },
  captions: { from: 'From Date', to: 'To Date' },
  isOrdered: true,
  endsToday: true,
  customerSearch: {
    searchHint: 'Search Customer',
    none: 'Searching customer name have not found!',
  },
  restoresAlways: true,
};

export const BY_DUE_DATE: FilterKind = {
  ...BY_CREATION_DATE,
  dateName: 'Due Date',
  keys: { from: 'start_due_date', to: 'end_due_date' },
  endsToday: false,
};
