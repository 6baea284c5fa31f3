import type { battle } from '../../../build/types/messages';
import { lineupScore } from '../../records/lineupScore';
import { Conf } from '../../framework/config/Conf';

/** What lifts all heroes in the sky crack and in the stellar tower. */
export type SkyDisplay = Partial<battle.SkyDisplay> | undefined;

interface Hero {
  readonly HeroNo: number;
  readonly Score: number;
  readonly SkyExclusiveGrade?: number | undefined;
}

/** More by so many 1/10000, as whole numbers. */
const raised = (sum: number, rate = 0) => Math.ceil(sum * (1 + rate * 0.0001));

/** The power of a hero there, also with an exclusive item of another grade. */
export function skyScoreOf(hero: Hero | undefined, sky: SkyDisplay, grade = hero?.SkyExclusiveGrade ?? -1): number {
  if (!hero) return 0;
  if (!sky) return hero.Score;
  const item = Conf.ExlusiveItems[hero.HeroNo], exclusive = (item && Conf.ExlusiveForge[item.ForgeId]?.[grade]?.SkyExlScore) ?? 0;
  return raised(hero.Score + exclusive + (sky.tree_score ?? 0), sky.box_score_rate);
}

/** The power of a line-up there; `extra` is more, in 1/10000. Spirits count as they are. */
export function skyLineupScore(
  heroes: readonly (Hero | undefined)[], elfs: Parameters<typeof lineupScore>[1], sky: SkyDisplay, extra?: number,
): number {
  return raised(heroes.reduce((sum, hero) => sum + skyScoreOf(hero, sky), 0), extra) + lineupScore([], elfs);
}
