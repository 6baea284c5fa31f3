import type { godadventure_gift } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { full } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import type { WheelCell } from '../../ui/wheel/LotteryDrawer';

const skin = {
  self: { is: 'Self', width: 150, height: 150 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgLit: { is: 'Picture', ...full, source: 'kit/row-own', visible: false },
  icon: { is: 'BasePropItemBig', midX: 0, midY: 0 },
  imgGot: { is: 'Badge', midX: 0, bottom: -6, height: 34, colour: 'green', text: '已获得', visible: false, touchable: false },
  btnChange: { is: 'PlusButton', right: -12, top: -12, visible: false },
} satisfies Parts;

const GREAT = 1;

/** A slot of the board. What it holds can be chosen before it is drawn. */
export class GodAdvGiftItem extends BaseView<typeof skin> implements WheelCell {
  static override skin: object = skin;
  private slot: godadventure_gift.GiftSlot | undefined;

  setItemSelect(on: boolean): void {
    this.ui.imgLit.visible = on;
  }

  show(slot: godadventure_gift.GiftSlot): void {
    const { icon, imgGot, btnChange } = this.ui, { reward_no = [], select_reward = 0, status, can_change } = slot, isDrawn = status === 1;
    this.slot = slot;
    icon.data = PropType.getFirstRewardList(reward_no[Math.max(0, select_reward - 1)] ?? 0)[0];
    icon.greyed = isDrawn;
    imgGot.visible = isDrawn;
    btnChange.visible = !!can_change;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnChange, () => this.change());
  }

  /** A great prize that was won can still be looked at beside the others. */
  private change() {
    const { slot } = this;
    if (!slot) return;
    if (slot.status === 1 && slot.idx !== GREAT) Toast.popTip(Lang.GOD_ADV_GIFT_TIPS7);
    else Vopen('GodAdvChangeRewardView', slot);
  }
}
