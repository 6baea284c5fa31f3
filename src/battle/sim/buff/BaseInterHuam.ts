import { Hurt } from '../entity/BaseEntity';
import { Var } from '../passive/PassiveVar';
import { Trigger } from '../passive/triggers';
import { IntervalBuff } from './IntervalBuff';

/** Damage at intervals. Its kinds know how much; by itself it does none. */
export class BaseInterHuam extends IntervalBuff {
  protected override _halfArenaX = this.params[0];

  override trigger(amount: number): void {
    const { _owner: owner, _originer: originer, row } = this, { info } = owner;
    if (!this.checkHalfArena()) return;
    owner.triggerPassive(Trigger.INTERVAL_HURT, { kind: row.conf.Kind ?? 0, buffId: row.id });
    const more = info.getPassiveVar(Var.INTERVAL_HURT).v0 ?? 0;
    info.clearPassiveVar(Var.INTERVAL_HURT);
    owner.reduceHP(originer.info, amount * (1 + 0.01 * more), Hurt.BUFF, { isInterval: true });
  }
}
