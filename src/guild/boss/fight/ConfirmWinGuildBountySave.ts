import type { ConfirmOptions } from '../../../ui/dialog/ConfirmOptions';
import { ConfirmWin } from '../../../ui/dialog/ConfirmWin';

/** Asks whether an attempt at the boss of a guild shall count. */
export class ConfirmWinGuildBountySave extends ConfirmWin {
  static override readonly openLevel = 3;

  static override show(options: ConfirmOptions): void {
    ConfirmWin.ask('ConfirmWinGuildBountySave', options);
  }
}
