/*
 * Draws one row of the auto-advance order and lets the player shift it by one place. The row's
 * data is an event type and its index is its rank. A touch only passes the swap on to RelicCtrl;
 * the row changes neither the model nor itself.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 104 },
  imgBack: rowBack,
  labNo: { is: 'Label', ...onPaper.title, left: 26, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, left: 84, midY: 0 },
  btnUp: { is: 'PaperButton', width: 84, height: 64, right: 112, midY: 0, label: '上移' },
  btnDown: { is: 'PaperButton', width: 84, height: 64, right: 18, midY: 0, label: '下移' },
} satisfies Parts;

/** A kind of event, and its place among the others. */
export class RelicAutoSettingItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnUp, () => this.move(-1));
    this.addTouchEvent(this.ui.btnDown, () => this.move(1));
  }

  protected override dataChanged(): void {
    const { labNo, labName, btnUp, btnDown } = this.ui, { itemIndex } = this;
    labNo.text = `${itemIndex + 1}`;
    labName.text = Conf.JetThroneEle[this.data]?.Name ?? '';
    btnUp.enabled = itemIndex > 0;
    // The last place comes from the model's list, so this holds only while the rows shown and that
    // list have the same length.
    btnDown.enabled = itemIndex < RelicModel.ins().autoSetEleTypes.length - 1;
  }

  private move(by: number) {
    const { itemIndex: from, data } = this, to = from + by, other = RelicModel.ins().autoSetEleTypes[to];
    // Past either end there is no neighbour, so nothing is sent. With [4, 3, 8], moving 3 down
    // passes (1, 3, 2, 8).
    if (other) RelicCtrl.ins().exchangeMotionPos(from, data, to, other);
  }
}
