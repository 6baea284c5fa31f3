import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { OreConst } from '../OreConst';
import { OreHelper } from '../OreHelper';

const green = (words: number | string) => `|C=${ColorUtil.NEW_COMMON_GREEN}&T=${words}|`;

// How a tier is told on paper, in styled words.

/** The pillar of its type: icon_cnegshudian_{lv,lan,zi,cheng}_png */
export const tierIcon = (tier: number): string => `icon_cnegshudian_${OreConst.TierDBColorArr2[OreHelper.getTierType(tier) - 1]}_png`;

export const hourlyWords = (earned: number): string => StringUtils.format(Lang.EVER_HOUR, green(earned));

/** Of all pillars, so many are held. */
export const heldWords = (held: number, all: number): string => `${green(held)}/${all}`;
