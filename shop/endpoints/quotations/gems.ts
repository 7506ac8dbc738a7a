import type { GemsQuotationFormLine, GemsQuotationLine } from '../../../src/app/api/gems/documents';
import type { Endpoints } from '../../http/ask';
import { gemsRecord } from '../../records/gems';
import { GEMS_LINES, gemsDetail, gemsLine } from '../documents/gems';
import { forSale, offered } from '../look-ups';
import { quotationEndpoints } from './quotations';

const at = '/gems_quotation';

export const gemsQuotations: Endpoints = {
  ...quotationEndpoints({
    ...GEMS_LINES,
    at,
    model: 'GemsQuotation',
    item: 'GemsQuotationItem',
    names: {
      amount: 'total_price',
      nextNumber: 'invoice_no',
      viewed: 'quotation_data',
      stored: 'quotation_data',
      storedLines: 'stock_data',
    },
    hasSpreadsheet: false,

    detail: (ask, _quotation, line): GemsQuotationLine => ({
      ...gemsRecord(ask, line.item),
      ...gemsDetail(ask, line),
    }),

    form: (ask, _quotation, line): GemsQuotationFormLine => ({
      ...gemsRecord(ask, line.item),
      GemsQuotationItem: gemsLine(line),
    }),
  }),

  [`GET ${at}/toQuotationList.json`]: ({ shop, query }) =>
    offered(shop.gems.all.filter(forSale(shop)), query),
};
