import { FightType } from '../../../battle/sim/fightTypes';
import { Lang } from '../../../framework/config/Lang';
import { Vopen } from '../../../framework/view/ViewMgr';
import { BattleModel } from '../BattleModel';
import { Toast } from '../../../ui/toast/Toast';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { hasNext, whyNotNext } from '../campaignLines';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

/** A battle of the campaign has ended behind other screens. The next level can be fought in its place. */
export class BattleFightResultFloatPanel extends ResultFloatPanel {
  protected override openFunLocal(): void {
    super.openFunLocal();
    const { strengBtn, labFailed } = this.ui, { isNextChapter } = BattleModel.ins();
    labFailed.text = Lang.BASERESUL_FAIL_TIPS;
    if (!this.isWin) return;
    strengBtn.visible = strengBtn.inLayout = hasNext();
    strengBtn.label = isNextChapter ? Lang.NEXT_CHAPTER : Lang.NEXT_LEVEL;
  }

  protected override strengBtnWinFunc(): void {
    const refusal = whyNotNext();
    // The map of the campaign leads into the next chapter.
    if (BattleModel.ins().isNextChapter) Vopen('BattleView');
    else if (refusal) Toast.popTip(refusal);
    else {
      // It is fought in the same window.
      this.closeFight = false;
      FightCtrl.ins().nextFight(FightType.CAMPAIGN);
    }
  }
}
