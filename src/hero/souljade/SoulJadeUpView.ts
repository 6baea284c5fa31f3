/*
 * Raises the level of one jade and shows its attributes now and at the next level, with the price.
 * The window keeps the id and looks the jade up anew whenever the bag reports a change. An upgrade
 * reply thus shows through the bag, not through a direct update here.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { price } from '../../ui/cost/price';
import { ItemKind } from '../../records/itemKinds';
import { across, onPaper } from '../../ui/kit/look';
import { pressAndHold } from '../../ui/kit/pressAndHold';
import { iconOf } from '../equip/iconOf';
import { SoulJadeCtrl } from './SoulJadeCtrl';
import { rareOf } from './SoulJadeModel';

/**
 * costs and labEnd lie at nearly the same height, since refreshView fills the one just when it
 * hides the other.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 690, title: '命格升级', parts: {
      item: { is: 'BasePropItemBigWithName', midX: 0, top: 88, childrenTouchable: false },
      inset: {
        is: 'Inset', ...across, top: 284, parts: { attrs: { is: 'AttrSteps', left: 10, right: 10, top: 8, column: { pad: { bottom: 8 } } } },
      },
      costs: { is: 'CostRows', midX: 0, bottom: 136 },
      labEnd: { is: 'Label', ...onPaper.good, midX: 0, bottom: 144, text: Lang.EXCLUSIVE_LIMIT_TIP5 },
      btnRise: { is: 'GoldButton', midX: 0, bottom: 36, label: '升 级' },
    },
  },
} satisfies Parts;

/** Room for what it costs, and the button. */
const BELOW = 202;

/** A soul jade gains levels. */
export class SoulJadeUpView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private jadeId = 0;

  override initUI(): void {
    super.initUI();
    this.ui.groupBg.endBelow(this.ui.inset, BELOW);
    // While a cost is short, the handler returns false and sends nothing; otherwise it sends one
    // request and returns true.
    pressAndHold(this.ui.btnRise, () => {
      if (this.ui.costs.firstShort()) return false;
      SoulJadeCtrl.ins().sendUpGrade(this.jadeId);
      return true;
    });
  }

  override open({ Id }: BagItemInfo): void {
    super.open();
    this.jadeId = Id;
    // The id has to be set by now, as refreshView looks the jade up by it.
    this.refreshOn(this.refreshView, ...BagModel.ins().on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'));
  }

  private refreshView() {
    const { item, attrs, costs, labEnd, btnRise } = this.ui;
    const jade = BagModel.ins().getBagInfoById(this.jadeId);
    // The jade may have left the bag's data while the window was open.
    if (!jade) return this.closeSelf();
    const { ItemNo, Streng = 0 } = jade;
    // The row for the level to be reached: a jade at level 4 reads row 5, one without a level row
    // 1. Undefined means no further level, which empties the price, shows labEnd and disables the
    // button.
    const next = Conf.EquipStreng[ItemKind.SOUL_JADE]?.[rareOf(jade)]?.[Streng + 1];
    item.data = iconOf(jade);
    attrs.show(AttrUtil.getEquipAttrs(ItemNo, Streng), next && AttrUtil.getEquipAttrs(ItemNo, Streng + 1));
    costs.show(next ? [price(next.ItemNo, next.ItemCnt), price('cash', next.Cash)] : []);
    labEnd.visible = !next;
    btnRise.enabled = !!next;
  }
}
