import type { battle } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import type { HeroItemInfo } from '../../records/HeroItemInfo';

/** What is read of the display of a battle. */
interface Shown {
  readonly sky_display?: Partial<battle.SkyDisplay> | undefined;
  readonly extra_scorerate?: number | undefined;
  readonly oelflist?: readonly { readonly itemNo: number }[] | undefined;
}

/** More by so many 1/10000, as whole numbers. */
const raised = (sum: number, rate = 0) => Math.ceil(sum * (1 + rate * 0.0001));

/** The sky crack and its tower: there heroes are stronger than elsewhere. */
export class SkyCrackModel extends BaseModel {
  /** The power of a hero there, also with an exclusive item of another grade. */
  getHeroScore(hero: HeroItemInfo | undefined, sky: Shown['sky_display'], grade = hero?.SkyExclusiveGrade ?? -1): number {
    if (!hero) return 0;
    if (!sky) return hero.Score;
    const item = Conf.ExlusiveItems[hero.HeroNo], exclusive = (item && Conf.ExlusiveForge[item.ForgeId]?.[grade]?.SkyExlScore) ?? 0;
    return raised(hero.Score + exclusive + (sky.tree_score ?? 0), sky.box_score_rate);
  }

  /** The power of a line-up. Spirits count as they are. */
  getArrayScore(
    { sky_display, extra_scorerate, oelflist = [] }: Shown, lineup: readonly { readonly bagHero: HeroItemInfo }[], assist?: HeroItemInfo,
  ): number {
    const heroes = [...lineup.map(({ bagHero }) => bagHero), assist];
    const sum = heroes.reduce((all, hero) => all + this.getHeroScore(hero, sky_display), 0);
    return oelflist.reduce((all, { itemNo }) => all + (Conf.ElfTreesInfo[itemNo]?.Score ?? 0), raised(sum, extra_scorerate));
  }
}
