/*
 * Answers the requests about silver quotations, whose lines name a design and not a piece of
 * stock. The object given to `quotationEndpoints` turns posted lines into document lines and saved
 * quotations into the answers for list, view, form and spreadsheet. Four look-ups under the same
 * path are added to those endpoints and bring the designs or the stock from which a quotation is
 * filled. Designs go out through `designRecord` in the form, the view and the look-ups alike, so a
 * change to it shows in all of these.
 */
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import type {
  SilverQuotationFormLine,
  SilverQuotationLine,
} from '../../../src/app/api/silver/documents';
import type { Ask, Endpoints } from '../../http/ask';
import { isWithin, pageOf } from '../../http/lists';
import { linesTotal, type DocumentLine, type ShopDocument } from '../../model/documents';
import type { SilverDesign } from '../../model/items';
import { Refusal } from '../../model/refusal';
import { currencyList, lineStatus, namedHeader, partiesOf, STATES } from '../../records/documents';
import { designRecord, silverWithThumbs } from '../../records/silver';
import { STATUS_LABELS } from '../../records/status';
import { postedSilver, SILVER_COLUMNS, silverLine, silverRow } from '../documents/silver';
import { lookedUp, offered } from '../look-ups';
import { highest, narrowedJewels } from '../stock/narrowed';
import { listedQuotation, quotationEndpoints } from './quotations';

/**
 * A plain line may come without a design, as `isOwn` allows for. Here it is required, so the
 * functions below read `line.design` without a check.
 */
type DesignLine = DocumentLine & { design: SilverDesign };

const at = '/sj/quotation';

/** Silver is quoted by its designs, whatever there is of them in stock. */
export const silverQuotations: Endpoints = {
  ...quotationEndpoints<DesignLine, SilverAnswers>({
    business: 'silver',
    at,
    model: 'SilverJewelleryQuotation',
    item: 'SilverJewelleryQuotationItem',
    hasSpreadsheet: true,
    isOwn: (line): line is DesignLine => line.design !== undefined,

    // The design is checked as text before its number is looked up, so an item sent without one is
    // refused in words the user understands. `design` stands after the spread and so wins over a
    // field of that name from `postedSilver`.
    read: (shop, sent) => {
      if (!sent.text('design_id')) {
        throw new Refusal('An item without a design cannot be quoted.');
      }
      const design = shop.designs.withId(sent.number('design_id'));
      return { ...postedSilver(sent, 'total_price'), design };
    },

    list: page => ({
      quotation_invoices: page.map(quotation => ({
        SilverJewelleryQuotation: {
          ...listedQuotation(quotation),
          quotation_amount: linesTotal(quotation.lines),
        },
        ...partiesOf(quotation),
      })),
    }),

    // Each item is the line itself with a few fields of its design added, while `form` nests the
    // line inside the full record of the design.
    view: (ask, quotation, lines) => ({
      quotation_invoice_data: {
        SilverJewelleryQuotation: namedHeader(quotation),
        ...partiesOf(quotation),
        SilverJewelleryQuotationItem: lines.map(line => detailLine(ask, quotation, line)),
      },
    }),

    blank: default_invoice_no => ({ currency_list: currencyList, default_invoice_no }),

    form: (ask, quotation, lines) => ({
      currency_list: currencyList,
      quotation_issue_data: {
        SilverJewelleryQuotation: namedHeader(quotation),
        ...partiesOf(quotation),
      },
      design_data: lines.map((line): SilverQuotationFormLine => ({
        ...designRecord(ask, line.design),
        SilverJewelleryQuotationItem: silverLine(ask, quotation, line),
      })),
    }),

    columns: ['Design No.', ...SILVER_COLUMNS],
    // The design is passed on its own because the row describes it and not a piece of stock. The
    // cells must keep the order of `columns`.
    row: (ask, line) => silverRow(ask, line.design, line),
  }),

  [`GET ${at}/toQuotationList.json`]: ({ shop, query }) => offered(shop.designs.all, query),

  [`GET ${at}/stockDetail.json`]: (ask): SilverAnswers['getQuotationItemDetail'] => {
    const design_data = lookedUp(ask.shop.designs, ask.query, 'design_id').map(design =>
      designRecord(ask, design),
    );
    // The stones are those of the first design alone: when ids 7 and 9 are found in that order,
    // those of 7 are sent. When nothing is found, the object is empty.
    return { design_data, used_stones: design_data[0]?.used_stones ?? {} };
  },

  [`GET ${at}/scanBarcode.json`]: (ask): SilverAnswers['getQuotationItemDetail'] => {
    const { silver, designs } = ask.shop;
    const code = ask.query.text('barcode_value');
    const design = designs.scanned(code);
    // A code is tried as a design's first, and then the first piece made to that design stands for
    // it. Only a code that fits no design is tried as a piece's own. A design of which no piece
    // exists, or a piece without a design, gives an empty answer.
    const item = design ? silver.all.find(made => made.design === design) : silver.scanned(code);
    return item?.design ? { silver_stock_data: silverWithThumbs(ask, item) } : {};
  },

  [`GET ${at}/getStockListFiltered.json`]: (ask): SilverAnswers['getDesignList_ForQuotation'] => {
    const { shop, query } = ask;
    const [from, to] = [query.number('selling_price_from'), query.number('selling_price_to')];
    const isWanted = narrowedJewels(ask);
    const { all } = shop.designs;
    const found = all.filter(
      design => isWithin(design.design.selling_per_unit, from, to) && isWanted(design),
    );
    const { rows, paging } = pageOf(found, query);
    // The highest price is taken from all designs and not from those found, so it stays the same
    // while the filters narrow the list.
    return {
      designs_data: rows.map(design => designRecord(ask, design)),
      max_selling_price: highest(all.map(({ design }) => design.selling_per_unit)),
      stats_des: STATUS_LABELS,
      paging_option: paging,
    };
  },
};

function detailLine(ask: Ask, quotation: ShopDocument, line: DesignLine): SilverQuotationLine {
  const { shop, address } = ask;
  const { Design, Category } = designRecord(ask, line.design);
  return {
    ...silverLine(ask, quotation, line),
    total_price: line.price,
    status_text: STATES[lineStatus(shop.goods, quotation, line)],
    Design,
    Category,
    gallery: shop.gallery.images(line.design.gallery, address),
  };
}
