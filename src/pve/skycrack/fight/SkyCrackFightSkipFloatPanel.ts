/*
 * Shows the result of a skipped battle in a floating panel and, when it is closed, goes on to the
 * choice of a treasure if the outcome announced one. That is noted on opening and read on closing.
 */
import type { sky_crack } from '../../../../build/types/messages';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import type { Outcome } from '../../../battle/result/Outcome';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { SkyCrackCtrl } from '../SkyCrackCtrl';

const TIP_SIZE = 24;

/** How a battle ended that nobody has seen. A treasure that it has won is chosen next. */
export class SkyCrackFightSkipFloatPanel extends ResultFloatPanel<sky_crack.S2c_BattleFinsh> {
  private hasBox = false;

  override open(outcome: Outcome<sky_crack.S2c_BattleFinsh>): void {
    super.open(outcome);
    // Missing extra data counts as no treasure, and each opening overwrites the earlier value.
    this.hasBox = !!outcome.extData?.is_box;
  }

  protected override openFunLocal(): void {
    super.openFunLocal();
    // After a win the button is hidden and also leaves the layout, so it keeps no gap.
    this.ui.strengBtn.visible = this.ui.strengBtn.inLayout = !this.isWin;
    this.addEmptyRewardTips(this.param!.resultData?.['rinfo'], Lang.CRACK_BT_EMPTY_REWARD, TIP_SIZE, ColorUtil.DARK_COMMON_WHITE);
  }

  protected override showStatisticsResult(): void {
    const { fid } = this.param?.extData ?? {};
    // The record is asked for by its fid; without one nothing is sent.
    if (fid) FightCtrl.ins().requestFightRecord(fid);
  }

  override close(): void {
    super.close();
    if (this.hasBox) SkyCrackCtrl.ins().tryShowChooseTreasureView();
  }
}
