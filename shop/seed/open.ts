import { Shop } from '../model/shop';
import { addApprovals, addManyApprovals } from './approvals';
import { addCustomers } from './customers';
import { addEntries } from './entries';
import { addGems } from './gems';
import { addJewellery } from './jewellery';
import { Lately } from './lately';
import { OldStock } from './old-stock';
import { Past } from './past';
import { addManyQuotations, addQuotations } from './quotations';
import { addManySold, addReturns } from './returns';
import { addSilver } from './silver';
import { addStockChecks } from './stock-checks';
import { addTakings } from './takings';

export interface ShopOptions {
  /** The day on which the shop opens, as 2024-03-05, in place of the real one. */
  today?: string;
  /** Whether every business has 5,000 items, to measure the app with. */
  isLarge?: boolean;
  /** A version of the app that its users are asked to fetch. */
  newVersion?: string;
}

/** A shop with goods, customers and a past. */
export function openShop({ today, isLarge = false, newVersion }: ShopOptions = {}): Shop {
  const shop = new Shop(today);
  shop.offeredVersion = newVersion;
  addCustomers(shop);
  addJewellery(shop, isLarge ? 5000 : 122);
  addSilver(shop, isLarge ? 5000 : 76);
  addGems(shop, isLarge ? 5000 : 78);
  new Past(shop).play();
  const [lately, old] = [new Lately(shop), new OldStock(shop)];
  if (isLarge) {
    addManySold(lately);
    addManyApprovals(lately);
    addManyQuotations(lately);
  }
  addReturns(lately, old);
  addApprovals(lately, old);
  addQuotations(lately, old);
  addTakings(lately, isLarge);
  addEntries(shop, old);
  addStockChecks(shop); // Stock checks come last: they are of the stock as it is now.
  return shop;
}
