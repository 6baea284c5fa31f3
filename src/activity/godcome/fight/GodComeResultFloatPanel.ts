import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { Vmgr } from '../../../framework/view/ViewMgr';

/** A battle against a god has ended behind other screens. */
export class GodComeResultFloatPanel extends ResultFloatPanel {
  protected override strengBtnWinFunc(): void {
    void Vmgr.openNamed('GodComeView');
  }
}
