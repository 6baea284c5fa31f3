/*
 * Turns the show number of a payout into the call that presents it: a toast, the common reward
 * window with varying options, or a window of its own. Windows and features are addressed by name,
 * so this table imports none of them. Some entries pass the rewards along, while others open the
 * window without them, and that window has to get them elsewhere. A number without an entry gives
 * undefined, which whoever looks it up must handle.
 */
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { call, feature } from '../../framework/event/features';
import type { PropItemInfo } from '../../records/PropItemInfo';
import type { Goods } from '../../records/goodsKinds';
import { Toast } from '../toast/Toast';

/**
 * The result is ignored, so an entry may end in `rewards.length && …`, which opens nothing for an
 * empty list.
 */
type Show = (rewards: PropItemInfo[], goods: Goods[]) => void;

/** Each thing as it is, with the rare heroes among them. */
const asDrawn = (rewards: PropItemInfo[]) => ({ rewards, isShowRarity: true, noSort: true });

/** How most rewards are shown. */
export const IN_WINDOW = 1;

/** How rewards are shown, by the number that the server gives with them. */
export const rewardShows: Readonly<Record<number, Show>> = {
  // The one entry that uses the goods rather than the item records.
  0: (_, goods) => Toast.popGoods(goods),
  [IN_WINDOW]: (rewards) => rewards.length && Vopen('RewardView'),
  2: (rewards) => Vopen('RewardView', { rewards, imgTitle: 'img_js_jiesuan_tequanjihuo_ysz_png' }),
  3: (rewards) => rewards.length && Vopen('BagDebirsRewardView'),
  6: (rewards) => Vopen('FashionActivateView', rewards),
  9: (rewards) => Vopen('CapsuleRewardView', asDrawn(rewards)),
  10: (rewards) => Vopen('RewardView', { rewards, tipStr: Lang.REPEAT_USE_ITEM }),
  11: (rewards) => rewards.length && Vopen('RewardView1'),
  // The feature is looked up when the callback runs, not when the window opens.
  12: (rewards) => Vopen('RewardView', { rewards, closeFunc: () => call('ThemeActivityModel.postPlayGetEff') }),
  16: () => Vopen('RewardView2'),
  17: () => Vopen('RewardWishBottleView'),
  18: (rewards) => Vopen('RewardView', { rewards, tipStr1: Lang.SOURCE_WEAR_INVEST_TIP8 }),
  19: (rewards) => Vopen('SourceWareCompoundSuccessView', { rewards }),
  24: () => Vopen('RewardGiveSoulView'),
  25: (rewards) =>
    Vopen('RewardView', { rewards, closeFunc: () => feature('ThemeActivityModel')?.dispatch('SPRING_PUZZLE_REW_UNLOCK') }),
  27: (rewards) => Vopen('BlessStarRewardView', asDrawn(rewards)),
};
