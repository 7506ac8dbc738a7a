// The long lists that `npm run measure` reads through, one row each.
import type { Page } from '@playwright/test';
import type { LongList } from './measure/long-list';

const menu = (page: Page) => page.locator('ion-menu-button:visible').click();

const stock = {
  card: 'stock-card, packet-card',
  request: /stockList/i,
  pages: 100,
  pageSize: 20,
  search: { input: 'stock-list input', texts: ['a', 'e'] },
} satisfies Partial<LongList>;

export const longLists: LongList[] = [
  { ...stock, name: 'Jewellery stock', house: 'jewellery', way: ['ACTIVE STOCK'] },
  { ...stock, name: 'Silver stock', house: 'silver', way: ['ACTIVE STOCK'] },
  { ...stock, name: 'Gems stock', house: 'jewellery', way: [menu, 'GEMS', 'ACTIVE STOCK'] },
];
