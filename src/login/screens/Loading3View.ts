/*
 * Fills the bar by time alone, not by anything loaded: once the background has faded in, a frame
 * timer adds up the elapsed time and removes itself at the end.
 */
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { StringUtils } from '../../framework/util/StringUtils';
import { LoadingScreen } from './LoadingScreen';

const TIME = 1000;

/** Covers the way from a casual game into this one. */
export class Loading3View extends LoadingScreen {
  private passed = 0;

  override open(): void {
    super.open();
    this.progress = this.passed = 0;
    void this.bringBackground().then(() => TimerMgr.ins().doFrame(1, 0, this.fill, this));
  }

  protected override describe(percent: number): string {
    return StringUtils.format(Lang.LOADING_TIP_2, `${percent}%`);
  }

  private fill(elapsed: number) {
    // Capped, so that the equality test below is sure to be met: 990 plus 16 gives 1000, not 1006.
    this.passed = Math.min(TIME, this.passed + elapsed);
    this.progress = (this.passed / TIME) * 100;
    if (this.passed === TIME) TimerMgr.ins().remove(this.fill, this);
  }
}
