import { BaseBuff } from './BaseBuff';
import { takeRage } from './takeRage';

/**
 * When it leaves it takes rage and gives a buff, or rewards its giver for the death of its owner: [rage, buff, rage for
 * the giver].
 */
export class RemoveIsDieBuff extends BaseBuff {
  override stop(): void {
    const { row: { fx: [, loss = 0, buffId, gain = 0] }, _owner: owner, _originer: originer } = this;
    if (owner.info._isDied) originer.onRageChange(gain);
    else {
      takeRage(owner, loss, owner);
      if (buffId) owner.buff.addBuff(originer, buffId);
    }
    super.stop();
  }
}
