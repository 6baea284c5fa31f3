import type { mercenary } from '../../../build/types/messages';
import { HeroItemInfo } from '../../records/HeroItemInfo';

/** A hero whom one player lends or could lend to another. */
export class MercenaryHeroData extends HeroItemInfo {
  /** The owner. */
  ouid = 0;
  owner = '';
  ownerPhoto = '';
  ownerSex = 0;
  /** The one who hires him, or wants to. */
  huid = 0;
  hirer = '';
  hirerSex = 0;
  /** 1 while the player has applied for him. */
  apply = 0;
  override isMercenary = 1;

  static from(this: void, entry: mercenary.MercenaryHero): MercenaryHeroData {
    const { heroId, heroNo, rare, grade, score, fashionNo = 0, camp, ...people } = entry;
    const hero = { Id: heroId, HeroNo: heroNo, Rare: rare, Grade: grade, Score: score, FashionNo: fashionNo, Camp: camp };
    return Object.assign(new MercenaryHeroData(), people, hero);
  }
}
