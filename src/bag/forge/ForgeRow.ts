/*
 * Draws one recipe of the forge: the piece used up, what it becomes and the cost, with buttons for
 * one or for as many as possible. Everything hangs on `most`, worked out anew from the bag and the
 * cash at each read, so nothing is stored that could grow stale between drawing and tapping. Both
 * buttons send the product's number and a count through BagCtrl; the row is drawn again when the
 * list gets new data.
 */
import type { EquipForgeData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { colours, onPaper, rowBack, small } from '../../ui/kit/look';
import { BagCtrl } from '../BagCtrl';
import { BagModel } from '../BagModel';

/** A piece, and what the forge makes of several of it. */
export interface Forging extends EquipForgeData {
  /**
   * Item number of the piece that is used up, taken from the key of its row in EquipForgeData.
   */
  from: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 138 },
  imgBack: rowBack,
  from: { is: 'BasePropItem', left: 14, midY: 0 },
  imgBecomes: { is: 'Picture', left: 118, midY: 0, source: 'kit/becomes' },
  product: { is: 'BasePropItem', left: 172, midY: 0 },
  grpWords: {
    is: 'Group', left: 284, midY: 0, column: { gap: 8 }, parts: {
      labName: { is: 'Label', ...onPaper.heading, size: 26 },
      grpCash: {
        is: 'Group', row: { gap: 6, alignY: 'middle' }, parts: {
          imgCash: { is: 'Picture', width: 34, height: 34 }, labCash: { is: 'Label', ...onPaper.strong, size: 22 },
        },
      },
    },
  },
  grpBtns: {
    is: 'Group', right: 14, midY: 0, column: { gap: 4 }, parts: {
      btnForge: { is: 'GoldButton', ...small, height: 60, label: '合 成' }, btnAll: { is: 'BlueButton', ...small, height: 60, label: '全 部' },
    },
  },
} satisfies Parts;

/** Makes one better piece of several, or as many as there can be. */
export class ForgeRow extends BaseItemRender<Forging, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnForge, btnAll } = this.ui;
    this.addTouchEvent(btnForge, () => BagCtrl.ins().requestForgeMsg(this.data.ForgeItemNo, 1));
    // `most` is read at the tap, so the count fits what the player has then.
    this.addTouchEvent(btnAll, () => BagCtrl.ins().requestForgeMsg(this.data.ForgeItemNo, this.most));
  }

  protected override dataChanged(): void {
    const { from, product, labName, imgCash, labCash, btnForge, btnAll } = this.ui;
    const { from: no, ForgeItemNo, ConsumeCnt, ConsumeCash } = this.data;
    const { most } = this;
    const { ItemName, Rare } = Conf.ItemData[ForgeItemNo]!;
    // The amount is what the player holds and `needNum` what one product takes, so the icon has
    // both numbers.
    from.data = Object.assign(PropItemInfo.createCfgItem(no, this.held)!, { needNum: ConsumeCnt });
    product.data = PropItemInfo.createCfgItem(ForgeItemNo, 1);
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare);
    imgCash.source = PropItemInfo.getSmallIconUrl('cash');
    labCash.text = CommonUtils.transNum(ConsumeCash);
    // Compares with the cost of a single product, whether or not there are pieces enough.
    labCash.colour = this.cash >= ConsumeCash ? colours.paper.word : colours.paper.bad;
    // The red point and the button go together: both are on as soon as one can be made.
    btnForge.enabled = btnForge.red = most > 0;
    // Needs at least two, as for a single one this would do the same as the other button.
    btnAll.enabled = most > 1;
  }

  private get cash() {
    return RoleModel.ins().getMoneyValue(MoneyType.Cash);
  }

  private get held() {
    return BagModel.ins().getGoodsNumWithOutAwake(this.data.from, true);
  }

  /** So many can be made now. */
  private get most() {
    const { ConsumeCnt, ConsumeCash } = this.data;
    // The scarcer of pieces and cash sets the limit, rounded down. With 4 pieces at 3 each and
    // 10000 cash at 500 each it is min(1, 20) = 1: the first button is on, the second off. One
    // forging later a single piece is left and the result is 0.
    return Math.min(Math.floor(this.held / ConsumeCnt), Math.floor(this.cash / ConsumeCash));
  }
}
