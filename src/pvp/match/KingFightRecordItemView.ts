/*
 * Adapts the common record row to battles for the throne, with its own type of fight, pictures and
 * rule for winning.
 */
import { FightType, WON } from '../../battle/sim/fightTypes';
import type { VSRecord } from './VSRecord';
import { VSRecordItemView } from './VSRecordItemView';

interface KingFightRecord extends VSRecord {
  /** 1 where the challenger has won. */
  readonly result: number;
}

/** A battle for the throne. */
export class KingFightRecordItemView extends VSRecordItemView<KingFightRecord> {
  protected override readonly fightType = FightType.KING_FIGHT;
  protected override readonly setHeadClick = true;
  protected override readonly stateImages = ['img_zhengbasai_sheng_ysz_png', 'img_zhengbasai_bai_ysz_png'] as const;

  protected override get headType(): number {
    return 1;
  }

  protected override isWin(isLaunch: boolean): boolean {
    // Both must agree: true with a challenger's win, or false with his loss, counts as won.
    return isLaunch === (this.data.result === WON);
  }
}
