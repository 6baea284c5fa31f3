import type { sent } from '../../build/types/messages';
import { secondsIn } from '../../src/pve/chapters/RatedHeroes';
import type { Player } from '../Player';
import { find, settle, startAgain } from './battles';
import { foughtOut } from './watched';

/** Fights a battle that has just been opened, with those whom its display proposes. The player only hears how it ended. */
export function fightOut(player: Player, shown: sent.battle.S2c_display): sent.battle.S2c_finish {
  startAgain(player, shown);
  const one = find(player, shown.fid), battle = foughtOut(player, one);
  return (one.answer ??= settle(player, one, !!one.isWon, secondsIn(battle), battle));
}
