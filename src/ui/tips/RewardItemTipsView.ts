/*
 * Opens the window first, then hands the rewards and the tapped point to `showAt`, which fills and
 * places the card.
 */
import type { Point } from '../../engine';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardTip } from './RewardTip';

/** What can be won, beside the finger. */
export class RewardItemTipsView extends RewardTip {
  override open(_type: number, at: Point, rewards: readonly PropItemInfo[], _title?: string, _place?: number): void {
    super.open();
    this.showAt(at, rewards);
  }
}
