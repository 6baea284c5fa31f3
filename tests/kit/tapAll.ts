import { Group, stage, touches, type Visual } from '../../src/engine';
import { layers } from '../../src/framework/view/layers';
import { Vmgr } from '../../src/framework/view/ViewMgr';
import type { OpenArgs, WindowName } from '../../src/framework/view/windows';
import type { Game } from './play';
import { Seen } from './Seen';

const HOST = 1;
const WAYS_BACK = ['btnClose', 'backBtn', 'goBackBtn', 'okBtn'];
/** The rewards of a battle land before its result can be left. */
const LANDING = 2000;

/** All that listens to taps and can be seen, from back to front. */
export function* tappable(within: Visual): Generator<Visual> {
  if (!within.visible) return;
  if (within.hears('tap')) yield within;
  if (within instanceof Group) for (let i = 0; i < within.count; i++) yield* tappable(within.at(i)!);
}

/** Taps the middle of something, if it is not covered there. */
export async function tap(game: Game, target: Visual): Promise<boolean> {
  const { x, y } = target.toStage(target.width / 2, target.height / 2);
  if (!target.holds(stage.pick(x, y))) return false;
  touches.down(0, x, y);
  touches.up(0, x, y);
  await game.settle();
  return true;
}

/** Leaves the window in front as a player would: by its button, or by a tap beside it. A battle ends by itself. */
export async function leave(game: Game): Promise<void> {
  const front = Vmgr.getView(Vmgr.getTop()!)!;
  if (layers.LAYER_FIGHT.holds(front)) {
    await game.fight(60);
    await game.settle();
    return game.pass(LANDING);
  }
  const seen = new Seen(front), way = WAYS_BACK.find((name) => seen.shows(name));
  if (way && (await tap(game, seen.part(way)))) return;
  touches.down(0, 360, 1275);
  touches.up(0, 360, 1275);
  await game.settle();
}

/** Does the screen show one of the game's places, and no window over it? */
export const isAtHome = () => Vmgr.getTop()!.openLevel === HOST;

/**
 * Opens a window and taps everything in it, one after the other. Whatever opens must let the player come back. Answers
 * the names of what was tapped: `expect(await tapAll(game, 'BagView')).toContain('btnSell')`.
 */
export async function tapAll<W extends WindowName>(game: Game, window: W, ...args: OpenArgs<W>): Promise<string[]> {
  const tapped: string[] = [];
  const targets = () => [...tappable(Vmgr.getView(window)!)].filter((one) => one.constructor.name !== window);
  await game.open(window, ...args);
  for (let i = 0; i < targets().length; i++) {
    const target = targets()[i]!;
    const name = target.name || target.constructor.name;
    if (!(await tap(game, target))) continue;
    tapped.push(name);
    const opened = game.front;
    for (let steps = 0; steps < 3 && game.front !== window && !isAtHome(); steps++) await leave(game);
    if (game.front !== window && !isAtHome()) throw new Error(`${window}: there is no way back from ${opened}, behind ${name}`);
    if (game.front !== window) await game.open(window, ...args);
  }
  if (!isAtHome()) await leave(game);
  if (!isAtHome()) throw new Error(`The player cannot leave ${window}`);
  return tapped;
}
