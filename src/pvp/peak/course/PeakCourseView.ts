/*
 * Switches between the course by days and the course as a whole. Only the chosen view exists:
 * showState clears the group and builds a new one, so a switch starts it afresh, without its
 * former tab or scroll place.
 */
import type { Parts } from '../../../engine';
import { full } from '../../../ui/kit/look';
import { PeakTabBase } from '../PeakTabBase';
import { PeakCourseState1View } from './PeakCourseState1View';
import { PeakCourseState2View } from './PeakCourseState2View';

const skin = {
  self: { is: 'Self', ...full },
  grpView: { is: 'Group', ...full },
  btnSwitch: { is: 'InkButton', right: 16, top: 6, width: 84, height: 76 },
} satisfies Parts;

/** The course of the championship: day by day, or as a whole. */
export class PeakCourseView extends PeakTabBase<typeof skin> {
  static override skin: object = skin;
  /**
   * Not reset in onRemoved, so the same view added again shows the course as it was last chosen.
   */
  private isState1 = true;

  override onAdded(): void {
    super.onAdded();
    this.addTouchEvent(this.ui.btnSwitch, () => {
      this.isState1 = !this.isState1;
      this.showState();
    });
    this.showState();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.ui.grpView.clear();
  }

  private showState() {
    const { grpView, btnSwitch } = this.ui;
    btnSwitch.icon = this.isState1 ? 'peak70_png' : 'peak69_png';
    grpView.clear();
    grpView.add(this.isState1 ? new PeakCourseState1View() : new PeakCourseState2View());
  }
}
