/*
 * Turns one key of `Conf.GodsHurt` into a goal row and claims that goal by the same key. The row
 * holds no state of its own: damage and taken goals come from the model's main view info at the
 * time of drawing.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { PropType } from '../../records/PropType';
import { type Goal, GoalRow, goalSkin } from '../../ui/reward/GoalRow';
import { GodComeCtrl } from './GodComeCtrl';
import { GodComeModel } from './GodComeModel';

/** What so much damage brings, by its row in `GodsHurt`. */
export class GodComeRewardItem extends GoalRow<{ readonly no: number }> {
  static override skin: object = { ...goalSkin, list: { ...goalSkin.list, rowClass: 'GodComePropItem' } };

  protected goal(): Goal {
    // Before the main view info has come, damage counts as 0 and no goal as taken.
    const { Hurt, RewardNo } = Conf.GodsHurt[this.data.no]!, { hurt = 0, taken = [] } = GodComeModel.ins().mainViewInfo ?? {};
    return {
      text: StringUtils.format(Lang.GODCOME_GOAL, CommonUtils.transFightNum(Hurt)), rewards: PropType.getFirstRewardList(RewardNo),
      isReached: hurt >= Hurt, isTaken: taken.includes(this.data.no),
    };
  }

  protected claim(): void {
    GodComeCtrl.ins().takeReward(this.data.no);
  }
}
