import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { colours } from '../../ui/kit/look';
import type { Milestone } from './milestones';

const { NEW_COMMON_GREEN, NEW_COMMON_25 } = ColorUtil;

/** The badges of a suit; suits count from 1. */
export const membersOf = (suitNo: number): number[] =>
  Object.keys(Conf.GoldBadgeInfo).map(Number).filter((no) => Conf.GoldBadgeInfo[no]!.SuitNo === suitNo);

/** How many of the bonuses of a suit count, by the stars of its badges. */
export function reachedOf(suitNo: number, starOf: (badgeNo: number) => number): number {
  const least = Math.min(...membersOf(suitNo).map(starOf));
  return Conf.GoldBadgeSuit[suitNo - 1]?.Bonus.filter(({ Star }) => Star <= least).length ?? 0;
}

/** A line for each bonus of a suit; those that count have a colour of their `own` where one is given. */
export function suitLines(suitNo: number, reached: number, isDark = false, own?: number): Milestone[] {
  const [good, coming] = isDark ? [own ?? colours.ink.good, colours.ink.weak] : [own ?? NEW_COMMON_GREEN, NEW_COMMON_25];
  return (Conf.GoldBadgeSuit[suitNo - 1]?.Bonus ?? []).map(({ Star, Info }, i) => {
    const color = i < reached ? good : coming;
    return { str: `[${StringUtils.format(Lang.BADGE_STAR_NUM, Star)}]`, str1: StringUtils.format(Info, color), color, size: 22 };
  });
}
