import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';

/** What the tutorial asks about heroes. */
export class HeroGuideHelper {
  /** The highest level that a hero can ever reach. */
  static getHeroMaxGrade(heroNo: number): number {
    const { MaxRare = 0, Camp = 0 } = HeroConfigsHelper.getHeroDataCnf(heroNo) ?? {};
    return HeroConfigsHelper.getUpRareCnf(MaxRare, Camp)?.GradeMax ?? 0;
  }
}
