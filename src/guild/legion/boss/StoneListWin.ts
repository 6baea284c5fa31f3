/*
 * Lists the stones of the bag that fit one place and keeps the list fresh while the bag changes.
 * Subclasses supply choice, which turns a stone into a row's data; picking and sorting happen here
 * in show.
 */
import { BagModel } from '../../../bag/BagModel';
import { BaseWin } from '../../../framework/view/BaseWin';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { listWindow } from '../../../ui/kit/listWindow';
import type { StoneChoice } from './LegionStoneRow';
import { CORE_PLACE, isCore, rareOf } from './starStones';

const skin = listWindow('选择星石', 900, 'LegionStoneRow', '背包中没有合适的星石');

/** The star stones that fit a place, the one that lies there first. */
export abstract class StoneListWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * 0 until open has set it; show does nothing before that.
   */
  protected pos = 0;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.show, BagModel.ins().postStarEquip);
  }

  override open(pos: number, ..._more: unknown[]): void {
    super.open();
    this.pos = pos;
    this.show();
  }

  /** What a stone is for the player here. */
  protected abstract choice(stone: BagItemInfo): StoneChoice;

  private show() {
    const { pos } = this;
    if (!pos) return;
    // Both sides are booleans: place 7 keeps only cores, the others only stones that are no cores.
    const stones = BagModel.ins().getBagArrByKindType([ItemKind.LEGION]).filter((stone) => isCore(stone) === (pos === CORE_PLACE));
    const choices = stones.sort((a, b) => rareOf(b) - rareOf(a) || a.ItemNo - b.ItemNo).map((stone) => this.choice(stone));
    // The sort is stable, so within each group the rarer stones stay ahead, and equal ones go by
    // ItemNo. The groups are the stone here, the free ones, then those worn elsewhere.
    this.ui.list.rows.replaceAll(choices.sort((a, b) => +b.isHere - +a.isHere || +a.isElsewhere - +b.isElsewhere));
  }
}
