import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { full, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ShopHelp } from '../ShopHelp';
import { AuctionCtrl, nextBid } from './AuctionCtrl';
import { AuctionHelp } from './AuctionHelp';
import { AuctionModel, type Listing } from './AuctionModel';

const FOREIGN_SIZE = 14;
/** Below this a listing is about to begin, or to end. */
const ABOUT = 500;
const SOON = 100;
const TENTH = 0.1;
const OWN = 'img_pmh_wzgj_ysz_png';
const OTHERS = 'img_pmh_jinpaizhong_ysz_png';

const WIDTH = 246;
const button = { is: 'GreenButton', width: WIDTH, height: 66, bottom: 14 } as const;
const price = { is: 'Group', width: WIDTH, top: 72, row: { gap: 6, alignX: 'middle', alignY: 'middle' } } as const;
const money = { is: 'Picture', width: 36, height: 36 } as const;
const amount = { is: 'Label', ...onPaper.strong } as const;

const AuctionListItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 188 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  icon: { is: 'BasePropItem', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 130, top: 14 },
  labTime: { is: 'Label', ...onPaper.note, left: 130, top: 44 },
  imgFlag: { is: 'Picture', right: 14, top: 12 },
  groupBid: { ...price, left: 126, parts: { imgBid: money, labBid: amount } },
  groupBuy: { ...price, right: 14, parts: { imgBuy: money, labBuy: amount } },
  btnBid: { ...button, is: 'GoldButton', left: 126 },
  btnBuy: { ...button, right: 14 },
} satisfies Parts;

/** Something that is for sale: to bid on, or to buy at once. */
export class AuctionListItem extends BaseItemRender<Listing, typeof AuctionListItemSkin> {
  static override skin: object = AuctionListItemSkin;
  private lock: TimeDownController | null = null;

  protected override addEvents(): void {
    const { btnBid, btnBuy } = this.ui, model = AuctionModel.ins();
    this.addTouchEvent(btnBid, () => this.bid());
    this.addTouchEvent(btnBuy, () => AuctionHelp.checkFight() && AuctionCtrl.ins().confirmBuyIem(model.curAuction, this.data));
    model.onEv('AUCTION_CAN_NO_GET', (time: number, id: number) => id === this.data?.id && this.lockBuy(time), this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    ItemRendererEffect.pullDownAuto(this);
    this.showListing(data);
    this.resetBuy();
    if (data.bidTime) this.lockBuy(data.bidTime);
    this.updateTimeTick();
  }

  /** The list calls it once a second, for all rows. */
  updateTimeTick(): { isStart: true; cdMs: number } {
    const { startTime, period } = this.data, now = GameSceneModel.ins().serverTime;
    const before = (startTime - now) * 1000, isBefore = before >= SOON;
    const cdMs = isBefore ? before : (startTime + period - now) * 1000;
    this.updateTime(cdMs, isBefore);
    return { isStart: true, cdMs };
  }

  private updateTime(ms: number, isBefore: boolean) {
    const seconds = ms <= 1300 ? 1 : Math.ceil((ms - 200) / 1000);
    const left = ms <= 0 ? `1${Lang.SEC}` : DateUtils.getFormatBySecond(seconds, Span.UNITS);
    this.ui.labTime.runs = TextFlow(StringUtils.format(isBefore ? Lang.AUCTION_TXT_BID_CD_START : Lang.AUCTION_TXT_BID_CD_END, left));
    if (ms >= ABOUT) return;
    if (isBefore) this.showListing(this.data);
    else if (AuctionModel.ins().isFirstEnd(this.data.id)) {
      AuctionModel.ins().updateCurItems(AuctionModel.ins().curAuction);
      this.resetBuy();
    }
  }

  private showListing(data: Listing) {
    const { icon, labName, imgBid, imgBuy, labBid, labBuy, btnBid, imgFlag } = this.ui;
    const { itemNo, virtNo, amount, priceTag, uid, buyPrice } = data;
    const { propItem, propData } = AuctionHelp.getItemProps(itemNo, virtNo, amount);
    icon.data = propItem;
    labName.text = propData?.ItemName ?? '';
    labName.size = CommonUtils.getIsCn() ? onPaper.strong.size : FOREIGN_SIZE;
    ColorUtil.setColorByQuality(labName, propData?.Rare ?? 0);
    btnBid.label = Lang.AUCTION_TXT_BID_PRICE2;
    imgBid.source = imgBuy.source = ShopHelp.currencyImgStr(AuctionHelp.moneyOf(priceTag));
    labBid.text = `${nextBid(data)}`;
    labBuy.text = `${buyPrice}`;
    imgFlag.source = uid ? (RoleModel.checkSelfUid(uid) ? OWN : OTHERS) : null;
  }

  private bid() {
    const { startTime, bidCd = 0, uid } = this.data, now = GameSceneModel.ins().serverTime;
    if (!AuctionHelp.checkFight()) return;
    const wait = [[startTime, Lang.AUCTION_TIPS_BID_CD], [bidCd, Lang.AUCTION_TIPS_BID_CD2]] as const;
    const [until, words] = wait.find(([time]) => time - now > TENTH) ?? [];
    if (until) return Toast.popTip(StringUtils.format(words!, DateUtils.getFormatBySecond(Math.ceil(until - now), Span.PADDED_UNITS)));
    if (uid && RoleModel.checkSelfUid(uid)) return Toast.popTip(Lang.AUCTION_OWN_BID);
    AuctionCtrl.ins().confirmBidIem(AuctionModel.ins().curAuction, this.data);
  }

  // Nobody can buy it at once right after a bid.

  private lockBuy(time: number) {
    const { btnBuy } = this.ui, seconds = time + Conf.AuctionCnf.PriceTime - GameSceneModel.ins().serverTime;
    this.lock?.stop();
    if (seconds <= 0) return this.resetBuy();
    btnBuy.enabled = false;
    this.lock ??= new TimeDownController(this.ui.labBuy);
    this.lock.start(seconds * 1000, (_, ms) => {
      const left = DateUtils.getFormatBySecond(Math.ceil(ms / 1000), Span.UNITS).replace(Lang.SEC, '');
      btnBuy.label = StringUtils.format(Lang.AUCTION_FIXED_PRICE_WITH_TIME, left);
    }, () => this.resetBuy());
  }

  private resetBuy() {
    const { btnBuy } = this.ui;
    this.lock?.stop();
    btnBuy.enabled = true;
    btnBuy.label = Lang.AUCTION_TXT_BUY_PRICE;
  }
}
