import { Shop } from '../model/shop';
import { addCustomers } from './customers';
import { addGems } from './gems';
import { addJewellery } from './jewellery';
import { Past } from './past';
import { addSilver } from './silver';
import { addStockChecks } from './stock-checks';
import { addTakings } from './takings';

export interface ShopOptions {
  /** The day on which the shop opens, as 2024-03-05, in place of the real one. */
  today?: string;
  /** With 5,000 items in every line, to measure the app with. */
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
  addStockChecks(shop);
  addTakings(shop, isLarge);
  return shop;
}
