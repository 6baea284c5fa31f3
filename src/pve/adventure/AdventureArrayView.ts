import { ArrayHeroItemWithHpAndRage } from '../../battle/formation/ArrayHeroItemWithHpAndRage';
import { ArrayView } from '../../battle/formation/ArrayView';

/** The line-up for a battle on the way: heroes keep their wounds. */
export class AdventureArrayView extends ArrayView {
  override initUI(): void {
    super.initUI();
    this.ui.listHero.rowClass = ArrayHeroItemWithHpAndRage;
  }
}
