/*
 * Adapts the floating result panel to battles in the mine. On opening, a won occupation replaces
 * the scroller with a comparison of the old and new place, and the ending area is added to the
 * title if it is known. From there the player can go to OreTierView or watch the battles again.
 */
import { Vmgr } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { Outcome } from '../../../battle/result/Outcome';
import { areaName, OreTierCom } from './OreTierCom';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

const OCCUPATION = 1;

/** A battle in the mine has ended behind other screens. Who has won a place sees what it is worth. */
export class OreResultFloatPanel extends ResultFloatPanel {
  private readonly com = Object.assign(new OreTierCom(), { midX: 0, y: 130 });

  protected override openFunLocal(): void {
    super.openFunLocal();
    const { dataUiGroup, scroller, typeLabel } = this.ui, { resultData: result = {} } = this.param!;
    const isOccupied = this.isWin && result['battle_state'] === OCCUPATION;
    scroller.visible = !isOccupied;
    // Taken off before the case is decided, so a comparison from an earlier opening cannot stay
    // beside another result.
    this.com.removeSelf();
    if (result['e_tier_cnt']) typeLabel.text += `(${areaName(result['e_tier_cnt'], result['e_area_no'])})`;
    if (isOccupied) dataUiGroup.add(this.com).show(result);
  }

  protected override strengBtnWinFunc(): void {
    void Vmgr.openNamed('OreTierView');
  }

  protected override showStatisticsResult(): void {
    const { resultData, fids = [] } = this.param as Outcome, told = resultData?.['finish_info'] as { fid: string }[] | undefined;
    // Only a missing finish_info falls back to fids; an empty one stays empty, and then nothing is
    // requested.
    const all = told?.map(({ fid }) => fid) ?? fids;
    if (all.length > 1) FightCtrl.ins().sendQueueRecord(all, 0);
    else if (all[0]) FightCtrl.ins().requestFightRecord(all[0]);
  }
}
