import { Lang } from '../../framework/config/Lang';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmWin } from './ConfirmWin';

/** Asks whether to buy something. */
export class ConfirmBuyWin extends ConfirmWin {
  static override show(options: ConfirmOptions): void {
    ConfirmWin.ask('ConfirmBuyWin', options);
  }

  protected override usualLabels(): readonly string[] {
    return [Lang.CANCEL, Lang.BUY];
  }
}
