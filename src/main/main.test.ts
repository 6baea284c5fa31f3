/*
 * Plays the game as a player would, tapping what can be tapped and checking that each tap leads
 * somewhere with a way back. The first test walks the main screen target by target and notes the
 * taps that neither open a window nor tell anything. The second leaves the walking to `tapAll` and
 * only asks for a least number of taps in four windows.
 */
import { expect, test } from 'vitest';
import { play } from '../../tests/kit/play';
import { isAtHome, leave, tap, tapAll, tappable } from '../../tests/kit/tapAll';
import { Vmgr } from '../framework/view/ViewMgr';
import type { WindowName } from '../framework/view/windows';
import { HeroModel } from '../hero/HeroModel';

const OPENING = 4000;

test('whatever a player taps on the main screen opens something that he can leave, or says why not', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  await game.pass(OPENING);
  // All icons, not only those that have room beside the city.
  Vmgr.getView('MainUIView')!.ui.uiIcons.ui.btnMore.raise('tap');
  const layers = Vmgr.getView('ComGroupTop')!.parent!.parent!;
  // Copied into an array before the first tap, because taps change the tree that is being walked.
  const targets = [...tappable(layers)].filter((one) => one !== layers);
  const silent: string[] = [];
  let tapped = 0;
  for (const target of targets) {
    // An earlier tap may have taken this target off the stage.
    if (!target.stage) continue;
    const before = game.told.length;
    if (!(await tap(game, target))) continue;
    tapped++;
    const top = Vmgr.getTop()!;
    const what = `${target.name || target.constructor.name} -> ${top.name}`;
    if (!isAtHome()) await leave(game);
    expect([what, isAtHome()]).toEqual([what, true]);
    // Still on the city with no new message means that the tap did nothing a player is told of.
    if (top.name === 'AirShipView' && game.told.length === before) silent.push(target.name);
    // Goes back to the first tab, so that the next target starts from the same place.
    Vmgr.getView('MainBottomNavBar')!.onVirtualTouch(0);
    await game.settle();
    expect([what, game.front]).toEqual([what, 'AirShipView']);
  }
  // Skipped targets do not fail by themselves; this bound notices when too many were skipped.
  expect(tapped).toBeGreaterThan(20);
  // What folds the icons, the city's own tab, and the developers' panel.
  expect(silent).toEqual(['btnMore', 'btnAirShip', 'btnOpen']);
});

test.each<[WindowName, number, () => unknown[]]>([
  ['HeroView', 10, () => []],
  ['HeroFrameView', 12, () => [0, HeroModel.ins().heroes, 0, HeroModel.ins().heroes[0]]],
  ['BagView', 8, () => []],
  ['BattleView', 2, () => []],
])('whatever a player taps in %s leads back to it', async (window, least, args) => {
  const game = await play({ role: { numbers: { Grade: 80, Cash: 1e6, HeroExp: 1e6 } } });
  expect((await tapAll(game, window, ...(args() as []))).length).toBeGreaterThanOrEqual(least);
});
