import type { sent } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { GameSceneModel } from '../../role/GameSceneModel';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { GiftShopHelper, PackKind } from './GiftShopHelper';

export type Pack = sent.giftpackage.Package;
type Info = Partial<sent.giftpackage.S2c_package_MainUI>;

const priceOf = (id: number) => PayConfigsHelper.getChargeRmb(Conf.GiftPackageShop[id]?.ChongZhiId ?? 0);
const decimals = (value: number) => `${value}`.split('.')[1]?.length ?? 0;

/** The packs that are sold, and what the player has bought of them. */
export class GiftBagModel extends BaseModel {
  /** By their numbers. */
  giftInfoMap: Record<number, Pack> = {};
  giftViewInfo: Info | undefined;
  /** Is what everybody gets each day taken? */
  isTakeFreeGift = 0;

  refreshGifitInfo(info: Info): void {
    if (info.package?.length) this.giftInfoMap = Object.fromEntries(info.package.map((pack) => [pack.id, pack]));
    this.giftViewInfo = info;
    this.dispatch('GIFT_BAG_VIEWINFO', true);
  }

  refreshBuyGifit({ id, bought, exp, day, is_double = 0 }: sent.giftpackage.S2c_package_Buy): void {
    const { giftViewInfo: view } = this;
    if (view && exp) view.exp = exp;
    if (view && day) view.day = day;
    this.giftInfoMap[id] = { id, bought, is_double };
    this.dispatch('GIFT_BAG_BUY_VIEWINFO', true);
  }

  /** The server has told how often the player has a pack: he pays, if he may. */
  refreshCheckGiftBag({ id, bought }: Pack): void {
    const row = Conf.GiftPackageShop[id];
    if (!row) return;
    const { Limit, VipLimit = 0, ChongZhiId = 0 } = row;
    if (GiftShopHelper.isLimited(row) && Limit <= bought) Toast.popTip(Lang.BUY_LIMIT_SHOW);
    else if (VipLimit > RoleModel.ins().getAttrValue(RoleAttr.Vip)) Toast.popTip(Lang.SHOP_LIMIT_MSG);
    else RoleCtrl.ins().pay(ChongZhiId, `giftpackage:${id}`);
  }

  refreshCheckEveryDayGiftBag({ can_buy, one_key_id }: sent.giftpackage.S2c_onekeypackage_check): void {
    const id = one_key_id || Conf.GiftPackageOneKeyConf[PackKind.DAY]!.ChongZhiId;
    if (can_buy) RoleCtrl.ins().pay(id, `giftpackage:${id}`);
  }

  getDayRewardBack({ day }: sent.giftpackage.S2c_package_DayReward): void {
    this.giftViewInfo = { ...this.giftViewInfo, day };
    this.dispatch('GET_DAY_REWARD');
  }

  @post
  getDayFreeRewardBack({ is_free_reward }: sent.giftpackage.S2c_Daily_Free_Reward): void {
    this.isTakeFreeGift = is_free_reward;
  }

  /** All packs that are known, whatever their kind: those that were asked for last, and what was bought since. */
  getGiftInfo(_kind: number, subKind = 0): Pack[] {
    const rows = Object.entries(Conf.GiftPackageShop).filter(([, { LiftKind }]) => !subKind || LiftKind === subKind);
    return rows.sort(([, a], [, b]) => a.Seqen - b.Seqen).flatMap(([id]) => this.giftInfoMap[Number(id)] ?? []);
  }

  /** Can each of them that costs money still be bought? */
  getIsBuyAllItem(packs: readonly Pack[]): boolean {
    return packs.every(({ id, bought }) => Conf.GiftPackageShop[id]!.Limit > bought || !priceOf(id));
  }

  /** The highest VIP level that a pack of the kind asks for. */
  getConfVipLimit(kind: number): number {
    return Math.max(0, ...GiftShopHelper.getGiftPackageConfByKind(kind).map(({ VipLimit = 0 }) => VipLimit));
  }

  /** What all known packs cost, in yuan. */
  getAllPrice(): number {
    return Object.keys(this.giftInfoMap).reduce((sum, id) => this.AddNum(sum, priceOf(Number(id))), 0);
  }

  /** Adds without the dust of binary fractions. */
  AddNum(a: number, b: number): number {
    const unit = 10 ** Math.max(decimals(a), decimals(b));
    return Math.round(a * unit + b * unit) / unit;
  }

  /** What whoever buys all packs of the day gets, at the server's age. */
  getRewId(): number {
    const rows = Object.values(Conf.GiftPackageDailyRew), day = GameSceneModel.ins().serverOpenDay;
    return rows.find(({ Start, End }) => Start <= day && day <= End)?.Reward || rows.at(-1)!.Reward;
  }
}
