import { Attr } from '../attributes';
import { Hurt } from '../entity/BaseEntity';
import { SkillType } from '../entity/EntityInfo';
import { BaseBuff } from './BaseBuff';

/** All skills but normal attacks. 1 to 3 are one skill type, anything else is all. */
const SKILLS = 4;

/**
 * Stores the damage of skills on its owner and bursts when it leaves: [percent, which skills, then all or none of: cap
 * in percent of the giver's attack, and for a burst before its time percent of the owner's hit points, of that attack].
 */
export class SkillHurtBuff extends BaseBuff {
  private stored = 0;
  /** 0 without a cap. */
  private most = 0;

  override init(): boolean {
    const { fx } = this.row;
    if (fx.length > 5) this.most = this.ofAck(fx[3]!);
    return true;
  }

  private ofAck(percent: number) {
    return this._originer.info.getAttribute_f(Attr.Ack) * percent * 0.01;
  }

  override saveHurt(damage: number, skillType: number): void {
    const which = this.row.fx[2] ?? 0;
    if (which === SKILLS ? skillType === SkillType.NORMAL : which >= 1 && which <= 3 && which !== skillType) return;
    this.stored += damage;
  }

  override isFinish(): boolean {
    return this.most > 0 && this.hurt >= this.most;
  }

  private get hurt() {
    return this.stored * (this.row.fx[1] ?? 0) * 0.01;
  }

  override stop(): void {
    const { row: { fx }, _owner: owner, _originer: { info }, most } = this;
    if (!owner.battle.isFinish) {
      owner.reduceHP(info, most ? Math.min(this.hurt, most) : this.hurt, Hurt.BUFF);
      if (!this._normalEnd && fx.length > 5) {
        const ofOwner = owner.info.getAttribute_f(Attr.MaxHp) * fx[4]! * 0.01;
        owner.reduceHP(info, Math.min(ofOwner, this.ofAck(fx[5]!)), Hurt.BUFF);
      }
    }
    super.stop();
  }
}
