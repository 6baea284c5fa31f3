import { SkyCrackModel } from '../skycrack/SkyCrackModel';
import { ArrayView } from '../../hero/formation/ArrayView';

/** The line-up for the stellar tower, where heroes are stronger than elsewhere. */
export class StellarTowerArrayView extends ArrayView {
  override getScore(): number {
    return SkyCrackModel.ins().getArrayScore(this._displayData, this._curArray, this.displayHero[this.getAssistId() ?? 0]);
  }
}
