/*
 * Result window that reports a win whatever the battle says, so it must be opened for won battles
 * only. It adds a picture for the current rank to the usual lines.
 */
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { Picture } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { RelicModel } from '../RelicModel';

/** A trial is won: the title of the guardian's place is the player's. */
export class RelicGuardRecordResultView extends BaseFightResult {
  readonly isAlwaysWin = true;

  protected override initIsWin(): boolean {
    return this.isAlwaysWin;
  }

  protected override $getRewardSkinName() {
    return 'lines' as const;
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { curRank } = RelicModel.ins();
    // A rank without a row in the table adds no line.
    if (Conf.JetGuardRank[curRank]) this.addLine(Object.assign(new Picture(), { source: `icon_chenghao_${curRank}_ysz_png` }));
  }
}
