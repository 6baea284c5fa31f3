import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { RelicDegreeRewardItem } from '../board/RelicDegreeRewardItem';
import { RelicCtrl } from '../RelicCtrl';

/** A place among the guardians, and what it brings: `degree` is that place. */
export class RelicGuardTargetItem extends RelicDegreeRewardItem {
  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGet, () => RelicCtrl.ins().sendGetGuardTargetReward(this.data.no));
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { degree, isReached } = this.data, colour = isReached ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    this.ui.labDesc.runs = TextFlow(StringUtils.format(Lang.RELIC_GUARD_TARGET, degree, colour));
  }
}
