/*
 * Puts the ranks of both players into the floating result panel in place of the role group, and
 * leads its buttons to the arena window. Each opening builds the rank list anew from the result in
 * `param`.
 */
import type { Visual } from '../../../engine';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { rankList } from './rankList';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

const BELOW_RANKS = 104;

/** A battle of the adventure arena has ended behind other screens. */
export class CadvArenaResultFloatPanel2 extends ResultFloatPanel {
  private ranks: Visual | undefined;

  protected override openFunLocal(): void {
    super.openFunLocal();
    const { dataUiGroup, grpRole, scroller } = this.ui;
    // The list of an earlier opening has to go first, or it would stay under the new one.
    this.ranks?.removeSelf();
    this.ranks = rankList(this.param!.resultData);
    grpRole.visible = !this.ranks;
    if (this.ranks) dataUiGroup.add(Object.assign(this.ranks, { midX: 0, y: 0 }));
    if (!this.isWin && this.param!.resultData?.['rinfo']?.length) scroller.top = BELOW_RANKS;
  }

  protected override strengBtnWinFunc(): void {
    void Vmgr.openNamed('CadvarenaView');
  }

  protected override lookBtnFun(): void {
    // Settled before the inherited handler runs, so that nothing it changes can alter the answer.
    const isBack = !this.isWin && this.checkIsDV();
    super.lookBtnFun();
    if (isBack) void Vmgr.openNamed('CadvarenaView');
  }

  protected override showStatisticsResult(): void {
    const fid = this.param?.resultData?.fid;
    if (fid) FightCtrl.ins().requestFightRecord(fid, false, true);
  }
}
