import { existsSync, readFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Drawing, Times } from './art/figures/Figure';
import { buildFile } from './data';

interface Made {
  type: string;
  body: Uint8Array | string;
}

type Make = (...caught: string[]) => Promise<Uint8Array | string>;

const kinds: readonly (readonly [address: RegExp, type: string, make: Make])[] = [
  [/^sound\/(.+)\.mp3$/, 'audio/wav', async (name) => (await import('./art/figures/sounds')).drawSound(name!)],
  [/^art\/(.+)\.fnt$/, 'application/json', async (name) => json((await import('./art/paintFont')).paintFont(name!).json)],
  [/^dragon\/(\w+)\/([\w-]+)_ske\.dbbin$/, 'application/json', async (...of) => json((await skeleton(...of)).data)],
  [/^dragon\/(\w+)\/([\w-]+)_tex\.json$/, 'application/json', async (...of) => json((await skeleton(...of)).atlas.json)],
  [/^dragon\/(\w+)\/([\w-]+)_tex\.png$/, 'image/png', async (...of) => (await skeleton(...of)).atlas.png],
];

const json = (value: unknown) => JSON.stringify(value);
const drawn = new Map<string, Promise<Drawing>>();

/** Figures of battles and all else have tables of their own, which say how long their actions take. */
function skeleton(folder = '', name = ''): Promise<Drawing> {
  const table = folder === 'entity' ? 'config/dbSke.json' : 'config/dbSke_ui.json';
  const key = `${table} ${name}`;
  let drawing = drawn.get(key);
  if (!drawing) {
    const times = JSON.parse(readFileSync(buildFile(table), 'utf8')) as Record<string, Times>;
    drawing = import('./art/figures/figures').then(({ drawSkeleton }) => drawSkeleton(name, times[name]));
    drawn.set(key, drawing);
  }
  return drawing;
}

/** Makes the sound, font of pictures or part of a skeleton that has this address. Null when it is something else. */
export async function makeFile(path: string): Promise<Made | null> {
  for (const [address, type, make] of kinds) {
    const caught = address.exec(path);
    if (caught) return { type, body: await make(...caught.slice(1)) };
  }
  return null;
}

/** Answers what can be made, unless it is there as a file. False when it is something else. */
export async function serveMade({ url }: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const path = new URL(url!, 'http://localhost').pathname.slice(1);
  const made = existsSync(buildFile(path)) ? null : await makeFile(path);
  if (!made) return false;
  response.writeHead(200, { 'Content-Type': made.type, 'Cache-Control': 'no-cache' }).end(made.body);
  return true;
}
