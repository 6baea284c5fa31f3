import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { Toast } from '../../ui/toast/Toast';
import { ownGuild } from '../core/joining';
import { GuildRelicModel } from './GuildRelicModel';
import type { Stronghold } from './records';
import { WAR } from './stageShown';

/** Is that guild the other one, and the war not over? */
export const isFoe = (club_id?: number): boolean =>
  club_id !== ownGuild() && GuildRelicModel.ins().getRelicMapInfo()?.is_act === WAR;

/** Can the player still challenge a stronghold? If not, he hears why. */
export function mayChallenge({ battle_cnt, all_cnt, point_battle_cnt, point_all_cnt }: Stronghold): boolean {
  const isTired = battle_cnt >= all_cnt, isFallen = point_battle_cnt >= point_all_cnt;
  if (isTired || isFallen) Toast.popTip(isTired ? Lang.PURSUITMY_SHOW_BATTLE : Lang.PURSUITALL_SHOW_BATTLE);
  return !isTired && !isFallen;
}

/** Opens the line-up against its defender. */
export function challenge({ uid }: Stronghold): void {
  const options = { reportType: FightType.RELIC_WAR, changeType: 0, uid, battle_state: 1, type: 1, endConfirm: 2, hidePause: true };
  FightCtrl.ins().openFight(FightType.RELIC_WAR, options);
}
