/*
 * Fades seven pieces of the page in while they slide from an offset of 60 to their places. In play
 * each starts 50 after the one before, so the last waits 300 and ends at 560; clear stops them and
 * sets the final look at once.
 */
import { Tween, type Visual } from '../../engine';
import type { EndLessTrialView } from './EndLessTrialView';

const FAR = 60;
const MOVE = 260;
const GAP = 50;

/** Brings the page of the trial in, one piece after the other. */
export class EndlessTrialEffectMgr {
  constructor(private readonly pane: EndLessTrialView) {}

  private get pieces(): readonly Visual[] {
    const { grpHead, grpRank, firReward, rankReward, btnReward, shopBtn, btnFriend } = this.pane.ui;
    return [grpHead, grpRank, firReward, rankReward, btnReward, shopBtn, btnFriend];
  }

  play(): void {
    this.pieces.forEach((piece, i) => {
      // A tween left from an earlier play would pull at the same values, so it is stopped before
      // the start values are set.
      Tween.stop(piece);
      Object.assign(piece, { alpha: 0, offsetY: FAR });
      Tween.of(piece).wait(GAP * i).to({ alpha: 1, offsetY: 0 }, MOVE, 'sineOut');
    });
  }

  clear(): void {
    for (const piece of this.pieces) {
      Tween.stop(piece);
      Object.assign(piece, { alpha: 1, offsetY: 0 });
    }
  }
}
