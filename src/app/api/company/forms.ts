/*
 * Flattens the customer form and the stock check filter into ordered lists of fields, ready to be
 * posted.
 */
import { createFromDataObject, lineFields, pick, type Field } from '../request-fields';
import type {
  ContactPersonRow,
  CustomerTermRow,
  NewCustomer,
  UncheckedStockFilter,
} from './records';

export function customerForm(
  customer: NewCustomer,
  persons: readonly ContactPersonRow[],
  terms: readonly CustomerTermRow[],
): Field[] {
  // Some names change on the way: `name` goes as `person_name`, `days` as `term_days`, `percent`
  // as `amt_percent`. An empty list adds no fields.
  return [
    ...createFromDataObject('Customer', customer),
    ...persons.flatMap(({ name, email_id, phone_no }) =>
      lineFields('ContactPerson', { person_name: name, email_id, phone_no, id: '' }),
    ),
    ...terms.flatMap(({ days, percent }) =>
      lineFields('CustomerTerm', { term_days: days, amt_percent: percent, id: '' }),
    ),
  ];
}

/** Names the pieces that are ticked or listed already, so that the server leaves them out. */
export function uncheckedStockForm(filter: UncheckedStockFilter): Field[] {
  // Ticked ids [4, 9] and loaded ids [9] give three fields of the same name, with 9 twice. A
  // missing list counts as empty.
  return [
    ['jewellery_stock_check_id', filter.stock_check_id],
    ...Object.entries(pick(filter, 'category_id', 'sub_category_id', 'start', 'length')),
    ['general_search', encodeURI(filter.general_search)],
    ...[...(filter.stock_check_Itmes ?? []), ...(filter.stock_loaded_Itmes ?? [])].map<Field>(
      id => ['current_checked_jewellery_stock_ids[]', id],
    ),
  ];
}
