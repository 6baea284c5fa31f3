/*
 * Fills the inherited ranking from the contest's own messages. A new ranking in the model
 * refreshes the list, and atTurns asks for it again when matches begin and at midnight.
 */
import { ChooseRankView } from '../choose/ChooseRankView';
import { atTurns } from './atTurns';
import { SkyPeakCtrl } from './SkyPeakCtrl';
import { SkyPeakModel } from './SkyPeakModel';

/** How far everybody has come in the contest. */
export class SkyPeakRankView extends ChooseRankView {
  protected override hear(): void {
    this.observe(SkyPeakModel.ins().postUpdateRank, this.refresh);
    atTurns(this, () => this.getData());
  }

  protected override getData(): void {
    SkyPeakCtrl.ins().sendGetRankInfo();
  }
}
