/*
 * Adds the investments to the red point of the pages of kind 2, and listens for the news that can
 * change it.
 */
import { InvestHelp } from '../invest/InvestHelp';
import { WelfareIconBtn } from './WelfareIconBtn';

/** Among its pages are the investments. */
export class WelfareIconBtn2 extends WelfareIconBtn {
  static override readonly kind = 2;

  override get isShowRP(): boolean {
    return super.isShowRP || InvestHelp.isShowRP();
  }

  protected override addEvents(): void {
    super.addEvents();
    this.hear('PassinvestModel', 'MAINUIBACK', 'GET_ALL_INVEST');
  }
}
