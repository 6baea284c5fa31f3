import { Vmgr } from '../../../framework/view/ViewMgr';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

/** A battle of the brave has ended behind other screens. */
export class BraveResultFloatPanel extends ResultFloatPanel {
  protected override strengBtnWinFunc(): void {
    void Vmgr.openNamed('BraveFightMainView');
  }
}
