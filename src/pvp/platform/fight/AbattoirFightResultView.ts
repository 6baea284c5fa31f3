/*
 * Fits the common result panel to the league: the usual contents give way to an AbattoirResultCard
 * with the cups before and after, and two of the panel's buttons get new work. The look button
 * shares the battle, the other leads back to the league. Everything is read from the resultData in
 * the view's param, which must be there before the panel opens.
 */
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { Lang } from '../../../framework/config/Lang';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { RoleModel } from '../../../role/RoleModel';
import { Share, ShareHelper } from '../../../social/share/ShareHelper';
import { BlueButton } from '../../../ui/kit/BlueButton';
import { GoldButton } from '../../../ui/kit/GoldButton';
import { AbattoirModel, LEAGUE_FIGHT, type Result } from '../AbattoirModel';
import { AbattoirResultCard } from './AbattoirResultCard';

/** How a battle of the league has ended for the player's cups. */
export class AbattoirFightResultView extends ResultFloatPanel {
  override isShowTime = false;
  private readonly card = new AbattoirResultCard();

  private get result(): Result {
    return this.param!.resultData as unknown as Result;
  }

  protected override getIsWin(): boolean {
    // Winning is judged by the winner's id, whichever side the player fought on.
    return RoleModel.checkSelfUid(this.result.win_uid);
  }

  protected override openFunLocal(): void {
    super.openFunLocal();
    const { dataUiGroup, grpRole, scroller, lookBtn, strengBtn, labFailed, buttons } = this.ui;
    const { before_cnt, after_cnt } = AbattoirModel.ins().getMyFightInfo(this.result);
    grpRole.visible = scroller.visible = labFailed.visible = false;
    dataUiGroup.add(Object.assign(this.card, { midX: 0, midY: 0 }));
    this.card.show(before_cnt, after_cnt);
    lookBtn.label = Lang.SHARE;
    strengBtn.label = Lang.BACK_FUNC;
    // The way on is what he is here for.
    lookBtn.skin = BlueButton.skin;
    strengBtn.skin = GoldButton.skin;
    // Index 0 puts the share button in front.
    buttons.add(lookBtn, 0);
  }

  protected override lookBtnFun(): void {
    ShareHelper.open({ shareType: Share.ABATTOIR, shareData: this.result.fid, fightType: LEAGUE_FIGHT });
  }

  protected override strengBtnFun(): void {
    this.closeSelf();
    // The main view is opened only if there is none yet; the model's open() is not even called
    // otherwise.
    if (!Vmgr.getView('AbattoirMainView') && AbattoirModel.ins().open()) Vopen('AbattoirMainView');
  }

  protected override showStatisticsResult(): void {
    // Taken out before closing, as result reads param afresh at each use.
    const { fid } = this.result;
    this.closeSelf();
    FightCtrl.ins().requestFightRecord(fid, false);
  }
}
