import { existsSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { buildFile } from './data';

type Make = (name: string) => Promise<Uint8Array | string>;

const kinds: readonly (readonly [address: RegExp, type: string, make: Make])[] = [
  [/^sound\/(.+)\.mp3$/, 'audio/wav', async (name) => (await import('./art/figures/sounds')).drawSound(name)],
  [/^art\/(.+)\.fnt$/, 'application/json', async (name) => JSON.stringify((await import('./art/paintFont')).paintFont(name).json)],
];

/** Makes the sound or the font of pictures that is asked for by its name. False when it is something else. */
export async function serveMade({ url }: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const path = new URL(url!, 'http://localhost').pathname.slice(1);
  const kind = kinds.find(([address]) => address.test(path));
  if (!kind || existsSync(buildFile(path))) return false;
  const [address, type, make] = kind;
  const body = await make(address.exec(path)![1]!);
  response.writeHead(200, { 'Content-Type': type, 'Cache-Control': 'no-cache' }).end(body);
  return true;
}
