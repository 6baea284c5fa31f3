import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { sketchOf } from './kinds';
import { paintFont } from './paintFont';
import { sizeOf, withScale } from './png';
import { rasterLater } from './raster';
import type { ArtHints } from './sketch';
import { cacheFolder } from './version';

export type { ArtHints } from './sketch';

/** A picture for a name. */
export interface Art {
  type: 'image/png' | 'image/webp';
  bytes: Uint8Array;
  /** Its size on the stage. */
  width: number;
  height: number;
  /** How many pixels make a unit of the stage; the file says it too. */
  scale: number;
  /** No rule knew what its name speaks of. */
  guessed: boolean;
}

const coming = new Map<string, Promise<Art>>();

/** The picture for an address or a name: the same each time, from the folder of finished ones where it can be. */
export function paintArt(path: string, hints: ArtHints = {}): Promise<Art> {
  const key = createHash('sha1').update(JSON.stringify([path, hints.width, hints.height, hints.text])).digest('hex');
  let art = coming.get(key);
  if (!art) {
    art = kept(key, () => draw(path, hints));
    coming.set(key, art);
    const done = () => coming.delete(key);
    art.then(done, done);
  }
  return art;
}

async function draw(path: string, hints: ArtHints) {
  if (/_fnt(\.png)?$/.test(path)) return { bytes: paintFont(path).png, guessed: false };
  const { svg, scale, written, cut, guessed = false } = sketchOf(path, hints);
  return { bytes: withScale(await rasterLater(svg, scale, written, cut), scale), guessed };
}

/** What was guessed is not kept, so that each build names it. */
async function kept(key: string, make: () => ReturnType<typeof draw>): Promise<Art> {
  const file = join(cacheFolder(), key.slice(0, 2), `${key}.png`);
  const found = await readFile(file).catch(() => null);
  const { bytes, guessed } = found ? { bytes: new Uint8Array(found), guessed: false } : await make();
  if (!found && !guessed) await keep(file, bytes);
  const { width, height, scale } = sizeOf(bytes);
  return { type: 'image/png', bytes, width: Math.round(width / scale), height: Math.round(height / scale), scale, guessed };
}

/** Whoever reads meanwhile finds the whole file or none. */
async function keep(file: string, bytes: Uint8Array) {
  const part = `${file}.${process.pid}`;
  await mkdir(join(file, '..'), { recursive: true });
  await writeFile(part, bytes);
  await rename(part, file);
}
