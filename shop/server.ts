import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import sirv from 'sirv';
import { answer, API, FILES } from './http/api';
import { passOn } from './http/pass-on';
import { findResource, isResource, type Resource } from './http/resources';
import type { Shop } from './model/shop';
import { openShop, type ShopOptions } from './seed/open';

export interface ServerOptions extends ShopOptions {
  /** The port; any free one when unset. */
  port?: number;
  /** The folder of the built app. */
  app?: string;
  /** The address of a real shop's server, which answers in place of the demonstration. */
  server?: string;
}

export interface RunningShop {
  /** The address of app and shop, as http://localhost:4300 */
  address: string;
  shop: Shop;
  close(): Promise<void>;
}

/** Keeps a page or drawing of another server from running as the app, whose login it could read. */
const SANDBOX = { 'content-security-policy': 'sandbox' };

/** Opens a new demonstration shop and serves the app with it. */
export async function startShop(options: ServerOptions = {}): Promise<RunningShop> {
  const { port = 0, app = 'dist', server: realShop } = options;
  const shop = openShop(options);
  // Any address that isn't a file's belongs to the app itself. A new build shows at once.
  const sendApp = sirv(app, { dev: true, etag: true, single: true });

  const serve = (request: IncomingMessage, response: ServerResponse) => {
    const url = request.url ?? '';
    const path = url.replace(API, '');
    if (realShop && API.test(url)) {
      passOn(request, response, realShop.replace(/\/$/, '') + path, SANDBOX);
    } else if (realShop && FILES.test(url)) {
      passOn(request, response, new URL(realShop).origin + url.replace(FILES, ''), SANDBOX);
    } else if (isResource(path)) {
      void sendResource(response, findResource(path, shop));
    } else if (API.test(url)) {
      void sendAnswer(request, response, shop);
    } else {
      sendApp(request, response);
    }
  };
  const server = createServer((request, response) => {
    try {
      serve(request, response);
    } catch (error) {
      // A range that no file has, for one, must not end the shop.
      console.error(request.method, request.url, String(error));
      response.destroy();
    }
  });
  await new Promise<void>((resolve, reject) => {
    // Whoever reaches this server reaches the shop's own through it.
    const host = realShop ? '127.0.0.1' : undefined;
    server.on('error', reject).listen(port, host, resolve);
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

async function sendResource(response: ServerResponse, resource: Resource | undefined) {
  // The page that asked for a file is told why it could not be written.
  const body = await Promise.resolve(resource?.body).catch(() => undefined);
  // A file may be written again under its old name; a picture stays what it is.
  const age = resource?.type.startsWith('image/') ? 'max-age=300' : 'no-cache';
  const headers = { 'content-type': resource?.type ?? 'text/plain', 'cache-control': age };
  response.writeHead(body === undefined ? 404 : 200, headers).end(body);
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
