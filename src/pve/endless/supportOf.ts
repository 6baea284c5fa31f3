import { EndLessCampCtrl } from './EndLessCampCtrl';
import { EndLessTrialCtrl } from './EndLessTrialCtrl';
import { EndLessTrialFriendView } from './EndLessTrialFriendView';

const TRIAL = 1;

/** Whom the open window of support heroes asks: it serves both modes. */
export const supportOf = (viewType = EndLessTrialFriendView.viewType): EndLessTrialCtrl | EndLessCampCtrl =>
  viewType === TRIAL ? EndLessTrialCtrl.ins() : EndLessCampCtrl.ins();
