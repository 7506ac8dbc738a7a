import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { buffer } from 'node:stream/consumers';
import { API } from '../../../shop/http/api';
import { passOn } from '../../../shop/http/pass-on';
import { isResource } from '../../../shop/http/resources';
import type { Trouble } from './troubles';

export interface Plan {
  /** The requests that meet the trouble, by method and address. */
  request: RegExp;
  /** The trouble; without one the requests are answered as ever. */
  trouble?: Trouble;
  outwait(): Promise<void>;
}

export interface Met {
  /** The request's method, address and fields. */
  sent: string;
  /** What the shop said, if it was asked. */
  answer?: string;
}

const OPEN_TO_ALL = { 'access-control-allow-origin': '*', 'access-control-allow-headers': '*' };
/** Stands for each photograph, which would take longer to draw than all the rest. */
const BLANK = '<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"/>';
const scripts = new Map<string, string>();

/** The browser's proxy: all that the app asks of any server passes it on the way to the shop. */
export class GoBetween {
  /** The requests that the plan was about, since that was made. */
  met: Met[] = [];
  private plan?: Plan;
  private readonly server = createServer((request, response) => {
    this.serve(request, response).catch(() => response.destroy());
  });

  constructor(private readonly shop: string) {}

  /** Opens the proxy, and answers its address. */
  async open(): Promise<string> {
    await once(this.server.listen(0), 'listening');
    return `http://localhost:${(this.server.address() as AddressInfo).port}`;
  }

  close(): void {
    this.server.close();
    this.server.closeAllConnections();
  }

  follow(plan: Plan | undefined): void {
    this.plan = plan;
    this.met = [];
  }

  private async serve(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const path = request.url?.replace(/^http:\/\/[^/]+/, '') ?? '';
    if (path.endsWith('.js')) {
      const headers = { 'content-type': 'text/javascript', 'cache-control': 'max-age=3600' };
      response.writeHead(200, headers).end(await this.script(path));
    } else if (request.headers.accept?.startsWith('image/') && API.test(path)) {
      response
        .writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' })
        .end(BLANK);
    } else if (request.method === 'OPTIONS') {
      response.writeHead(204, OPEN_TO_ALL).end();
    } else if (API.test(path) && !isResource(path.replace(API, ''))) {
      await this.answer(path, request, response.setHeaders(new Headers(OPEN_TO_ALL)));
    } else {
      passOn(request, response, this.shop + path);
    }
  }

  /** A page can't see code that is on its way to it, so the probe is told of each import. */
  private async script(path: string): Promise<string> {
    const code =
      scripts.get(path) ??
      (await (await fetch(this.shop + path)).text()).replaceAll(/\bimport\(/g, 'pace.import(');
    scripts.set(path, code);
    return code;
  }

  private async answer(path: string, request: IncomingMessage, response: ServerResponse) {
    const { method = '' } = request;
    const plan = this.plan?.request.test(`${method} ${path}`) ? this.plan : undefined;
    const body = await buffer(request);
    const met: Met = { sent: `${method} ${path} ${String(body).replaceAll(/^--.*/gm, '')}` };
    const real = async () => {
      const headers = ['api-auth', 'user-auth', 'content-type'].map<[string, string]>(name => [
        name,
        String(request.headers[name]),
      ]);
      const sent = { method, headers, body: method === 'POST' ? body : undefined };
      return (met.answer = await (await fetch(this.shop + path, sent)).text());
    };
    if (plan) {
      this.met.push(met);
    }
    if (plan?.trouble) {
      await plan.trouble.answer({ response, real, outwait: () => plan.outwait() });
    } else {
      response.end(await real());
    }
  }
}
