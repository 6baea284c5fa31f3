import { WelfareIconBtn } from './WelfareIconBtn';

/** Among its pages are the monthly cards. */
export class WelfareIconBtn1 extends WelfareIconBtn {
  static override readonly kind = 1;

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRP, 'MonthlyCardModel.postTotal');
  }
}
