/*
 * Builds the labelled rows that describe a piece of jewellery, from its stock record and whatever
 * related records came with it. The helpers hand back lists, which are spread in place to keep the
 * order of the rows.
 */
import type { JewelleryRecord } from '../../api/jewellery/records';
import { unlessEmpty, unlessMissingOrEmpty, type Fact } from '../sheet/stock-facts';

/** What an opener hands over may lack all but the piece itself. */
type Piece = Pick<JewelleryRecord, 'JewelleryStock'> & Partial<JewelleryRecord>;

/** `holder` has the piece on approval. */
export function jewelleryFacts(piece: Piece, holder?: string): Fact[] {
  const { JewelleryStock: stock, Category, SubCategory, Metal } = piece;
  // Weights, price and selling code are listed whatever their value. Without a `holder` the
  // customer's value is undefined, which is left to `unlessMissingOrEmpty`.
  return [
    { label: 'Stock No.', value: stock.stock_no },
    ...unlessEmpty({ label: 'Design No.', value: stock.design_no }),
    ...unlessMissingOrEmpty(
      { label: 'Status', value: stock.status_text },
      { label: 'Customer', value: holder },
      { label: 'Category', value: Category?.category_name },
      { label: 'SubCategory', value: SubCategory?.category_name },
      { label: 'Metal', value: Metal?.alias_name },
    ),
    { label: 'Net Wt.', value: stock.net_wt, unit: 'Gms.' },
    { label: 'Gross Wt.', value: stock.gross_wt, unit: 'Gms.' },
    { label: 'Selling Price', value: stock.selling_price, isPrice: true },
    { label: 'Selling Code', value: stock.selling_code },
    ...unlessMissingOrEmpty({ label: 'Remarks', value: stock.remarks }),
  ];
}
