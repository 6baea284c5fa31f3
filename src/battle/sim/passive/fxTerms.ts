import { Attr } from '../attributes';
import { type BaseEntity, Hurt } from '../entity/BaseEntity';

// What the effects of passives have in common. Amounts are divided by 100 last, so that whole ones stay whole: damage
// and heals are rounded away from 0.

const alive = ({ info }: BaseEntity) => !info._isDied;

/** Those alive of his side, himself too, and of the other one. */
export const allies = ({ battle, info }: BaseEntity) => battle.entityMgr.getOneSide(info._isMonster).filter(alive);
export const others = ({ battle, info }: BaseEntity) => battle.entityMgr.getOneSide(!info._isMonster).filter(alive);

/** An attribute as tables give it, or as the formulas last worked it out. */
export const baseHp = ({ info }: BaseEntity) => info.getAttribute(Attr.MaxHp);
export const maxHp = ({ info }: BaseEntity) => info.getAttribute_f(Attr.MaxHp);
export const baseAck = ({ info }: BaseEntity) => info.getAttribute(Attr.Ack);
export const ack = ({ info }: BaseEntity) => info.getAttribute_f(Attr.Ack);

/** What he lacks of so many hit points. */
export const lost = ({ info }: BaseEntity, whole: number) => Math.max(0, whole - info._com._curHp);

/** An amount, at most so many percent of a whole; 0 percent is no limit. */
export const capped = (amount: number, whole: number, percent: number) => {
  return percent ? Math.min(amount, (whole * percent) / 100) : amount;
};

export function heal(owner: BaseEntity, one: BaseEntity, amount: number): void {
  if (amount > 0) one.onHealEx(owner.info, amount);
}

/** Damage that the target's friends may share. */
export function deal(attacker: BaseEntity, one: BaseEntity, damage: number): void {
  if (damage > 0) one.reduceHPWithShare(attacker.info, damage, Hurt.PASSIVE);
}

/** Heals, or hurts where the amount is below 0. */
export function change(owner: BaseEntity, one: BaseEntity, amount: number): void {
  heal(owner, one, amount);
  deal(owner, one, -amount);
}

/** Gives a buff so often; most take a number along. */
export function give(owner: BaseEntity, one: BaseEntity, buffId: number, times = 1, param?: number): void {
  for (let i = 0; i < times; i++) one.buff.addBuff(owner, buffId, false, param === undefined ? [] : [param]);
}

/** Fills the shield that his attributes give him, as far as they allow. */
export function addShield({ info }: BaseEntity, amount: number): void {
  const { _curHp: hp, _lShieldHp: shield } = info._com;
  info.setHP(hp, Math.max(0, Math.min(shield + amount, info.getAttribute_f(Attr.Shield))));
}
