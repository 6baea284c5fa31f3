import { FightCtrl } from '../../src/battle/flow/FightCtrl';
import { Vmgr } from '../../src/framework/view/ViewMgr';
import type { Game } from './play';

/** The duel and the stories of theme events are fought in tabs: the number of the event, and of the tab. */
export const inTabs: Readonly<Record<number, readonly [event: number, tab: number]>> = {
  70: [1, 1371], 71: [1, 1361], 109: [1, 1612], 134: [2001, 1363],
};

/** Opens a battle, with those whom the server proposes where the player is asked who shall fight. */
export async function openFight(game: Game, type: number, ...params: unknown[]): Promise<void> {
  FightCtrl.ins().setNextOpenWait(false).openFight(type, ...params);
  await game.pass(500);
  if (!/Array(\w*View)?$/.test(game.front)) return;
  game.tap('fight');
  await game.pass(500);
  // Whether so weak a team shall really go.
  if (game.front !== 'ConfirmWin') return;
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.pass(500);
}
