import type { Point } from '../../engine';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardTip } from '../tips/RewardTip';

/** What a chest holds. */
export class ChestTipView extends RewardTip {
  override open(at: Point, things: readonly PropItemInfo[]): void {
    super.open();
    this.showAt(at, things);
  }
}
