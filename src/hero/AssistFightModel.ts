import { BaseModel } from '../framework/event/BaseModel';
import { post, postRedPoint } from '../framework/event/marks';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { Func } from '../gate/Func';
import type { HeroItemInfo } from '../records/HeroItemInfo';

/** The place for an assist in line-ups. */
export class AssistFightModel extends BaseModel {
  /** Is the place open to the player? */
  isUnlocked = false;

  /** May its window open? `opening` tells the player why not. */
  canUnlock(opening = true): boolean {
    return ActivateUtils.checkIsOpen(Func.ASSIST, opening);
  }

  setUnlocked(isUnlocked: boolean): void {
    const isNew = isUnlocked && !this.isUnlocked;
    this.isUnlocked = isUnlocked;
    this.postCanOpen();
    if (isNew) this.postUnlock();
  }

  /** The place waits to be opened. */
  @postRedPoint(1)
  postCanOpen() {
    return !this.isUnlocked && this.canUnlock(false);
  }

  /** Takes a hero off the place in the line-up that is on the screen. */
  @post
  postArrayOffHero(heroItem: HeroItemInfo, fightType: number) {
    return { heroItem, fightType };
  }

  @post
  postUnlock() {}
}
