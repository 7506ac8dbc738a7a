/*
 * Checks the arithmetic of a silver item and the life of its draft. The first tables leave one
 * field after another and compare the figures for one piece with the totals, as exact strings. The
 * later tests load a stored item, fill it from a design and look at what would be posted,
 * including the ids of removed stones. Each test builds its own draft, because the functions under
 * test change the form's values in place.
 */
import { describe, expect, it } from 'vitest';
import type { SilverAnswers } from '../../api/silver/answers';
import { SilverDraft, type StoredSilver } from './silver-draft';
import {
  calculateWithUint,
  COST,
  GROSS,
  NET,
  onBlurInput_TotalPcs,
  SELLING,
  unitChosen,
  type SilverQuantities,
} from './silver-quantities';

/**
 * Null is a figure that couldn't be reckoned, as distinct from '', a field left empty.
 */
type Triple = [pcs: string, each: string | null, total: string | null];

it.each<[left: 'pcs' | 'each' | 'total', typed: Triple, shown: Triple]>([
  ['pcs', ['3', '2.5', ''], ['3', '2.5', '7.5']],
  ['pcs', ['3', '2.4', ''], ['3', '2.4', '7.2']],
  ['pcs', ['2.7', '2.999', '1'], ['2', '2.999', '6']],
  ['pcs', ['', '2.5', '9'], ['0', '2.5', '0']],
  ['pcs', ['-', '', ''], ['0', '', null]],
  ['pcs', ['3', '', '9'], ['3', '3', '9']],
  ['each', ['3', '2.5', ''], ['3', '2.5', '7.50']],
  ['each', ['2', '2.999', ''], ['2', '2.999', '6.00']],
  ['each', ['', '2.5', ''], ['', '2.5', null]],
  ['each', ['', '2.5', '9'], ['', '2.5', '9']],
  ['total', ['3', '', '10'], ['3', '3.33', '10']],
  ['total', ['4', '', '10'], ['4', '2.50', '10']],
  ['total', ['0', '2.5', '10'], ['0', '2.5', '10']],
  ['total', ['0', '', '10'], ['0', null, '10']],
])('leaving %s makes %j into %j', (left, [pcs, gw_per_pcs, total_gw], shown) => {
  // Object.assign returns the draft's own form object, so the calls below write into what is
  // compared at the end.
  const values = Object.assign(new SilverDraft().addStockForm, { pcs, gw_per_pcs, total_gw });
  if (left === 'pcs') {
    onBlurInput_TotalPcs(values);
  } else {
    calculateWithUint(values, GROSS, left);
  }
  expect([values.pcs, values.gw_per_pcs, values.total_gw]).toEqual(shown);
});

type Figure = keyof SilverQuantities;

/** Types these figures one after the other, leaving each field. */
function entered(draft: SilverDraft, typing: [Figure, string][]) {
  const values = draft.addStockForm;
  for (const [name, typed] of typing) {
    values[name] = typed;
    // Finds the pair that the field belongs to, as its figure for one or its total. The pieces and
    // the price unit are in none.
    const pair = [GROSS, NET, COST, SELLING].find(
      ({ each, total }) => name === each || name === total,
    );
    if (pair) {
      calculateWithUint(values, pair, name === pair.total ? 'total' : 'each');
    } else if (name === 'pcs') {
      onBlurInput_TotalPcs(values);
    } else {
      // What is left over is the price unit, which decides whether prices go by pieces or by
      // weight.
      unitChosen(values);
    }
  }
  return values;
}

// The order of typing is the point here. By the gram, 385 × 142 = 54670, whether the unit is
// chosen first or last; the other way round, 54670 / (10 × 38.5) = 142. A new draft prices by the
// piece, so 1000 for 10 pieces gives 100. Once 87.6 / 10 = 8.76 is set, a change to 8 pieces keeps
// it and moves the total to 70.08.
it.each<[string, [Figure, string][], Partial<Record<Figure, string>>]>([
  [
    'prices by the gram go by the weight',
    [
      ['price_unit', 'gwt'],
      ['pcs', '10'],
      ['total_gw', '385'],
      ['selling_per_unit', '142'],
    ],
    { gw_per_pcs: '38.50', selling_total: '54670.00' },
  ],
  [
    'also from the total, and when the weight comes later',
    [
      ['price_unit', 'gwt'],
      ['selling_total', '54670'],
      ['pcs', '10'],
      ['gw_per_pcs', '38.5'],
    ],
    { selling_per_unit: '142', selling_total: '54670' },
  ],
  [
    'and when the unit does',
    [
      ['pcs', '10'],
      ['total_gw', '385'],
      ['selling_per_unit', '142'],
      ['price_unit', 'gwt'],
    ],
    { selling_total: '54670' },
  ],
  [
    'totals that came before the pieces give the figures for one',
    [
      ['total_gw', '87.6'],
      ['selling_total', '1000'],
      ['pcs', '10'],
    ],
    { gw_per_pcs: '8.76', total_gw: '87.6', selling_per_unit: '100', selling_total: '1000' },
  ],
  [
    'and follow the pieces from then on',
    [
      ['total_gw', '87.6'],
      ['pcs', '10'],
      ['pcs', '8'],
    ],
    { gw_per_pcs: '8.76', total_gw: '70.08' },
  ],
])('%s', (_, typing, shown) => {
  expect(entered(new SilverDraft(), typing)).toMatchObject(shown);
});

it('wants pieces that were at least passed through; a total without a value is then posted as 0', () => {
  const draft = new SilverDraft();
  expect(draft.faults(1)).toEqual([
    'Design number require.',
    'Metal name require.',
    'Category name require.',
  ]);
  expect(draft.faults(2)).toEqual(['Total pieces required.']);
  // Leaving the empty field writes '0' into it, which is enough for the second step. So passing
  // through the field differs from not touching it.
  onBlurInput_TotalPcs(draft.addStockForm);
  expect(draft.faults(2)).toEqual([]);
  expect(draft.posted()).toMatchObject({ pcs: '0', cost_per_unit: '', cost_total: 0, id: '' });
});

describe('a stored item', () => {
  const design = (parts: object) => parts as SilverAnswers['getStockDataByDesing_no'];
  // Builds a new draft at each call, so a test can compare a changed one with stored() as the
  // untouched state.
  function stored(): SilverDraft {
    const draft = new SilverDraft();
    draft.takeIn({
      stock_data: {
        SilverStock: {
          id: 4,
          barcode: '89',
          labor_remarks: 'Polish',
          pcs: 2,
          total_gw: 8,
          price_unit: null,
        },
        Design: { design_no: 'SD-1' },
        Supplier: { supplier_name: 'Agra' },
      },
      silver_stock_stones: [
        { SilverStockStone: { id: 12, wt: 1, pcs: 2 }, Stone: { stone: 'Onyx' } },
      ],
    } as unknown as StoredSilver);
    return draft;
  }

  it('keeps what the form has no field for, and a missing price unit', () => {
    // The null price unit is posted as '' and not as the 'pcs' that a design without a unit gets
    // below. The remark comes in as labor_remarks and goes out as labor_remark.
    expect(stored().posted()).toMatchObject({
      id: 4,
      barcode: '89',
      labor_remark: 'Polish',
      price_unit: '',
      metal_name: '',
    });
  });

  it("takes a design's values and stones, and reports its own stones as removed", () => {
    const draft = stored();
    expect([draft.isFilledFrom('sd-1'), draft.isFilledFrom('sd-2')]).toEqual([true, false]);
    draft.fillFrom(
      design({
        design_data: { Design: { design_no: 'SD-2', gwt: 3, price_unit: '' } },
        design_gems: [{ DesignStone: { id: 30, wt: 0.4, pcs: null }, Stone: { stone: 'Pearl' } }],
      }),
    );
    expect(draft.isFilledFrom('sd-2')).toBe(true);
    expect(draft.item_stonesArray).toEqual([{ stone: 'Pearl', wt: 0.4, psc: '', id: '' }]);
    // The design's weight of 3 for one piece replaces the stored total of 8: 2 pieces × 3 = 6. Its
    // stone goes in without the design's id 30, so that it is saved as a new one, while the item's
    // own stone 12 is reported as removed. The design names no supplier, so Agra stays.
    expect(draft.posted()).toMatchObject({
      design_no: 'SD-2',
      gw_per_pcs: '3',
      price_unit: 'pcs',
      supplier_name: 'Agra',
      total_gw: '6',
      removed_jewellery_stock_ids: '12',
    });
  });

  it('removes what an update without an answer has stored, and the next one sends again', () => {
    const draft = stored();
    const ids = [12, 13].map(id => ({ SilverStockStone: { id, wt: 1, pcs: 1 } }));
    // Stone 12 is known from the rows, so just 13 is added. The second call finds 13 among the
    // removed ids and doesn't add it twice.
    draft.removeUnknown({ response: 'success', silver_stock_stones: ids });
    draft.removeUnknown({ response: 'success', silver_stock_stones: ids });
    expect(draft.removed_stons_ids).toEqual([13]);
  });

  it('keeps what was typed while the design was on its way, and reckons with it', () => {
    const draft = stored();
    // Has to come before the typing: the 17 and 5 entered after it win over the design's 12 and 3,
    // and the total becomes 2 × 5 = 10. The untouched remarks still come from the design.
    draft.numberWritten();
    Object.assign(draft.addStockForm, { size: '17', gw_per_pcs: '5' });
    const Design = { design_no: 'SD-1', size: '12', remarks: 'Round', gwt: 3 };
    draft.fillFrom(design({ design_data: { Design } }));
    expect(draft.posted()).toMatchObject({
      size: '17',
      remarks: 'Round',
      gw_per_pcs: '5',
      total_gw: '10',
    });
  });

  it('keeps its stones for a design without any, and everything for an answer without a design', () => {
    const draft = stored();
    // An empty list in place of the design means that there is none: fillFrom returns false and
    // has changed nothing, the number and the removed ids included.
    expect(draft.fillFrom(design({ design_data: { Design: [] } }))).toBe(false);
    expect(draft).toEqual(stored());
    // Here there is a design, but no stones to put in place of the old ones. Clearing them would
    // lose the item's own stones and report 12 as removed.
    draft.fillFrom(design({ design_data: { Design: { design_no: 'SD-2' } }, design_gems: [] }));
    expect([draft.item_stonesArray, draft.removed_stons_ids]).toEqual([
      stored().item_stonesArray,
      [],
    ]);
  });
});
