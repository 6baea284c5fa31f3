/*
 * Turns a stone from the bag into a row for the place that is open. A tap takes the stone off if
 * it is worn there, and otherwise sends it to that place.
 */
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { LegionBossCtrl } from './LegionBossCtrl';
import type { StoneChoice } from './LegionStoneRow';
import { StoneListWin } from './StoneListWin';

/** Suit stones to wear in one of the first six places. */
export class LegionBossEquipListView extends StoneListWin {
  protected override choice({ Id, ItemNo, ArmyStarsPos = 0 }: BagItemInfo): StoneChoice {
    // Place 0 means not worn. With place 3 open, a stone at 5 is elsewhere, and one at 0 is
    // neither here nor elsewhere.
    const { pos } = this, isHere = ArmyStarsPos === pos, ctrl = LegionBossCtrl.ins();
    return {
      itemNo: ItemNo, isHere, isElsewhere: !!ArmyStarsPos && !isHere,
      choose: () => (isHere ? ctrl.sendEquipOff(pos) : ctrl.sendEquipWear(Id, pos)),
    };
  }
}
