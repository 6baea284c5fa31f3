import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { Vopen } from '../../../framework/view/ViewMgr';

/** The activities, by their fight types. */
const activities: Readonly<Record<number, number>> = { 70: 137, 81: 150 };

/** A battle of a duel of fate has ended behind other screens. Damage is always a success. */
export class FateDuelResultFloatPanel extends ResultFloatPanel<{ isForDamage: boolean }> {
  protected override getIsWin(): boolean {
    return !!this.param?.extData?.isForDamage || super.getIsWin();
  }

  protected override strengBtnWinFunc(): void {
    Vopen('ThemeActivityView', activities[this.param!.type]);
  }
}
