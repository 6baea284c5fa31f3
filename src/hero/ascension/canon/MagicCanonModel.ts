import type { canon, hero } from '../../../../build/types/messages';
import { FightModel } from '../../../battle/flow/FightModel';
import { Conf } from '../../../framework/config/Conf';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post, postRedPoint } from '../../../framework/event/marks';
import type { CanonPlace } from '../../../magic/canon/MagicCanonItem2';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroModel } from '../../HeroModel';
import { HALF_IMMORTAL, IMMORTAL } from '../ranks';
import { choicesAt, FREE_PLACES, withChoice } from './choices';
import { MagicCanonInfo } from './MagicCanonInfo';

/** The places of the two skills that come with the last star ranks. */
export const GodSkill = { HALF: 5, FULL: 6 } as const;

/** Knows the skills that heroes have from their canon. */
export class MagicCanonModel extends BaseModel {
  /** A chosen skill flies to its place, which shows it when it is there. */
  isChangeEmpower = false;

  override onInitAssociatedRP(): void {
    const roster = HeroModel.ins().on('HERO_FRAME_BAKC', 'HERO_ADD_CHANGE', 'HERO_DEL_BAKC', 'HERO_PROP_CHANGE');
    const lineUp = FightModel.ins().on('EVENT_GET_ON_HERO');
    this.associated(this.postHeroRed, 'HeroRareModel.postHeroRareChange', ...this.on('magicCanon'), ...roster, ...lineUp);
  }

  /** Nothing where the player has no such hero. */
  getDataByHeroId(id: number): MagicCanonInfo | undefined {
    const hero = HeroModel.ins().heroInfo[id];
    return hero && this.ofHero(hero.HeroNo, hero.Rare, id, hero.magic_info);
  }

  /** What a hero has at a star rank. */
  ofHero(heroNo: number, rare: number, heroId = 0, chosen: readonly hero.CanonInfo[] = []): MagicCanonInfo {
    const places = [...(rare >= HALF_IMMORTAL ? [GodSkill.HALF] : []), ...(rare >= IMMORTAL ? [GodSkill.FULL] : [])];
    const info = [...choicesAt(rare, chosen, Conf.MagicCodeBase), ...places.map((magic_pos) => ({ magic_pos, skill_index: 1 }))];
    const magicNo = Conf.HeroData[heroNo]?.MagicNo ?? 0;
    return new MagicCanonInfo({ heroNo, heroId, magicNo, info }).setMagicD();
  }

  /** Has he come far enough for a canon? Not every hero has one. */
  hasCanon({ Rare, config }: HeroItemInfo): boolean {
    return !!config?.MagicNo && Rare >= Conf.MagicCodeBase.showRare;
  }

  /** The best skills, place by place, that have opened to his canon since a lower rank; none where it brought none. */
  skillsSince(hero: HeroItemInfo, rare: number): CanonPlace[] {
    const skill_index = Conf.MagicCodeBase.SkillRare.findLastIndex((from) => from > rare && from <= hero.Rare) + 1;
    if (!skill_index || !this.hasCanon(hero)) return [];
    const magicNo = hero.config!.MagicNo!;
    return Array.from({ length: FREE_PLACES }, (_, i) => ({ heroId: hero.Id, magicNo, magic_pos: i + 1, skill_index }));
  }

  /** Another skill was chosen for a place. */
  setChoice(choice: canon.S2c_Empower): void {
    const hero = HeroModel.ins().heroInfo[choice.hero_id];
    if (hero) hero.magic_info = withChoice(hero.magic_info, choice);
    this.dispatch('magicCanon');
  }

  /** By hero of the line-up: a place of his canon is empty. */
  @postRedPoint(1)
  postHeroRed() {
    const isEmpty = (hero: HeroItemInfo) =>
      this.hasCanon(hero) && choicesAt(hero.Rare, hero.magic_info, Conf.MagicCodeBase).length < FREE_PLACES;
    return Object.fromEntries(HeroModel.ins().lineUp.map((hero) => [hero.Id, isEmpty(hero)]));
  }

  /** Shows the place of a hero's canon, or nothing to close it. */
  @post
  postShowMagicCanon(place?: number) {
    return place;
  }
}
