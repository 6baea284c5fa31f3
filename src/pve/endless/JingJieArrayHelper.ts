import type { HeroItemInfo } from '../../records/HeroItemInfo';

/** Chooses heroes for modes that have rules for a line-up. */
export class JingJieArrayHelper {
  /** The first so many of a list. Nobody comes twice, and of one hero number there is only one. */
  static getArrayHeros<T extends HeroItemInfo>(this: void, heroes: readonly T[], _options: object, count: number): T[] {
    const byNo = new Map<number, T>();
    for (const hero of heroes) {
      if (byNo.size >= count) break;
      if (!byNo.has(hero.HeroNo)) byNo.set(hero.HeroNo, hero);
    }
    return [...byNo.values()];
  }
}
