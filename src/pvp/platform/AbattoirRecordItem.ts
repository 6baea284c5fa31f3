/*
 * Adapts a league battle to the common record row. The parent gets its two players, the result and
 * the change in cups from sides, isWin and change, which all read the same record in data.
 */
import type { platform_league } from '../../../build/types/messages';
import { RoleModel } from '../../role/RoleModel';
import { PointsRecordItemView } from '../match/PointsRecordItemView';
import type { VSPlayer, VSRecord } from '../match/VSRecord';
import { LEAGUE_FIGHT } from './AbattoirModel';

/**
 * Only the names of the fields differ: headfram, server_id and server_name become headframe,
 * serverId and srvname.
 */
const playerOf = (role: platform_league.RecordRole): VSPlayer => {
  const { uid, name, photo, grade, headfram: headframe, server_id: serverId, server_name: srvname } = role;
  return { uid, name, photo, grade, headframe, serverId, srvname };
};

/** A battle of the league, and what it has done to the player's cups. */
export class AbattoirRecordItem extends PointsRecordItemView<platform_league.Record> {
  protected override readonly fightType = LEAGUE_FIGHT;
  protected override readonly headServer = 19;

  protected override sides(): VSRecord {
    const { role_left, role_right, battle_time, fid } = this.data;
    return { r_play_info: playerOf(role_left), t_play_info: playerOf(role_right), battle_time, fid };
  }

  protected override isWin(): boolean {
    return RoleModel.checkSelfUid(this.data.win_uid);
  }

  protected override change(): number {
    // When the left side isn't the player, the right one is taken without a check. Going from 120
    // cups to 105 gives -15.
    const { role_left, role_right } = this.data, own = RoleModel.checkSelfUid(role_left.uid) ? role_left : role_right;
    return own.after_cnt - own.before_cnt;
  }
}
