/*
 * Turns the button of a campaign victory into the way to the next level or chapter. Opening
 * settles whether the button shows and what it says, and a tap asks `whyNot` again, because the
 * player's levels may have changed since. The base class closes the window once the tap is
 * handled.
 */
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ALL_WON } from '../../pve/campaign/BattleConst';
import { BattleModel } from '../../pve/campaign/BattleModel';
import { CampaignHelper } from '../../pve/campaign/CampaignHelper';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { FightCtrl } from '../flow/FightCtrl';
import { ResultFloatPanel } from './ResultFloatPanel';

const CAMPAIGN = 1;

/** A battle of the campaign has ended behind other screens. The next level can be fought in its place. */
export class BattleFightResultFloatPanel extends ResultFloatPanel {
  protected override openFunLocal(): void {
    super.openFunLocal();
    const { strengBtn, labFailed } = this.ui, { isEnd, isNextChapter } = BattleModel.ins();
    // Set before the return for a victory, as the skin drops this label in the state `gamewin`.
    labFailed.text = Lang.BASERESUL_FAIL_TIPS;
    if (!this.isWin) return;
    // `inLayout` goes along with `visible`, so that a hidden button leaves no gap in the row.
    strengBtn.visible = strengBtn.inLayout = isEnd !== ALL_WON && !whyNot();
    strengBtn.label = isNextChapter ? Lang.NEXT_CHAPTER : Lang.NEXT_LEVEL;
  }

  protected override strengBtnWinFunc(): void {
    const { isNextChapter, currLevelId } = BattleModel.ins(), refusal = whyNot();
    if (isNextChapter) void Vmgr.openNamed('WorldMapView', [CampaignHelper.getChapterId(currLevelId)]);
    else if (refusal) Toast.popTip(refusal);
    else {
      // It is fought in the same window.
      this.closeFight = false;
      // `strengBtnFun` passes the flag on to `closeSelf` after this returns.
      FightCtrl.ins().nextFight(CAMPAIGN);
    }
  }
}

/** What the player lacks for the next level. */
function whyNot(): string | undefined {
  // A missing row or column counts as 0 and refuses nobody. With an `OpenLevel` of 30, grade 29 is
  // refused and 30 is not.
  const { OpenLevel = 0, GuardianLv = 0 } = CampaignHelper.getCurrLevelCnf() ?? {};
  if (GuardianLv > (feature('GuardianModel')?.curLv ?? 0)) return Lang.QISHI_LEVEL_NOT;
  return Number(RoleModel.ins().getAttrValue(RoleAttr.Grade)) < OpenLevel ? Lang.GRADE_NOT_ENOUGH : undefined;
}
