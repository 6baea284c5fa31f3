import { ArrayHeroItemWithHpAndRage } from '../../hero/formation/ArrayHeroItemWithHpAndRage';
import { ArrayView } from '../../hero/formation/ArrayView';

/** The line-up for a battle on the way: heroes keep their wounds. */
export class AdventureArrayView extends ArrayView {
  override initUI(): void {
    super.initUI();
    this.ui.listHero.rowClass = ArrayHeroItemWithHpAndRage;
  }
}
