import type { BuyOptions } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { ConfirmBuyUseMonWin2 } from '../../ui/dialog/ConfirmBuyUseMonWin2';

const BUY = 1;

/** Sells cards one after another: it stays while the player buys. */
export class LuckBagConfirmBuyWin extends ConfirmBuyUseMonWin2 {
  static override show(options: BuyOptions): void {
    LuckBagConfirmBuyWin.ask('LuckBagConfirmBuyWin', options);
  }

  protected override staysOpen(button: number): boolean {
    return button === BUY;
  }
}
