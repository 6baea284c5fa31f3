/*
 * Shows what the next place of the box asks for and sends the request to open it. `refresh`
 * matches the conditions with their rewards and sets the price and the button, and a tap checks
 * that state once more before sending. The window does not close on the tap but on the model's
 * `boxUnlock` event.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { RoleModel } from '../../role/RoleModel';
import { price } from '../../ui/cost/price';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { MagicCtrl } from '../MagicCtrl';
import { MagicModel } from '../MagicModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 690, title: '开启协战位', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 92, text: '达成全部条件后，可开启下一个法宝位' },
      list: { is: 'List', ...across, top: 132, rowClass: 'MagicConditionRow', column: { gap: 12 } },
      costs: { is: 'CostRows', midX: 0, bottom: 116 },
      btnUnlock: { is: 'GoldButton', midX: 0, bottom: 30, label: '开 启' },
    },
  },
} satisfies Parts;

/** The next place of the box: its conditions, what they pay, and what opens it. It closes when the place is open. */
export class MagicWareBoxUnlockView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = MagicModel.ins();
    this.addTouchEvent(this.ui.btnUnlock, this.unlockPlace);
    // The conditions, the rewards taken, the bag and the role's level can each change what is
    // shown, so a change in them redraws the window while it is open.
    this.refreshOn(
      this.refresh, ...model.on('boxInfo', 'magicInfo'), model.postUpdateUnLockRew, ...BagModel.ins().on('BAG_INFO_CAHNGE'),
      ...RoleModel.ins().on('EVENT_LEVEL_CHANGE'),
    );
    this.observe(model.postBox, this.refresh);
  }

  override addModelEvents(): void {
    MagicModel.ins().onEv('boxUnlock', this.closeSelf, this);
  }

  private refresh() {
    const model = MagicModel.ins(), next = model.nextPlace, { list, costs, btnUnlock } = this.ui;
    // With no further place to open, the window keeps what it last showed.
    if (!next) return;
    const { place, RewardNo, UnLockItemNo, UnLockItemCnt } = next, conditions = model.conditionsOf(next);
    // Conditions and rewards are matched by position: the condition at index 0 pays `RewardNo[0]`,
    // so the two lists must keep the same order and length.
    list.rows.replaceAll(conditions.map((condition, i) => ({ ...condition, place, reward: RewardNo[i]! })));
    costs.show([price(UnLockItemNo, UnLockItemCnt)]);
    // An empty list of conditions counts as met, since `every` is true for it. The red mark also
    // needs the price to be covered.
    btnUnlock.greyed = !conditions.every(({ isMet }) => isMet);
    btnUnlock.red = !btnUnlock.greyed && !costs.firstShort(false);
  }

  private unlockPlace() {
    const { btnUnlock, costs } = this.ui, next = MagicModel.ins().nextPlace;
    // A greyed button still takes taps, so that it can say why nothing happens. Conditions are
    // checked before the costs.
    if (btnUnlock.greyed) return Toast.popTip('开启条件尚未达成');
    if (next && !costs.firstShort()) MagicCtrl.ins().sendBoxUnlock(next.place);
  }
}
