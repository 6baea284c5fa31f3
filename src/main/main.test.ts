import { expect, test } from 'vitest';
import { type Game, play } from '../../tests/kit/play';
import { Group, stage, touches, type Visual } from '../engine';
import { Vmgr } from '../framework/view/ViewMgr';
import type { WindowName } from '../framework/view/windows';
import { HeroModel } from '../hero/HeroModel';

const OPENING = 4000;
const HOST = 1;

/** All that listens to taps and can be seen, from back to front. */
function* tappable(within: Visual): Generator<Visual> {
  if (!within.visible) return;
  if (within.hears('tap')) yield within;
  if (within instanceof Group) for (let i = 0; i < within.count; i++) yield* tappable(within.at(i)!);
}

/** Taps the middle of something, if it is not covered there. */
async function tap(game: Game, target: Visual): Promise<boolean> {
  const { x, y } = target.toStage(target.width / 2, target.height / 2);
  if (!target.holds(stage.pick(x, y))) return false;
  touches.down(0, x, y);
  touches.up(0, x, y);
  await game.settle();
  return true;
}

/** Leaves the window in front as a player would: by its button, or by a tap beside it. */
async function leave(game: Game) {
  const button = [...tappable(Vmgr.getView(Vmgr.getTop()!)!)].find(({ name }) => ['btnClose', 'backBtn', 'goBackBtn'].includes(name));
  if (button && (await tap(game, button))) return;
  touches.down(0, 360, 1275);
  touches.up(0, 360, 1275);
  await game.settle();
}

test('whatever a player taps on the main screen opens something that he can leave, or says why not', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  await game.pass(OPENING);
  const layers = Vmgr.getView('ComGroupTop')!.parent!.parent!;
  const targets = [...tappable(layers)].filter((one) => one !== layers);
  const silent: string[] = [];
  let tapped = 0;
  for (const target of targets) {
    if (!target.stage) continue;
    const before = game.told.length;
    if (!(await tap(game, target))) continue;
    tapped++;
    const top = Vmgr.getTop()!;
    const what = `${target.name || target.constructor.name} -> ${top.name}`;
    if (top.openLevel !== HOST) await leave(game);
    expect([what, Vmgr.getTop()!.openLevel]).toEqual([what, HOST]);
    if (top.name === 'AirShipView' && game.told.length === before) silent.push(target.name);
    Vmgr.getView('MainBottomNavBar')!.onVirtualTouch(0);
    await game.settle();
    expect([what, game.front]).toEqual([what, 'AirShipView']);
  }
  expect(tapped).toBeGreaterThan(20);
  // The city's own tab, and the developers' panel.
  expect(silent).toEqual(['btnAirShip', 'btnOpen']);
}, 60_000);

test.each<[WindowName, number, (game: Game) => Promise<unknown>]>([
  ['HeroView', 10, (game) => game.open('HeroView')],
  ['HeroFrameView', 12, (game) => game.open('HeroFrameView', 0, HeroModel.ins().heroes, 0, HeroModel.ins().heroes[0]!)],
  ['BagView', 8, (game) => game.open('BagView')],
  ['BattleView', 2, (game) => game.open('BattleView')],
])('whatever a player taps in %s leads back to it', async (window, least, open) => {
  const game = await play({ role: { numbers: { Grade: 80, Cash: 1e6, HeroExp: 1e6 } } });
  await open(game);
  const targets = () => [...tappable(Vmgr.getView(window)!)].filter((one) => one.constructor.name !== window);
  let tapped = 0;
  for (let i = 0; i < targets().length; i++) {
    const target = targets()[i]!;
    if (!(await tap(game, target))) continue;
    tapped++;
    const what = `${target.name || target.constructor.name} -> ${game.front}`;
    for (let steps = 0; steps < 3 && game.front !== window && Vmgr.getTop()!.openLevel !== HOST; steps++) await leave(game);
    expect([what, game.front === window || Vmgr.getTop()!.openLevel === HOST]).toEqual([what, true]);
    if (game.front !== window) await open(game);
  }
  expect(tapped).toBeGreaterThanOrEqual(least);
  if (Vmgr.getTop()!.openLevel !== HOST) await leave(game);
  expect(Vmgr.getTop()!.openLevel).toBe(HOST);
}, 60_000);
