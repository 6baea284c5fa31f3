import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname } from 'node:path';
import { paintArt } from '../../sandbox/art/paint';
import { makeFile } from '../../sandbox/made';
import { isBuilt } from '../kit/isBuilt';

/** Others the client reads by what is in them. */
const TYPES: Readonly<Record<string, string>> = { '.html': 'text/html', '.js': 'text/javascript', '.ts': 'text/javascript' };

/** The engine of the built client has short names; classes have kept theirs. */
const ENGINE = `
const all = Object.values(engine), made = (name) => all.find((one) => one?.constructor?.name === name);
export const Group = all.find((one) => typeof one === 'function' && one.name === 'Group');
export const stage = made('Stage'), frames = made('FrameClock'), assets = made('Assets');`;

/**
 * Serves a built client as any web server does: what the build does not hold is missing, and answered in `missing`.
 * Pictures are painted when they are asked for, which takes less time than all of them.
 */
export async function serveSite(folder: string, launch: string) {
  const missing: string[] = [];
  const find = async (path: string) => {
    if (path === 'launch.js') return launch;
    if (path === 'src/engine/index.ts') {
      const file = readdirSync(`${folder}/assets`).find((name) => name.startsWith('engine-'));
      return `import * as engine from '/assets/${file}';${ENGINE}`;
    }
    if (existsSync(`${folder}/${path}`)) return readFileSync(`${folder}/${path}`);
    if (!isBuilt(path)) return null;
    return (await makeFile(path))?.body ?? (await paintArt(path)).bytes;
  };
  const server = createServer(async ({ url }, response) => {
    const path = decodeURIComponent(new URL(url!, 'http://localhost').pathname).slice(1) || 'index.html';
    const body = await find(path).catch(() => null);
    if (body === null) missing.push(path);
    response.writeHead(body === null ? 404 : 200, { 'Content-Type': TYPES[extname(path)] ?? 'application/octet-stream' });
    response.end(body ?? undefined);
  });
  await new Promise<void>((done) => server.listen(0, 'localhost', done));
  const { port } = server.address() as AddressInfo;
  return { address: `http://localhost:${port}/`, missing, close: () => void server.close() };
}
