import type { HeroData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { feature } from '../framework/event/features';
import { HeroHelper } from './HeroHelper';
import { HeroRules } from './HeroRules';

/** A hero of the handbook. */
export interface BookEntry {
  heroNo: number;
  hero: HeroData;
  /** Does the player have him, or did he once? */
  isHas: boolean;
}

/** The heroes of one rarity. */
export interface BookGroup {
  Rarity: number;
  list: BookEntry[];
  /** How many stand before them in all, and in the group before them. */
  pre: number;
  pre1: number;
}

/** The handbook: all heroes that there are, the rarest first. */
export class HeroBook extends HeroRules {
  /** Those of a camp, a career and a rarity; 0 stands for any. */
  getHeroBookInfo(camp = 0, career = 0, rarity = 0): BookGroup[] {
    const owned = new Set(this.heroes.map(({ HeroNo }) => HeroNo));
    const known: Readonly<Record<number, unknown>> = feature('HeroIllustrationModel')?.heroRareInfo ?? {};
    const groups: Record<number, BookEntry[]> = {};
    for (const [no, hero] of Object.entries(Conf.HeroData)) {
      const heroNo = Number(no);
      if (HeroHelper.getHeroListDisplay(heroNo) !== 1) continue;
      const group = (groups[hero.Rarity] ??= []);
      const suits = (!camp || hero.Camp === camp) && (!career || hero.Career === career) && (!rarity || hero.Rarity === rarity);
      if (suits) group.push({ heroNo, hero, isHas: owned.has(heroNo) || heroNo in known });
    }
    let [pre, pre1] = [0, 0];
    const all = Object.entries(groups).reverse().map(([key, list]): BookGroup => {
      list.sort((a, b) => HeroHelper.sortIllustration(a.heroNo, b.heroNo));
      const group = { Rarity: Number(key), list, pre, pre1 };
      pre += list.length;
      pre1 = list.length;
      return group;
    });
    return all.filter(({ list }) => list.length);
  }

  /** The place of a hero among all of them. */
  getHeroIndexInBook(heroNo: number): number | undefined {
    for (const { list, pre } of this.getHeroBookInfo()) {
      const at = list.findIndex((entry) => entry.heroNo === heroNo);
      if (at >= 0) return pre + at;
    }
    return undefined;
  }
}
