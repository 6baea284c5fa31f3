import type { HeroUpRare } from '../../../build/types/tables';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { HERO_UP_RARE_TYPE1, HERO_UP_RARE_TYPE2 } from '../../framework/util/constants';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

/** What the places of a step want. */
type NeedRow = Pick<HeroUpRare, 'NeedHero' | 'NeedItem'>;

/** A hero as one of the places sees him that he wants filled for his next rank. */
export interface NeedPlace extends HeroItemInfo {
  noSelectData: true;
  upRareCfg: NeedRow | undefined;
  /** Which place. */
  index: number;
  /** The rank that he has while he is shown. */
  currRare: number;
  isDetailsPop?: boolean;
  isShowRed?: boolean;
}

export interface NeedOptions {
  isDetailsPop?: boolean;
  rare?: number;
  isShowRed?: boolean;
}

const copyOf = (hero: HeroItemInfo): HeroItemInfo => Object.assign(Object.create(Object.getPrototypeOf(hero)), hero);

/** The places for heroes, then those for items. */
export function needPlaces(hero: HeroItemInfo, options: NeedOptions = {}): NeedPlace[] {
  return placesOf(hero, HeroConfigsHelper.getUpRareCnf(options.rare ?? hero.Rare, hero.config?.Camp ?? 0), options);
}

/** The same for any step. */
export function placesOf(hero: HeroItemInfo, upRareCfg?: NeedRow, options: NeedOptions = {}): NeedPlace[] {
  const { rare = hero.Rare, isDetailsPop, isShowRed } = options, { NeedHero = [], NeedItem = [] } = upRareCfg ?? {};
  const more = { noSelectData: true, upRareCfg, currRare: rare, isDetailsPop, isShowRed };
  return [...NeedHero, ...NeedItem].map((_, index) => Object.assign(copyOf(hero), more, { index }) as NeedPlace);
}

/** What a place still wants, in words. */
export function needText(hero: HeroItemInfo, place: number, chosen: number): string {
  const camp = hero.config?.Camp ?? 0;
  const [kind, rare, count] = HeroConfigsHelper.getUpRareCnf(hero.Rare, camp)?.NeedHero?.[place] ?? [];
  if (!kind || !rare || !count) return '';
  const missing = count - chosen;
  const rank = `|C=${ColorUtil.getColorByQuality(rare, true, true)}&T=${HeroConfigsHelper.getRareName(rare)}|`;
  const text =
    kind === HERO_UP_RARE_TYPE1 ? StringUtils.format(Lang.HERO_UP_RARE_TIPS1, missing, rank, hero.config?.Name)
    : kind === HERO_UP_RARE_TYPE2 ? StringUtils.format(Lang.HERO_UP_RARE_TIPS2, missing, HeroConfigsHelper.getCampName(camp), rank)
    : StringUtils.format(Lang.HERO_UP_RARE_TIPS3, missing, rank);
  return chosen ? Lang.OTHER_MORE + text : text;
}
