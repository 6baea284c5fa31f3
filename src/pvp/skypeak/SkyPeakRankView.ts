import { ChooseRankView } from '../choose/ChooseRankView';
import { atTurns } from './atTurns';
import { SkyPeakCtrl } from './SkyPeakCtrl';
import { SkyPeakModel } from './SkyPeakModel';

/** How far everybody has come in the contest. */
export class SkyPeakRankView extends ChooseRankView {
  protected override hear(): void {
    this.observe(SkyPeakModel.ins().postUpdateRank, this.refresh);
  }

  protected override getData(): void {
    SkyPeakCtrl.ins().sendGetRankInfo();
    atTurns(this, () => this.getData());
  }
}
