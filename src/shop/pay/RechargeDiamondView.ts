/*
 * Shows the player's VIP progress above the diamond offers. The offers are fixed ids, set once in
 * `onAdded`: one goes to the wide item at the top, the others fill the grid below. The progress
 * card is drawn by `showVip`, which is tied to the role's attribute updates and reads level and
 * total anew each time, so a payment shows without touching the offers.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { full, onPaper } from '../../ui/kit/look';

/** The goods, from the smallest to the largest, by their rows in `PayData`. */
const GOODS = [1, 2, 3, 4, 5, 6];
/**
 * Stands apart from `GOODS` because it has its own wide item above the grid; listed there too, it
 * would show twice.
 */
const LARGEST = 7;

const skin = {
  self: { is: 'Self', ...full },
  grpVip: {
    is: 'Card', left: 16, right: 16, top: 12, height: 128, parts: {
      imgVip: { is: 'Picture', left: 22, midY: 0, width: 78, height: 78, source: 'icon/funcicons/vip.png' },
      labVip: { is: 'Label', ...onPaper.heading, left: 116, top: 18 },
      labPaid: { is: 'Label', ...onPaper.note, right: 24, top: 22 },
      barVip: { is: 'Bar', left: 114, right: 24, top: 58, colour: 'gold' },
      labNext: { is: 'Label', ...onPaper.note, size: 20, left: 116, bottom: 12 },
    },
  },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 154, bottom: 14, hugs: true, parts: {
      scroll: {
        is: 'ListBox', left: 16, right: 16, top: 16, bottom: 16, parts: {
          grpGoods: {
            is: 'Group', column: { gap: 12 }, parts: {
              largest: { is: 'RechargeDiamondItem', width: 656, height: 190 },
              list: { is: 'List', rowClass: 'RechargeDiamondItem', grid: { columns: 2, gap: 12 } },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/** Diamonds for money, and what the player has paid makes of him. */
export class RechargeDiamondView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { largest, list } = this.ui;
    // This item sits in the skin and not in a list, so its data is set by hand.
    largest.data = LARGEST;
    this.fillList(list, GOODS);
    this.refreshOn(this.showVip, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'));
  }

  private showVip() {
    const { labVip, labPaid, barVip, labNext } = this.ui, role = RoleModel.ins();
    // Looks one level ahead: at level 3 it reads row 4. At the highest level there is no such row,
    // and `next` is undefined.
    const vip = role.getAttrValue(RoleAttr.Vip), paid = role.getAttrValue(RoleAttr.TotalRechargeAmount), next = Conf.VipLvl[vip + 1];
    labVip.text = StringUtils.format(Lang.VIP_NUM, vip);
    labPaid.text = StringUtils.format(Lang.RECHARGE_PAID, paid);
    // With 60 paid and `Exp` 100 the bar reads 60/100, and the line below says that 40 are
    // missing. Without a next level the bar is 1 of 1, hence full, and has no text.
    Object.assign(barVip, next ? { max: next.Exp, value: paid, text: `${paid}/${next.Exp}` } : { max: 1, value: 1, text: '' });
    labNext.text = next ? StringUtils.format(Lang.RECHARGE_NEXT, next.Exp - paid, vip + 1) : Lang.RECHARGE_TOP;
  }
}
