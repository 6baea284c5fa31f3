/*
 * Opens the common reward window with what a hero gives, under a line of thanks that holds his
 * name.
 */
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { type RewardEntry, RewardHelp } from '../../../records/RewardHelp';
import { CommonRewardView } from '../../../ui/reward/CommonRewardView';

/**
 * The order must match the param list that FavorHeroView queues; the cast in open does not check
 * it.
 */
type Thanks = [hero: HeroItemInfo, rewards: readonly RewardEntry[]];

/** What a hero gives in return. */
export class FavorRewardView extends CommonRewardView {
  override open(...args: any[]): void {
    const [hero, rewards] = args as Thanks;
    const tipStr = StringUtils.format(Lang.FAVOR_THANKS, hero.config?.Name ?? '');
    super.open({ rewards: RewardHelp.getRewardDatas(rewards).rewardList, tipStr });
  }
}
