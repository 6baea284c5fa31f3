import { Attr } from '../attributes';
import { HeldBuff } from './HeldBuff';

const OWNER = 1;

/** Turns damage into healing, so much in all; its owner loses no hit points: [whose attack, percent]. */
export class Hurt2HealBuff extends HeldBuff {
  private left = 0;

  override init(): boolean {
    const { row: { fx: [, whose, percent = 0] }, _owner: owner, _originer: originer } = this;
    const { info } = whose === OWNER ? owner : originer;
    this.left = Math.floor(info.getAttribute(Attr.Ack) * percent * 0.01);
    return super.init();
  }

  protected override change(by: 1 | -1): void {
    this._owner.info._buff64Cnt += by;
  }

  override touchBuff64(loss: number): number {
    const { _owner: owner } = this, taken = Math.min(loss, this.left);
    this.left -= taken;
    if (taken > 0) owner.onHealEx(owner.info, taken);
    return loss - taken;
  }
}
