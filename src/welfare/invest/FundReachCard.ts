/*
 * Shows one fund as a card, with its name, the rewards it adds to the joint gift, and either a
 * button with its price or a badge once it is bought. `FundReachView` hands over the `data` of two
 * such cards, and `dataChanged` paints the whole card from it. The card keeps no state and sells
 * nothing itself; its button leads to the function that does.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vmgr } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { full, onPaper, small } from '../../ui/kit/look';

/** One of the funds that bring the gift together. */
interface FundOfBoth {
  /** Its row in `FundMonthCnfData`. */
  readonly id: number;
  /**
   * A reward number, which `getFirstRewardList` turns into the items of the list, not an amount.
   */
  readonly rewards: number;
  readonly isBought: boolean;
  /** The function where it is sold. */
  readonly funcId: number;
}

const skin = {
  self: { is: 'Self', width: 318, height: 206 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labName: { is: 'Label', ...onPaper.heading, left: 18, top: 26 },
  imgPrice: { is: 'GoldButton', ...small, width: 132, right: 14, top: 12 },
  imgBought: { is: 'Badge', right: 20, top: 28, text: '已购买', colour: 'green' },
  list: { is: 'List', rowClass: 'BasePropItem', left: 16, bottom: 16, scale: 0.72, row: { gap: 6 } },
} satisfies Parts;

export class FundReachCard extends BaseItemRender<FundOfBoth, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // `data` is read at the tap, so the jump follows the fund that the card holds then.
    this.addTouchEvent(this.ui.imgPrice, () => Vmgr.jump2ViewById(this.data.funcId));
  }

  protected override dataChanged(): void {
    const { labName, imgPrice, imgBought, list } = this.ui, { id, rewards, isBought } = this.data;
    // `id` must have a row in the table, or this line throws.
    const { Name, ChongZhiId } = Conf.FundMonthCnfData[id]!;
    labName.text = Name;
    imgPrice.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(ChongZhiId));
    // Button and badge share the upper right corner, so just one of them may be visible.
    imgPrice.visible = !isBought;
    imgBought.visible = isBought;
    list.rows.replaceAll(PropType.getFirstRewardList(rewards));
  }
}
