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
  [/^mc\/(?:heroMc\/)?(\w+)\.json$/, 'application/json', async (name) => json((await import('./art/clips')).clipOf(name!))],
  [/^art\/(.+)\.fnt$/, 'application/json', async (name) => json((await import('./art/paintFont')).paintFont(name!).json)],
  [/^dragon\/\w+\/([\w-]+)_ske\.dbbin$/, 'application/json', async (name) => json((await skeleton(name)).data)],
  [/^dragon\/\w+\/([\w-]+)_tex\.json$/, 'application/json', async (name) => json((await skeleton(name)).atlas.json)],
  [/^dragon\/\w+\/([\w-]+)_tex\.png$/, 'image/webp', async (name) => (await skeleton(name)).atlas.picture()],
];

const json = (value: unknown) => JSON.stringify(value);
const drawn = new Map<string, Promise<Drawing>>();

/** How long the actions of skeletons take: those of battles have a table of their own. */
const timesOf = (name: string) =>
  ['config/dbSke.json', 'config/dbSke_ui.json']
    .map((table) => (JSON.parse(readFileSync(buildFile(table), 'utf8')) as Record<string, Times>)[name])
    .find((times) => times);

/** A figure is the same in every folder: the client loads it once, for battles and for windows. */
function skeleton(name = ''): Promise<Drawing> {
  let drawing = drawn.get(name);
  if (!drawing) {
    drawing = import('./art/figures/figures').then(({ drawSkeleton }) => drawSkeleton(name, timesOf(name)));
    drawn.set(name, drawing);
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
