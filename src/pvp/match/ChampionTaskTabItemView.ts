import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { Goal } from '../../ui/reward/GoalRow';
import { BasicTaskItem, taskSkin } from '../../welfare/task/BasicTaskItem';

/** A task of a contest. Where it is done shows without the rewards' window. */
export class ChampionTaskTabItemView extends BasicTaskItem {
  // How far it is stands behind its words; the stars take the place of that.
  static override skin: object = { ...taskSkin, stars: { ...taskSkin.stars, right: 20, top: 14 } };

  protected override goal(): Goal {
    const { Desc, CurProgress, MaxProgress } = this.data, colour = CurProgress ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    return { ...super.goal(), text: `${Desc}(|C=${colour}&T=${CurProgress}|/${MaxProgress})`, progress: '' };
  }

  protected override go(): void {
    Vmgr.jump2ViewById(this.data.JumpToView);
    Vclose('ChampionRewardView');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { bar, btnGo, btnTake } = this.ui;
    bar.visible = false;
    btnGo.label = Lang.GOBTN;
    btnTake.label = Lang.PICK;
  }
}
