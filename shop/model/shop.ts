import type { SessionRecord } from '../../src/app/core/session/session';
import { Clock } from './clock';
import { Collection } from './collection';
import { Customers } from './customers';
import { Documents } from './documents';
import { Gallery } from './gallery';
import { Goods } from './goods';
import type { GemsItem, JewelleryItem, SilverDesign, SilverItem } from './items';
import { Masters } from './masters';
import { Payments } from './payments';
import { ReminderMarks } from './reminder-marks';
import { StockChecks } from './stock-checks';
import { Trade } from './trade';
import { Users } from './users';

/**
 * A shop with all that is in it. Stored are its goods and their movements, documents, payments and
 * a few marks; every answer is worked out from these.
 */
export class Shop {
  private lastId = 0;
  /** Ids are never used twice, whatever they are of. */
  readonly newId = () => ++this.lastId;

  readonly clock: Clock;
  readonly users = new Users();
  readonly masters = new Masters(this.newId);
  readonly customers = new Customers(this.newId);
  readonly gallery = new Gallery(this.newId);
  readonly goods: Goods;
  readonly documents = new Documents();
  readonly stockChecks: StockChecks;
  readonly trade: Trade;
  readonly payments: Payments;
  readonly reminderMarks = new ReminderMarks();
  /** The id of the sales return that a user has opened to change it, by the user's token. */
  readonly openReturns = new Map<string, number>();
  readonly jewellery = new Collection<JewelleryItem>();
  readonly silver = new Collection<SilverItem>();
  readonly designs = new Collection<SilverDesign>();
  readonly gems = new Collection<GemsItem>();
  /** How the app is to behave for this business, from the next login on. */
  readonly basics: Omit<SessionRecord['prmissionData'], 'jewellery_type'> = {
    jewellery_barcode: 'auto_generated',
    gems_barcode: 'auto_generated',
    jewellery_sales_add_form: null,
    jewellery_catalogue_view_fields: 'category_name,stock_no,design_no',
  };
  /** PDF and spreadsheet files that the shop has written or is writing, by name. */
  readonly files = new Map<string, { type: string; body: Promise<Buffer> }>();
  /** A version of the app that its users are asked to fetch. */
  offeredVersion?: string;

  /** `today` is the day on which the shop opens, as 2024-03-05, in place of the real one. */
  constructor(today?: string) {
    this.clock = new Clock(today);
    this.goods = new Goods(this.clock, this.newId);
    this.stockChecks = new StockChecks(this.jewellery, this.goods, this.newId);
    this.trade = new Trade(this.goods, this.documents, this.stockChecks, this.newId);
    this.payments = new Payments(this.clock, this.newId);
  }
}
