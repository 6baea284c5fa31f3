/*
 * Adds a second way out to the reward window: a button that closes it and then runs the callback
 * given to `open`. Without a callback the button is hidden and takes no room.
 */
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import type { RewardOptions } from './CommonRewardView';
import { RewardView } from './RewardView';

/** Shows what was drawn, with a button to draw again. */
export class RewardView3 extends RewardView {
  private again: (() => void) | null = null;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnAgain, () => {
      // Read before closing and called last, so a callback that opens this window again meets one
      // that is already closed.
      const { again } = this;
      this.effect4List.endPlayEffect();
      this.closeSelf();
      again?.();
    });
  }

  override open(options?: RewardOptions, again?: () => void, label = ''): void {
    super.open(options);
    this.again = again ?? null;
    this.ui.btnAgain.label = label;
    DisplayUtils.setVisibleAndLayout(this.ui.btnAgain, !!again);
  }
}
