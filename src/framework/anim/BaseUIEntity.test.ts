import { beforeEach, expect, test, vi } from 'vitest';
import { assets, blankImage, frames, Group, HttpError, resetEngine, stage, touches, trouble } from '../../engine';
import type { SkeletonData } from '../../engine';
import { dropAll } from '../event/Singleton';
import { TimerMgr } from '../event/TimerMgr';
import { ResCleaner } from '../res/ResCleaner';
import { BaseUIEntity } from './BaseUIEntity';
import { createDB } from './createDB';
import { DBFactory } from './DBFactory';
import { tellSetback } from '../net/setback';
import { lockUntil } from '../util/lockUntil';
import { playOnce } from './playOnce';
import { startAnimations } from './startAnimations';

const FRAME = 20;
/** Ten frames long; it strikes in the middle. */
const action = { frames: 10, cues: [[5, 'hit1']] } as const;
const data: SkeletonData = {
  rate: 50,
  size: [10, 10],
  bones: [{ name: 'root' }],
  slots: [],
  actions: { in: action, loop: action },
};

let read: string[];
/** Let the files in that are held back. */
let late: (() => void)[];
const letIn = () => late.splice(0).forEach((go) => go());

beforeEach(() => {
  resetEngine();
  dropAll();
  DBFactory.displayList.clear();
  DBFactory.multiConf = { chouka1: 2 };
  startAnimations();
  read = [];
  late = [];
  assets.read = async (address) => {
    read.push(address);
    if (address.includes('slow')) await new Promise<void>((go) => late.push(go));
    if (address.includes('gone')) throw new HttpError(address, 404, 'status 404');
    if (address.endsWith('.png')) return blankImage(100, 100);
    return new TextEncoder().encode(JSON.stringify(address.endsWith('.json') ? { pictures: {} } : data));
  };
});

/** Lets frames pass, and what was loaded go on between them. */
const pass = async (count = 3) => {
  for (let i = 0; i < count; i++) {
    frames.frame(FRAME);
    await new Promise(setImmediate);
  }
};
const living = () => [...DBFactory.displayList].map(([name, { length }]) => `${name} ${length}`).join();

test('it loads on the stage only, plays, and gives its memory back when it leaves', async () => {
  const heard: unknown[] = [];
  const hear = (name: string) => heard.push(name);
  const entity = createDB({ dbName: 'chouka1', onLoad: hear }, 5, 6).onFrame(hear);
  await pass();
  expect(read).toEqual([]);
  stage.add(entity);
  await pass();
  expect(read.sort()).toEqual(
    ['_ske.dbbin', '_tex_0.json', '_tex_0.png', '_tex_1.json', '_tex_1.png'].map((end) => `dragon/ui/chouka1${end}`),
  );
  expect([entity.isPlaying, entity.aniName, entity.x]).toEqual([true, 'in', 5]);
  await pass(10);
  expect(heard).toEqual(['chouka1', 'hit1']);
  entity.removeSelf();
  expect([entity.isReady, living()]).toEqual([false, '']);
});

test('a list plays one after the other, even the same again, and leaves with its end', async () => {
  const loops: unknown[] = [];
  const entity = createDB(['a', 'a', { dbName: 'b', aniName: 'loop' }], 0, 0, stage).onLoop((...loop) => loops.push(loop));
  await pass(50);
  expect(loops).toEqual([['in', false], ['in', false], ['loop', true]]);
  expect([entity.parent, living()]).toEqual([null, '']);
});

test('a change of mind while it loads leaves one skeleton only', async () => {
  const entity = createDB('slow', 0, 0, stage);
  await pass();
  entity.refresh('quick');
  await pass();
  letIn();
  await pass();
  expect([entity.dbAni?.bodyName, living(), entity.count]).toEqual(['quick', 'quick 1', 1]);
  entity.refresh('slow2');
  await pass();
  entity.removeSelf();
  letIn();
  await pass();
  expect(living()).toBe('');
});

test('the same animation goes on, unless it is to begin again; at rest it waits for play', async () => {
  const begun = vi.fn();
  const entity = createDB({ dbName: 'a', onLoad: begun, loopTime: -2 }, 0, 0, stage);
  await pass();
  expect([entity.isReady, entity.isPlaying]).toEqual([true, false]);
  entity.play('loop');
  entity.refresh('a');
  expect([entity.isPlaying, begun.mock.calls.length]).toEqual([true, 1]);
  entity.refresh('a', true);
  entity.refresh({ aniName: 'in' });
  expect([entity.aniName, begun.mock.calls.length]).toEqual(['in', 3]);
});

test('a hidden window holds no skeletons, except those that somebody waits for', async () => {
  const window = stage.add(new Group());
  const box = window.add(new Group());
  const entity = createDB('a', 0, 0, box);
  createDB('b', 0, 0, box).onLoop(() => {});
  await pass();
  BaseUIEntity.setChildDBVisible(window, false);
  entity.refresh('c');
  await pass();
  expect(living()).toBe('b 1');
  BaseUIEntity.setChildDBVisible(window, true);
  await pass();
  expect(living()).toBe('b 1,c 1');
});

test('two share their data; the data of a figure outlives it for a while', async () => {
  const [one, two] = [0, 1].map(() => createDB({ dbName: 'a', dbType: 1 }, 0, 0, stage));
  await pass();
  one!.release();
  expect(two!.isPlaying).toBe(true);
  two!.release();
  const clean = (ms: number) => {
    frames.frame(ms);
    ResCleaner.ins().keepClean(frames.now);
  };
  ResCleaner.ins().setCleaner(0, 0);
  clean(1000);
  expect(assets.images()).toHaveLength(1);
  clean(30000);
  expect([assets.images().length, assets.peek('a_ske.dbbin'), assets.peek('a_tex.json')]).toEqual([0, null, null]);
  createDB('a', 0, 0, stage);
  await pass();
  expect(living()).toBe('a 1');
});

test('what is missing is told, and asked for again the next time', async () => {
  vi.spyOn(trouble, 'report').mockImplementation(() => {});
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const entity = createDB('gone', 0, 0, stage);
  await pass();
  expect([entity.isReady, error.mock.calls.length]).toEqual([false, 1]);
  entity.build();
  await pass();
  expect(error).toHaveBeenCalledTimes(2);
});

test('two hundred windows later nothing is left', async () => {
  const timers = TimerMgr.ins();
  const open = async () => {
    const window = stage.add(new Group());
    createDB('a', 0, 0, window);
    createDB(['b', 'c'], 0, 0, window);
    createDB({ dbName: 'd', dbType: 3 }, 0, 0, window);
    await pass(2);
    const shown = living();
    window.removeSelf();
    return shown;
  };
  await open();
  await pass();
  const before = [frames.load, timers.count, frames['tasks'].length];
  for (let i = 0; i < 200; i++) expect(await open()).toBe('a 1,b 1,d 1');
  await pass();
  ResCleaner.ins().gc(0);
  ResCleaner.ins().keepClean(frames.now);
  expect([living(), stage.count, assets.textureBytes]).toEqual(['', 0, 0]);
  expect([frames.load, timers.count, frames['tasks'].length]).toEqual(before);
});

test('an animation that leaves while its skeleton is made does not take it', async () => {
  const { build } = DBFactory, entity = new BaseUIEntity('a');
  vi.spyOn(DBFactory, 'build').mockImplementation(async (...asked) => {
    const made = await build.apply(DBFactory, asked);
    entity.removeSelf();
    return made;
  });
  stage.add(entity);
  await pass();
  expect([entity.isReady, living()]).toEqual([false, '']);
});

test('what plays once tells its end once: at the end, where it is missing, and never after its owner has left', async () => {
  const heard: string[] = [];
  const owner = stage.add(new Group()), other = stage.add(new Group());
  const play = (parent: Group, dbName: string) =>
    playOnce(parent, { dbName, aniName: 'in', cue: (name) => heard.push(name), done: () => heard.push(`${dbName}!`) });
  play(owner, 'chouka1');
  play(owner, 'gone');
  play(other, 'fast');
  await pass(5);
  other.removeSelf();
  await pass(20);
  expect([heard.sort(), owner.count, living()]).toEqual([['chouka1!', 'gone!', 'hit1'], 0, '']);
});

test('a finger ends what keeps the player waiting, also under another lock', async () => {
  const done = vi.fn(), owner = stage.add(new Group());
  for (const unlock of [() => {}, lockUntil(owner)]) {
    playOnce(owner, { dbName: 'chouka1', aniName: 'in', endsByTouch: true, done });
    await pass();
    touches.down(0, 1, 1);
    touches.down(0, 1, 1);
    unlock();
  }
  expect([done.mock.calls.length, owner.count, living()]).toEqual([2, 0, '']);
});

test('touches are locked until the lock is taken off, its owner leaves, something is refused, or it takes too long', async () => {
  const owner = stage.add(new Group());
  let unlock = () => {};
  for (const end of [() => unlock(), () => owner.removeSelf(), tellSetback, () => frames.frame(5000)]) {
    stage.add(owner);
    unlock = lockUntil(owner);
    expect(stage.touchesOn).toBe(false);
    end();
    frames.frame(FRAME);
    expect(stage.touchesOn).toBe(true);
  }
});
