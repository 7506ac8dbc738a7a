/*
 * Pins down the rules for entering a piece of jewellery: which blanks stop a step or the save, how
 * much weight a gems lot can give, and what a stored piece looks like when it is posted back. The
 * first tests run tables of cases against a fresh draft or row. The later ones take in a server
 * record, change or remove rows and look at the outcome.
 */
import { expect, it } from 'vitest';
import { stockForm } from '../../api/jewellery/forms';
import { removeRow } from '../rows/rows';
import { JewelleryDraft, type StoredPiece } from './jewellery-draft';
import { lotRow, takeLot, validationGemsStoneWt, type GemsLotRow } from './lots';

/**
 * Fills in both names, so that in the cases using it the weights alone decide.
 */
const NAMED = { category_name: 'Ring', metal_name: 'Gold' };
const HEAVIER = 'Net weight must be less or equal to gross wt.';

// Weights are compared as numbers: as texts, '9' would be greater than '10' and '5.00' greater
// than '5'. A net weight without a gross weight brings no complaint about being heavier. A space
// counts as blank, while a selling price of 0 counts as entered.
it.each([
  [
    1,
    { net_wt: '5', metal_name: ' ' },
    ['Category name require.', 'Gross weight require.', 'Metal name require.'],
  ],
  [1, { ...NAMED, gross_wt: '9', net_wt: '10' }, [HEAVIER]],
  [1, { ...NAMED, gross_wt: '10', net_wt: '9' }, []],
  [1, { ...NAMED, gross_wt: '5', net_wt: '5.00' }, []],
  [2, {}, ['Selling price require.']],
  [2, { selling_price: '0' }, []],
])('step %i with %j has the faults %j', (step, values, faults) => {
  const draft = new JewelleryDraft();
  Object.assign(draft.addStockForm, values);
  expect(draft.faults(step)).toEqual(faults);
});

// Pieces alone do not make a stone half filled, and a weight of 0 is a weight, but a space is not.
// In the third case the stone's message is the one given, because rowFault looks at the stones
// first.
it.each([
  [{ psc: '3' }, {}, undefined],
  [{ stone: 'Ruby', wt: 0 }, { lot_id: 7, wt: '1' }, undefined],
  [{ stone: 'Ruby', wt: ' ' }, { lot_id: 7 }, 'Please check! Any one Stone Name or Wt is blank.'],
  [{ wt: '1' }, {}, 'Please check! Any one Stone Name or Wt is blank.'],
  [{}, { lot_id: 7, psc: '2' }, 'Please check! Any one GemsStone Lot no. or Wt is blank.'],
])('the stone %j and the lot %j stop the save with: %s', (stone, lot, fault) => {
  const draft = new JewelleryDraft();
  draft.item_stonesArray.forEach(row => Object.assign(row, stone));
  draft.item_gemsstonesArray.forEach(row => Object.assign(row, lot));
  expect(draft.rowFault()).toBe(fault);
});

// A weight within the stock keeps the text as typed, such as '2.50'. One above it becomes the
// exact stock, so 1.24 turns into 1.236 and not into a rounded figure. A lot with unknown stock
// sets no limit.
it.each([
  [2.5, '3', '2.5'],
  [2.5, '2.50', '2.50'],
  [2.5, '', ''],
  [1.236, '1.24', '1.236'],
  [undefined, '3', '3'],
])('of a lot with %s carats, "%s" becomes "%s"', (stock_wt, wt, limited) => {
  const row = { ...lotRow(), wt, lot: { id: 1, data_element: 'G1', stock_wt } };
  validationGemsStoneWt(row);
  expect(row.wt).toBe(limited);
});

// The stored stone already holds 3 carats of lot 9, so it may keep up to 3 although the lot has 0
// left: 2.5 stays and 6 becomes 3. The allowance ends with that lot. After the change to lot 2,
// the 3 carats come down to the 1.5 in stock.
it('of a lot that is used up, a stored piece keeps what it has, and a new stone gets none', () => {
  const JewelleryStone = { id: 11, wt: 3, pcs: 1, gems_stock_id: 9, is_certified: 0 } as const;
  const stored = lotRow({ JewelleryStone, GemsStock: { sku_no: 'G9', stock_pcs: 0, stock_wt: 0 } });
  const added = lotRow();
  takeLot(added, { id: 9, data_element: 'G9', stock_wt: 0 });
  // Sets a weight, or leaves the present one, then applies the limit. The row keeps the result, so
  // the order of the calls matters.
  const left = (row: GemsLotRow, wt = row.wt) => {
    row.wt = wt;
    validationGemsStoneWt(row);
    return row.wt;
  };
  expect([left(stored), left(stored, '2.5'), left(stored, '6')]).toEqual([3, '2.5', '3']);
  expect(left(added, '1')).toBe('0');
  takeLot(stored, { id: 2, data_element: 'G2', stock_wt: '1.5' });
  expect(left(stored)).toBe('1.5');
});

// Stones 11 and 13 name a lot; 12, 14 and the Ruby do not, as null and 0 both mean none. The
// second row of either list is removed: 13 goes into the removed ids, but the Ruby has no id to
// report. What remains is posted under one running index, stones before lots: 12, 14, 11.
it('posts a stored piece back with all that came of its rows, and names the removed ones', () => {
  const draft = new JewelleryDraft();
  draft.takeIn({
    stock_data: { JewelleryStock: { id: 5, stock_no: 'J1', barcode: 77, labor: null, net_wt: 0 } },
    jewellery_stones: [
      { JewelleryStone: { id: 11, wt: 1, pcs: 2, gems_stock_id: 9 } },
      { JewelleryStone: { id: 12, wt: 0.5, pcs: null, gems_stock_id: null } },
      { JewelleryStone: { id: 13, wt: 3, pcs: 1, gems_stock_id: 8 }, GemsStock: { sku_no: 'G8' } },
      { JewelleryStone: { id: null, wt: 1 }, Stone: { stone: 'Ruby' } },
      // a stone without a weight, and with 0 for no lot
      { JewelleryStone: { id: 14, wt: null, gems_stock_id: 0 }, Stone: { stone: 'Opal' } },
    ],
  } as unknown as StoredPiece);
  const { item_stonesArray: stones, item_gemsstonesArray: lots, removed_stons_ids } = draft;
  for (const rows of [lots, stones] as { id?: string | number }[][]) {
    removeRow(rows, rows[1] ?? {}, removed_stons_ids);
  }
  const post = stockForm(draft.posted(), stones, lots).map(field => field.join('='));
  expect(post.slice(0, 2)).toEqual(['JewelleryStock[design_no]=', 'JewelleryStock[barcode]=77']);
  // A stored 0 has to come back as 0 and not as a blank.
  expect(post).toContain('JewelleryStock[net_wt]=0');
  // The draft has 21 controls, so this skips them and starts at the closing fields.
  expect(post.slice(21).map(field => field.replace(/^Jewellery/, ''))).toEqual([
    ...['Stock[default_gallery_id]=', 'Stock[removed_jewellery_stock_ids]=13', 'Stock[id]=5'],
    ...['stone_name][0]=', 'gems_stock_id][0]=', 'wt][0]=0.5', 'pcs][0]=', 'id][0]=12'].map(
      f => `Stone[${f}`,
    ),
    ...['stone_name][1]=Opal', 'gems_stock_id][1]=', 'wt][1]=', 'pcs][1]=', 'id][1]=14'].map(
      f => `Stone[${f}`,
    ),
    ...['stone_name][2]=', 'gems_stock_id][2]=9', 'wt][2]=1', 'pcs][2]=2', 'id][2]=11'].map(
      f => `Stone[${f}`,
    ),
  ]);
});

// Old records may lack a weight, and must still be saved when nobody touched those rows.
it('takes stored stones without a weight as they came, and wants one once they are changed', () => {
  const draft = new JewelleryDraft();
  draft.takeIn({
    stock_data: { JewelleryStock: { id: 5 } },
    jewellery_stones: [
      { JewelleryStone: { id: 11 }, Stone: { stone: 'Opal' } },
      { JewelleryStone: { id: 12, gems_stock_id: 9 }, GemsStock: { sku_no: 'G9' } },
    ],
  } as unknown as StoredPiece);
  expect(draft.rowFault()).toBeUndefined();
  const [[stone], [lot]] = [draft.item_stonesArray, draft.item_gemsstonesArray];
  // The lot is changed before the stone, since a fault in a stone would hide the lot's message.
  Object.assign(lot ?? {}, { lot_id: 8 });
  expect(draft.rowFault()).toBe('Please check! Any one GemsStone Lot no. or Wt is blank.');
  Object.assign(stone ?? {}, { stone: 'Pearl' });
  expect(draft.rowFault()).toBe('Please check! Any one Stone Name or Wt is blank.');
});
