/*
 * Shows one stack in the feed list of the upgrade window, with the chosen count read from
 * MYZLModel by the stack's Id. The minus button posts a lower count to the model, and the posts
 * for selecting and clearing bring the cell back to showCount(), so the cell holds no count of its
 * own.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { onPaper } from '../../ui/kit/look';
import { iconOf } from '../equip/iconOf';
import { MYZLModel } from './MYZLModel';

const skin = {
  self: { is: 'Self', width: 92, height: 118 },
  item: { is: 'BasePropItem', midX: 0, top: 4, scale: 0.88, touchable: false, childrenTouchable: false },
  imgChoose: { is: 'Picture', midX: 0, top: 0, width: 92, height: 92, source: 'kit/chosen', visible: false },
  labCount: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 0 },
  btnMinus: { is: 'MinusButton', right: -4, top: -4, width: 42, height: 42, visible: false },
} satisfies Parts;

/** Something that a circle can be fed with: how many of it are chosen, and marked when that is all of it. */
export class MYZLUpGradeItemRenderer extends BaseItemRender<BagItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const model = MYZLModel.ins();
    this.refreshOn(this.showCount, model.postSelectItem, model.postClearSelectItems);
    this.addTouchEvent(this.ui.btnMinus, (touch) => {
      // The list would take one more.
      touch.stop();
      // Posts the new total, not a difference, and stops at 0.
      model.postSelectItem(this.data.Id, Math.max(0, model.getSelectItemNum(this.data.Id) - 1));
    });
  }

  protected override dataChanged(): void {
    const { item } = this.ui;
    item.data = iconOf(this.data);
    // A stack with Amount 0 stands for something the player has none of.
    item.greyed = !this.data.Amount;
    this.showCount();
  }

  private showCount() {
    const { labCount, btnMinus, imgChoose } = this.ui;
    const { Id, Amount } = this.data, count = MYZLModel.ins().getSelectItemNum(Id);
    // A single piece needs no numbers, as the frame alone tells whether it is chosen; 2 chosen out
    // of 5 reads "2/5".
    labCount.text = Amount === 1 ? '' : `${count}/${Amount}`;
    btnMinus.visible = count > 0;
    // The test for count > 0 matters for an empty stack, where 0 >= 0 would otherwise mark it as
    // chosen. MYZLUpGradeView.addOne also reads this visibility to ignore taps on a full cell.
    imgChoose.visible = count > 0 && count >= Amount;
  }
}
