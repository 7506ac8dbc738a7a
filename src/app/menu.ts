/*
 * Builds the rows of the side menu from one table that holds a target per line of business.
 * `menuRows` picks the target that fits the business and the type of jewellery, works out the two
 * picture paths and drops rows without a target. The order of the table is the order on the
 * screen.
 */
import type { JewelsOrGems } from './business-switch';
import type { PageRef, Params } from './core/pages/navigation';
import type { TextKey } from './core/texts';
import { pages } from './pages';

/** A row of the side menu. Pictures lie under "assets/imgs/menu_icon/". */
export interface MenuEntry {
  name: TextKey;
  icon: string;
  /** The picture while the row is marked. */
  icon1: string;
  /**
   * The page itself, not its name; the menu hands it to the navigation together with `params`.
   */
  constractorName: PageRef;
  params?: object;
}

type Target = Pick<MenuEntry, 'constractorName' | 'params'>;

interface Row {
  name: TextKey;
  picture: string;
  /** Whether each business has a picture of its own, also while the row isn't marked. */
  ofBusiness?: boolean;
  jewellery: Target;
  silver: Target;
  /**
   * May be missing, and then gems has no such row, as with 'Sales Return'.
   */
  gems?: Target;
}

/**
 * Ties the parameters to the page while compiling: `P` comes from the page, so a parameter it
 * doesn't take is an error here. A plain `Target` no longer knows that link.
 */
function to<P>(constractorName: PageRef<P>, params?: Params<P>): Target {
  return { constractorName, params };
}

/**
 * The dashboard has to stay first, because the menu marks the first row when it opens.
 */
const ROWS: Row[] = [
  {
    name: 'dashboard',
    picture: 'deshbord',
    jewellery: to(pages.HomePage),
    silver: to(pages.SilverHomePage),
    gems: to(pages.GemsHomePage),
  },
  {
    name: 'Active Stock',
    picture: 'active_stock',
    ofBusiness: true,
    jewellery: to(pages.ActiveStockPage),
    silver: to(pages.ActiveSilverStockPage),
    gems: to(pages.ActiveGemsStockPage),
  },
  {
    name: 'All Stock',
    picture: 'all_stock',
    jewellery: to(pages.ActiveStockPage, { allStock: true }),
    silver: to(pages.ActiveSilverStockPage, { allStock: true }),
    gems: to(pages.ActiveGemsStockPage, { allStock: true }),
  },
  {
    name: 'Add Stock',
    picture: 'add-stock',
    ofBusiness: true,
    jewellery: to(pages.AddStockPage),
    silver: to(pages.AddSilverStockPage),
    gems: to(pages.AddPacketStockPage),
  },
  {
    name: 'Invoice List',
    picture: 'sales-list',
    jewellery: to(pages.SalesListPage),
    silver: to(pages.SilverSalesListPage),
    gems: to(pages.GemsSalesListPage),
  },
  {
    name: 'Approval List',
    picture: 'pending-list',
    jewellery: to(pages.PendingListPage),
    silver: to(pages.SilverPendingListPage),
    gems: to(pages.MemoOutListPage),
  },
  {
    name: 'Quotation List',
    picture: 'quotation-list',
    jewellery: to(pages.QuotationListPage),
    silver: to(pages.SilverQuotationListPage),
    gems: to(pages.GemsQuotationListPage),
  },
  {
    name: 'Sales Return',
    picture: 'sales-return',
    ofBusiness: true,
    jewellery: to(pages.SalesReturnListPage),
    silver: to(pages.SilverSalesReturnListPage),
  },
  {
    name: 'Approval Return',
    picture: 'approvel-return',
    ofBusiness: true,
    jewellery: to(pages.PendingStockPage, { navigateFrom: 'approvalReturn' }),
    silver: to(pages.SilverPendingReturnPage, { navigateFrom: 'approvalReturn' }),
    gems: to(pages.GemsPendingReturnPage, { navigateFrom: 'approvalReturn' }),
  },
];

/** The way to the business's pages; the first row leads home. */
export function menuRows(business: JewelsOrGems, jewelleryType?: string): MenuEntry[] {
  // Anything but 'silver', undefined included, counts as jewellery.
  const jewels = jewelleryType === 'silver' ? 'silver' : 'jewellery';
  // Silver has no folder of its own and uses the pictures of jewellery.
  const folder = business === 'gems' ? 'gems' : 'jewellery';
  // After the named fields are taken out, `targets` holds just the pages by line. `flatMap` lets a
  // row vanish by giving an empty list.
  return ROWS.flatMap(({ name, picture, ofBusiness, ...targets }) => {
    // For gems the type of jewellery is not looked at, even if it is 'silver'.
    const target = targets[business === 'gems' ? 'gems' : jewels];
    // For gems, 'active_stock' gives 'gems/active_stock_w.png', but 'deshbord', without
    // `ofBusiness`, gives 'deshbord_w.png'. The marked picture below has the folder in both cases.
    const icon = `${ofBusiness ? `${folder}/` : ''}${picture}_w.png`;
    return target ? [{ name, icon, icon1: `${folder}/${picture}_c.png`, ...target }] : [];
  });
}
