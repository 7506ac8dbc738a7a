import {
  request as ask,
  type IncomingMessage,
  type OutgoingHttpHeaders,
  type ServerResponse,
} from 'node:http';
import { request as askSafely } from 'node:https';

/** Hands a request to another server, as it is, and the answer back, with these headers added. */
export function passOn(
  request: IncomingMessage,
  response: ServerResponse,
  address: string,
  added: OutgoingHttpHeaders = {},
): void {
  const target = new URL(address);
  const send = target.protocol === 'https:' ? askSafely : ask;
  const headers = { ...request.headers, host: target.host };
  const passed = send(target, { method: request.method, headers }, answer => {
    response.writeHead(answer.statusCode ?? 502, { ...answer.headers, ...added });
    answer.pipe(response);
  });
  passed.on('error', failure => {
    if (response.destroyed) {
      return; // The app has given the request up.
    }
    console.error(`${target.origin}: ${failure.message}`);
    if (response.headersSent) {
      response.destroy();
    } else {
      response.writeHead(502).end();
    }
  });
  request.pipe(passed);
  response.on('close', () => passed.destroy());
}
