/*
 * Draws one cell of the wheel from the number of a pool entry, with a frame that setItemSelect
 * switches.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { WheelCell } from '../../ui/wheel/LotteryDrawer';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';

const skin = {
  self: { is: 'Self', width: 104, height: 104 },
  item: { is: 'BasePropItem', midX: 0, midY: 0 },
  imgSelect: { is: 'Picture', left: -4, right: -4, top: -4, bottom: -4, source: 'kit/chosen', visible: false, touchable: false },
} satisfies Parts;

/** A cell of the lottery's wheel: a reward of its pool. */
export class DungeonFloorLotteryItem extends BaseItemRender<number | null, typeof skin> implements WheelCell {
  static override skin: object = skin;

  setItemSelect(on: boolean): void {
    this.ui.imgSelect.visible = on;
  }

  protected override dataChanged(): void {
    // Null and 0 both hide the whole cell and leave the item inside as it was. Any other number is
    // first turned into item data by parseWheelPoolCnfItem.
    this.visible = !!this.data;
    if (this.data) this.ui.item.data = DungeonFloorConfHelp.parseWheelPoolCnfItem(this.data);
  }
}
