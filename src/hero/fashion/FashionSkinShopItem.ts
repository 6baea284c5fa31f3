/*
 * Draws one skin of the shop as a card: portrait, name, a mark for the best, a free reward and the
 * price or an owned badge. The data holds the id and whether the skin is owned; the rest is read
 * from Conf.SkinShopItems. New data redraws look and price in two separate delayed steps. A touch
 * on the portrait asks for the hero's skins with this one chosen, and a touch on the price opens
 * FashionConfirmBuyView with the same data.
 */
import type { skinshop } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { full, onPaper } from '../../ui/kit/look';
import { eFashionType } from './eFashionType';
import { FashionCtrl } from './FashionCtrl';

const simple = { simple: { visible: false } } as const;

/**
 * imgBg has no picture of its own: it is the touch area over the portrait, as large as mask.
 * gpItem and lblPrice lie on the same spot of the button, so at most one of them may show.
 */
export const FashionShopItemRenSkin = {
  self: { is: 'Self', width: 318, height: 452 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-own' },
  mask: { is: 'Plate', left: 10, right: 10, top: 10, height: 310, colour: 0x2b3160 },
  imgBg0: { is: 'Picture', left: 34, top: 10, width: 250, height: 310 },
  imgBg: { is: 'Group', left: 10, right: 10, top: 10, height: 310, touchable: true, childrenTouchable: false },
  imgBest: { is: 'Picture', left: 10, top: 14 },
  gpFree: {
    is: 'Group', right: 16, top: 218, width: 92, height: 96, in: simple, parts: { freeItem: { is: 'BasePropItem', right: 0, top: 0, scale: 0.76 } },
  },
  lblName: { is: 'Label', ...onPaper.heading, midX: 0, top: 330 },
  gpBuy: {
    is: 'Group', midX: 0, bottom: 14, width: 250, height: 64, touchable: true, childrenTouchable: false, parts: {
      imgBtn: { is: 'Picture', ...full, source: 'kit/button-gold' },
      gpItem: {
        is: 'Group', midX: 0, midY: -2, row: { gap: 8, alignY: 'middle' }, parts: {
          imgItem: { is: 'Picture', width: 40, height: 40 }, lblCost: { is: 'Label', ...onPaper.strong, colour: onPaper.title.colour, size: 26 },
        },
      },
      lblPrice: { is: 'Label', ...onPaper.strong, colour: onPaper.title.colour, size: 26, midX: 0, midY: -2 },
    },
  },
  groupAlrGet: { is: 'Group', midX: 0, bottom: 26, parts: { labGot: { is: 'Badge', colour: 'green', text: '已拥有' } } },
} satisfies Parts<'simple'>;

const BEST = 'img_pifushangcheng_pz_1_png';

/** A skin in the shop: how he looks, and what he costs. */
export class FashionSkinShopItem extends BaseItemRender<skinshop.ShopSkin, typeof FashionShopItemRenSkin> {
  static override skin: object = FashionShopItemRenSkin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.gpBuy, this.buy);
    this.addTouchEvent(this.ui.imgBg, () => FashionCtrl.ins().getFashionInfo1(this.row.HeroNo, this.data));
  }

  /**
   * Looked up from the current data at each use, so it follows when the card gets another skin.
   * The id must be in the table.
   */
  private get row() {
    return Conf.SkinShopItems[this.data.id]!;
  }

  protected override dataChanged(): void {
    // showPrice sets the grey but doesn't take it away, so a card that showed an unbuyable skin
    // before has to be reset here.
    this.ui.imgBtn.greyed = false;
    this.showLook();
    this.showPrice();
  }

  @delayFrame(3)
  private showLook(): void {
    const { imgBg0, lblName, imgBest, gpFree, freeItem } = this.ui, { HeroNo, FashionNo, Name, IsBest, FreeRewardNo } = this.row;
    imgBg0.source = PathUtil.getHeroSkinPaintPath(Conf.HeroData[HeroNo]!.Paint, FashionNo);
    lblName.runs = TextFlow(Name);
    // Null clears the mark that an earlier skin may have left on the card.
    imgBest.source = IsBest ? BEST : null;
    gpFree.visible = !!FreeRewardNo;
    // The card has room for one reward, so the first of the list stands for it.
    if (FreeRewardNo) freeItem.data = PropType.getRewardList(FreeRewardNo)[0];
  }

  /**
   * Picks one of four faces. An owned skin shows the badge and no button; one for items shows the
   * icon and VAmount; one for real money shows the formatted charge; the others show a tip on a
   * grey button.
   */
  @delayFrame(3)
  private showPrice(): void {
    const { groupAlrGet, gpBuy, gpItem, lblPrice, imgItem, lblCost, imgBtn } = this.ui, { BuyType, VAmount = 0, ChongZhiId = 0 } = this.row;
    const isOwned = this.data.owned === 1;
    groupAlrGet.visible = isOwned;
    gpBuy.visible = !isOwned;
    gpItem.visible = !isOwned && BuyType === eFashionType.Item;
    // Also true for an owned skin, but the label lies inside gpBuy, which is hidden then.
    lblPrice.visible = !gpItem.visible;
    lblPrice.text = '';
    if (isOwned) return;
    if (BuyType === eFashionType.Item) {
      imgItem.source = PathUtil.getSmallIconPath(Conf.SkinShopCnf.VItemNo);
      lblCost.text = `${VAmount}`;
    } else if (BuyType === eFashionType.RMB) lblPrice.text = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(ChongZhiId));
    else {
      lblPrice.text = BuyType === eFashionType.Active ? Lang.FASHION_SHOP_TIP : Lang.FASHION_SHOP_TIP1;
      imgBtn.greyed = true;
    }
  }

  /**
   * Checks ownership and type again, because greying changes the button's picture while gpBuy
   * keeps its touch handler.
   */
  private buy() {
    const { BuyType } = this.row;
    if (this.data.owned !== 1 && (BuyType === eFashionType.Item || BuyType === eFashionType.RMB)) Vopen('FashionConfirmBuyView', this.data);
  }
}
