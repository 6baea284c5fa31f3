import { call } from '../../framework/event/features';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** Leads to the gifts of a new player's first days, and is red while one of them waits. */
export class SignInGiftIconBtn extends CommonIconBtn {
  override get isShowRP(): boolean {
    return super.isShowRP || !!call('SignInGiftModel.canTake');
  }

  protected override addEvents(): void {
    super.addEvents();
    this.hear('SignInGiftModel', 'update_gift_info');
  }
}
