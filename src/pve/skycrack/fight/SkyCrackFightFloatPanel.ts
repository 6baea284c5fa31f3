/*
 * Adds a note to the floating result when the battle brought no reward, and lets the button lead
 * to the main view of the sky crack.
 */
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

const TIP_SIZE = 24;

/** The same of one that has ended behind other screens. */
export class SkyCrackFightFloatPanel extends ResultFloatPanel {
  protected override openFunLocal(): void {
    super.openFunLocal();
    // The rewards are handed over even when they are undefined, as without any result data.
    this.addEmptyRewardTips(this.param!.resultData?.['rinfo'], Lang.CRACK_BT_EMPTY_REWARD, TIP_SIZE, ColorUtil.DARK_COMMON_WHITE);
  }

  protected override strengBtnWinFunc(): void {
    void Vmgr.openNamed('SkyCrackMainView');
  }
}
