import { Lang } from '../../../framework/config/Lang';
import { RelicDegreeRewardItem } from '../board/RelicDegreeRewardItem';
import { RelicCtrl } from '../RelicCtrl';

/** A place among the guardians, and what it brings: `degree` is that place. */
export class RelicGuardTargetItem extends RelicDegreeRewardItem {
  protected override readonly words = Lang.RELIC_GUARD_TARGET;

  protected override claim(): void {
    RelicCtrl.ins().sendGetGuardTargetReward(this.data.no);
  }
}
