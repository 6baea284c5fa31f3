import { Vopen } from '../../framework/view/ViewMgr';
import { BattleCurtain } from './BattleCurtain';

/** The outcome would flash by otherwise. */
const LEAST = 1.2;
const MOST = 8;

/** The curtain before the outcome of a battle that the player skips. */
export class InBattleWin extends BattleCurtain {
  override open(_kind?: number): void {
    super.open();
    this.shut(LEAST, MOST);
  }

  static show(kind?: number): void {
    Vopen(InBattleWin, kind);
  }

  /** Calls when it ends; at once where there is none. */
  static whenOver(then: () => unknown): void {
    const curtain = this.ins();
    if (curtain) curtain.setCallback(then);
    else then();
  }

  static hide(): void {
    this.ins()?.lift();
  }
}
