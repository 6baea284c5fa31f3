import { ArrayMagicItemCon, type MagicSlots } from '../../hero/formation/slots/ArrayMagicItemCon';
import { Vopen } from '../../framework/view/ViewMgr';

/** The magic wares of a team of the dream, counted from 0. */
export interface DreamSlots extends MagicSlots {
  readonly index: number;
}

export class DUArrayMagicItemCon extends ArrayMagicItemCon {
  protected override openAdj(): void {
    const { figType, adType, index } = this.data as DreamSlots;
    Vopen('DUMagicWareBattleAdjustView', figType, adType, index);
  }
}
