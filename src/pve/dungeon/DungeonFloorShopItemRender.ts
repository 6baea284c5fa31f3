import type { dungeon } from '../../../build/types/messages';
import type { Label, Parts, Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ShopHelp } from '../../shop/ShopHelp';
import { ItemKind } from '../../records/itemKinds';
import { onPaper, rowBack } from '../../ui/kit/look';
import { DungeonFloorConfHelp, type DungeonGoods } from './DungeonFloorConfHelp';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';

const BOUGHT = 1;
const DATA_ERROR = 1051;

const skin = {
  self: { is: 'Self', width: 190, height: 246 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 14, maxWidth: 176, alignX: 'middle' },
  item: { is: 'BasePropItem', midX: 0, top: 52 },
  grpPrice: {
    is: 'Group', midX: 0, bottom: 18, row: { gap: 6, alignY: 'middle' }, parts: {
      imgCurrency: { is: 'Picture', width: 38, height: 38 },
      labPrice: { is: 'Label', ...onPaper.strong },
    },
  },
  grpDiscount: { is: 'Badge', left: -4, top: 46, height: 30, colour: 'red', visible: false },
  imgSoldOut: { is: 'Badge', midX: 0, top: 86, height: 34, colour: 'blue', visible: false },
  grpClick: { is: 'Group', left: 0, right: 0, top: 150, bottom: 0, touchable: true },
} satisfies Parts;

/** Something that the dungeon's shops sell. */
export class DungeonFloorShopItemRender extends BaseItemRender<dungeon.ShopRow, typeof skin> {
  static override skin: object = skin;

  /** Shows a price: in green where the player can pay it. */
  static setPrice(image: Picture | null, label: Label | null, { price_type, price }: Pick<DungeonGoods, 'price_type' | 'price'>, stroke = 0): void {
    if (!image || !label) return;
    const canPay = ShopHelp.currencyHadNum(price_type) >= price;
    image.source = ShopHelp.currencyImgStr(price_type);
    label.colour = canPay ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    label.edge = canPay ? stroke : 0;
    label.text = CommonUtils.transNum(price);
  }

  /** Nothing where no table knows it. */
  static itemOf({ item_no, item_tag = '', item_cnt }: DungeonGoods): PropItemInfo | undefined {
    if (item_no && Conf.ItemData[item_no]) return PropItemInfo.createCfgItem(item_no, item_cnt);
    return Conf.ItemVirtualData[item_tag] && PropItemInfo.createVirtualdItem(item_tag, item_cnt);
  }

  /** Opens the window that sells it; `opens` false buys at once. */
  onShowBuyItemView(opens = true): void {
    const { itemId, itemNo = 0, stat } = this.data;
    if (stat === BOUGHT) return;
    if (!opens) DungeonFloorCtrl.ins().C2cBuy(itemId);
    else if (Conf.ItemData[itemNo]?.Kind === ItemKind.EQUIP) Vopen('DungeonFloorShopBuyEquipPopView', this.data);
    else Vopen('DungeonFloorShopBuyItemPopView', this.data);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.grpClick, () => this.onShowBuyItemView());
  }

  protected override dataChanged(): void {
    const { labName, item, imgCurrency, labPrice, grpDiscount, imgSoldOut } = this.ui;
    const goods = DungeonFloorConfHelp.parseShopItem2BuyItem(this.data), info = DungeonFloorShopItemRender.itemOf(goods);
    goods.leftbuy_cnt = this.data.stat === BOUGHT ? 0 : 1;
    item.data = info;
    const { propCnf } = info ? PropItemInfo.getPropData(info) : { propCnf: undefined };
    labName.text = propCnf ? PropItemInfo.getName(propCnf) : '';
    if (!info || !propCnf) return console.error(Log.LangLog[DATA_ERROR], goods.item_no, goods.item_tag);
    ColorUtil.setColorByQuality(labName, propCnf.Rare, info.PropType === 'hero');
    DungeonFloorShopItemRender.setPrice(imgCurrency, labPrice, goods);
    const isSoldOut = !goods.leftbuy_cnt, tenth = Math.floor(goods.discount / 10);
    imgSoldOut.visible = isSoldOut;
    imgSoldOut.text = Lang.DUNGEON_FLOOR_LIMIT_DESC;
    item.greyed = isSoldOut;
    grpDiscount.visible = tenth < 10 && !isSoldOut;
    grpDiscount.text = StringUtils.format(Lang.DUNGEON_FLOOR_DISCOUNT, tenth);
  }
}
