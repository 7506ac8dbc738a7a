import type { GemsSaleFormLine } from '../../api/gems/documents';
import { inBase, type InCurrency } from '../../documents/form/document-currency';
import { packetRules, storedPacket, type PacketLine } from '../../documents/gems/packet-lines';
import { hasMemo } from '../../documents/gems/picked-packet';

export const GEMS_SALE_RULES = packetRules('Next save Message');

/** A line of a stored invoice; its price goes back to the base currency. */
export function storedLine(row: GemsSaleFormLine, money: InCurrency): PacketLine {
  const line = storedPacket(row, row.GemsSoldItem);
  const { GemsStock: stock } = line;
  stock.isMemoSale = hasMemo(row);
  stock.save_selling_price_per_cts = inBase(row.GemsSoldItem.price_per_cts, money);
  return line;
}
