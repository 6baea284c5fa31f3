import { FightCtrl } from '../../src/battle/flow/FightCtrl';
import type { Game } from './play';

/** Opens a battle, with those whom the server proposes where the player is asked who shall fight. */
export async function openFight(game: Game, type: number, ...params: unknown[]): Promise<void> {
  FightCtrl.ins().setNextOpenWait(false).openFight(type, ...params);
  await game.pass(500);
  if (game.front !== 'ArrayView') return;
  game.tap('fight');
  await game.pass(500);
}
