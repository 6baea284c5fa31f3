import { BaseBuff } from './BaseBuff';

/** Refuses losses of rage: [1 for only one, a buff for its owner when it ends without having served]. */
export class AvoidSubRageBuff extends BaseBuff {
  private isUsed = false;

  override earlyTerminate(): void {
    this.isUsed = true;
  }

  override stop(): void {
    const { _owner: owner, row: { fx } } = this;
    if (fx[2] && !this.isUsed) owner.buff.addBuff(owner, fx[2]);
    super.stop();
  }
}
