import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroModel } from '../../hero/HeroModel';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { choose, type Condition, conditionsOf, pointsFor, suits } from './bountyRules';
import { type BountyTask, RewardTaskModel } from './RewardTaskModel';

/** The activity in which bounties cost fewer points. */
const CHEAP_DAYS = 6;

const traveller = ({ config, Rare }: HeroItemInfo) => ({ camp: config?.Camp ?? 0, rare: Rare });
const { format } = StringUtils;

/** Who can go out for a bounty, and what is missing. */
export class RewardTaskHelper {
  /** Those who are not away already, the weakest first. */
  static freeHeroes(): HeroItemInfo[] {
    const { away } = RewardTaskModel.ins();
    return Object.values(HeroModel.ins().heroInfo).filter(({ Id }) => !away.has(Id)).sort((a, b) => a.Score - b.Score || a.Id - b.Id);
  }

  /** As many as the task wants, the weakest who fit. */
  static screenPerCDT(id: number, free: readonly HeroItemInfo[] = RewardTaskHelper.freeHeroes()): HeroItemInfo[] {
    return choose(Conf.RTInfo[id]!, free.map((hero) => ({ hero, ...traveller(hero) }))).map(({ hero }) => hero);
  }

  static getDoneCDT(heroes: readonly HeroItemInfo[], id: number) {
    return conditionsOf(Conf.RTInfo[id]!, heroes.map(traveller));
  }

  /** Tells what is missing; false when nothing is. */
  static isShowDoneTips(qualityCDT: readonly Condition[], campCDT: readonly Condition[]): boolean {
    const missing = [...qualityCDT, ...campCDT].filter(({ isMet }) => !isMet);
    if (missing.length) Toast.popTip(format(Lang.BOUNTY_MISSING, missing.map(RewardTaskHelper.nameOf).join('、')));
    return missing.length > 0;
  }

  /** Does the hero count for it? */
  static suits(hero: HeroItemInfo, wish: Condition): boolean {
    return suits(traveller(hero), wish);
  }

  /** "2名史诗以上英雄" */
  static nameOf({ count, rare, camp }: Condition): string {
    if (camp) return format(Lang.BOUNTY_CAMP, HeroConfigsHelper.getCampName(camp));
    return rare ? format(Lang.BOUNTY_RARITY, count, HeroConfigsHelper.getRareName(rare)) : format(Lang.BOUNTY_HEROES, count);
  }

  /** The points that accepting it costs now. */
  static needOf({ Integral }: BountyTask): number {
    return pointsFor(Integral, Conf.RTConf, !!call('LimitActivateModel.getLimitActiveIsOpen', CHEAP_DAYS));
  }

  /** "紫" */
  static qualityOf(rare: number): string {
    return Lang.UNCOMMON[rare - 1] ?? '';
  }
}
