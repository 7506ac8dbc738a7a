import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { answer, API } from './http/api';
import { sendAppFile } from './http/app-files';
import { passOn } from './http/pass-on';
import { findResource } from './http/resources';
import { Shop, type ShopOptions } from './model/shop';

export interface ServerOptions extends ShopOptions {
  /** Any free one when unset. */
  port?: number;
  /** Where the built app lies. */
  app?: string;
  /** The address of a real shop's server, which answers in place of the demonstration. */
  server?: string;
}

export interface RunningShop {
  /** Where app and shop are found, as http://localhost:4300 */
  address: string;
  shop: Shop;
  close(): Promise<void>;
}

/** Opens a new demonstration shop and serves the app with it. */
export async function startShop(options: ServerOptions = {}): Promise<RunningShop> {
  const { port = 0, app = 'dist', server: realShop } = options;
  const shop = new Shop(options);

  const serve = (request: IncomingMessage, response: ServerResponse) => {
    const path = request.url ?? '';
    const resource = realShop ? undefined : findResource(path.replace(API, ''));
    if (resource) {
      response.writeHead(200, { 'content-type': resource.type }).end(resource.body);
    } else if (!API.test(path)) {
      sendAppFile(request, response, app);
    } else if (realShop) {
      passOn(request, response, realShop + path.replace(API, ''));
    } else {
      void sendAnswer(request, response, shop);
    }
  };
  const server = createServer(serve);
  await new Promise<void>((resolve, reject) => {
    server.on('error', reject).listen(port, resolve);
  });
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    shop,
    close: () =>
      new Promise(resolve => {
        server.close(() => {
          resolve();
        });
        server.closeAllConnections();
      }),
  };
}

async function sendAnswer(request: IncomingMessage, response: ServerResponse, shop: Shop) {
  const send = (status: number, body: object) => {
    response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(body));
  };
  try {
    const found = await answer(request, shop);
    if (!found) {
      console.error(`The shop has no answer to ${request.method ?? ''} ${request.url ?? ''}`);
    }
    send(found ? 200 : 404, found ?? {});
  } catch (error) {
    console.error(request.method, request.url, error);
    send(500, {});
  }
}
