import { Float } from '../BattlePort';
import { floatChange } from './floatChange';
import { Fx } from './fxTypes';
import { HeldBuff } from './HeldBuff';

/** Its owner sleeps until the last one has left, and defends himself otherwise: [percent of defence]. */
export class SleepBuff extends HeldBuff {
  override init(): boolean {
    const { _owner: owner, row: { fx: [, defence] } } = this;
    if (owner.info._isDied) return false;
    if (defence) floatChange(Float.DEFENCE, owner, defence);
    return super.init();
  }

  protected override change(by: 1 | -1): void {
    const { _owner: owner, row: { fx: [, defence = 0] } } = this, { info } = owner;
    info.changeBuffData(Fx.SLEEP, by * defence);
    info._sleepBuffCnt += by;
    if (by > 0 || info._sleepBuffCnt <= 0) owner.setSleepState(by > 0);
  }
}
