import { ArrayView } from '../../../hero/formation/ArrayView';
import type { ArrayDisplay } from '../../../hero/formation/ArrayDisplay';
import type { ArrayArgs } from '../../../hero/formation/ArrayPlans';
import { RelicHelp } from '../RelicHelp';

/** The line-up for a cell of the relic tower: each cell says how many may fight. */
export class ArrayRelicTowerView extends ArrayView {
  override open(display: ArrayDisplay, ...mode: ArrayArgs): void {
    this.maxHeroInField = RelicHelp.getLineupSize(display.battle_type);
    super.open(display, ...mode);
  }
}
