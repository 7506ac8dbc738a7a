import type { IncomingMessage } from 'node:http';
import { settings } from '../../src/app/core/settings';
import { endpoints } from '../endpoints';
import { beforeLogin } from '../endpoints/accounts';
import { Refusal } from '../model/refusal';
import type { Shop } from '../model/shop';
import { Sent } from './sent';

/** The beginnings of a request's address: a page in a browser sends it under either name. */
export const API = /^\/api(_2)?(?=\/)/;
/** The beginning of addresses that a page can't read on a real shop's server by itself. */
export const FILES = /^\/api_files(?=\/)/;

/** The answer to a request of the app; nothing when there is no such endpoint. */
export async function answer(request: IncomingMessage, shop: Shop): Promise<object | undefined> {
  const { pathname, searchParams } = new URL(request.url ?? '', 'http://shop');
  const name = `${request.method ?? ''} ${pathname.replace(API, '')}`;
  if (request.headers['api-auth'] !== settings.applicationKey) {
    return { response: 'invalid_api_auth', message: 'This app has no access to the shop.' };
  }
  const query = new Sent(searchParams);
  const address = `http://${request.headers.host ?? ''}/api`;
  const ask = { shop, query, address, form: new Sent(await readForm(request)) };
  if (beforeLogin[name]) {
    return outcome(beforeLogin[name], ask);
  }
  const token = String(request.headers['user-auth']);
  const user = shop.users.withToken(token);
  if (!user) {
    return { response: 'invalid_user_auth', message: 'Please log in.' };
  }
  return endpoints[name] && outcome(endpoints[name], { ...ask, user, token });
}

function outcome<A>(endpoint: (ask: A) => object, ask: A): object {
  try {
    return { response: 'success', ...endpoint(ask) };
  } catch (error) {
    if (error instanceof Refusal) {
      return { response: 'error', message: error.message, errors: error.errors };
    }
    throw error;
  }
}

async function readForm(request: IncomingMessage): Promise<Iterable<[string, unknown]>> {
  const type = request.headers['content-type'];
  if (!type?.startsWith('multipart/form-data')) {
    return [];
  }
  const parts: Buffer[] = [];
  for await (const part of request) {
    parts.push(part as Buffer);
  }
  return new Response(Buffer.concat(parts), { headers: { 'content-type': type } }).formData();
}
