import { LimitedTaskItem } from '../../activity/draw/LimitedTaskItem';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { BoxState } from '../../ui/reward/CmnRewBox';
import type { Goal } from '../../ui/reward/GoalRow';

/** So many draws in the tavern, and what they bring. */
export class HeroWeeksItem extends LimitedTaskItem {
  protected override goal(): Goal {
    return { ...super.goal(), text: StringUtils.format(Lang.HERO_WEEKS_GOAL, this.data.need_chouka_num) };
  }

  /** Who has not reached it is led to the tavern, or back to it. */
  protected override claim(): void {
    if (this.data.get_state === BoxState.READY) return this.data.take();
    Vclose('WelfareView');
    if (!Vmgr.getView('TavernView')) Vopen('TavernView');
  }
}
