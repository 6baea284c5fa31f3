import { Lang } from '../../framework/config/Lang';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmWin } from './ConfirmWin';

/** A question whose answer can be kept; `cbFun` also hears whether it is. */
export class ConfirmCheckWin1 extends ConfirmWin {
  protected override showBody(options: ConfirmOptions): void {
    super.showBody(options);
    this.showTick(true, Lang.KEEP_ANSWER);
  }
}
