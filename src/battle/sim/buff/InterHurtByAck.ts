import { Attr } from '../attributes';
import { BaseInterHuam } from './BaseInterHuam';

/** Damage by the giver's attack, whatever the defence: [interval, percent]. */
export class InterHurtByAck extends BaseInterHuam {
  override init(): boolean {
    const { fx } = this.row;
    if (fx.length !== 3) return false;
    return this.setTick(fx[1]!, this._originer.info.getAttribute_f(Attr.Ack) * fx[2]! * 0.01);
  }
}
