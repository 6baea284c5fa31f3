/*
 * Turns the general result panel into one that shows the old and the new place on the ladder. It
 * hides the inherited parts it has no use for, puts a `CloudTopResultCard` in their stead and
 * gives both buttons new labels. The places come from the result that `CloudFightView` hands over
 * as `resultData`.
 */
import type { cloudtop_arena } from '../../../../build/types/messages';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { Lang } from '../../../framework/config/Lang';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { AbattoirModel } from '../../platform/AbattoirModel';
import { CloudTopModel } from '../CloudTopModel';
import { CloudTopResultCard } from './CloudTopResultCard';

/** How a battle on the ladder has ended for the player's place. */
export class CloudTopFightResultView extends ResultFloatPanel {
  override isShowTime = false;
  private readonly card = new CloudTopResultCard();

  protected override openFunLocal(): void {
    super.openFunLocal();
    const { dataUiGroup, grpRole, scroller, lookBtn, strengBtn, labFailed } = this.ui;
    const { o_rank, n_rank } = this.param!.resultData as unknown as cloudtop_arena.S2c_battle_finish;
    grpRole.visible = scroller.visible = labFailed.visible = false;
    dataUiGroup.add(Object.assign(this.card, { midX: 0, midY: 0 }));
    this.card.show(o_rank, n_rank);
    strengBtn.label = Lang.BACK_FUNC;
    lookBtn.label = Lang.CONFIRM;
  }

  protected override strengBtnFun(): void {
    this.closeSelf();
    // The ladder is opened only if it is not there already and the contest is still open;
    // otherwise closing is enough.
    if (!Vmgr.getView('CloudTopMainView') && AbattoirModel.ins().open()) Vopen('CloudTopMainView');
  }

  override close(): void {
    super.close();
    // `CloudFightView` leaves this to the window once it has opened it, whichever button closes
    // it.
    CloudTopModel.ins().postCloudTopBattleFinish();
  }
}
