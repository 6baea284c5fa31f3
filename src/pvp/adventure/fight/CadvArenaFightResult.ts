/*
 * Adds the ranks of both players to the result window of an arena battle and decides where its
 * buttons lead. Opening notes whether the battle's view was cut out; the labels, the extra button
 * and the confirm handler all follow from that flag and the outcome.
 */
import { Lang } from '../../../framework/config/Lang';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { Vmgr } from '../../../framework/view/ViewMgr';
import type { FightView } from '../../../battle/view/FightView';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { rankList } from './rankList';

/** The result of a battle of the adventure arena: what it brought, and the ranks of both. */
export class CadvArenaFightResult extends BaseFightResult {
  private isBehind = false;

  override open(view: FightView, ...more: unknown[]): void {
    super.open(view, ...more);
    this.isBehind = view.isCutOut;
  }

  protected override $getRewardSkinName() {
    return 'lines' as const;
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { isWin, isBehind, ui: { btnAgain, strengBtn, okBtn } } = this, ranks = rankList(this.fightResult);
    if (ranks) this.addLine(ranks);
    DisplayUtils.setVisibleAndLayout(btnAgain, false);
    strengBtn.label = Lang.BECOME_TAB[0]!;
    // A win gets a separate button for the way back, so okBtn keeps its usual meaning; after a
    // defeat okBtn itself becomes that button.
    if (isBehind && isWin) this.addBottomButton(Lang.BACK_FUNC, this.onBackHandler);
    if (isBehind && !isWin) okBtn.label = Lang.BACK_FUNC;
  }

  protected override onConfirm(): void {
    // Must keep the same condition as the okBtn label in doInitUI, or the button would say one
    // thing and do another.
    if (this.isBehind && !this.isWin) this.onBackHandler();
    else super.onConfirm();
  }

  protected onBackHandler(): void {
    this.closeSelf();
    void Vmgr.openNamed('CadvarenaView');
  }

  protected override becomeStrongBtn(): void {
    this.onBecomeStronger();
  }

  /** The result stays. */
  protected onBecomeStronger(): void {
    void Vmgr.openNamed('BecomeStrongerWin');
  }
}
