/** What several services ask about customers, each by its own `get` and so within its own limit. */

import type { Paging } from '../queries';
import type { CustomerTermsAnswer, Id, SuggestionAnswer } from '../records';
import { given } from '../request-fields';
import { SILENT, type RequestService } from '../request-service';

type Get = RequestService['get'];

export function customerList(get: Get) {
  return (page: number, q?: string | null, need_paging?: Paging) =>
    get<SuggestionAnswer>('/customer/select2List.json', {
      type: 'Category',
      page,
      need_paging,
      ...given({ q }),
    });
}

export function customerTerms(get: Get) {
  return (customer_id: Id) =>
    get<CustomerTermsAnswer>('/customer/customerTerms.json', { customer_id }, SILENT);
}
