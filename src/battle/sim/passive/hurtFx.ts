import { Attr } from '../attributes';
import { takeRage } from '../buff/takeRage';
import { type BaseEntity, Hurt } from '../entity/BaseEntity';
import { ack, baseHp, capped, change, deal, lost, maxHp } from './fxTerms';
import type { PassiveFuncs } from './PassSkillFuncX';

/** Effects that hurt. */
export const hurtFx: PassiveFuncs = {
  /** Whoever gave them a buff strikes: [buff, percent of attack, kind that bounds the multiplier, multiplier] */
  10(owner, [, buffId = 0, percent = 0, kind = 0, times = 1], targets) {
    const count = kind ? Math.min(times, owner.buff.getBuffNumByParams(0, kind, 0)) : times;
    for (const one of targets) {
      const giver = one.buff.getBuffOriginerById(buffId);
      if (giver) deal(giver, one, (ack(giver) * percent * count) / 100);
    }
  },

  /** For each buff: [1 the owner's, `Type`, kind, id, percent, cap, 1 of the owner's hit points, most buffs] */
  20(owner, [, whose, type = 0, kind = 0, buffId = 0, percent = 0, cap = 0, base, most = 0], targets) {
    for (const one of targets) {
      const held = (whose === 1 ? owner : one).buff.getBuffNumByParams(type, kind, buffId);
      const each = capped((maxHp(base === 1 ? owner : one) * percent) / 100, ack(owner), cap);
      deal(owner, one, each * (most ? Math.min(held, most) : held));
    }
  },

  /** For each buff that it dispels: [`Type`, , , percent, cap]; below 0 it hurts. */
  21(owner, [, type = 0, , , percent = 0, cap = 0], targets) {
    effectHPByBuff(owner, targets, percent, cap, type);
  },

  /** [percent of attack that they share] */
  26(owner, [, percent = 0], targets) {
    for (const one of targets) deal(owner, one, (ack(owner) * percent) / 100 / targets.length);
  },

  /** [1 of all hit points, 2 of those lacking, else of those left; percent, 1 cap by attack, cap, 1 the target's] */
  34(owner, [, base, percent = 0, capBase, cap = 0, whose], targets) {
    for (const one of targets) {
      const subject = whose === 1 ? one : owner, all = maxHp(subject);
      const whole = base === 1 ? all : base === 2 ? lost(subject, all) : subject.info._com._curHp;
      deal(owner, one, capped((whole * percent) / 100, capBase === 1 ? ack(owner) : maxHp(owner), cap));
    }
  },

  /**
   * Through all shields: [value, cap, 2 by the owner's hit points, 1 as it is, 2 percent of those lacking, 3 of those
   * left, else of all; what the owner gains as attack, chance of half as much again]
   */
  40(owner, [, value = 0, cap = 0, whose, base, gain = 0, chance = 0], targets) {
    for (const one of targets) {
      const subject = whose === 2 ? owner : one, { _curHp: left } = subject.info._com;
      const whole = base === 2 ? lost(subject, baseHp(subject)) : base === 3 ? left : maxHp(subject);
      let damage = base === 1 ? value : (whole * value) / 100;
      if (chance && chance / 100 >= owner.battle.random.next()) damage *= 1.5;
      damage = capped(damage, ack(owner), cap);
      if (damage <= 0) continue;
      one.reduceHP(owner.info, damage, Hurt.PASSIVE, { noShield: true });
      if (gain) owner.info.changeAttribute_fix(Attr.Ack, (damage * gain) / 100);
    }
  },

  /** For each buff of a kind, or each negative effect: [percent, 2 or 3 by kind, kind, most, cap; 3 caps each] */
  52(owner, [, percent = 0, mode, kind = 0, most = 0, cap = 0], targets) {
    for (const one of targets) {
      const { buff } = one, each = (maxHp(one) * percent) / 100, held = buff.getBuffNumByParams(0, kind, 0);
      if (mode === 2) deal(owner, one, capped(each * (most ? Math.min(held, most) : held), ack(owner), cap));
      else if (mode === 3) deal(owner, one, Math.min(each, (ack(owner) * cap) / 100) * held);
      else deal(owner, one, each * buff.getNegativeBuffCnt());
    }
  },

  /** Takes rage, and hurts who lacks it: [2 for himself, rage, 1 by the target's hit points, percent, cap] */
  61(owner, [, mode, rage = 0, whose, percent = 0, cap = 0], targets) {
    for (const one of targets) {
      const { _curRage: had } = one.info._com, taken = Math.min(rage, had);
      takeRage(one, taken, owner);
      if (mode === 2) owner.onRageChange(taken);
      if (rage > had) deal(owner, one, capped((maxHp(whose === 1 ? one : owner) * percent) / 100, ack(owner), cap));
    }
  },

  /** What their buffs would do in their whole time: [percent, cap, 1 these kinds, 2 these ids, else all; which …] */
  79(owner, [, percent = 0, cap = 0, mode = 0, ...list], targets) {
    for (const one of targets) {
      const damage = capped((one.buff.caclIntervalBuffHurt(mode, list) * percent) / 100, ack(owner), cap);
      if (damage > 0) one.reduceHP(owner.info, damage, Hurt.PASSIVE);
    }
  },
};

/** Dispels all buffs of a `Type`; each id heals so many percent of the hit points, or hurts below 0. */
function effectHPByBuff(owner: BaseEntity, targets: readonly BaseEntity[], percent: number, cap: number, type: number) {
  const most = cap ? (ack(owner) * cap) / 100 : Infinity;
  for (const one of targets) {
    const gone = one.buff.disperseBuffByType(type), amount = (maxHp(one) * percent * gone) / 100;
    change(owner, one, Math.sign(amount) * Math.min(Math.abs(amount), most));
  }
}
