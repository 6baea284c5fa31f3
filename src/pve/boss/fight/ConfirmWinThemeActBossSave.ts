import type { ConfirmOptions } from '../../../ui/dialog/ConfirmOptions';
import { ConfirmWin } from '../../../ui/dialog/ConfirmWin';

/** Asks whether an attempt at the boss of the dreamland shall count. */
export class ConfirmWinThemeActBossSave extends ConfirmWin {
  static override readonly openLevel = 3;

  static override show(options: ConfirmOptions): void {
    ConfirmWin.ask('ConfirmWinThemeActBossSave', options);
  }
}
