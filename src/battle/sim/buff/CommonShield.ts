import { Attr } from '../attributes';
import type { EntityInfo } from '../entity/EntityInfo';
import { Stat } from '../FightStat';
import { BaseBuff } from './BaseBuff';

/** How its strength is found. In all other modes whoever adds it says how strong it is. */
const BY_ACK = 1;
const BY_HP = 2;
/** As whoever adds it says, else by the giver; and what strengthens shields counts. */
const HEALING = 4;
/** The third argument, by mode. */
const OWNER = 2;
const MAX_HP = 2;

/**
 * Absorbs damage until it is spent: [percent, mode, whose or which, then as wished the chance and id of a buff for
 * who breaks it, and a cap in percent of the giver's attack].
 */
export class CommonShield extends BaseBuff {
  /** What is left. */
  _hp = 0;

  override init(): boolean {
    const { fx } = this.row, cap = fx[6];
    this._hp = this.strength();
    if (cap !== undefined) this._hp = Math.min(this._hp, this._originer.info.getAttribute(Attr.Ack) * cap * 0.01);
    return true;
  }

  private strength(): number {
    const [, percent = 0, mode, base] = this.row.fx, given = this.params[0] ?? 0;
    const { _originer: { info: originer }, _owner: { info: owner } } = this;
    if (mode === BY_ACK || mode === BY_HP) {
      const info = base === OWNER ? owner : originer;
      return info.getAttribute(mode === BY_HP ? Attr.MaxHp : Attr.Ack) * percent * 0.01;
    }
    if (mode !== HEALING) return given;
    const amount = given || originer.getAttribute(base === MAX_HP ? Attr.MaxHp : Attr.Ack) * percent * 0.01;
    const power = Math.max(0, 1 + 0.0001 * originer.getAttribute_use(Attr.ShieldHeal));
    return amount * power * Math.max(0, 1 + 0.0001 * owner.getAttribute_use(Attr.ShieldBeHeal));
  }

  override onDamange(damage: number, attacker: EntityInfo): number {
    const { _owner: owner, _originer: originer } = this, rest = damage - this._hp;
    const absorbed = Math.floor(Math.min(this._hp, damage));
    owner.battle.stat.statistics(absorbed, Stat.HEAL, originer.info._objectId);
    this._hp -= damage;
    if (this._hp <= 0) {
      this.removeSelf();
      this.onBreak(attacker);
    }
    return rest;
  }

  private onBreak(attacker: EntityInfo) {
    const [, , , , chance, buffId] = this.row.fx, { _owner: owner } = this;
    if (!chance || !buffId || attacker._isElf || attacker._isMagic) return;
    if (chance >= 100 * owner.battle.random.next()) attacker._owner.buff.addBuff(owner, buffId);
  }
}
