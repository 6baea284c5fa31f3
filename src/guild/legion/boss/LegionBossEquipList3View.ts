/*
 * Builds the rows for choosing a stone for one place of a plan. Opening fixes the plan and the
 * place, and a tap on a row sends a change to that plan, not to what is worn.
 */
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';
import type { StoneChoice } from './LegionStoneRow';
import { StoneListWin } from './StoneListWin';

/** Suit stones for a place of a plan. */
export class LegionBossEquipList3View extends StoneListWin {
  private no = 0;

  override open(pos: number, no: number): void {
    // Kept before the parent opens, so that choice never looks into the plan of an earlier
    // opening.
    this.no = no;
    super.open(pos);
  }

  protected override choice({ ItemNo }: BagItemInfo): StoneChoice {
    const { pos, no } = this, { item_info = [] } = LegionBossModel.ins().equipPlanDict[no] ?? {};
    // A stone the plan doesn't hold has no place here. With place 3 open, a stone at 5 counts as
    // elsewhere and one at 3 as here, so its tap sends false and takes it out.
    const at = item_info.find(({ item_no }) => item_no === ItemNo)?.pos, isHere = at === pos;
    return {
      itemNo: ItemNo, isHere, isElsewhere: !!at && !isHere,
      choose: () => LegionBossCtrl.ins().sendSetEquipPlan(no, pos, 0, ItemNo, !isHere),
    };
  }
}
