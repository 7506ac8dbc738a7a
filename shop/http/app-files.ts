/*
 * Serves the built app from a folder. A request is first turned into a path, then the file's time
 * of change becomes its version; a browser that already holds this version gets a bare 304, and
 * otherwise the body comes from memory or, if it is new or changed, from the disk. Bodies stay in
 * memory by path, one version each, so a new build replaces them without a restart.
 */
import { readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
};
const PACKED = ['.ico', '.png', '.woff2'];
const files = new Map<string, { version: string; body: Buffer }>();

/**
 * The built app. Any address that isn't a file's belongs to the app itself. The browser asks each
 * time whether a file has changed, so that a new build shows at once.
 */
export function sendAppFile(request: IncomingMessage, response: ServerResponse, folder: string) {
  const { pathname } = new URL(request.url ?? '', 'http://shop');
  // "/stock/12" has no extension and gets the app's page, whereas a missing "/main.js" is answered
  // with 404 instead of that page.
  const name = extname(pathname) ? pathname : '/index.html';
  const path = join(folder, name);
  const written = statSync(path, { throwIfNoEntry: false })?.mtimeMs;
  if (written === undefined) {
    response.writeHead(404, { 'content-type': 'text/plain' });
    response.end(
      name === '/index.html' ? 'The app is not built yet: npx ng build' : 'No such file',
    );
    return;
  }
  const version = `"${written}"`;
  const headers = { 'cache-control': 'no-cache', etag: version };
  if (request.headers['if-none-match'] === version) {
    response.writeHead(304, headers).end();
    return;
  }
  // These formats are compressed already, so gzip would cost time and save next to nothing.
  const isPacked = PACKED.includes(extname(name));
  let file = files.get(path);
  if (file?.version !== version) {
    const body = readFileSync(path);
    file = { version, body: isPacked ? body : gzipSync(body) };
    files.set(path, file);
  }
  response.writeHead(200, {
    ...headers,
    'content-type': TYPES[extname(name)] ?? 'application/octet-stream',
    ...(isPacked ? {} : { 'content-encoding': 'gzip' }),
  });
  response.end(file.body);
}
