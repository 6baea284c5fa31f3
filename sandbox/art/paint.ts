import { imageScale, imageSize } from '../../src/engine/res/imageSize';
import { sketchOf } from './kinds';
import { paintFont } from './paintFont';
import { pictureOf } from './raster';
import type { ArtHints } from './sketch';

export type { ArtHints } from './sketch';

/** A picture for a name. */
export interface Art {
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

/** The picture for an address or a name: the same each time. */
export function paintArt(path: string, hints: ArtHints = {}): Promise<Art> {
  const key = JSON.stringify([path, hints.width, hints.height, hints.text]);
  let art = coming.get(key);
  if (!art) {
    art = paint(path, hints);
    coming.set(key, art);
    const done = () => coming.delete(key);
    art.then(done, done);
  }
  return art;
}

async function paint(path: string, hints: ArtHints): Promise<Art> {
  const { bytes, guessed } = await draw(path, hints);
  const { width, height } = imageSize(bytes)!, scale = imageScale(bytes);
  return { bytes, width: Math.round(width / scale), height: Math.round(height / scale), scale, guessed };
}

async function draw(path: string, hints: ArtHints) {
  if (/_fnt(\.png)?$/.test(path)) return { bytes: await paintFont(path).picture(), guessed: false };
  const { svg, scale, written, cut, guessed = false } = sketchOf(path, hints);
  return { bytes: await pictureOf(svg, scale, written, cut), guessed };
}
