import { Vopen } from '../../framework/view/ViewMgr';
import { BattleCurtain } from './BattleCurtain';

const LEAST = 0.5;

/** The curtain before the outcome of a battle that the player skips. */
export class InBattleWin extends BattleCurtain {
  override open(most = 8): void {
    super.open();
    this.shut(LEAST, most);
  }

  /** Shuts it for so many seconds at most. */
  static show(most?: number): void {
    Vopen(InBattleWin, most);
  }

  static hide(): void {
    this.ins()?.lift();
  }
}
