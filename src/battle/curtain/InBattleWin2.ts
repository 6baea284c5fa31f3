import { Vopen } from '../../framework/view/ViewMgr';
import { BattleCurtain } from './BattleCurtain';

/** The curtain before a battle that the server starts or has fought. */
export class InBattleWin2 extends BattleCurtain {
  override open(least = 0.5, most = 8): void {
    super.open();
    this.shut(least, most);
  }

  /** Shuts it for so many seconds at least, and at most. */
  static show(least?: number, most?: number): void {
    Vopen(InBattleWin2, least, most);
  }

  static show1(least?: number, most?: number): void {
    this.show(least, most);
  }

  static show2(least?: number, most?: number): void {
    this.show(least, most);
  }

  /** Calls when it ends; at once where there is none. */
  static setCB(then: () => unknown): void {
    const curtain = this.ins();
    if (curtain) curtain.setCallback(then);
    else then();
  }

  static hide(): void {
    this.ins()?.lift();
  }
}
