import { Conf } from '../../framework/config/Conf';
import { BaseController } from '../../framework/event/BaseController';
import { utilHooks } from '../../framework/util/utilHooks';
import { FashionHelper } from './FashionHelper';
import { FashionModel } from './FashionModel';
import { GetFashionActType, type SkinReply } from './skinTypes';

/** Asks what heroes can wear, puts it on, and knows what is for sale. */
export class FashionCtrl extends BaseController<FashionModel> {
  constructor() {
    super(FashionModel.ins());
    const { model } = this;
    model.observe(model.postBuyFashion, () => this.sendGetFashionRed());
  }

  /** Asks for the skins of a hero; the answer carries the tag. */
  getFashionInfoNew(hero_no: number, tag?: GetFashionActType, done?: (reply: SkinReply) => void): void {
    this.send(3515, { hero_no }, ({ finfo = [] }) => {
      const now = utilHooks.serverTime();
      const skins = finfo.map((skin) => (skin.left_time > 0 ? { ...skin, end: now + skin.left_time } : skin));
      const reply = { hero_no, finfo: skins, $arg: tag };
      this.model.postFashionData(reply);
      done?.(reply);
    });
  }

  getFashionInfo(hero_no: number): void {
    this.getFashionInfoNew(hero_no);
  }

  /** Shows what the skin shop sells, on the hero who wears it. */
  getFashionInfo1(hero_no: number, { id }: { id: number }): void {
    const show = (reply: SkinReply) => FashionHelper.showSkins(reply, Conf.SkinShopItems[id]?.FashionNo);
    this.getFashionInfoNew(hero_no, GetFashionActType.FashionShop, show);
  }

  useFashion(hero_no: number, fashion_no: number): void {
    this.send(3516, { hero_no, fashion_no }, (reply) => this.model.fashionUsed(reply));
  }

  /** The player has looked at what that hero can wear. */
  seen(hero_no: number): void {
    if (!this.model.getRedObj()[hero_no]) return;
    this.send(3515, { hero_no, look: 1 }, () => this.model.seen(hero_no));
  }

  /** What the player has not looked at yet, and what is for sale. */
  sendGetFashionRed(): void {
    this.send(3519, {}, (reply) => this.model.setRed(reply));
    this.getActInfo();
  }

  getActInfo(): void {
    this.send(3517, {}, (reply) => this.model.setSales(reply));
  }

  sendGetFreeReward(sell_no: number): void {
    this.send(3518, { sell_no }, (reply) => this.model.postGetFree(reply));
  }
}
