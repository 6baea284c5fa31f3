/*
 * Turns a good of a shop into what the shared tile shows: `offer` supplies the item, the price,
 * the note and the count left, and `dataChanged` adds badges, colours and the red point. A tap
 * buys nothing here; it is passed on through the model as `CLICK_SHOP_ITEM` together with the
 * good.
 */
import type { Parts } from '../../engine';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ePriceToCurrencyType } from '../../role/ePriceToCurrencyType';
import { GoodsTile, goodsTileSkin } from '../../ui/buy/GoodsTile';
import type { Badge } from '../../ui/kit/Badge';
import { colours, onPaper } from '../../ui/kit/look';
import { ITEM_PRICE, ShopHelp } from '../ShopHelp';
import { ShopModel } from '../ShopModel';
import type { ShopGoods } from '../shopRows';

const skin = {
  ...goodsTileSkin,
  imgVip: { is: 'Badge', right: 6, top: 44, height: 30, colour: 'gold' },
  imgBest: { is: 'Badge', right: 6, top: 44, height: 30, colour: 'green', text: '推荐' },
} satisfies Parts;

/** A good on the shelves of a shop. */
export class ShopGoodsTile extends GoodsTile<ShopGoods> {
  static override skin: object = skin;

  protected override offer() {
    const { price, price_type, price_itemNo, leftbuy_cnt = -1, discount, buy_condtips } = this.data;
    const cost = price_type === ITEM_PRICE ? { itemNo: price_itemNo } : { type: ePriceToCurrencyType[price_type] };
    // A condition takes the place of the count. Neither -1 (endless) nor 0 (sold out) gives a note
    // about the count.
    const isLimited = leftbuy_cnt > 0, note = buy_condtips || (isLimited ? `可购${leftbuy_cnt}次` : '');
    // `left` is present for 0 but absent for -1, which keeps a sold-out good apart from an endless
    // one.
    return {
      item: ShopHelp.shopInfo(this.data), price: { ...cost, needNum: price } as { needNum: number }, note,
      ...(leftbuy_cnt >= 0 && { left: leftbuy_cnt }), ...(discount && { discount }),
    };
  }

  /** The window of the shop knows what to do. */
  protected override choose(): void {
    ShopModel.ins().dispatch('CLICK_SHOP_ITEM', this.data);
  }

  /**
   * Empty, since `choose` hands the good on.
   */
  protected override buy(): void {}

  protected override dataChanged(): void {
    super.dataChanged();
    const imgVip = this.part<Badge>('imgVip')!, imgBest = this.part<Badge>('imgBest')!, { labNote, btnBuy } = this.ui;
    const { vip_limit = 0, recommend, isRed, checkRed, buy_condtips } = this.data;
    imgVip.text = `贵族${vip_limit}`;
    imgVip.visible = vip_limit > RoleModel.ins().getAttrValue(RoleAttr.Vip);
    // Both badges stand in the same place, so the recommendation gives way; the line above has to
    // come first.
    imgBest.visible = !!recommend && !imgVip.visible;
    labNote.colour = isRed ? colours.paper.bad : onPaper.note.colour;
    btnBuy.greyed = !!buy_condtips;
    btnBuy.red = !!checkRed;
  }
}
