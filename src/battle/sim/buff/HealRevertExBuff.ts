import { Float } from '../BattlePort';
import { BaseBuff } from './BaseBuff';
import { floatChange } from './floatChange';

/** Changes the heals on its owner, on his side of a line: [percent, how many; 0 all]. */
export class HealRevertExBuff extends BaseBuff {
  protected override _halfArenaX = this.params[0];
  private count = 0;

  override init(): boolean {
    if (this.checkHalfArena()) floatChange(Float.HEAL, this._owner, this.row.fx[1] ?? 0);
    return true;
  }

  override getBuff60Val(amount: number, isInterval: boolean): number {
    const [, percent = 0, most = 0] = this.row.fx, { _releationPassive: passive } = this;
    if (!this.checkHalfArena()) return 0;
    if (percent < 0 && passive && passive.setPassDataHeal(amount * -percent * 0.01) <= 0) {
      this.removeSelf();
      return 0;
    }
    if (most > 0) {
      // Heals at intervals neither count nor change.
      if (isInterval) return 0;
      if (++this.count >= most) this.removeSelf();
    }
    return percent;
  }
}
