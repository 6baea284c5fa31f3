import type { HeroData } from '../../../../build/types/tables';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post } from '../../../framework/event/marks';
import { HeroModel } from '../../HeroModel';

/** Knows which heroes the player has, or once had. */
export class HeroIllustrationModel extends BaseModel {
  /** By their numbers. */
  heroRareInfo: Record<number, true> = {};
  /** The numbers that the handbook walks through. */
  viewAllHero: number[] = [];
  /** The hero that it shows. */
  currentCnf: HeroData | null = null;

  isHasHero(heroNo: number): boolean {
    return heroNo in this.heroRareInfo || HeroModel.ins().getHeroAry(heroNo).length > 0;
  }

  setKnown(heroNos: readonly number[] = []): void {
    this.heroRareInfo = Object.fromEntries(heroNos.map((no) => [no, true] as const));
    this.postslot();
    this.postHeroIllustrationUpdate();
  }

  @post postslot() {}
  @post postHeroIllustrationUpdate() {}

  /** The drawing of a story begins (0) or ends (1) to fill the screen. */
  @post
  postHeroStoryPreview(isOver: 0 | 1) {
    return isOver;
  }
}
