import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import type { Manifest } from '../../src/engine/res/Asset';
import { makeFile } from '../made';
import { sketchOf } from './kinds';
import { drawKit, kit, type Slice } from './kit';
import { packPictures, type Sheet } from './packSheet';
import { paintArt } from './paint';
import { pixelsOf } from './raster';

const SCALE = 2;

/** Where the picture of a name lies: addresses at themselves, names of resources in "art/". */
export function addressOf(name: string): string {
  if (name.includes('/')) return name;
  return `art/${name.replace(/_(png|jpg)$/, '.$1').replace(/_fnt$/, '.fnt')}`;
}

/** Small pictures as one, by their names. */
export function packSheet(names: readonly string[]): Sheet {
  const pictures = names.map((name) => {
    const { svg, written } = sketchOf(name);
    return [name, pixelsOf(svg, SCALE, written)] as const;
  });
  return packPictures(new Map(pictures), SCALE);
}

/** The pieces of the interface as one picture, and the parts of them that stretch. */
export function paintKit(): Sheet & { slices: Record<string, Slice> } {
  const names = Object.keys(kit);
  const sheet = packPictures(
    new Map(names.map((name) => [`kit/${name}`, pixelsOf(drawKit(name)!.svg, SCALE, false)])), SCALE,
  );
  const slices = names.flatMap((name) => (kit[name]?.slice ? [[`kit/${name}`, kit[name].slice] as const] : []));
  return { ...sheet, slices: Object.fromEntries(slices) };
}

/** The files of a name: a skeleton has three, and a font has its picture beside it. */
export function filesOf(name: string): string[] {
  if (name.startsWith('dragon/')) return ['ske.dbbin', 'tex.json', 'tex.png'].map((file) => `${name}_${file}`);
  const url = addressOf(name);
  return name.endsWith('_fnt') ? [url, url.replace(/\.fnt$/, '_fnt.png')] : [url];
}

/**
 * Writes the kit and all art named, and "art.json", the list of it for the client's resources.
 * Answers the names that no rule knows.
 */
export async function paintAll(names: readonly string[], outFolder: string): Promise<string[]> {
  const guessed: string[] = [];
  const write = async (file: string, data: Uint8Array | string) => {
    const path = join(outFolder, file);
    await mkdir(dirname(path), { recursive: true });
    await writeFile(path, data);
  };
  const { json, png, slices } = paintKit();
  const assets: NonNullable<Manifest['assets']> = {
    kit: { url: 'art/kit.json', kind: 'sheet', frames: Object.keys(json.frames) },
  };
  await write('art/kit.json', JSON.stringify({ ...json, slices }));
  await write('art/kit.png', png);
  const waiting = names.filter((name) => !name.startsWith('kit/') && !name.split('/').includes('..'));
  const work = async () => {
    for (let name = waiting.pop(); name !== undefined; name = waiting.pop()) {
      const files = filesOf(name);
      for (const file of files) {
        const made = await makeFile(file);
        const art = made ? null : await paintArt(file);
        if (art?.guessed) guessed.push(name);
        await write(file, made?.body ?? art!.bytes);
      }
      const url = files[0]!;
      if (name.endsWith('_fnt')) assets[name] = { url, kind: 'bitmapFont' };
      else if (!name.includes('/')) assets[name] = url;
    }
  };
  await Promise.all(Array.from({ length: 8 }, work));
  await write(
    'art.json',
    JSON.stringify({ assets: Object.fromEntries(Object.entries(assets).sort(([a], [b]) => (a < b ? -1 : 1))) }),
  );
  return guessed.sort();
}
