import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { colours } from '../../ui/kit/look';
import type { BadgeInfo } from './BadgeInfo';

/** What a level or a star brings besides; `str1` is a styled text. */
export interface Milestone {
  str: string;
  str1: string;
  color: number;
  size?: number;
  /** The colour of its numbers, where the badge has just come to it. */
  marked?: number;
}

const STEP = 5;
const { NEW_COMMON_GREEN, NEW_COMMON_DARK, NEW_COMMON_25, NEW_TIPS_COLOR, DARK_COMMON_GREEN, DARK_COMMON_WHITE } = ColorUtil;
const onPaper = { now: NEW_COMMON_GREEN, past: NEW_COMMON_DARK, coming: NEW_COMMON_25, marked: NEW_TIPS_COLOR };
const onInk = { now: DARK_COMMON_GREEN, past: DARK_COMMON_WHITE, coming: colours.ink.weak, marked: colours.ink.gold };

/** A line for each level, or each star, that brings something; `at` is how far the badge has come. */
export function milestones(info: BadgeInfo, isLevel: boolean, at = isLevel ? info.lv : info.star, isDark = false): Milestone[] {
  const { LvAttr = [], StarAttr = [] } = info.cfg, rows = isLevel ? info.getLvCfg : info.getStarCfg, words = isDark ? onInk : onPaper;
  const now = isLevel ? STEP * Math.floor(at / STEP) : at;
  return (isLevel ? LvAttr : StarAttr).map((step) => {
    const color = step === now ? words.now : step < now ? words.past : words.coming;
    const str = `[${StringUtils.format(isLevel ? Lang.LVS : Lang.BADGE_STAR_NUM, step)}]`;
    return { str, str1: StringUtils.format(rows[step]?.Info ?? '', color), color, size: 24, ...(step === now && { marked: words.marked }) };
  });
}
