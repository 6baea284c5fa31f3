/*
 * Asks the player to confirm the purchase of one shop row. `open` turns the row into goods, looks
 * up the item behind them and fills icon, name, amount owned, text and price. The button sends the
 * purchase, but the window stays until the model posts that this row was bought.
 */
import type { dungeon } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ShopHelp } from '../../shop/ShopHelp';
import { CmnBuyView } from '../../ui/buy/CmnBuyView';
import { across, onPaper } from '../../ui/kit/look';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';
import { DungeonFloorShopItemRender } from './DungeonFloorShopItemRender';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 470, parts: {
      item: { is: 'BasePropItem', left: 36, top: 88 },
      labName: { is: 'Label', ...onPaper.heading, left: 156, top: 92 },
      labOwned: { is: 'Label', ...onPaper.note, left: 156, top: 138 },
      boxInfo: {
        is: 'Inset', ...across, top: 206, height: 120, parts: {
          labInfo: { is: 'Label', ...onPaper.body, left: 20, right: 20, midY: 0, lineGap: 6 },
          attrs: { is: 'AttrSteps', left: 20, right: 20, midY: 0 },
        },
      },
      btnBuy: { is: 'ComPriceBtn1View', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** Sells a row of the dungeon's shops. */
export class DungeonFloorShopBuyItemPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(row: dungeon.ShopRow): void {
    super.open();
    this.setTitle(Lang.DUNGEON_FLOOR_BUY_TITLE);
    const goods = DungeonFloorConfHelp.parseShopItem2BuyItem(row), info = DungeonFloorShopItemRender.itemOf(goods);
    // Goods that no table knows give no `info`. The window still opens then, with an empty name,
    // quality 0 and the amount asked for item 0.
    const { propCnf, name } = info ? PropItemInfo.getPropData(info) : { propCnf: undefined, name: '' };
    const { item, labName, labOwned, labInfo, btnBuy } = this.ui;
    item.data = info;
    labName.text = name;
    ColorUtil.setColorByQuality(labName, propCnf?.Rare ?? 0);
    labOwned.text = StringUtils.format(Lang.DUNGEON_FLOOR_ITEM_OWNED, CommonUtils.transNum(CmnBuyView.getNum(info?.ItemNo ?? 0)));
    // Not every config has an `Info` field, so it is looked for first; undefined becomes the empty
    // default in `infoOf`.
    labInfo.text = this.infoOf(goods.item_no, propCnf && 'Info' in propCnf ? propCnf.Info : undefined);
    btnBuy.setData({ source: ShopHelp.currencyImgStr(goods.price_type), price: goods.price, text: Lang.BUY });
    this.addTouchEvent(btnBuy, () => DungeonFloorCtrl.ins().C2cBuy(row.itemId));
    // Purchases of other rows are posted here too, hence the comparison of ids.
    this.observe(DungeonFloorModel.ins().postShopItemBuy, (bought: number) => bought === row.itemId && this.closeSelf());
  }

  /** What it is good for. */
  protected infoOf(_itemNo = 0, info = ''): string {
    // The item number is unused here but needed by DungeonFloorShopBuyEquipPopView, which finds
    // the attributes with it and fills `attrs` as a side effect.
    return info;
  }
}
