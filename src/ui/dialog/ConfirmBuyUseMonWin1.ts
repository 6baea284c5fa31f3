import { type BuyOptions, ConfirmBuyUseMonWin } from './ConfirmBuyUseMonWin';

/** The same for what is changed rather than bought. */
export class ConfirmBuyUseMonWin1 extends ConfirmBuyUseMonWin {
  static override show(options: BuyOptions): void {
    ConfirmBuyUseMonWin1.ask('ConfirmBuyUseMonWin1', options);
  }
}
