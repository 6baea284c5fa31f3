import { fateRating } from './fateRating';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { rankOnPaper } from '../../ui/kit/look';

const FIRST_TEMPLE = 101;
/** The last level of each kind: easy, usual, hard, and the four that have steps. */
const KINDS = [1, 2, 3, 7, 12, Infinity];

/** What levels and ratings of the fate temples are called, and how they look. */
export class FateTempleHelper {
  /** The red points of the server that belong to them. */
  static readonly TempleRedNos: readonly number[] = [22301, 22303, 22305, 22307, 22308, 22309, 22310];

  static getName(temple: number): string {
    return Lang.FATETEMPLE_TAB_NAME[temple - FIRST_TEMPLE] ?? '';
  }

  static getLevelName(level: number): string {
    return Lang[`FATETEMPLE_LEVEL_${level}` as 'FATETEMPLE_LEVEL_1'] ?? `${level}`;
  }

  static getLevelColor(level: number): number {
    return rankOnPaper[KINDS.findIndex((last) => level <= last) + 1]!;
  }

  /** The rating of a win in so many seconds; 1 is the best. */
  static getRatingByTime(seconds: number): number {
    return Object.values(Conf.FateTempleRating).indexOf(fateRating(seconds).current) + 1;
  }

  /** The animation of a box that was won with that rating. */
  static getBoxEff(rating: number): string {
    return `sstz_baoxiang${rating}`;
  }
}
