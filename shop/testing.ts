import { test as base } from '@playwright/test';
import type { LoginAnswer } from '../src/app/api/company/global-api-service';
import type { AnswerEnvelope } from '../src/app/api/records';
import {
  createFromDataObject,
  multipartForm,
  queryText,
  type Field,
  type Values,
} from '../src/app/api/request-fields';
import { settings } from '../src/app/core/settings';
import type { Kind, ShopDocument } from './model/documents';
import type { Business, Item } from './model/items';
import type { Quantity } from './model/quantity';
import type { Shop } from './model/shop';
import { startShop, type RunningShop, type ServerOptions } from './server';

export { expect } from '@playwright/test';

/** Asks a shop's server as the app does. */
export class App {
  constructor(
    private readonly address: string,
    private readonly headers: Record<string, string> = { 'api-auth': settings.applicationKey },
  ) {}

  get<T = AnswerEnvelope>(path: string, query: Values = {}): Promise<T & AnswerEnvelope> {
    return this.send(`${path}?${queryText(query)}`);
  }

  post<T = AnswerEnvelope>(path: string, fields: Field[]): Promise<T & AnswerEnvelope> {
    return this.send(path, multipartForm(fields));
  }

  /** Logs in, and returns the app of that user. */
  async logIn(username: string, password = 'demo'): Promise<App> {
    const fields = createFromDataObject('User', { username, password });
    const { auth_token } = await this.post<LoginAnswer>('/users/loginAPI.json', fields);
    return new App(this.address, { ...this.headers, 'User-Auth': auth_token ?? '' });
  }

  private async send<T>(path: string, body?: FormData): Promise<T & AnswerEnvelope> {
    const method = body ? 'POST' : 'GET';
    const answer = await fetch(`${this.address}/api${path}`, {
      method,
      body,
      headers: this.headers,
    });
    return (await answer.json()) as T & AnswerEnvelope;
  }
}

/** Gives something to Priya Nair on approval. */
export function lend(shop: Shop, item: Item, quantity: Quantity): ShopDocument {
  return shop.trade.save(shop.users.all[0], {
    id: 0,
    business: item.business,
    kind: 'approval',
    date: shop.clock.today,
    customer: shop.customers.named('Priya Nair'),
    currency_code: 'INR',
    rate: 1,
    remarks: '',
    lines: [{ id: 0, item, quantity, price: 100, price_per_unit: 100 }],
  });
}

/** The document of a kind that was written last. */
export function newest(shop: Shop, business: Business, kind: Kind): ShopDocument {
  return shop.documents.withId(shop.documents.list(business, kind)[0]?.id ?? 0);
}

interface Fixtures {
  shopOptions: ServerOptions;
  /** A running shop for this test alone; `running.shop` is what it holds. */
  running: RunningShop;
  /** The app of a salesperson of the jewellery shop. */
  app: App;
}

/** The test function for endpoints: `test('...', async ({ app, running }) => ...)`. */
export const test = base.extend<Fixtures>({
  shopOptions: [{ today: '2024-03-05' }, { option: true }],

  running: async ({ shopOptions }, use) => {
    const running = await startShop(shopOptions);
    await use(running);
    await running.close();
  },

  app: async ({ running }, use) => {
    await use(await new App(running.address).logIn('jewellery'));
  },
});
