import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { TipBase } from './TipBase';
import { typeLine } from './tipLines';

/** Says what a piece is that heroes wear or take along. */
export class TipGear extends TipBase {
  override setView(): void {
    super.setView();
    this.addDesc(this.propData.Info);
  }

  override setInfo(): void {
    const { Score } = this.bagItemInfo;
    const score = Score ? { title: Lang.APPREISAL2, text: CommonUtils.transNum(Score) } : undefined;
    this.setInfos([typeLine(this.propData.EquipDsc), score]);
  }
}
