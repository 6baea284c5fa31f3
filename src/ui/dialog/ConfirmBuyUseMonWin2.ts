import { ConfirmBuyUseMonWin } from './ConfirmBuyUseMonWin';

/** The same for two costs. */
export class ConfirmBuyUseMonWin2 extends ConfirmBuyUseMonWin {}
