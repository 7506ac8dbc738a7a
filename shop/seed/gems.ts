/*
 * Fills the shop's stock of gems from a table in which each row describes a packet. For every
 * arrival, weight and cost are worked out first, then the certificate if a laboratory is named;
 * the item is put on the list, and last of all its quantity is moved into stock. The running
 * number n ties these steps together: number, barcode, lot, supplier, photographs and day of
 * arrival all follow from it, so the same count gives the same goods. What is known of a stone's
 * looks goes either to the certificate or to the item's attributes.
 */
import type { Certificate } from '../model/items';
import { money } from '../model/money';
import type { Shop } from '../model/shop';
import { arrive, photographs } from './arrivals';
import { codeOf, tagged } from './prices';
import { arrivals, table } from './table';

/** Sizes are in millimetres, weights in carats, prices for a carat. */
const GEMS = table(
  [
    'stone',
    'shape',
    'size',
    'pcs',
    'wt',
    'price',
    'cut',
    'color',
    'quality',
    'origin',
    'treatment',
    'lab',
  ],
  `
  Diamond         | Round    | 6.5   | 1   | 1.01  | 485000 | Excellent    | F              | VS1               | Botswana     |            | GIA
  Diamond         | Round    | 1.3   | 240 | 2.4   | 42000  | Very Good    | G              | VS2               | India        |            |
  Ruby            | Oval     | 8x6   | 1   | 1.62  | 138000 | Mixed        | Pigeon Blood   | Eye Clean         | Mozambique   | Heated     | GIA
  Ruby            | Round    | 2     | 85  | 3.4   | 18500  | Brilliant    | Red            | Slightly Included | Mozambique   | Heated     |
  Emerald         | Emerald  | 9x7   | 1   | 2.18  | 164000 | Step         | Vivid Green    | Minor Oil         | Colombia     | Oiled      | GIA
  Emerald         | Pear     | 5x3   | 26  | 6.24  | 32000  | Mixed        | Green          | Included          | Zambia       | Oiled      |
  Blue Sapphire   | Cushion  | 8     | 1   | 3.05  | 126000 | Mixed        | Royal Blue     | Eye Clean         | Sri Lanka    | Heated     | GIA
  Blue Sapphire   | Round    | 2.5   | 120 | 9.6   | 9800   | Brilliant    | Medium Blue    | Slightly Included | Sri Lanka    | Heated     |
  Yellow Sapphire | Oval     | 10x8  | 1   | 4.12  | 74000  | Mixed        | Golden Yellow  | Eye Clean         | Sri Lanka    | None       | IGI
  Pink Sapphire   | Oval     | 7x5   | 4   | 4.36  | 41000  | Mixed        | Hot Pink       | Eye Clean         | Madagascar   | Heated     |
  Tanzanite       | Cushion  | 10    | 1   | 4.85  | 39500  | Mixed        | Violet Blue    | Loupe Clean       | Tanzania     | Heated     | IGI
  Tanzanite       | Trillion | 6     | 8   | 6.72  | 17500  | Brilliant    | Blue Violet    | Eye Clean         | Tanzania     | Heated     |
  Aquamarine      | Emerald  | 12x10 | 1   | 6.44  | 21000  | Step         | Santa Maria    | Loupe Clean       | Brazil       | None       | IGI
  Aquamarine      | Pear     | 9x6   | 6   | 8.1   | 9600   | Mixed        | Sky Blue       | Eye Clean         | Nigeria      | None       |
  Amethyst        | Oval     | 12x10 | 14  | 58.8  | 950    | Mixed        | Deep Purple    | Eye Clean         | Uruguay      | None       |
  Amethyst        | Round    | 8     | 32  | 57.6  | 720    | Brilliant    | Purple         | Eye Clean         | Zambia       | None       |
  Citrine         | Cushion  | 12    | 9   | 55.8  | 680    | Checkerboard | Madeira        | Eye Clean         | Brazil       | Heated     |
  Garnet          | Round    | 6     | 44  | 46.2  | 890    | Brilliant    | Rhodolite      | Eye Clean         | India        | None       |
  Garnet          | Oval     | 8x6   | 18  | 25.2  | 12500  | Mixed        | Mandarin       | Eye Clean         | Namibia      | None       |
  Peridot         | Oval     | 9x7   | 12  | 25.8  | 3400   | Mixed        | Apple Green    | Eye Clean         | Pakistan     | None       |
  Opal            | Oval     | 12x10 | 1   | 4.72  | 46000  | Cabochon     | White Crystal  | Strong Fire       | Australia    | None       | IGI
  Opal            | Oval     | 7x5   | 20  | 12.4  | 8200   | Cabochon     | Milky White    | Medium Fire       | Ethiopia     | None       |
  Moonstone       | Oval     | 10x8  | 24  | 69.6  | 1150   | Cabochon     | Blue Sheen     | Translucent       | Sri Lanka    | None       |
  Turquoise       | Round    | 8     | 36  | 79.2  | 640    | Cabochon     | Robin Egg Blue | Natural Matrix    | Iran         | Stabilised |
  Pearl           | Round    | 8     | 40  | 142   | 1350   | Polished     | White          | AAA               | Japan        | None       |
  Pearl           | Round    | 11    | 1   | 9.35  | 16800  | Polished     | Golden         | AAA               | Philippines  | None       | IGI
  Pearl           | Drop     | 12x9  | 2   | 17.6  | 12400  | Polished     | Peacock Black  | AA+               | Tahiti       | None       |
  Morganite       | Oval     | 11x9  | 1   | 4.28  | 18600  | Mixed        | Peach Pink     | Loupe Clean       | Brazil       | Heated     | IGI
  Morganite       | Pear     | 8x6   | 5   | 5.9   | 9400   | Mixed        | Soft Pink      | Eye Clean         | Madagascar   | Heated     |
  Tourmaline      | Emerald  | 10x8  | 1   | 3.92  | 52000  | Step         | Chrome Green   | Eye Clean         | Tanzania     | None       | GIA
  Tourmaline      | Oval     | 8x6   | 7   | 9.45  | 14200  | Mixed        | Rubellite      | Slightly Included | Nigeria      | None       |
  Spinel          | Cushion  | 7     | 1   | 1.88  | 96000  | Mixed        | Flame Red      | Eye Clean         | Myanmar      | None       | GIA
  Spinel          | Round    | 3     | 60  | 8.4   | 11800  | Brilliant    | Lavender       | Eye Clean         | Tanzania     | None       |
  Diamond         | Princess | 5.5   | 1   | 0.91  | 318000 | Very Good    | G              | VVS2              | South Africa |            | GIA
  Diamond         | Marquise | 10x5  | 1   | 1.05  | 342000 | Very Good    | E              | VS1               | Canada       |            | GIA
  Diamond         | Pear     | 8x5   | 2   | 1.52  | 276000 | Very Good    | H              | SI1               | Botswana     |            | IGI
  Diamond         | Heart    | 6     | 1   | 0.82  | 295000 | Excellent    | F              | VS2               | Australia    |            | GIA
  Diamond         | Oval     | 7x5   | 1   | 0.88  | 305000 | Excellent    | D              | VVS1              | Canada       |            | GIA
  Diamond         | Round    | 2.7   | 50  | 4     | 78000  | Excellent    | F              | VS1               | India        |            |
  Ruby            | Cushion  | 7     | 1   | 2.04  | 212000 | Mixed        | Pigeon Blood   | Eye Clean         | Myanmar      | None       | GIA
  Ruby            | Marquise | 6x3   | 22  | 5.72  | 26500  | Mixed        | Red            | Slightly Included | Madagascar   | Heated     |
  Ruby            | Oval     | 10x8  | 3   | 12.3  | 6400   | Cabochon     | Star Red       | Opaque            | India        | None       |
  Emerald         | Oval     | 10x8  | 1   | 2.76  | 118000 | Mixed        | Green          | Minor Oil         | Zambia       | Oiled      | IGI
  Emerald         | Round    | 3     | 70  | 7     | 24800  | Brilliant    | Green          | Included          | Colombia     | Oiled      |
  Emerald         | Oval     | 14x10 | 1   | 7.9   | 15600  | Cabochon     | Deep Green     | Translucent       | Zambia       | Oiled      |
  Blue Sapphire   | Emerald  | 8x6   | 1   | 1.96  | 98000  | Step         | Cornflower     | Eye Clean         | Madagascar   | None       | GIA
  Blue Sapphire   | Pear     | 7x5   | 9   | 8.28  | 21400  | Mixed        | Blue           | Slightly Included | Australia    | Heated     |
  Blue Sapphire   | Oval     | 9x7   | 1   | 2.6   | 142000 | Mixed        | Cornflower     | Loupe Clean       | Sri Lanka    | None       | GIA
  Yellow Sapphire | Cushion  | 6     | 11  | 12.1  | 16800  | Mixed        | Lemon          | Eye Clean         | Sri Lanka    | Heated     |
  Blue Topaz      | Emerald  | 14x10 | 6   | 57    | 580    | Step         | London Blue    | Loupe Clean       | Brazil       | Irradiated |
  Blue Topaz      | Round    | 10    | 15  | 64.5  | 430    | Brilliant    | Swiss Blue     | Loupe Clean       | Brazil       | Irradiated |
  Onyx            | Round    | 6     | 120 | 114   | 85     | Cabochon     | Black          | Opaque            | India        | Dyed       |
  Coral           | Oval     | 10x8  | 10  | 29.5  | 5200   | Cabochon     | Ox Blood       | Opaque            | Italy        | None       |
  Alexandrite     | Oval     | 6x5   | 1   | 1.12  | 268000 | Mixed        | Green to Red   | Eye Clean         | Brazil       | None       | GIA
  Zircon          | Round    | 7     | 8   | 15.2  | 4600   | Brilliant    | Sky Blue       | Eye Clean         | Cambodia     | Heated     |
  Kunzite         | Pear     | 14x10 | 2   | 15.8  | 6900   | Mixed        | Lilac Pink     | Loupe Clean       | Afghanistan  | None       |
  Iolite          | Oval     | 8x6   | 25  | 27.5  | 1250   | Mixed        | Violet Blue    | Eye Clean         | India        | None       |
  Garnet          | Emerald  | 9x7   | 4   | 11.6  | 28500  | Step         | Tsavorite      | Eye Clean         | Kenya        | None       | IGI
  Pearl           | Round    | 6     | 75  | 127.5 | 640    | Polished     | Pink           | AA                | China        | None       |
  Polki           | Pear     | 9x6   | 30  | 19.5  | 36500  | Rose         | Light Brown    | Uncut             | India        | None       |
`,
);

/**
 * The suppliers take turns by the running number: packets 0, 1 and 2 go through the list, and
 * packet 3 starts it again. Adding a trader therefore changes the supplier of most packets.
 */
const TRADERS = ['Ceylon Stones Ltd.', 'Johari Gems', 'Bangkok Gem Traders'];

/**
 * The count sets how many packets are made and also how closely their arrivals follow each other.
 * It has to be large enough for the packets that addEntries looks for by their pieces: one of 240,
 * one of 50, and a pair with a certificate. If one of them is not there, that seed stops with an
 * error.
 */
export function addGems(shop: Shop, count: number): void {
  const { gems, masters, newId } = shop;
  // Here n counts the packets from 0 through the whole stock, while round comes with the row and
  // only varies the weight. Numbers have to follow n, since a row alone would not tell two packets
  // made from it apart.
  arrivals(GEMS, count).forEach(({ row, round }, n) => {
    const { stone, shape, size, cut, color, quality, origin, treatment, lab } = row;
    const pcs = Number(row.pcs);
    // Later rounds weigh a little more, so that packets from the same row are not all alike. The
    // factor goes from 1 to 1.08 in steps of 0.02 and starts again after five rounds: 1.01 ct in
    // round 3 is 1.01 × 1.06 = 1.0706, kept as 1.07. The pieces stay as they are in the table.
    // Since toFixed gives text, the outer Number is needed before the weight is multiplied by
    // prices.
    const wt = Number((Number(row.wt) * (1 + (round % 5) * 0.02)).toFixed(2));
    const price = Number(row.price);
    // The cost of a carat starts from 74 per cent of its selling price, 31080 for 42000, before
    // tagged has its turn. The total cost and the cost code below both use the tagged figure, so
    // they agree with the cost per carat.
    const cost = tagged(price * 0.74);
    // These four are kept together because they move as one: onto the certificate where there is
    // one, otherwise into the attributes of the item.
    const seen = { cut, color, quality, origin };
    // An empty cell for the laboratory means no certificate. Otherwise the packet gets a single
    // one, even if it holds several stones; addEntries gives a pair one for each stone in its own
    // copy. The numbers are 6121 apart, so that they do not look consecutive: packet 2 has
    // 5201800341 + 12242 = 5201812583. The weight written here is the varied one, the same as in
    // the stock below.
    const certificates: Certificate[] = lab
      ? [
          {
            id: newId(),
            cert_no: String(5201800341 + n * 6121),
            description: `${size} mm, ${wt} ct`,
            attributes: masters.attributes({ ...seen, lab, treatment, fluorescence: 'None' }),
          },
        ]
      : [];
    // Numbers and barcodes run on from G1001 and 89040001, and four packets in a row share a lot:
    // 0 to 3 are in L-240, 4 to 7 in L-241. The totals are the price of a carat times the varied
    // weight, so the first row in round 0 sells for 485000 × 1.01 = 489850. The two codes stand
    // for the price of a carat, not for the total. The certification type rests on the same test
    // as the certificates, which keeps the two in step.
    const item = gems.put({
      business: 'gems',
      id: newId(),
      number: `G${1001 + n}`,
      barcode: String(89040001 + n),
      attributes: masters.attributes({
        stone,
        shape,
        size: `${size} mm`,
        supplier: TRADERS[n % TRADERS.length],
        // The certificates tell what these attributes would.
        ...(lab ? {} : seen),
      }),
      gallery: photographs(shop, `${shape} ${stone}`, { stone, color, shape, cut, pcs }, n),
      certificates,
      stock: {
        lot_no: `L-${240 + Math.floor(n / 4)}`,
        pcs,
        wt,
        selling_price_per_cts: price,
        selling_price_total: money(price * wt),
        cost_price_per_cts: cost,
        cost_price_total: money(cost * wt),
        selling_code: codeOf(price),
        cost_code: codeOf(cost),
        description: `${color} ${stone}, ${quality}`,
        certification_type: lab ? 'certified' : 'non_certified',
      },
    });
    // Being on the list does not yet put a packet into stock; this move does, and it needs the
    // item that put returned. Pieces and weight are those of the item's own stock fields, and the
    // net weight is 0, as it is for gems in Deals. The arrivals are spread over the shop's days by
    // n and count: of 60 packets, the first comes 220 days before today and number 30 comes 116
    // days before, as half of 208 days have then gone by.
    arrive(shop, item, { pcs, wt, nwt: 0 }, n, count);
  });
}
