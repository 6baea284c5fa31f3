/*
 * Adapts LimitedTaskItem to the hero weeks, with its own goal text and its own way to the draw.
 */
import { LimitedTaskItem } from './LimitedTaskItem';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { Goal } from '../../ui/reward/GoalRow';

/** So many draws in the tavern, and what they bring. */
export class HeroWeeksItem extends LimitedTaskItem {
  protected override goal(): Goal {
    return { ...super.goal(), text: StringUtils.format(Lang.HERO_WEEKS_GOAL, this.data.need_chouka_num) };
  }

  protected override goDraw(): void {
    Vclose('WelfareView');
    // The tavern may still lie beneath, when the player came from there; then closing WelfareView
    // is enough.
    if (!Vmgr.getView('TavernView')) Vopen('TavernView');
  }
}
