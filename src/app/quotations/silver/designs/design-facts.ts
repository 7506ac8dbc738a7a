/*
 * Prepares silver designs for display and for quoting. `designIn` picks the design out of a
 * look-up's answer, and `designFacts` lays a design out as photographs, labelled facts and stones.
 */
import type { SilverAnswers } from '../../../api/silver/answers';
import type { DesignRecord } from '../../../api/silver/records';
import { photosOf, unlessMissingOrEmpty, type StockFacts } from '../../../goods/sheet/stock-facts';
import { namedStones } from '../../../goods/silver/silver-facts';

/** The design in the answer to a look-up, with its photographs and the names of its stones. */
export function designIn({
  design_data: [design] = [],
  used_stones,
}: SilverAnswers['getQuotationItemDetail']): DesignRecord | undefined {
  // Without a first design the result is undefined. The thumbnails are put under `gallery`, which
  // `designFacts` prefers to `gallery_data`.
  return design && { ...design, gallery: design.image_thumbs, used_stones };
}

export function designFacts(record: DesignRecord): StockFacts {
  const { Design: design } = record;
  const per = design.price_unit;
  // Category and remarks are left out when missing or empty; the other facts keep their place
  // whatever their value.
  return {
    photos: photosOf(record.gallery ?? record.gallery_data),
    facts: [
      { label: 'Design No.', value: design.design_no },
      ...unlessMissingOrEmpty({ label: 'Category', value: record.Category?.category_name }),
      { label: 'N.Wt', value: design.nwt, unit: 'Gms', per },
      { label: 'G.Wt.', value: design.gwt, unit: 'Gms', per },
      { label: 'Selling Code', value: design.selling_code },
      { label: 'Selling Price', value: design.selling_per_unit, isPrice: true, per },
      ...unlessMissingOrEmpty({ label: 'Remarks', value: design.remarks }),
    ],
    stones: namedStones(record.DesignStone, record.used_stones),
  };
}
