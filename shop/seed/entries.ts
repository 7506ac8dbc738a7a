import { daysAfter } from '../model/clock';
import type { GemsItem, JewelleryItem } from '../model/items';
import type { Shop } from '../model/shop';
import { setStones } from '../model/stocking';
import type { OldStock } from './old-stock';

/** Adds goods that show what the stock forms can hold. They are the last of their lists. */
export function addEntries(shop: Shop, old: OldStock): void {
  addSetPieces(shop, old);
  addCertifiedPacket(shop, old);
  const design = shop.designs.withNumber('SD-103');
  design.design.remarks = 'The pearls are strung by hand.';
  const silver = shop.silver.all.find(item => item.design === design);
  if (silver) {
    Object.assign(old.like(silver).stock, { labor: 180, labor_remarks: 'Stringing and oxidising' });
  }
  addUndescribed(shop, old);
}

/** Adds a last packet and a last design, of which nobody wrote down what they are like. */
function addUndescribed({ designs, gems, newId }: Shop, old: OldStock): void {
  const packet = old.like(first(gems.all, ({ certificates }) => certificates.length === 0));
  packet.attributes = { stone: packet.attributes.stone };
  const design = first(designs.all, () => true);
  designs.putOldest([{ ...design, id: newId(), number: 'SD-100', attributes: {} }]);
}

/** Adds pieces with diamonds of the shop's own packets; the eternity ring has no other stones. */
function addSetPieces(shop: Shop, old: OldStock): void {
  const { clock, masters, users } = shop;
  const small = old.like(first(shop.gems.all, ({ stock }) => stock.pcs === 240));
  const larger = old.like(first(shop.gems.all, ({ stock }) => stock.pcs === 50));
  const pieces: [design_no: string, lot: GemsItem, lab: string][] = [
    ['D-4', small, 'IGI'],
    ['D-12', small, 'SGL'],
    ['D-32', larger, 'HRD'],
  ];
  for (const [design_no, lot, lab] of pieces) {
    const isModel = ({ stock }: JewelleryItem) => stock.design_no === design_no;
    const piece = old.like(first(shop.jewellery.all, isModel));
    piece.attributes = {
      ...piece.attributes,
      certificate_type: masters.idOf('certificate_type', lab),
    };
    piece.stock.certificate_no = `${lab}-${piece.barcode}`;
    const stones = piece.stones.map(stone =>
      stone.stone === lot.attributes.stone ? { ...stone, packet: lot.id } : stone,
    );
    clock.travel(daysAfter(clock.today, -219), '11:00');
    setStones(shop, users.all[0], piece, stones);
    clock.travel();
    piece.stones = stones;
  }
}

/** Adds a pair of diamonds, each with its own certificate. */
function addCertifiedPacket(shop: Shop, old: OldStock): void {
  const isPair = ({ stock, certificates }: GemsItem) => stock.pcs === 2 && certificates.length > 0;
  const packet = old.like(first(shop.gems.all, isPair));
  const attributes = packet.certificates[0]?.attributes;
  packet.certificates = [
    { lab: 'GIA', fluorescence: 'Faint' },
    { lab: 'HRD', fluorescence: 'Medium Blue' },
  ].map((names, n) => ({
    id: shop.newId(),
    cert_no: String(6402210871 + n),
    description: `8x5 mm, ${packet.stock.wt / 2} ct`,
    attributes: { ...attributes, ...shop.masters.attributes(names) },
  }));
}

function first<T>(goods: T[], isMeant: (item: T) => boolean): T {
  const item = goods.find(isMeant);
  if (!item) {
    throw new Error('The seed has no such goods.');
  }
  return item;
}
