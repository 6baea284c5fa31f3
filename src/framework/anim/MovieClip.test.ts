import { beforeEach, expect, test, vi } from 'vitest';
import { assets, blankImage, type ClipData, frames, HttpError, type ImageTexture, resetEngine, stage } from '../../engine';
import { dropAll } from '../event/Singleton';
import { CommonHeroMc } from './CommonHeroMc';
import { MovieClip } from './MovieClip';

const data = (labels: ClipData['labels']): ClipData => ({
  rate: 20,
  width: 100,
  height: 100,
  pictures: { a: [0, 0, 40, 40] },
  frames: Array.from({ length: 10 }, () => ['a', 10, 10] as const),
  labels,
});

let files: Record<string, ClipData>;
let read: string[];
let late: (() => void)[];

beforeEach(() => {
  resetEngine();
  dropAll();
  files = { 'mc/spark.json': data({}), 'mc/slow.json': data({}) };
  read = [];
  late = [];
  assets.read = async (address) => {
    read.push(address);
    if (address.includes('slow')) await new Promise<void>((go) => late.push(go));
    if (address.endsWith('.png')) return blankImage(40, 40);
    if (!files[address]) throw new HttpError(address, 404, 'status 404');
    return new TextEncoder().encode(JSON.stringify(files[address]));
  };
});

const loaded = () => new Promise(setImmediate);
const pass = (ms: number) => {
  for (let t = 0; t < ms; t += 10) frames.frame(10);
};

test('it plays its times, tells so, and leaves; the same again needs no loading', async () => {
  const done = vi.fn();
  const clip = stage.add(new MovieClip(done));
  clip.playFile('mc/spark', 2);
  await loaded();
  pass(990);
  expect(clip.parent).toBe(stage);
  pass(30);
  expect([clip.parent, done.mock.calls.length]).toEqual([null, 1]);
  clip.autoRemove = false;
  stage.add(clip).playFile('mc/spark');
  pass(520);
  expect([clip.parent, done.mock.calls.length, read.length]).toEqual([stage, 2, 2]);
  clip.playFile('mc/spark', -1);
  pass(5000);
  expect(done).toHaveBeenCalledTimes(2);
});

test('what comes too late is left out; a sheet that was cleaned away comes back with the clip', async () => {
  const clip = stage.add(new MovieClip());
  clip.playFile('mc/slow', -1);
  clip.playFile('mc/spark', -1);
  late.forEach((go) => go());
  await loaded();
  expect(read).toEqual(['mc/slow.json', 'mc/spark.json', 'mc/spark.png']);
  clip.removeSelf();
  expect(assets.peek<ImageTexture>('mc/spark.png')!.shown).toBe(0);
  assets.release('mc/spark.png');
  stage.add(clip);
  await loaded();
  expect(assets.peek<ImageTexture>('mc/spark.png')!.shown).toBe(1);
});

test('a hero does what his file has, and runs in another one', async () => {
  files['mc/heroMc/1001.json'] = data({ loading: 1, attack: 6 });
  files['mc/heroMc/1001_run.json'] = data({ run: 1 });
  const hero = stage.add(new CommonHeroMc());
  hero.refreshDBAni({ name: '1001', moveName: 'attack' });
  await loaded();
  expect([hero['reel'].frame, hero.width, hero.anchorY]).toEqual([6, 750, 680]);
  hero.playAction('run');
  await loaded();
  hero.playAction('run');
  expect([hero['reel'].labels, read.length]).toEqual([['run'], 4]);
  hero.playAction('loading');
  await loaded();
  expect([hero['reel'].labels, read.length]).toEqual([['loading', 'attack'], 4]);
});
