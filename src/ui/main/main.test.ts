import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Group, stage, touches, type Visual } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';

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

/** Leaves the window in front as a player would. */
async function leave(game: Game) {
  const view = Vmgr.getView(Vmgr.getTop()!)!;
  for (const name of ['btnClose', 'backBtn', 'backRect']) {
    if (!game.shows(name)) continue;
    game.tap(name);
    await game.settle();
    if (!view.stage) return;
  }
  // A tap beside it closes the others.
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
