import type { BaseModel } from '../../framework/event/BaseModel';
import { EndLessCampCtrl } from './EndLessCampCtrl';
import { EndLessTrialCtrl } from './EndLessTrialCtrl';
import { EndLessTrialFriendView } from './EndLessTrialFriendView';

const TRIAL = 1;

/** Who lends heroes to friends, and borrows theirs. */
export interface SupportCtrl {
  getModel(): BaseModel & { readonly allInfo: { readonly aideHero?: number | undefined } };
  reqFriHero(cursor: number, count: number): void;
  sendChooseFriHero(owner: number, heroId: number): void;
  lookFriHeroInfo(owner: number, heroId: number): void;
  sendChangeHero(heroId: number): void;
}

/** Whom the open window of support heroes asks: it serves both modes. */
export const supportOf = (viewType = EndLessTrialFriendView.viewType): EndLessTrialCtrl | EndLessCampCtrl =>
  viewType === TRIAL ? EndLessTrialCtrl.ins() : EndLessCampCtrl.ins();
