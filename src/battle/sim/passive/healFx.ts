import { Attr } from '../attributes';
import type { BaseEntity } from '../entity/BaseEntity';
import { ack, allies, baseAck, baseHp, capped, change, deal, heal, lost, maxHp, others } from './fxTerms';
import type { PassiveFuncs } from './PassSkillFuncX';

/** Effects that heal. */
export const healFx: PassiveFuncs = {
  /** [per ten thousand of what they lack, cap in percent of attack] */
  3(owner, [, rate = 0, cap = 0], targets) {
    for (const one of targets) heal(owner, one, capped((lost(one, baseHp(one)) * rate) / 10000, ack(owner), cap));
  },

  /** [per ten thousand of their own hit points, cap]; with a third argument percent of the owner's */
  4(owner, fx, targets) {
    const [, rate = 0, cap = 0] = fx;
    for (const one of targets) {
      const amount = fx.length > 3 ? (baseHp(owner) * rate) / 100 : (baseHp(one) * rate) / 10000;
      heal(owner, one, capped(amount, baseAck(owner), cap));
    }
  },

  /** [per ten thousand of attack, 2 the owner's] */
  27(owner, [, rate = 0, whose], targets) {
    for (const one of targets) heal(owner, one, (baseAck(whose === 2 ? owner : one) * rate) / 10000);
  },

  /** The giver of the buff that the passive depends on heals: [1 attack, else hit points; per ten thousand] */
  35(owner, [, base, rate = 0], targets, { row: { conditions: [first] } }) {
    const giver = first?.no === 1 && owner.buff.getBuffOriginerById(first.list[0]!);
    if (!giver) return;
    const amount = ((base === 1 ? baseAck(giver) : baseHp(giver)) * rate) / 10000;
    for (const one of targets) heal(giver, one, amount);
  },

  /** For each who has a buff: [1 own side, buff, 1 attack, else hit points; percent, cap] */
  41(owner, [, side, buffId = 0, base, percent = 0, cap = 0], targets) {
    const all = side === 1 ? allies(owner) : others(owner);
    const count = all.filter(({ info, buff }) => info._twinSign !== 2 && buff.isExistBuffById(buffId)).length;
    const amount = ((base === 1 ? ack(owner) : maxHp(owner)) * percent * count) / 100;
    for (const one of targets) heal(owner, one, Math.min(amount, (ack(owner) * cap) / 100));
  },

  /** [percent of attack, percent of their hit points]: below 0 it hurts. */
  56(owner, [, ofAck = 0, ofHp = 0], targets) {
    for (const one of targets) change(owner, one, (ack(owner) * ofAck + maxHp(one) * ofHp) / 100);
  },

  /** More for each buff on the other side: [1 id, 2 kind; which, percent, percent for each, most, base, cap] */
  62(owner, [, mode, which = 0, percent = 0, perBuff = 0, most = 0, base, cap = 0], targets) {
    let count = 0;
    for (const { buff } of others(owner)) {
      if (mode === 1) count += buff.getBuffNumByID(which);
      else if (mode === 2) count += buff.getBuffNumByParams(0, which, 0);
    }
    const whole = base === 1 ? ack(owner) : base === 2 ? baseHp(owner) : base === 3 ? lost(owner, baseHp(owner)) : 0;
    const amount = capped((whole * (percent + perBuff * Math.min(count, most))) / 100, ack(owner), cap);
    for (const one of targets) heal(owner, one, amount);
  },

  /** Drains: [percent, 2 of what they lack, 3 of what they have, else of all; cap of the sum, 1 he may die of it] */
  80(owner, [, percent = 0, base, cap = 0, isMortal], targets) {
    const most = cap ? (ack(owner) * cap) / 100 : Infinity;
    let total = 0;
    for (const one of targets) {
      const whole = base === 2 ? lost(one, baseHp(one)) : base === 3 ? one.info._com._curHp : maxHp(one);
      const damage = Math.min((whole * percent) / 100, Math.max(0, most - total));
      total += damage;
      deal(owner, one, damage);
    }
    if (isMortal !== 1) rescue(owner);
    owner.onHeal(owner.info, total);
  },
};

/** Leaves him one hit point. Whose death has played out needs a revival. */
function rescue({ info, battle }: BaseEntity) {
  const { _curHp: hp, _lShieldHp: shield } = info._com;
  const isDead = battle.entityMgr.getDierByObjId(info._objectId);
  if (hp <= 0 && !isDead && info.getAttribute(Attr.MaxHp)) info.setHP(1, shield);
}
