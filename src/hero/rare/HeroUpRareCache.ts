import type { ById } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { HERO_LOCK_TYPE2, HERO_RARE1, HERO_UP_RARE_TYPE3, HeroCamp } from '../../framework/util/constants';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { cardStacks } from './heroCards';

type Counts = Record<number, Record<number, number>>;

const add = (counts: Counts, rare: number, key: number, amount: number) => {
  const ofRare = (counts[rare] ??= {});
  ofRare[key] = (ofRare[key] ?? 0) + amount;
};
const sum = (counts: ById<number> = {}) => Object.values(counts).reduce((all, count) => all + count, 0);

/** How many heroes and cards there are for star ranks: counted once, and asked for every hero. */
export class HeroUpRareCache {
  /** What can be eaten, by rank and hero number, and by rank and camp. */
  rareMap4HeroNo: Counts = {};
  rareMap4HCamp: Counts = {};
  /** All heroes by rank and camp. */
  rareMap4CampAll: Counts = {};
  /** Those that a rank wants besides, by its row in `HeroUpRareConf`. */
  rareLimitMap: Record<number, number> = {};

  cacheAllCnts(): void {
    this.rareMap4HeroNo = {};
    this.rareMap4HCamp = {};
    this.rareMap4CampAll = {};
    this.rareLimitMap = {};
    for (const { Id, ItemNo, Amount } of cardStacks()) this.cacheItem(HeroUpRareCostItem.create(Id, ItemNo), Amount);
    for (const hero of HeroModel.ins().heroes) this.cacheItem(hero);
  }

  cacheItem(entry: HeroItemInfo, amount = 1): void {
    const { Rare, Grade, HeroNo, LockType } = entry;
    this.countLimits(Rare, Grade, amount);
    if (HeroUpRareCostItem.isCostItem(entry)) {
      for (const camp of entry.Camp) {
        add(this.rareMap4HeroNo, Rare, HeroNo, amount);
        add(this.rareMap4HCamp, Rare, camp, amount);
      }
      return;
    }
    const camp = entry.config?.Camp ?? 0;
    add(this.rareMap4CampAll, Rare, camp, amount);
    if (Rare === HERO_RARE1 || LockType !== HERO_LOCK_TYPE2) return;
    add(this.rareMap4HeroNo, Rare, HeroNo, amount);
    add(this.rareMap4HCamp, Rare, camp, amount);
  }

  getCntByHeroNo(rare: number, heroNo: number): number {
    return this.rareMap4HeroNo[rare]?.[heroNo] ?? 0;
  }

  /** Linked heroes are food for linked ones alone. */
  getCntByCamp(rare: number, camp: number, kind: number): number {
    const ofRare = this.rareMap4HCamp[rare];
    if (kind !== HERO_UP_RARE_TYPE3) return ofRare?.[camp] ?? 0;
    return sum(ofRare) - (camp === HeroCamp.LINKED ? 0 : (ofRare?.[HeroCamp.LINKED] ?? 0));
  }

  getOverRareGradeLimitCnt(key: number): number {
    return this.rareLimitMap[key] ?? 0;
  }

  /** All from a rank on: what can be eaten, or every hero. */
  getOverRareCnt(rare: number, onlyMaterial = true): number {
    const counts = onlyMaterial ? this.rareMap4HCamp : this.rareMap4CampAll;
    return Object.keys(counts).map(Number).reduce((all, one) => all + (one >= rare ? sum(counts[one]) : 0), 0);
  }

  private countLimits(entryRare: number, entryGrade: number, amount: number) {
    for (const [key, { Hero }] of Object.entries(Conf.HeroUpRareConf)) {
      if (!Hero || entryRare < (Hero.rare ?? 0) || (Hero.grade && !(entryGrade >= Hero.grade))) continue;
      this.rareLimitMap[Number(key)] = this.getOverRareGradeLimitCnt(Number(key)) + amount;
    }
  }
}
