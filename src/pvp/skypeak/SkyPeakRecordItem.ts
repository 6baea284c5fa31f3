import type { txranking } from '../../../build/types/messages';
import { FightType, WON } from '../../battle/sim/fightTypes';
import { RoleModel } from '../../role/RoleModel';
import { VSRecordItemView } from '../match/VSRecordItemView';

/** A match that the player has fought in the contest: nobody has challenged there. */
export class SkyPeakRecordItem extends VSRecordItemView<txranking.Record> {
  protected override readonly fightType = FightType.SKY_PEAK;

  /** He stands on the left. */
  protected override sides(): txranking.Record {
    const { data } = this, { r_play_info, t_play_info } = data;
    return RoleModel.checkSelfUid(r_play_info.uid) ? data : { ...data, r_play_info: t_play_info, t_play_info: r_play_info };
  }

  protected override isWin(): boolean {
    return RoleModel.checkSelfUid(this.data.r_play_info.uid) === (this.data.result === WON);
  }
}
