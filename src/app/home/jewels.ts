import type { HomeKind } from './business-home';

/** What the homes of jewellery and silver share: the server counts both as jewellery. */
export const JEWELS: Omit<HomeKind, 'name' | 'pages'> = {
  pictures: 'assets/imgs/home_jewels/',
  module: 'jewels',
  reminders: { salescount: 16, memocount: 15 },
  lists: {
    sales_count: 'jewellery_sales_count',
    pending_count: 'jewellery_pending_count',
    quotation_count: 'jewellery_quotation_count',
    salesreturn_count: 'jewellery_sales_return_count',
  },
  addStock: 'ADD STOCK',
  figures: { lists: 4, reports: 5 },
};
