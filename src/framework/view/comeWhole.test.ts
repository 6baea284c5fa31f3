/*
 * Opens windows whose pictures are held back and checks what the player sees meanwhile. Reads of
 * assets hang on one promise per test, which bring() resolves; a test that does not call it runs
 * on patience alone. Time moves by hand-driven frames, with room for promises between them.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { assets, frames, type Parts, resetEngine, stage } from '../../engine';
import { dropAll } from '../event/Singleton';
import { BaseEuiView } from './BaseEuiView';
import { EasyLoading } from './EasyLoading';
import { StageUtils } from './StageUtils';
import { viewHooks } from './viewHooks';
import { Vclose, Vmgr, Vopen } from './ViewMgr';

class City extends BaseEuiView {
  static override openLevel = 1;
}
class Bag extends BaseEuiView {
  static override openLevel = 1;
  static override skin = { hall: { is: 'Picture', source: 'bg/hall.png' } } satisfies Parts;
}
/**
 * keepUnderVisible makes replacesScreen false, so Tip gets its picture before it goes on the
 * stage, while Bag waits on the stage with alpha 0.
 */
class Tip extends Bag {
  static override openLevel = 0;
  static override keepUnderVisible = true;
}

const picture = new TextEncoder().encode('<svg xmlns="http://www.w3.org/2000/svg" width="72" height="128"/>');
/** Lets the pictures come that were asked for. */
let bring: () => void;

beforeEach(() => {
  resetEngine();
  dropAll();
  stage.add(StageUtils.uiRoot);
  Vmgr.init(StageUtils.uiRoot);
  viewHooks.mainScreen = { showBars: () => {}, reopen: () => {} };
  const arrived = new Promise<void>((done) => (bring = done));
  assets.read = () => arrived.then(() => picture);
});

afterEach(() => {
  viewHooks.mainScreen = null;
  Vmgr.cleanup();
});

async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 20) {
    frames.frame(20);
    // Lets promise callbacks run between frames; without it a picture that was read would not
    // arrive within the loop.
    await new Promise(setImmediate);
  }
}
const seen = () => [City, Bag, Tip].filter((type) => Vmgr.getView(type)?.isShow && Vmgr.getView(type)!.alpha).map(({ name }) => name);
const isCovered = () => EasyLoading.ins()['_showCount'] > 0;

test('the screen before stays until the next one is whole, under a cover', async () => {
  Vopen(City);
  await pass(100);
  Vopen(Bag);
  await pass(500);
  expect([seen(), isCovered()]).toEqual([['City'], true]);
  bring();
  await pass(100);
  expect([seen(), isCovered(), Vmgr.getView(City)]).toEqual([['Bag'], false, undefined]);
});

test('but not longer than a second; one that closes meanwhile leaves no cover', async () => {
  Vopen(City);
  await pass(100);
  Vopen(Bag);
  // 1200 ms outlast PATIENCE (1000), so Bag shows though its picture is still out.
  await pass(1200);
  expect([seen(), isCovered()]).toEqual([['Bag'], false]);
  Vopen(City);
  await pass(100);
  Vopen(Bag);
  await pass(100);
  // Bag leaves the stage while it waits: the next look finds that and takes the cover off without
  // calling shown, so City stays.
  Vclose(Bag);
  await pass(100);
  expect([seen(), isCovered()]).toEqual([['City'], false]);
});

test('what lies over others comes with the pictures of its skin, and moves from then on', async () => {
  Vopen(City);
  await pass(100);
  Vopen(Tip);
  await pass(500);
  expect([Vmgr.getView(Tip)!.stage, isCovered()]).toEqual([null, true]);
  bring();
  await pass(100);
  expect([seen(), isCovered()]).toEqual([['City', 'Tip'], false]);
});
