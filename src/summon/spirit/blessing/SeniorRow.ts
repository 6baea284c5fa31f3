/*
 * Offers one senior item, with the amount held and a button to choose it or, if it is the chosen
 * one, to drop it. The row changes no state on a tap: it sends the choice for the current career,
 * and BaptizeSeniorView closes when the model reports it set.
 */
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper, rowBack, small } from '../../../ui/kit/look';
import { SpiritCtrl } from '../SpiritCtrl';
import { SpiritModel } from '../SpiritModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 138 },
  imgBack: rowBack,
  item: { is: 'BasePropItem', left: 18, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, size: 26, left: 134, top: 22 },
  labDesc: { is: 'Label', ...onPaper.note, size: 20, left: 134, top: 62, width: 280, lineGap: 4 },
  btnChoose: { is: 'GoldButton', ...small, right: 16, midY: 0, label: '选 用', in: { chosen: { visible: false } } },
  btnDrop: { is: 'GreyButton', ...small, right: 16, midY: 0, label: '取 下', visible: false, in: { chosen: { visible: true } } },
} satisfies Parts<'selected' | 'chosen'>;

/** An item that makes washes better. */
export class SeniorRow extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Career and item are both read at the tap. Item 0 stands for none, which is how btnDrop
    // clears the choice.
    const { btnChoose, btnDrop } = this.ui, choose = (item: number) => SpiritCtrl.ins().sendSetSenior(SpiritModel.ins().career, item);
    this.addTouchEvent(btnChoose, () => choose(this.data));
    this.addTouchEvent(btnDrop, () => choose(0));
  }

  protected override dataChanged(): void {
    const { item, labName, labDesc } = this.ui;
    // The two buttons share one place, and this state decides which of them is visible.
    this.state = SpiritModel.ins().seniorNo === this.data ? 'chosen' : '';
    item.data = PropItemInfo.createCfgItem(this.data, BagModel.ins().getGoodsNumByNo(this.data));
    labName.text = Conf.ItemData[this.data]!.ItemName;
    // Desc2 is shown in the Chinese edition only; elsewhere the runs are emptied, so a row used
    // before keeps no old words.
    labDesc.runs = CommonUtils.getIsCn() ? TextFlow(Conf.SpiritSeniorBaptize[this.data]!.Desc2) : [];
  }
}
