/*
 * Serves a stock check from its beginning to its end, with the run's state kept in
 * shop.stockChecks. A run holds its pieces and the set of those checked; marking moves a piece
 * from the unchecked list to the checked one. Every route that names a run gets it through
 * running, which refuses a finished one. The unchecked list is narrowed by search and filters
 * before rows cuts out the wanted part.
 */
import { unescape } from 'node:querystring';
import type { StockCheckAnswer } from '../../src/app/api/company/records';
import type { SuggestionAnswer } from '../../src/app/api/records';
import type { Ask, Endpoints } from '../http/ask';
import type { JewelleryItem } from '../model/items';
import { jewelleryRecord } from '../records/jewellery';
import { narrowed } from './stock/narrowed';

/**
 * The field that names the run, in posted forms and in the query alike.
 */
const RUN = 'jewellery_stock_check_id';

export const stockCheck: Endpoints = {
  'GET /jewellery_stock_check/select2List.json': ({ shop }): SuggestionAnswer => ({
    results: shop.stockChecks.unfinished.map(({ id, name, checked }) => ({
      id,
      data_element: name,
      checked_count: checked.size,
    })),
  }),

  'GET /jewellery_stock_check/add.json': ({ shop }) => ({
    active_count: shop.stockChecks.inStock.length,
  }),

  'POST /jewellery_stock_check/add.json': ({ shop, form }) => {
    const sent = form.record('JewelleryStockCheck');
    const [name, description] = [sent.text('check_name'), sent.text('description')];
    // The flag is kept as a boolean and answered as 0 or 1.
    const isLocked = sent.isSet('lock_active_stock');
    const { id } = shop.stockChecks.begin({ name, description, isLocked });
    const saved = { id, check_name: name, lock_active_stock: Number(isLocked), description };
    return {
      message: `The stock check "${name}" has begun.`,
      saved_data: { JewelleryStockCheck: saved },
    };
  },

  'POST /jewellery_stock_check/stockCheckData.json': (ask): StockCheckAnswer => {
    const { pieces, checked } = ask.shop.stockChecks.running(ask.form.number(RUN));
    // The total is counted before the search and the filtered number after it, so the app can show
    // both.
    const unchecked = [...pieces.values()].filter(piece => !checked.has(piece));
    const found = unchecked.filter(wanted(ask));
    return {
      data: rows(ask, found),
      recordsTotal: unchecked.length,
      recordsFiltered: found.length,
    };
  },

  'POST /jewellery_stock_check/stockCheck.json': ({ shop, form }) => {
    const sent = form.record('JewelleryStockCheck');
    const run = shop.stockChecks.running(sent.number(RUN));
    // Marking changes the run's own set, so the message below already counts the new pieces.
    shop.stockChecks.mark(run, sent.ids('added_jewellery_stock_id'));
    return { message: `${run.checked.size} of ${run.pieces.size} items are checked.` };
  },

  'POST /jewellery_stock_check/stockCheckedData.json': (ask): StockCheckAnswer => {
    const { checked } = ask.shop.stockChecks.running(ask.form.number(RUN));
    // A set keeps the order of insertion, so pieces appear in the order in which they were marked.
    return { data: rows(ask, [...checked]) };
  },

  'GET /jewellery_stock_check/checkDone.json': ({ shop, query }) => {
    const run = shop.stockChecks.running(query.number(RUN));
    // From here on the run is refused by running and missing from the unfinished ones, which also
    // frees its name.
    run.isFinished = true;
    const found = `${run.checked.size} of ${run.pieces.size} items were found`;
    return { message: `The stock check "${run.name}" is finished: ${found}.` };
  },
};

/** A stock number or a barcode finds its piece alone: a scan ticks all that it finds. */
function wanted({ shop, form }: Ask): (piece: JewelleryItem) => boolean {
  // The app encodes the text before it is put into the form, so one more decoding is needed.
  // Node's unescape does not throw on a stray percent sign, as decodeURIComponent would.
  const typed = unescape(form.text('general_search')).trim();
  const scanned = shop.jewellery.scanned(typed);
  // For a scan the text is left empty, so that narrowed applies the categories alone and the piece
  // is matched by identity below. A scanned 'R&D 5' thus does not also bring up 'R&D 5/b'.
  const isWanted = narrowed(form, ['category', 'sub_category'], scanned ? '' : typed);
  return piece => {
    const { category, sub_category } = piece.attributes;
    const kinds = [shop.masters.name(category), shop.masters.name(sub_category)];
    const texts = [piece.number, piece.stock.design_no, ...kinds];
    return (!scanned || piece === scanned) && isWanted(piece, texts);
  };
}

/** The wanted part of a list that counts in rows, not in pages. */
function rows(ask: Ask, pieces: JewelleryItem[]): StockCheckAnswer['data'] {
  // Start 2 with length 1 gives the third piece. A range that runs past the end gives fewer rows
  // or none.
  const start = ask.form.number('start');
  return pieces.slice(start, start + ask.form.number('length')).map(piece => {
    const { JewelleryStock, Category, SubCategory } = jewelleryRecord(ask, piece);
    return { JewelleryStock, Category, SubCategory };
  });
}
