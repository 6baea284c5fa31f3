import type { NextBattle } from './BuffOffer';
import { EndLessTrialCtrl } from './EndLessTrialCtrl';

/** Asks for the next battle of the trial: a run begins, or goes on in its view. */
export function nextStep(buff: number, { heroPos, queenId, isSelectTime }: NextBattle): void {
  const ctrl = EndLessTrialCtrl.ins();
  if (isSelectTime) ctrl.requestEndlessFight(buff, heroPos, queenId);
  else ctrl.restartEndlessFight(buff, heroPos, queenId);
}
