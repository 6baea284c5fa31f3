import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type * as Painter from './art/paint';
import { buildFile } from './data';

/** Loaded with the first picture, and once: many are asked for together. */
let painter: Promise<typeof Painter> | undefined;

/** Paints what is asked for under the name of a picture that nobody has drawn. */
export async function servePicture(request: IncomingMessage, response: ServerResponse, next: () => void): Promise<void> {
  const path = readPath(request.url!);
  const isPicture = /\.(png|jpe?g|webp)$/.test(path) && !/^(@|src\/|node_modules\/)/.test(path);
  if (!isPicture || existsSync(buildFile(path))) return next();
  const { paintArt } = await (painter ??= import('./art/paint'));
  const { bytes } = await paintArt(path);
  const tag = `"${createHash('sha1').update(bytes).digest('base64url')}"`;
  // The browser keeps it, and asks whether it is still painted like this.
  const headers = { 'Content-Type': 'image/webp', 'Cache-Control': 'no-cache', ETag: tag };
  if (request.headers['if-none-match'] === tag) response.writeHead(304, headers).end();
  else response.writeHead(200, headers).end(bytes);
}

function readPath(url: string) {
  try {
    return decodeURIComponent(new URL(url, 'http://localhost').pathname).slice(1);
  } catch {
    return '';
  }
}
