import { mkdir, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { dirname, join } from 'node:path';
import { Worker } from 'node:worker_threads';
import type { Manifest } from '../../src/engine/res/Asset';
import { makeFile } from '../made';
import { addressOf, filesOf } from './addresses';
import { sketchOf } from './kinds';
import { apart, drawKit, kit } from './kit';
import { packPictures, type Sheet } from './packSheet';
import { paintArt } from './paint';
import { pixelsOf } from './raster';

type Assets = NonNullable<Manifest['assets']>;

const SCALE = 2;

/** Small pictures as one, by their names. */
export function packSheet(names: readonly string[]): Promise<Sheet> {
  const pictures = names.map((name) => {
    const { svg, written } = sketchOf(name);
    return [name, pixelsOf(svg, SCALE, written)] as const;
  });
  return packPictures(new Map(pictures), SCALE);
}

/** The pieces of the interface, most of them as one picture: its files, and where the list of art says they are. */
export async function paintKit(): Promise<{ files: Record<string, Uint8Array | string>; assets: Assets }> {
  const names = Object.keys(kit).filter((name) => !apart.includes(name));
  const { json, picture } = await packPictures(
    new Map(names.map((name) => [`kit/${name}`, pixelsOf(drawKit(name)!.svg, SCALE, false)])), SCALE,
  );
  const slices = Object.fromEntries(names.flatMap((name) => (kit[name]?.slice ? [[`kit/${name}`, kit[name].slice] as const] : [])));
  const files: Record<string, Uint8Array | string> = { 'art/kit.json': JSON.stringify({ ...json, slices }), 'art/kit.png': picture };
  const assets: Assets = { kit: { url: 'art/kit.json', kind: 'sheet', frames: Object.keys(json.frames) } };
  for (const name of apart) {
    const url = `art/kit/${name}.png`;
    files[url] = (await paintArt(url)).bytes;
    assets[`kit/${name}`] = url;
  }
  return { files, assets };
}

async function write(path: string, data: Uint8Array | string) {
  await mkdir(dirname(path), { recursive: true });
  await writeFile(path, data);
}

/** Writes the files of these names; answers those that no rule knows. */
export async function paintFiles(names: readonly string[], outFolder: string): Promise<string[]> {
  const guessed: string[] = [];
  const waiting = [...names];
  const work = async () => {
    for (let name = waiting.pop(); name !== undefined; name = waiting.pop()) {
      for (const file of filesOf(name)) {
        const made = await makeFile(file);
        const art = made ? null : await paintArt(file);
        if (art?.guessed) guessed.push(name);
        await write(join(outFolder, file), made?.body ?? art!.bytes);
      }
    }
  };
  await Promise.all(Array.from({ length: 4 }, work));
  return guessed;
}

/** So many names are worth a worker of their own. */
const PORTION = 100;

function onAllCores(names: readonly string[], outFolder: string): Promise<string[][]> {
  const workers = Math.min(availableParallelism(), Math.ceil(names.length / PORTION));
  return Promise.all(Array.from({ length: workers }, (_, i) => {
    // Neighbours are alike, and take as long.
    const workerData = { names: names.filter((_, at) => at % workers === i), outFolder };
    const worker = new Worker(new URL('./worker.mjs', import.meta.url), { workerData });
    return new Promise<string[]>((done, failed) => worker.once('message', done).once('error', failed));
  }));
}

/**
 * Writes the kit and all art named, and "art.json", the list of it for the client's resources.
 * Answers the names that no rule knows.
 */
export async function paintAll(names: readonly string[], outFolder: string): Promise<string[]> {
  const drawn = names.filter((name) => !name.startsWith('kit/') && !name.split('/').includes('..'));
  const [{ files, assets }, guessed] = await Promise.all([paintKit(), onAllCores(drawn, outFolder)]);
  for (const name of drawn.filter((name) => !name.includes('/')).sort()) {
    const url = addressOf(name);
    assets[name] = name.endsWith('_fnt') ? { url, kind: 'bitmapFont' } : url;
  }
  for (const [file, data] of Object.entries(files)) await write(join(outFolder, file), data);
  await write(join(outFolder, 'art.json'), JSON.stringify({ assets }));
  return guessed.flat().sort();
}
