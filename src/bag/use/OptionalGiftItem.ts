/*
 * Draws one reward row with its name, the amount already owned and a check mark. A row doesn't
 * store whether it is chosen; it compares its own index with the one in BagModel. A tap changes
 * that shared index, and the rows then redraw their marks from it.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { CmnBuyView } from '../../ui/buy/CmnBuyView';
import { onPaper, rowBack } from '../../ui/kit/look';
import { BagModel } from '../BagModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: rowBack,
  item: { is: 'BasePropItem', left: 12, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, size: 26, left: 126, top: 20 },
  labHave: { is: 'Label', ...onPaper.note, left: 126, bottom: 20 },
  check: { is: 'Check', right: 20, midY: 0, width: 44, touchable: false },
} satisfies Parts;

/** A thing that a gift can give. One at most is chosen. */
export class OptionalGiftItem extends BaseItemRender<PropItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, ({ hit }) => {
      // Taps on the icon are left out, so they don't change the choice. Tapping the chosen row
      // again sends -1 and clears it.
      if (!this.ui.item.holds(hit)) BagModel.ins().setSelectIndex(this.isChosen ? -1 : this.itemIndex);
    });
    // Every row listens to the shared setter, not just the tapped one; otherwise the row chosen
    // before would keep its mark.
    this.refreshOn(this.showChosen, BagModel.ins().setSelectIndex);
  }

  protected override dataChanged(): void {
    const { item, labName, labHave } = this.ui;
    const { name, propCnf } = PropItemInfo.getPropData(this.data);
    item.data = this.data;
    labName.text = name;
    ColorUtil.setColorByQuality(labName, propCnf?.Rare ?? 0, this.data.PropType === 'hero');
    labHave.text = StringUtils.format(Lang.OPTIONALGIFT_HAVENUM, CommonUtils.transNum(CmnBuyView.getNum(this.data.ItemNo)));
    // Needed here as well, since new data can arrive without any change of the index.
    this.showChosen();
  }

  private get isChosen() {
    return BagModel.ins().select === this.itemIndex;
  }

  private showChosen() {
    this.ui.check.selected = this.isChosen;
    this.setOwnState('selected', this.isChosen);
  }
}
