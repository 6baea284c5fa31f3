/*
 * Keeps isShowRP true while the first payment has a reward to collect or the base class wants it,
 * and refreshes after postUpdateInfo.
 */
import { call } from '../../framework/event/features';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** What the first payment brings. */
export class ActFirstPayIconBtn extends CommonIconBtn {
  override get isShowRP(): boolean {
    return super.isShowRP || !!call('ActFirstPayModel.hasAnyRewardCanGet');
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRP, 'ActFirstPayModel.postUpdateInfo');
  }
}
