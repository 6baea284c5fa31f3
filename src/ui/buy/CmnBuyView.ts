import type { HeroData, ItemData, ItemVirtualData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { onNews } from '../../framework/event/onNews';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { ePriceToCurrencyType } from '../../role/ePriceToCurrencyType';
import { colours } from '../kit/look';
import { PropItemInfo } from '../../records/PropItemInfo';
import { uiHooks } from '../uiHooks';
import { type BuyRecord, mostOf, totalOf } from './BuyRecord';
import { CmnBuySkin } from './CmnBuySkin';

type Thing = number | string;
type Hear = (count: number) => void;

/** What can be bought, and paid with. */
const Kind = { ITEM: 1, HERO: 2, MONEY: 3 } as const;

export interface Known {
  cfg: ItemData | HeroData | ItemVirtualData;
  type: (typeof Kind)[keyof typeof Kind];
  item: PropItemInfo;
}

const OUTLINE = 2;

/** Lets the player choose how many he buys, and shows what that costs. */
export class CmnBuyView extends BaseWin<typeof CmnBuySkin> {
  static override skin: object = CmnBuySkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_tishi_ysz_png';
  override showStyle = 3;
  private _viewNum = 1;
  private _data: BuyRecord | undefined;
  private _cb: Hear | null = null;
  private _tar: object | null = null;

  /** `hear` is told how many the player wants; it buys them itself. */
  static openCmnBuy(record: BuyRecord, hear: Hear, owner: object): void {
    Vopen('CmnBuyView', record, hear, owner);
  }

  /** Sells a row of `ShopQuickBuyData`. */
  static openQuick(no: number, limit?: number, limitType?: number, showHave = true): void {
    Vopen('CmnBuyView', CmnBuyView.getQuickData(no, limit, limitType, showHave));
  }

  static getQuickData(quickNo: number, limit?: number, limitType?: number, showHave?: boolean): BuyRecord | undefined {
    const row = Conf.ShopQuickBuyData[quickNo];
    if (!row) return undefined;
    const { ItemNo, ItemTag = '', ItemCnt: buyNum, PriceType, Price, Discount = 10 } = row;
    const costNo = CmnBuyView.getVirtualName(ePriceToCurrencyType[PriceType] ?? -1);
    return { buyNo: ItemNo || ItemTag, buyNum, costNo, costNum: (Price * Discount) / 10, limit, limitType, showHave, quickNo };
  }

  /** How many the player has of an item or a money; 0 of anything else. */
  static getNum(thing: Thing): number {
    const type = CmnBuyView.getCfgType(thing)?.type;
    if (type === Kind.ITEM) return uiHooks.itemsHeld(Number(thing));
    if (type !== Kind.MONEY) return 0;
    return RoleModel.ins().getMoneyValue(RoleHelper.getMoneyId(CmnBuyView.getVirtualName(thing)) ?? -1);
  }

  /** What the tables know of an item, a hero or a money, in this order. */
  static getCfgType(thing: Thing, count = 0): Known | undefined {
    const no = Number(thing);
    const item = Conf.ItemData[no];
    if (item) return { cfg: item, type: Kind.ITEM, item: PropItemInfo.createCfgItem(no, count)! };
    const hero = Conf.HeroData[no];
    if (hero) return { cfg: hero, type: Kind.HERO, item: PropItemInfo.createHeroItem({ HeroNo: no, Rare: hero.Rare }) };
    const key = CmnBuyView.getVirtualName(thing);
    const money = Conf.ItemVirtualData[key];
    return money && { cfg: money, type: Kind.MONEY, item: PropItemInfo.createVirtualdItem(key, count) };
  }

  /** The key of a money, also for its type. */
  static getVirtualName(money: Thing): string {
    return typeof money === 'number' ? (RoleHelper.getMoneyAttrKey(money)?.toLowerCase() ?? '') : money;
  }

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnBuy, imgCost, imgCost2 } = this.ui;
    btnCancel.label = Lang.CANCEL;
    btnBuy.label = Lang.BUY;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnBuy, this.buy);
    for (const icon of [imgCost, imgCost2]) this.addTouchEvent(icon, this.showCostTip);
  }

  override open(record?: BuyRecord, hear?: Hear, owner?: object): void {
    this._data = record;
    this._cb = hear ?? null;
    this._tar = owner ?? null;
    super.open();
  }

  override addModelEvents(): void {
    this.refreshOn(this.refresh, ...RoleModel.ins().on('ATTRS_CHANGED'), ...uiHooks.itemsChanged());
    // What is left of it, and its price, may be others with the day.
    if (this._data?.limit) onNews(GameSceneModel.ins().newDay, this.expire, this);
  }

  override close(): void {
    super.close();
    this._cb = this._tar = null;
  }

  private refresh() {
    const { _data: record } = this;
    const sold = record && CmnBuyView.getCfgType(record.buyNo, record.buyNum);
    if (!sold) return;
    this.showSold(sold, record);
    const cost = CmnBuyView.getCfgType(record.costNo);
    if (!cost || cost.type === Kind.HERO) return;
    this.showCost(cost, record);
    this.ui.slider.updateSlider(this._viewNum, mostOf(record, this.money), this.countChanged, this);
  }

  private get money() {
    return this._data!.haveMoney ?? CmnBuyView.getNum(this._data!.costNo);
  }

  private showSold({ cfg, type, item }: Known, { buyNo, showHave, haveNum, limit = 0, limitType }: BuyRecord) {
    const { sellItem, sellName, gpHave, lblLimit } = this.ui;
    const isHero = type === Kind.HERO;
    sellItem.data = item;
    sellName.text = PropItemInfo.getName(cfg);
    // An outline wants bright letters.
    ColorUtil.setColorByQuality(sellName, cfg.Rare, isHero, isHero);
    CommonUtils.addLableStrokeColor(sellName, Conf.HeroColor[cfg.Rare]?.BorderColor ?? 0, isHero ? OUTLINE : 0);
    const held = haveNum ?? CmnBuyView.getNum(buyNo);
    const colour = held > 0 ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    gpHave.runs = TextFlow(StringUtils.format(Lang.SHOP_HAVE, colour, CommonUtils.transNum(held, 2)));
    DisplayUtils.setVisibleAndLayout(gpHave, !!showHave);
    lblLimit.text = StringUtils.format(limitType === 1 ? Lang.LIMIT_BUY_ITEM_EVERY_TIMES : Lang.LIMIT_BUY_ITEM, limit);
    DisplayUtils.setVisibleAndLayout(lblLimit, limit > 0);
  }

  private showCost({ item }: Known, { costNum = 0, priceArr }: BuyRecord) {
    const { gpCost, imgCost, imgCost2, lblCost } = this.ui;
    imgCost.source = imgCost2.source = PropItemInfo.getSmallIconUrl(item.ItemNo);
    lblCost.text = CommonUtils.transPrice(costNum);
    DisplayUtils.setVisibleAndLayout(gpCost, !priceArr?.length);
  }

  private countChanged(count: number) {
    const { lblNum, lblCost2 } = this.ui;
    const total = totalOf(this._data!, count);
    this._viewNum = count;
    lblNum.text = `${count}`;
    lblCost2.text = CommonUtils.transPrice(total);
    lblCost2.colour = this.money >= total ? colours.ink.good : colours.ink.bad;
  }

  /** Whether the money is enough is for the server to say. */
  private buy() {
    const { _data: record, _viewNum: count, _cb: hear, _tar: owner } = this;
    this.closeSelf();
    if (record?.quickNo) feature('ShopCtrl')?.sendQuickBugMsg(record.quickNo, count);
    else if (owner) hear?.call(owner, count);
  }

  private showCostTip() {
    const cost = this._data && CmnBuyView.getCfgType(this._data.costNo);
    if (cost) uiHooks.showTips(cost.item);
  }
}
