/*
 * Shows a card with the icon, name, amount held and description of one thing, be it an item or a
 * currency. `open` looks the thing up, takes the amount from the role for money and from the bag
 * otherwise, and fills the labels. It sizes the card last, because the height depends on how the
 * description wraps.
 */
import { type Parts } from '../engine';
import { Lang } from '../framework/config/Lang';
import { ColorUtil } from '../framework/util/ColorUtil';
import { StringUtils } from '../framework/util/StringUtils';
import { BaseWin } from '../framework/view/BaseWin';
import { RoleHelper } from '../login/role/RoleHelper';
import { RoleModel } from '../login/role/RoleModel';
import { arriveNow } from '../ui/kit/arriveNow';
import { onPaper } from '../ui/kit/look';
import { PropItemInfo } from '../ui/records/PropItemInfo';
import { BagModel } from './BagModel';

const skin = {
  backRect: { is: 'Veil' },
  card: {
    is: 'Paper', midX: 0, midY: 0, width: 540, parts: {
      icon: { is: 'BasePropItem', x: 32, y: 32 },
      labName: { is: 'Label', ...onPaper.heading, x: 150, y: 36 },
      labHeld: { is: 'Label', ...onPaper.note, x: 150, y: 82 },
      line: { is: 'Divider', x: 30, y: 148, width: 480 },
      labInfo: { is: 'Label', ...onPaper.body, x: 32, y: 172, width: 476, lineGap: 8 },
    },
  },
} satisfies Parts;

/** Says what a thing is, and how many the player has. */
export class TipItem extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(info: PropItemInfo): void {
    const { card, icon, labName, labHeld, labInfo } = this.ui;
    const { propCnf, name } = PropItemInfo.getPropData(info);
    const money = RoleHelper.getMoneyId(info.PropType);
    // Compared with `undefined`, so a money id of 0 would still count as money.
    const held = money === undefined ? BagModel.ins().getGoodsNumByNo(info.ItemNo) : RoleModel.ins().getMoneyValue(money);
    // A fresh record, so the caller's `info` stays unchanged; the last object wins over its
    // amounts.
    icon.data = Object.assign(new PropItemInfo(), info, { Num: 0, needNum: 0, isCanClick: false });
    labName.text = name;
    ColorUtil.setColorByQuality(labName, info.Rare || propCnf?.Rare || 1);
    labHeld.text = StringUtils.format(Lang.OPTIONALGIFT_HAVENUM, held);
    labInfo.text = propCnf && 'Info' in propCnf ? propCnf.Info : '';
    // A text 100 high gives 172 + 100 + 36 = 308.
    card.height = labInfo.y + labInfo.textHeight + 36;
    arriveNow(card);
  }
}
