import type { Customer, SuggestionEntry } from '../../api/records';

/** A customer as the list of customers has him. */
export function entryOf({ id, customer_name, phone_no }: Customer): SuggestionEntry {
  return { id, data_element: customer_name, phone_no: phone_no ?? '' };
}
