/*
 * Fits a record of the star arena into the row that it shares with other point matches. sides
 * gives the fields of both roles the names that the row expects, while isWin and change read the
 * outcome from one side's point of view. The left role is the one who launched the battle.
 */
import type { star_arena } from '../../../build/types/messages';
import { WON } from '../../battle/sim/fightTypes';
import { RoleModel } from '../../role/RoleModel';
import { PointsRecordItemView } from '../match/PointsRecordItemView';
import type { VSPlayer, VSRecord } from '../match/VSRecord';

const ACROSS_SERVERS = 8;

const playerOf = ({ uid, name, photo, grade, headfram: headframe, server_id: serverId, server_name: srvname }: star_arena.Role): VSPlayer =>
  ({ uid, name, photo, grade, headframe, serverId, srvname });

/** A battle of three teams, and what it has done to the player's points. */
export class StarArenaRecordItemView extends PointsRecordItemView<star_arena.Record> {
  protected override readonly fightType = 86;
  protected override readonly headServer = ACROSS_SERVERS;

  protected override sides(): VSRecord {
    const { role_left, role_right, battle_time, fid_list: fids = [] } = this.data;
    return { r_play_info: playerOf(role_left), t_play_info: playerOf(role_right), battle_time, fids };
  }

  protected override isWin(isLaunch: boolean): boolean {
    // win_state is told from the launcher's side: when it is not WON, the launcher gets false and
    // the other side true.
    return isLaunch === (this.data.win_state === WON);
  }

  protected override change(): number {
    // The player may stand on either side. On the right, 1500 before and 1480 after give -20.
    const { data } = this, isLaunch = RoleModel.checkSelfUid(data.role_left.uid);
    return isLaunch ? data.integral_after_l - data.integral_before_l : data.integral_after_r - data.integral_before_r;
  }
}
