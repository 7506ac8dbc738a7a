import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { JewelleryQuotationFormLine } from '../../../src/app/api/jewellery/documents';
import type { Endpoints } from '../../http/ask';
import { jewelleryRecord } from '../../records/jewellery';
import { JEWELLERY_LINES, jewelleryLine } from '../documents/jewellery';
import { forSale, lookedUp, offered } from '../look-ups';
import { JEWELS_NAMES, quotationEndpoints } from './quotations';

const at = '/jewellery_quotation';

export const jewelleryQuotations: Endpoints = {
  ...quotationEndpoints({
    ...JEWELLERY_LINES,
    at,
    model: 'JewelleryQuotation',
    item: 'JewelleryQuotationItem',
    names: JEWELS_NAMES,
    hasSpreadsheet: true,
    form: (ask, quotation, line): JewelleryQuotationFormLine => ({
      ...jewelleryRecord(ask, line.item),
      JewelleryQuotationItem: jewelleryLine(ask, quotation, line),
    }),
  }),

  [`GET ${at}/toQuotationList.json`]: ({ shop, query }) =>
    offered(shop.jewellery.all.filter(forSale(shop)), query),

  [`GET ${at}/stockDetail.json`]: (ask): JewelleryAnswers['getQuotationItemDetail'] => ({
    stock_data: lookedUp(ask.shop.jewellery, ask.query, 'stock_id')
      .filter(forSale(ask.shop))
      .map(item => jewelleryRecord(ask, item)),
  }),
};
