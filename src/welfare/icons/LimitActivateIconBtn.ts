import { WelfareIconBtn } from './WelfareIconBtn';

/** Activities that run for some days. */
export class LimitActivateIconBtn extends WelfareIconBtn {
  static override readonly kind = 7;

  protected override addEvents(): void {
    super.addEvents();
    this.hear('LimitActivateModel', 'LIMIT_ACTIVE_UPDATE');
  }
}
