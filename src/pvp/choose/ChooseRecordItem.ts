import type { txranking } from '../../../build/types/messages';
import { FightType, WON } from '../../battle/sim/fightTypes';
import { VSRecordItemView } from '../match/VSRecordItemView';

/** A match of the player, and what it has done to his points. */
export class ChooseRecordItem extends VSRecordItemView<txranking.Record> {
  protected override readonly fightType = FightType.CHOOSE_ARENA;

  protected override isWin(isLaunch: boolean): boolean {
    return isLaunch === (this.data.result === WON);
  }

  protected override change(): number {
    const { last_integral, now_integral } = this.data.r_play_info;
    return now_integral - last_integral;
  }
}
