import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { Vopen } from '../../../framework/view/ViewMgr';

/** A battle in the stellar tower has ended behind other screens. */
export class StellarTowerFightFloatPanel extends ResultFloatPanel {
  protected override strengBtnWinFunc(): void {
    Vopen('StellarTowerView');
  }
}
