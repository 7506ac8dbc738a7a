/*
 * Tells the shared quotation endpoints how quotations of gems look in each answer, and adds the
 * list of lots that can be quoted. The shared part hands over the quotation and its lines; the
 * functions here only arrange them.
 */
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import type { GemsQuotationFormLine, GemsQuotationLine } from '../../../src/app/api/gems/documents';
import type { Endpoints } from '../../http/ask';
import { currencyList, namedHeader, partiesOf } from '../../records/documents';
import { gemsRecord } from '../../records/gems';
import { GEMS_LINES, gemsDetail, gemsLine, type PacketLine } from '../documents/gems';
import { forSale, offered } from '../look-ups';
import { listedQuotation, quotationEndpoints } from './quotations';

const at = '/gems_quotation';

export const gemsQuotations: Endpoints = {
  ...quotationEndpoints<PacketLine, GemsAnswers>({
    ...GEMS_LINES,
    at,
    model: 'GemsQuotation',
    item: 'GemsQuotationItem',
    hasSpreadsheet: false,

    list: page => ({
      quotation_invoices: page.map(quotation => ({
        GemsQuotation: listedQuotation(quotation),
        ...partiesOf(quotation),
      })),
    }),

    // The details of the line come after the record of the lot, so on a shared name the quoted
    // value wins: 100 carats quoted show as 100, whatever is in stock.
    view: (ask, quotation, lines) => ({
      quotation_data: {
        GemsQuotation: namedHeader(quotation),
        ...partiesOf(quotation),
        GemsQuotationItem: lines.map((line): GemsQuotationLine => ({
          ...gemsRecord(ask, line.item),
          ...gemsDetail(ask, line),
        })),
      },
    }),

    blank: invoice_no => ({ currency_list: currencyList, invoice_no }),

    // Here the line has a key of its own, which leaves the lot's figures readable beside the
    // quoted ones.
    form: (ask, quotation, lines) => ({
      currency_list: currencyList,
      quotation_data: { GemsQuotation: namedHeader(quotation), ...partiesOf(quotation) },
      stock_data: lines.map((line): GemsQuotationFormLine => ({
        ...gemsRecord(ask, line.item),
        GemsQuotationItem: gemsLine(line),
      })),
    }),
  }),

  // No customer is named, so lots on approval with anybody are offered too.
  [`GET ${at}/toQuotationList.json`]: ({ shop, query }) =>
    offered(shop.gems.all.filter(forSale(shop)), query),
};
