import { Lang } from '../../../framework/config/Lang';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { requestPassTask } from './towerFloor';
import { hasNextFloor, nextFloor } from './nextFloor';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

/** A battle for a floor has ended behind other screens. The next floor can be fought for in its place. */
export class TowerFightResultFloatPanel extends ResultFloatPanel {
  protected override openFunLocal(): void {
    super.openFunLocal();
    const { isWin, ui: { strengBtn } } = this;
    this.cutOutFightOnStrengBtn = !isWin;
    requestPassTask();
    if (!isWin) return;
    strengBtn.label = Lang.NEXT_LEVEL;
    DisplayUtils.setVisibleAndLayout(strengBtn, hasNextFloor(this.param!.resultData));
  }

  protected override strengBtnFun(): void {
    if (!this.isWin) return super.strengBtnFun();
    const { type, resultData } = this.param!, { stays, go } = nextFloor(type, resultData);
    this.closeSelf(!stays);
    go();
  }
}
