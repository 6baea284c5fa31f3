/*
 * Runs the shared `assets` store over files held in a map, so that loads pass through its
 * catalogue and loader without a network. Addresses read land in `reads` and reported troubles in
 * `reports`, and most tests judge by these lists or by what `peek` still finds. Tests change hooks
 * and limits of that one store without putting them back, so they rely on the reset before each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { trouble } from '../core/Clock';
import { frames } from '../core/FrameClock';
import { resetEngine } from '../core/reset';
import { HttpError } from '../device/http';
import type { ImageTexture } from '../display/ImageTexture';
import { Picture, pictures } from '../display/Picture';
import { stage } from '../display/Stage';
import { assets } from './Assets';
import { blankImage } from './imageSize';

/** Two of its pixels make one of the stage. */
function denseImage(width: number, height: number): Uint8Array {
  const bytes = new Uint8Array(60);
  bytes.set(blankImage(width, height));
  const view = new DataView(bytes.buffer);
  [13, 0x49484452].forEach((value, i) => view.setUint32(8 + i * 4, value));
  // The second chunk starts at 33: 8 bytes of signature, then 4 of length, 4 of name, 13 of data
  // and 4 of checksum. 5670 dots to a metre are 144 to an inch, twice 72, hence scale 2.
  [9, 0x70485973, 5670, 5670].forEach((value, i) => view.setUint32(33 + i * 4, value));
  return bytes;
}

const files = new Map<string, Uint8Array | string>();
let reads: string[];
let reports: unknown[];

beforeEach(() => {
  resetEngine();
  reads = [];
  reports = [];
  vi.spyOn(trouble, 'report').mockImplementation((error) => reports.push(error));
  files.clear();
  files.set('ui/a.png', blankImage(10, 20));
  files.set('ui/b.png', blankImage(5, 5));
  files.set('sheet/rare.json', JSON.stringify({ frames: { rare_1: [0, 0, 8, 8], rare_2: [8, 0, 4, 6] } }));
  files.set('sheet/rare.png', blankImage(64, 32));
  files.set('data/broken.json', '{');
  assets.read = async (address) => {
    reads.push(address);
    const file = files.get(address);
    // A status from 400 to 499 counts as lasting, so a missing file fails after one try, with no
    // wait for frames.
    if (file === undefined) throw new HttpError(address, 404, 'status 404');
    return typeof file === 'string' ? new TextEncoder().encode(file) : file;
  };
  assets.merge({
    assets: { a_png: 'ui/a.png', b_png: 'ui/b.png', gone_png: 'ui/gone.png', broken_json: 'data/broken.json' },
    groups: { both: ['a_png', 'b_png'], half: ['gone_png', 'a_png', 'broken_json', 'nobody'] },
  });
  assets.merge({ assets: { rare_json: { url: 'sheet/rare.json', frames: ['rare_1', 'rare_2'] } } });
});

test('a resource is loaded once for all who ask, by name or by address, and stays', async () => {
  assets.addressOf = (url) => `7/${url}`;
  files.set('7/ui/a.png', blankImage(10, 20));
  // All three calls come to the key `image ui/a.png`, and the later two find the first one's
  // promise in `loading`. `addressOf` changes only what is read, not the key.
  const [one, two, three] = await Promise.all([
    assets.get<ImageTexture>('a_png'),
    assets.get('ui/a.png'),
    assets.fetch('ui/a.png', 'image'),
  ]);
  expect([one.width, one.height]).toEqual([10, 20]);
  expect(two).toBe(one);
  expect(three).toBe(one);
  expect(assets.peek('a_png')).toBe(one);
  expect(reads).toEqual(['7/ui/a.png']);
});

test('a group tells its progress; later lists add to the first and replace a group', async () => {
  const progress: number[][] = [];
  expect(assets.groupLoaded('both')).toBe(false);
  await assets.loadGroup('both', 0, (done, all) => progress.push([done, all]));
  expect(progress).toEqual([[1, 2], [2, 2]]);
  expect(assets.groupLoaded('both')).toBe(true);
  assets.setGroup('both', ['a_png', 'rare_json']);
  expect(assets.group('both').map((a) => a.url)).toEqual(['ui/a.png', 'sheet/rare.json']);
  expect(assets.groupLoaded('both')).toBe(false);
});

test('what is missing or broken is named and reported once, and the rest is there', async () => {
  // Names are collected as they fail, and `nobody` fails before any read, so they are sorted to
  // compare.
  const load = () => assets.loadGroup('half').then(() => null, (error: { names: string[] }) => error.names.toSorted());
  expect(await load()).toEqual(['broken_json', 'gone_png', 'nobody']);
  expect(await load()).toEqual(['broken_json', 'gone_png', 'nobody']);
  expect(assets.peek('a_png')).not.toBe(null);
  expect(reports).toHaveLength(3);
  reads = [];
  // The second load did read the missing file again, but `$now` finds its address marked as gone
  // for good and answers null without a read.
  expect(await new Promise((ready) => pictures.find('gone_png', ready))).toBe(null);
  expect(reads).toEqual([]);
});

test('a load that the network broke is tried again, before all others', async () => {
  // Two failures are the most a load survives, since the third failed try is final.
  let breaks = 2;
  const { read } = assets;
  assets.parallel = 1;
  assets.read = async (address) => {
    if (address === 'ui/a.png' && breaks-- > 0) throw new HttpError(address, 0, 'no network');
    return read(address);
  };
  const image = assets.get('a_png');
  for (let i = 0; i < 2; i++) {
    await vi.waitFor(() => expect(breaks).toBe(1 - i), { interval: 1, timeout: 60_000 });
    // Lets the failed try get as far as asking for its retry; a frame run before that would wake
    // nothing. The waits are 500, then 1000, both within the 2000 given.
    await new Promise(setImmediate);
    frames.frame(2000);
  }
  expect(await image).toMatchObject({ width: 10 });
  expect(reports).toEqual([]);
});

test('the most wanted is loaded next, and of those the one asked for last', async () => {
  assets.parallel = 1;
  // The digit is the priority. `1/a.txt` starts at once as the queue is empty; `2/d.txt` then
  // outranks the rest, and asking for `1/b.txt` again makes it newer than `1/c.txt`.
  const names = ['1/a.txt', '1/b.txt', '1/c.txt', '2/d.txt', '1/b.txt'];
  for (const name of names) files.set(name, name);
  const texts = await Promise.all(names.map((name) => assets.fetch(name, 'text', Number(name[0]))));
  expect(texts).toEqual(names);
  expect(reads).toEqual(['1/a.txt', '2/d.txt', '1/b.txt', '1/c.txt']);
});

test('the pictures of a sheet have names, and it goes as a whole', async () => {
  const dropped: string[] = [];
  const kept: string[] = [];
  assets.onKeep = (asset) => void kept.push(asset.url);
  assets.onDrop = (asset) => void dropped.push(asset.url);
  const frame = await assets.get<ImageTexture>('rare_2');
  expect([frame.width, frame.height]).toEqual([4, 6]);
  expect(assets.peek('rare_json.rare_2')).toBe(frame);
  // Only the whole image counts, 8192 bytes; its frames are not kept as resources of their own.
  expect(assets.textureBytes).toBe(64 * 32 * 4);
  const [[, whole]] = assets.images() as [[unknown, ImageTexture]];
  expect(assets.shown(whole)).toBe(false);
  frame.shown++;
  expect(assets.shown(whole)).toBe(true);
  // The image has the sheet as its owner, so the sheet is dropped first and takes the image and
  // all frames along.
  expect(assets.release('sheet/rare.png')).toBe(true);
  expect([frame.alive, whole.alive, assets.textureBytes]).toEqual([false, false, 0]);
  expect(kept).toEqual(['sheet/rare.png', 'sheet/rare.json']);
  expect(dropped.toSorted()).toEqual(['sheet/rare.json', 'sheet/rare.png']);
  expect(await assets.get('rare_1')).toMatchObject({ alive: true });
});

test('a picture takes size and slice from a dense sheet', async () => {
  const slice = { x: 3, y: 3, width: 2, height: 2 };
  files.set('art/kit.json', JSON.stringify({ frames: { 'kit/paper': [0, 0, 16, 16] }, slices: { 'kit/paper': slice } }));
  files.set('art/kit.png', denseImage(64, 32));
  assets.merge({ assets: { kit: { url: 'art/kit.json', frames: ['kit/paper'] } } });
  await assets.get('kit/paper');
  const picture = stage.add(new Picture('kit/paper'));
  // 16 pixels at scale 2 are 8 on the stage, while the slice is in stage pixels already and stays
  // as written.
  expect([picture.width, picture.slice]).toEqual([8, slice]);
  picture.slice = { x: 1, y: 1, width: 6, height: 6 };
  expect(picture.slice.x).toBe(1);
  expect(assets.textureBytes).toBe(64 * 32 * 4);
});

test('a texture that died elsewhere is loaded anew; one that is refused is not kept', async () => {
  const first = await assets.get<ImageTexture>('a_png');
  first.dispose();
  expect(assets.peek('a_png')).toBe(null);
  expect(await assets.get('a_png')).not.toBe(first);
  // A refusal makes `keep` throw before anything is stored, and the load rejects with the name of
  // the resource.
  assets.onKeep = () => false;
  await expect(assets.get('b_png')).rejects.toThrow('b_png');
  expect(assets.peek('b_png')).toBe(null);
});

test('a load waits for the hook before it', async () => {
  let open = () => {};
  assets.beforeLoad = () => new Promise<void>((done) => (open = done));
  const image = assets.get('a_png');
  // Gives a read that did not wait the time to show up, and the hook the time to set `open`.
  await new Promise(setImmediate);
  expect(reads).toEqual([]);
  open();
  await image;
  expect(reads).toEqual(['ui/a.png']);
});
