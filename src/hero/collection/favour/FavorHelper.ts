import { Conf } from '../../../framework/config/Conf';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';

/** Its rules in `RuleData`. */
export const FAVOUR_RULES = 124;

/** What the tables say of favour. */
export class FavorHelper {
  /** The next total level that raises the percentages; 0 where there is none. */
  static getGradeAct(level: number): number {
    return Object.keys(Conf.FeelRoleGrade).map(Number).find((grade) => grade > level && Conf.FeelRoleGrade[grade]!.IsShow) ?? 0;
  }

  /** How many of a gift a hero of that star rank takes in all; 0 for as many as there are. */
  static getLimit(itemNo: number, rare: number): number {
    return Conf.HeroFeelItem[itemNo]?.Rare?.[rare - 1]?.LimitCnt ?? 0;
  }

  /** What a hero can say, in the skin that he wears. */
  static getDialogs({ HeroNo, FashionNo }: Pick<HeroItemInfo, 'HeroNo' | 'FashionNo'>, grade: number): readonly number[] {
    return Conf.FeelHeroDialog[`${HeroNo}${FashionNo ? `_s${FashionNo}` : ''}`]?.[grade]?.DialogIds ?? [];
  }
}
