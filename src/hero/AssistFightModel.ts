import { BaseModel } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';
import type { HeroItemInfo } from '../records/HeroItemInfo';

/** The place for an assist in line-ups. */
export class AssistFightModel extends BaseModel {
  /** Is the place open to the player? */
  readonly isUnlocked: boolean = false;

  /** May its window open? */
  canUnlock(_opening = true): boolean {
    return this.isUnlocked;
  }

  /** Takes a hero off the place in the line-up that is on the screen. */
  @post
  postArrayOffHero(heroItem: HeroItemInfo, fightType: number) {
    return { heroItem, fightType };
  }

  @post
  postUnlock() {}
}
