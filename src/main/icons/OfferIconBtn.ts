/*
 * Counts down to the end of a timed offer and turns the icon red while that offer has something to
 * take. A table keyed by function id supplies the end, the red state and sometimes a way to open,
 * and the icon finds its entry through its row's `FuncId`. Both a change of data and the news
 * listed here lead to `showEnd`.
 */
import { call } from '../../framework/event/features';
import { members } from '../../framework/event/names';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Func } from '../../gate/Func';
import { CommonIconBtn } from './CommonIconBtn';

interface Offer {
  /** When it ends, by the server's clock. */
  readonly end: () => number | undefined;
  readonly isRed: () => boolean | undefined;
  /** In the place of its window. */
  readonly open?: () => void;
}

const offers: Readonly<Record<number, Offer>> = {
  [Func.TIMED_GIFT]: {
    end: () => call('LimitTimeGiftModel.getLeastLeftTime'),
    isRed: () => call('LimitTimeGiftModel.getHaveCanFreeGetGift'),
    open: () => call('LimitTimeGiftCtrl.requestOpen'),
  },
  [Func.LIMITED_PACKS]: { end: () => call('ActLimitGiftsModel.getLastEnd'), isRed: () => call('ActLimitGiftsModel.isAnyNew') },
  [Func.REACH]: {
    // The model gives milliseconds left, so they become seconds on the server's clock: at 1000
    // with 90000 ms left the end is 1090, and `showEnd` subtracts back to 90. Without an answer
    // the end is now.
    end: () => GameSceneModel.ins().serverTime + (call('ActDaBiaoModel.getEndTimeCdMs') ?? 0) / 1000,
    isRed: () => call('ActDaBiaoModel.canGetAnyReward'),
  },
};
const NEWS = members('LimitTimeGiftModel.getLimitTimeGiftInfo', 'ActLimitGiftsModel.postUpdateInfo', 'ActDaBiaoModel.postUpdateInfo');

/** Something that is offered for a while: it counts down, and goes at the end. */
export class OfferIconBtn extends CommonIconBtn {
  override get isShowRP(): boolean {
    // An undefined answer counts as not red.
    return super.isShowRP || !!this.offer?.isRed();
  }

  override viewOpen(): void {
    if (this.offer?.open) this.offer.open();
    else super.viewOpen();
  }

  override dataChanged(): void {
    super.dataChanged();
    this.showEnd();
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(() => {
      this.updateRP();
      this.showEnd();
    }, ...NEWS);
  }

  private get offer(): Offer | undefined {
    return offers[Number(this.data?.FuncId)];
  }

  private showEnd() {
    // A missing offer or end counts as 0, which makes the difference negative.
    this.addCountDown((this.offer?.end() ?? 0) - GameSceneModel.ins().serverTime, true, true, true);
  }
}
