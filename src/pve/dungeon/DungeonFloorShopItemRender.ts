/*
 * Draws one thing from a dungeon shop as a goods tile and starts its purchase. `goods` translates
 * the server's row, and `offer` makes from it what the GoodsTile base shows, while `choose` and
 * `buy` say what follows a tap. The static helpers serve other views too: `itemOf` the buying
 * window, `setPrice` the trader's rows.
 */
import type { dungeon } from '../../../build/types/messages';
import type { Label, Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Log } from '../../framework/util/Log';
import { Vopen } from '../../framework/view/ViewMgr';
import { ItemKind } from '../../records/itemKinds';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ePriceToCurrencyType } from '../../role/ePriceToCurrencyType';
import { ShopHelp } from '../../shop/ShopHelp';
import type { Offer } from '../../ui/buy/GoodsRow';
import { GoodsTile } from '../../ui/buy/GoodsTile';
import { DungeonFloorConfHelp, type DungeonGoods } from './DungeonFloorConfHelp';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';

const BOUGHT = 1;
const DATA_ERROR = 1051;

/** Something that the dungeon's shops sell, once. */
export class DungeonFloorShopItemRender extends GoodsTile<dungeon.ShopRow> {
  /** Shows a price: in green where the player can pay it. */
  static setPrice(image: Picture | null, label: Label | null, { price_type, price }: Pick<DungeonGoods, 'price_type' | 'price'>, stroke = 0): void {
    if (!image || !label) return;
    // Holding exactly the price is enough: 100 against 100 is green. The stroke goes with the
    // green alone, so red has no edge.
    const canPay = ShopHelp.currencyHadNum(price_type) >= price;
    image.source = ShopHelp.currencyImgStr(price_type);
    label.colour = canPay ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    label.edge = canPay ? stroke : 0;
    label.text = CommonUtils.transNum(price);
  }

  /** Nothing where no table knows it. */
  static itemOf({ item_no, item_tag = '', item_cnt }: DungeonGoods): PropItemInfo | undefined {
    // A number that ItemData knows wins, otherwise the tag decides. Callers must be ready for
    // undefined.
    if (item_no && Conf.ItemData[item_no]) return PropItemInfo.createCfgItem(item_no, item_cnt);
    return Conf.ItemVirtualData[item_tag] && PropItemInfo.createVirtualdItem(item_tag, item_cnt);
  }

  /** Opens the window that sells it; `opens` false buys at once. */
  onShowBuyItemView(opens = true): void {
    // A row without an item number has no kind to look up and goes to the plain window.
    const { itemNo = 0, stat } = this.data;
    if (stat === BOUGHT) return;
    if (!opens) this.buy();
    else if (Conf.ItemData[itemNo]?.Kind === ItemKind.EQUIP) Vopen('DungeonFloorShopBuyEquipPopView', this.data);
    else Vopen('DungeonFloorShopBuyItemPopView', this.data);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { goods } = this, info = DungeonFloorShopItemRender.itemOf(goods);
    // Without an item there is no quality to colour the name by, so this ends here with an entry
    // in the log.
    if (!info) return console.error(Log.LangLog[DATA_ERROR], goods.item_no, goods.item_tag);
    ColorUtil.setColorByQuality(this.ui.labName, PropItemInfo.getPropData(info).propCnf?.Rare ?? 0, false, true);
  }

  private get goods(): DungeonGoods {
    return DungeonFloorConfHelp.parseShopItem2BuyItem(this.data);
  }

  protected override offer(): Offer {
    const { goods } = this, { price_type, price, discount } = goods;
    // `left` is 1 or 0, since a row sells once. The discount is rounded down to tenths: 80 gives
    // 8, and so does 85.
    return {
      item: DungeonFloorShopItemRender.itemOf(goods),
      price: { type: ePriceToCurrencyType[price_type], needNum: price },
      left: this.data.stat === BOUGHT ? 0 : 1,
      discount: Math.floor(discount / 10),
    };
  }

  protected override choose(): void {
    this.onShowBuyItemView();
  }

  protected override buy(): void {
    DungeonFloorCtrl.ins().C2cBuy(this.data.itemId);
  }
}
