import { Lang } from '../../framework/config/Lang';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmWin } from './ConfirmWin';

/** A question whose answer can be kept; `cbFun` also hears whether it is. */
export class ConfirmCheckWin1 extends ConfirmWin {
  override open(options: ConfirmOptions): void {
    super.open(options);
    this.showTick(true, Lang.KEEP_ANSWER);
  }
}
