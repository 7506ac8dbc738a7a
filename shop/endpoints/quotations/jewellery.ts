/*
 * Tells the shared quotation endpoints how quotations of jewellery look in each answer, and adds
 * two look-ups for the form: the numbers to choose from and the piece then picked or scanned. Both
 * look-ups pass through the same `forSale` test, so a piece that is offered can also be fetched.
 */
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { JewelleryQuotationFormLine } from '../../../src/app/api/jewellery/documents';
import type { Endpoints } from '../../http/ask';
import { linesTotal } from '../../model/documents';
import { currencyList, namedHeader, partiesOf } from '../../records/documents';
import { jewelleryRecord } from '../../records/jewellery';
import {
  JEWELLERY_LINES,
  jewelleryDetail,
  jewelleryLine,
  type PieceLine,
} from '../documents/jewellery';
import { forSale, lookedUp, offered } from '../look-ups';
import { listedQuotation, quotationEndpoints } from './quotations';

/**
 * Both the shared endpoints and the look-ups below build their paths from this.
 */
const at = '/jewellery_quotation';

export const jewelleryQuotations: Endpoints = {
  ...quotationEndpoints<PieceLine, JewelleryAnswers>({
    ...JEWELLERY_LINES,
    at,
    model: 'JewelleryQuotation',
    item: 'JewelleryQuotationItem',
    hasSpreadsheet: true,

    // The amount is added up from the lines for each listed quotation, so it follows them when
    // they change.
    list: page => ({
      quotation_invoices: page.map(quotation => ({
        JewelleryQuotation: {
          ...listedQuotation(quotation),
          quotation_amount: linesTotal(quotation.lines),
        },
        ...partiesOf(quotation),
      })),
    }),

    view: (ask, quotation, lines) => ({
      quotation_invoice_data: {
        JewelleryQuotation: namedHeader(quotation),
        ...partiesOf(quotation),
        JewelleryQuotationItem: lines.map(line => jewelleryDetail(ask, quotation, line)),
      },
    }),

    blank: default_invoice_no => ({ currency_list: currencyList, default_invoice_no }),

    // The piece's record and the quoted line stay apart, so the form can show the stock price
    // beside the quoted one.
    form: (ask, quotation, lines) => ({
      currency_list: currencyList,
      quotation_issue_data: { JewelleryQuotation: namedHeader(quotation), ...partiesOf(quotation) },
      stock_data: lines.map((line): JewelleryQuotationFormLine => ({
        ...jewelleryRecord(ask, line.item),
        JewelleryQuotationItem: jewelleryLine(ask, quotation, line),
      })),
    }),
  }),

  [`GET ${at}/toQuotationList.json`]: ({ shop, query }) =>
    offered(shop.jewellery.all.filter(forSale(shop)), query),

  // A list of one piece or none: a sold or unknown one gives an empty list and no refusal.
  [`GET ${at}/stockDetail.json`]: (ask): JewelleryAnswers['getQuotationItemDetail'] => ({
    stock_data: lookedUp(ask.shop.jewellery, ask.query, 'stock_id')
      .filter(forSale(ask.shop))
      .map(item => jewelleryRecord(ask, item)),
  }),
};
