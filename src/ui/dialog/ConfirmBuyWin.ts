import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmWin } from './ConfirmWin';

/** Asks whether to buy something. */
export class ConfirmBuyWin extends ConfirmWin {
  static override show(options: ConfirmOptions): void {
    Vopen('ConfirmBuyWin', options);
  }

  protected override usualLabels(): readonly string[] {
    return [Lang.CANCEL, Lang.BUY];
  }
}
