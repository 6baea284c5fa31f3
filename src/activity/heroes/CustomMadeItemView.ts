/*
 * Shows a star rank's free gift and its pack for sale. The row's own data says what was taken and
 * how many packs are left, while the hero's present rank comes from the model's `main`. Both ways
 * to get something, the tap on the free gift and the buy button, pass through `mayHave` first.
 */
import type { themeactivity } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { RewardHelp } from '../../records/RewardHelp';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { Toast } from '../../ui/toast/Toast';
import { HeroTierRow, heroTierSkin } from '../../welfare/gifts/hero/HeroTierRow';
import { CustomMadeCtrl } from './CustomMadeCtrl';
import type { MadeThing } from './CustomMadeItemBasePropItem';
import { CustomMadeModel } from './CustomMadeModel';

export interface MadeGift extends themeactivity.HeroGift {
  itemBg: string;
}

/** A tier of the gifts that an event has for a hero. */
export class CustomMadeItemView extends HeroTierRow<MadeGift> {
  static override skin: object = heroTierSkin('CustomMadeItemBasePropItem');

  protected override addEvents(): void {
    const { btnBuy, listFree } = this.ui;
    this.addTouchEvent(btnBuy, () => this.mayHave() && RoleCtrl.ins().pay(this.data.chongzhiId));
    this.addEUIEvent(listFree, 'rowTap', () => this.mayHave() && CustomMadeCtrl.ins().sendRewMsg(this.data.heroRare));
  }

  private get isReached(): boolean {
    // Without `main` the rank counts as 0, so no tier is open.
    return (CustomMadeModel.ins().main?.heroRare ?? 0) >= this.data.heroRare;
  }

  /**
   * The free gift waits if the rank is reached and it is not taken; this lights the red point and
   * turns off `isCanClick`, as the tap then claims. The pack goes by `count` alone: at 0 or less
   * its things are marked as taken, before that they carry the lock.
   */
  protected override dataChanged(): void {
    const { ui, isReached } = this, { heroRare: key, freeTaked, freeReward, buyReward, count, chongzhiId, itemBg } = this.data;
    const { heroRare = 0, list = [] } = CustomMadeModel.ins().main ?? {}, isTaken = isReached && !!freeTaked, isSold = count <= 0;
    // Of the free rewards just the first is shown; with none the list is emptied.
    const [free] = RewardHelp.allRewardInfo(freeReward), waits = isReached && !isTaken;
    const state = { showLock: !isSold, IsGetReward: isSold };
    const pack = RewardHelp.allRewardInfo(buyReward).map((info): MadeThing => Object.assign(info, state));
    ui.imgBack.source = `${itemBg}_png`;
    ui.grpTaken.visible = false;
    ui.imgRed.visible = waits;
    ui.listFree.rows.replaceAll(free ? [Object.assign(free, { isCanClick: !waits, IsGetReward: isTaken })] : []);
    ui.listBuy.rows.replaceAll(pack);
    this.showPrice(chongzhiId, count);
    // The last argument is the rank of the next tier. The model has sorted the list by rank, so
    // with ranks 5, 7 and 9 the row of 7 finds index 1 and passes 9; the last row passes
    // undefined.
    this.showRank(key, heroRare, list[list.findIndex((one) => one.heroRare === key) + 1]?.heroRare);
    ItemRendererEffect.pullDownAuto(this);
  }

  /**
   * More than a check: if the rank is too low it also tells the player which one is needed. Rank
   * names count from 0, so rank 5 reads entry 4.
   */
  private mayHave(): boolean {
    const { heroNo = 0 } = CustomMadeModel.ins().main ?? {};
    if (!this.isReached) {
      Toast.popTip(StringUtils.format(Lang.CUSTOMHERO_BUY_TIP3, Conf.HeroData[heroNo]?.Name ?? '', Lang.RARE_NAME[this.data.heroRare - 1]));
    }
    return this.isReached;
  }
}
