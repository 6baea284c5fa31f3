import type { reward } from '../../build/types/messages';
import type { Goods } from './goodsKinds';
import { PropItemInfo } from './PropItemInfo';
import { PropType } from './PropType';

/** A reward as the server names it. */
export interface RewardEntry extends Partial<reward.OneRewardInfo> {
  tagtype: string;
  count: number;
  /** Of a hero. */
  FashionNo?: number;
}

const kindOrder = ({ PropType: kind }: PropItemInfo) => (kind === 'hero' ? 0 : kind === 'item' ? 1 : 2);

/** Makes icon records of the rewards that the server names. */
export class RewardHelp {
  /** The records of one reward; none for what this client does not know. */
  static disposeRewardInfo(entry: RewardEntry): PropItemInfo[] {
    const { tagtype, count, no = 0, rare, grade, is_new, cornersource, extend, FashionNo } = entry;
    const info = PropItemInfo.createInfo(tagtype, count, no, { HeroNo: no, Rare: rare, Grade: grade || 1 });
    if (!info) return [];
    info.Num = count;
    if (rare) info.Rare = rare;
    if (is_new) info.IsNewHero = true;
    if (cornersource) info.CornerSource = cornersource;
    if (extend) info.extend = extend;
    if (FashionNo) info.FashionNo = FashionNo;
    return [info];
  }

  /** The records of a list, each thing once. */
  static allRewardInfo(entries: readonly RewardEntry[] = []): PropItemInfo[] {
    return PropType.combinePropItemInfos(entries.flatMap(RewardHelp.disposeRewardInfo));
  }

  /** The records as they come, and the same as goods for the toasts. */
  static getRewardDatas(entries: readonly RewardEntry[] = []): { rewardList: PropItemInfo[]; goodsAry: Goods[] } {
    const rewardList = entries.flatMap(RewardHelp.disposeRewardInfo);
    const goodsAry = rewardList.map((one) => ({ goodsId: one.ItemNo, goodsType: one.PropType, amount: one.Num ?? 0 }));
    return { rewardList, goodsAry };
  }

  /** Heroes, items, moneys; of each the rarest first. */
  static sortRewardList(rewards: readonly PropItemInfo[]): PropItemInfo[] {
    return rewards.toSorted((a, b) => kindOrder(a) - kindOrder(b) || (b.Rare ?? 0) - (a.Rare ?? 0));
  }
}
