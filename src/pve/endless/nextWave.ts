import type { NextBattle } from './BuffOffer';
import { EndLessCampCtrl, NEXT_LAYER } from './EndLessCampCtrl';

/** Asks for the next battle of a camp: a run begins, its next layer, or its next wave. */
export function nextWave(buff: number, { heroPos, queenId, assistId, isSelectTime, otherParam }: NextBattle): void {
  const ctrl = EndLessCampCtrl.ins();
  if (isSelectTime) ctrl.requestEndlessFight(buff, heroPos, queenId, assistId);
  else if (otherParam) ctrl.requestEndlessFight(buff, heroPos, queenId, assistId, NEXT_LAYER);
  else ctrl.restartEndlessFight(buff, heroPos, queenId, assistId);
}
