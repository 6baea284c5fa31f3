import type { fashion } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { utilHooks } from '../../framework/util/utilHooks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { HeroModel } from '../HeroModel';
import type { SkinReply } from './skinTypes';

/** How a sale is announced, and from when until when it runs. */
export interface SalePush {
  /** Of `FashionSellData`. */
  frame_id: number;
  startTime: number;
  endTime: number;
}

/** The skins that are for sale, and those that the player has not looked at yet. */
export class FashionModel extends BaseModel {
  /** The player has come in: a sale may announce itself. */
  isLoginViewOpend = false;
  private sales: fashion.S2c_sales = { sinfo: [] };
  /** By sale: when it ends. */
  private readonly ends = new Map<number, number>();
  private redMap: Record<number, Record<number, boolean>> = {};

  // Skins of a hero

  @post
  postFashionData(reply: SkinReply) {
    this.dispatch('FASHION_INFO', reply);
    return reply;
  }

  fashionUsed(reply: fashion.S2c_use): void {
    this.dispatch('FASHION_USE', reply);
  }

  // Sales

  setSales({ sinfo = [] }: Partial<fashion.S2c_sales>): void {
    // A newer server may sell skins that no table here names.
    this.sales = { sinfo: sinfo.filter(({ hero_no, fashion_no }) => Conf.FashionData[hero_no]?.[fashion_no]) };
    for (const { sell_no, left_time } of sinfo) this.ends.set(sell_no, utilHooks.serverTime() + left_time);
    ActivateModel.ins().updateIcon();
    this.dispatch('SALES');
    if (this.isLoginViewOpend) this.loginCheck();
  }

  /** The sales that run, with the time that each has left now. */
  getActInfo(): fashion.S2c_sales {
    const { sales, ends } = this, now = utilHooks.serverTime();
    for (const sale of sales.sinfo) sale.left_time = Math.max(0, ends.get(sale.sell_no)! - now);
    return sales;
  }

  isOpenAct(): boolean {
    return this.getActInfo().sinfo.some(({ left_time }) => left_time > 0);
  }

  /** The free diamonds of a sale are taken. */
  @post
  postGetFree({ sell_no }: fashion.S2c_free) {
    const sale = this.sales.sinfo.find((one) => one.sell_no === sell_no);
    if (sale) sale.freeyb_type = 1;
    return sell_no;
  }

  /** A skin was bought, or won. */
  @post
  postBuyFashion() {}

  /** Under this name the player says that a sale shall not announce itself again. */
  getKey(frame: number): string {
    return `fashion_push_${frame}`;
  }

  /** Announces the sales that run, each once a day. */
  loginCheck(): void {
    if (!ActivateUtils.checkIsOpen(Func.FASHION_BOOK)) return;
    for (const [key, { model }] of Object.entries(Conf.FashionSellData)) {
      const frame_id = Number(key);
      const sale = this.getActInfo().sinfo.find((one) => one.hero_no === model.HeroNo && one.fashion_no === model.FashionNo);
      const today = `${this.getKey(frame_id)}_${CommonUtils.getDailyKey()}`;
      if (!sale?.left_time || CommonUtils.getCheckBState(this.getKey(frame_id)) || CommonUtils.getCheckBState(today)) continue;
      CommonUtils.saveCheckBState(today, true);
      const now = utilHooks.serverTime();
      const push: SalePush = { frame_id, startTime: now, endTime: now + sale.left_time };
      WinPushMgr.addWin({ view: 'FashionActPushView', param: [push], doViews: ['AirShipView'], isNews: true });
    }
  }

  // Red points

  /** By hero number, then by skin: what he has not looked at. Skins of others wait until their hero joins. */
  getRedObj(): Record<number, Record<number, boolean>> {
    const { redMap } = this, own = HeroModel.ins().heroes.filter(({ HeroNo }) => redMap[HeroNo]);
    return Object.fromEntries(own.map(({ HeroNo }) => [HeroNo, redMap[HeroNo]!]));
  }

  setRed({ rinfo = [] }: Partial<fashion.S2c_red>): void {
    this.redMap = {};
    for (const { hero_no, fashion_no } of rinfo) (this.redMap[hero_no] ??= {})[fashion_no] = true;
    this.postUpdateRed();
  }

  /** The player has seen what that hero can wear. */
  seen(heroNo: number): void {
    if (!this.redMap[heroNo]) return;
    const { [heroNo]: _, ...others } = this.redMap;
    this.redMap = others;
    this.postUpdateRed();
  }

  @post
  postUpdateRed() {}
}
