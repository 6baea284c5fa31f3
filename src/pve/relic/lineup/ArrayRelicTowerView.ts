import { ArrayView } from '../../../battle/formation/ArrayView';
import type { ArrayDisplay } from '../../../battle/formation/ArrayDisplay';
import type { ArrayArgs } from '../../../battle/formation/ArrayPlans';
import { RelicHelp } from '../RelicHelp';

/** The line-up for a cell of the relic tower: each cell says how many may fight. */
export class ArrayRelicTowerView extends ArrayView {
  override open(display: ArrayDisplay, ...mode: ArrayArgs): void {
    this.maxHeroInField = RelicHelp.getLineupSize(display.battle_type);
    super.open(display, ...mode);
  }
}
