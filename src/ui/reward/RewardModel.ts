import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { BREAK_STONE, ItemKind } from '../../records/itemKinds';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { IN_WINDOW, rewardShows } from './rewardShows';

const LAST = 100;

/** The rewards that came last, and how they are shown. */
export class RewardModel extends BaseModel {
  /** The order of the results of a battle. */
  static readonly FRPriority: Readonly<Record<string, number>> = { exp: 1, heroexp: 2, taskintegral: 4, cash: 5 };
  private _rewardList: PropItemInfo[] = [];

  get rewardList(): PropItemInfo[] {
    return this._rewardList;
  }

  /** Shows rewards in a window, or in the way that the server names. Ways that only a feature knows are announced to it. */
  showRewardInfo(entries: readonly RewardEntry[] | undefined, showType: number = IN_WINDOW): void {
    const { rewardList, goodsAry } = RewardHelp.getRewardDatas(entries);
    this._rewardList = rewardList;
    const show = rewardShows[showType];
    if (show) show(rewardList, goodsAry);
    else this.postRewardShow(showType, rewardList);
    if (rewardList.some(isSkin)) call('FashionModel.postBuyFashion');
  }

  @post
  postRewardShow(show_type: number, rewardList: PropItemInfo[]) {
    return { show_type, rewardList };
  }

  /** Windows that wait for the rewards hear that these are shown. */
  updateRewardView(): void {
    this.dispatch('UPDATE_SHOW_REWARD');
  }

  /** Sorts the results of a battle. */
  sortFReward(a: PropItemInfo, b: PropItemInfo): number {
    if (a.PropType === b.PropType) return rarity(b) - rarity(a);
    return priority(a) - priority(b);
  }
}

const isSkin = ({ PropType, ItemNo }: PropItemInfo) => PropType === 'item' && Conf.ItemData[ItemNo]?.Kind === ItemKind.FASHION;

function rarity({ PropType, ItemNo }: PropItemInfo): number {
  return (PropType === 'item' ? Conf.ItemData : PropType === 'hero' ? Conf.HeroData : {})[ItemNo]?.Rare ?? 0;
}

function priority({ PropType, ItemNo }: PropItemInfo): number {
  if (PropType !== 'item') return RewardModel.FRPriority[PropType] ?? LAST;
  if (Conf.ItemData[ItemNo]?.Kind === ItemKind.EQUIP) return 6;
  return ItemNo === BREAK_STONE ? 3 : LAST;
}
