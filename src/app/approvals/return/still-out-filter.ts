import type { FilterKind } from '../../documents/list/filter-kinds';

/** How the filters of all three return lists search their customers. */
export const CUSTOMER_SEARCH: FilterKind['customerSearch'] = {
  searchHint: 'Search customer name',
  none: 'Customer name not found!',
};

/** Narrows the silver or gems that are still out. */
export const STILL_OUT_FILTER: FilterKind = {
  dateName: 'Due Date',
  keys: { from: 'due_date_start', to: 'due_date_end' },
  captions: { from: 'From', to: 'To' },
  pickerTitles: { from: 'Creation Date From', to: 'Creation Date To' },
  isOrdered: false,
  endsToday: false,
  customerSearch: CUSTOMER_SEARCH,
  restoresAlways: false,
};
