/*
 * Draws one offer of diamonds from a single number. `dataChanged` uses that id for the picture,
 * the amount and the pay button, so all three speak of the same charge. Tapping is not handled
 * here: the id is passed on to `btnBuy`.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack } from '../../ui/kit/look';

const DIAMONDS_PER_YUAN = 10;

const skin = {
  self: { is: 'Self', width: 322, height: 206 },
  imgBack: rowBack,
  imgGems: { is: 'Picture', left: 8, midY: 0 },
  grpRight: {
    is: 'Group', right: 14, midY: 0, column: { gap: 16, alignX: 'middle' }, parts: {
      labAmount: { is: 'Label', ...onPaper.heading, size: 26 },
      btnBuy: { is: 'PayButton', width: 148, height: 64 },
    },
  },
} satisfies Parts;

/** So many diamonds for money. Its data is the row of `PayData`. */
export class RechargeDiamondItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgGems, labAmount, btnBuy } = this.ui, { data: id } = this;
    // recharge_gems_{1..7}_png
    imgGems.source = `recharge_gems_${id}_png`;
    // The amount is worked out from the price and not read from a table: a price of 6 shows 60
    // diamonds. A change to the factor alters only what is shown here.
    labAmount.text = StringUtils.format(Lang.RECHARGE_DIAMONDS, PayConfigsHelper.getChargeRmb(id) * DIAMONDS_PER_YUAN);
    btnBuy.show({ id });
    ItemRendererEffect.zoomInAuto(this);
  }
}
