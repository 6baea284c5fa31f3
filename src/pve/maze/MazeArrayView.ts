import { call } from '../../framework/event/features';
import { ArrayHeroItemWithHpAndRage } from '../../hero/formation/ArrayHeroItemWithHpAndRage';
import { ArrayView } from '../../hero/formation/ArrayView';

/** The line-up for a battle in the maze: heroes keep their wounds. */
export class MazeArrayView extends ArrayView {
  override background = true;

  override initUI(): void {
    super.initUI();
    this.ui.listHero.rowClass = ArrayHeroItemWithHpAndRage;
  }

  override onBtnBack(): void {
    call('MazeCtrl.refreshChapter');
    super.onBtnBack();
  }
}
