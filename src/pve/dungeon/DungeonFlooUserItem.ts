/*
 * Shows a usable item as a slot with its icon and amount, and opens the use window at a tap. Its
 * data is just the item number, which the model turns into item info.
 */
import type { Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorModel } from './DungeonFloorModel';
import { DungeonFloorUseItemPopView } from './DungeonFloorUseItemPopView';

const skin = {
  self: { is: 'Self', width: 84, height: 84, childrenTouchable: false },
  slot: { is: 'ItemSlot', width: 84, height: 84 },
} satisfies Parts;

/** An item that the player can use on the board. */
export class DungeonFlooUserItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  constructor() {
    super();
    this.tapSound = SoundId.TAP;
  }

  protected override addEvents(): void {
    // Looked up at the tap and not when drawn, so the window gets the present amount.
    this.addTouchEvent(this, () => DungeonFloorUseItemPopView.showUseItemView(DungeonFloorModel.ins().prase2ItemInfo(this.data)));
  }

  protected override dataChanged(): void {
    const { amount } = DungeonFloorModel.ins().prase2ItemInfo(this.data), { slot } = this.ui;
    Object.assign(slot, { icon: DungeonFloorConfHelp.getIcon(this.data), amount: `x${amount}` });
    // An amount of 0 greys the slot, but the tap handler stays.
    slot.greyed = !amount;
  }
}
