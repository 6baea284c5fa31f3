import type { wishingpond } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { HERO_LOCK_TYPE2 } from '../../framework/util/constants';
import { HeroRules } from '../../hero/HeroRules';
import { HeroItemInfo } from '../../records/HeroItemInfo';

/** Above all powers that heroes have. */
const SCORE = 9999;

/** What the player has chosen at the wishing pond, and the hero that it offers him. */
export class WishingPondModel extends BaseModel {
  /** The camp that he draws from; 0 while he has chosen none. */
  selectKind = 0;
  /** The open proposal: who is given, and who would come. The server keeps it. */
  exchangeInfo: Required<wishingpond.S2c_trans> | null = null;
  /** The hero to be given. */
  heroRareFirstSelectInfo: HeroItemInfo | null = null;
  /** The one who would come, as he would be. */
  heroRigthSelectInfo: HeroItemInfo | null = null;

  /** The number of the one who would come; 0 while nobody is proposed. */
  get heroNo(): number {
    return this.exchangeInfo?.heroNo ?? 0;
  }

  setRareFirstSelectInfo(hero: HeroItemInfo | null): void {
    this.heroRareFirstSelectInfo = hero;
  }

  setRightSelectInfo(hero: HeroItemInfo | null): void {
    this.heroRigthSelectInfo = hero;
  }

  isUpRareFitstSelectInfo(id: number): boolean {
    return this.heroRareFirstSelectInfo?.Id === id;
  }

  /** The record of a hero who would take the given one's place. */
  proposed({ Rare, Grade, BackupGrade }: HeroItemInfo): HeroItemInfo {
    const { heroNo: HeroNo } = this;
    const own = { Id: 0, Rare, Grade: BackupGrade || Grade, Score: SCORE, LockType: HERO_LOCK_TYPE2, ExtraPassSkills: [] };
    return Object.assign(new HeroItemInfo(HeroNo), own);
  }

  readonly sortHeroList = HeroRules.sortFight;

  /** The server has said what is proposed now, if anything is. */
  keep({ heroId = 0, heroNo = 0 }: Partial<wishingpond.S2c_trans>): void {
    this.exchangeInfo = heroId && heroNo ? { heroId, heroNo } : null;
  }
}
