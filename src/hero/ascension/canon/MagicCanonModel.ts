import { Conf } from '../../../framework/config/Conf';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post } from '../../../framework/event/marks';
import { HeroModel } from '../../HeroModel';
import { HALF_IMMORTAL, IMMORTAL } from '../ranks';
import { MagicCanonInfo } from './MagicCanonInfo';

/** The places of the two skills that come with the last star ranks. */
export const GodSkill = { HALF: 5, FULL: 6 } as const;

/** Knows the skills that heroes have from their canon. */
export class MagicCanonModel extends BaseModel {
  /** Nothing where the player has no such hero. */
  getDataByHeroId(id: number): MagicCanonInfo | undefined {
    const hero = HeroModel.ins().heroInfo[id];
    return hero && this.ofHero(hero.HeroNo, hero.Rare, id);
  }

  /** What a hero has at a star rank. */
  ofHero(heroNo: number, rare: number, heroId = 0): MagicCanonInfo {
    const places = [...(rare >= HALF_IMMORTAL ? [GodSkill.HALF] : []), ...(rare >= IMMORTAL ? [GodSkill.FULL] : [])];
    const info = places.map((magic_pos) => ({ magic_pos, skill_index: 1 }));
    const magicNo = Conf.HeroData[heroNo]?.MagicNo ?? 0;
    return new MagicCanonInfo({ heroNo, heroId, magicNo, info }).setMagicD();
  }

  @post postHeroRed() {}

  /** Shows the place of a hero's canon, or nothing to close it. */
  @post
  postShowMagicCanon(place?: number) {
    return place;
  }
}
