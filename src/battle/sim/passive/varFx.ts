import type { BaseEntity } from '../entity/BaseEntity';
import { ack } from './fxTerms';
import type { PassiveFunc, PassiveFuncs } from './PassSkillFuncX';

/** Leaves a value for each target, made from the one before. What reads them may still hold the old map. */
function each(owner: BaseEntity, n: number, targets: readonly BaseEntity[], next: (old: number) => number) {
  const record = owner.info.getPassiveVar(n), v2 = new Map(record.v2);
  for (const { info: { _objectId: id } } of targets) v2.set(id, next(v2.get(id) ?? 0));
  owner.info.setPassiveVar(n, { ...record, v2 });
}

/** [more for each of them] */
const adds = (n: number): PassiveFunc => (owner, [, value = 0], targets) => {
  each(owner, n, targets, (old) => old + value);
};

/** [a value for each of them] */
const sets = (n: number): PassiveFunc => (owner, [, value = 0], targets) => each(owner, n, targets, () => value);

function addV0({ info }: BaseEntity, n: number, value: number) {
  const record = info.getPassiveVar(n);
  info.setPassiveVar(n, { ...record, v0: (record.v0 ?? 0) + value });
}

/** Effects that leave a value on their owner, under their own number, for a later hit, heal or buff. */
export const varFx: PassiveFuncs = {
  // Percent of damage, life stolen, defence ignored, damage in this cast, crit chance; then splash and the least crit.
  1: adds(1),
  17: adds(17),
  33: adds(33),
  42: adds(42),
  58: adds(58),
  23: sets(23),
  77: sets(77),

  /** Links them to the next hit on him: [percent, cap] */
  2({ info }, [, share = 0, cap = 0], targets) {
    info.setPassiveVar(2, { v3: new Map(targets.map((one) => [one.info._objectId, [share, cap] as const])) });
  },

  /** [percent of the next damage at an interval] */
  11({ info }, [, v0 = 0]) {
    info.setPassiveVar(11, { v0 });
  },

  /** More damage: [kind, amount, 1 cap by attack, cap, 2 by his own hit points] */
  14({ info }, [, ...values], targets) {
    const v4 = new Map(info.getPassiveVar(14).v4);
    for (const { info: { _objectId: id } } of targets) v4.set(id, [...(v4.get(id) ?? []), values]);
    info.setPassiveVar(14, { v4 });
  },

  /** [buff that comes with the next one] */
  15({ info }, [, buffId = 0]) {
    info.setPassiveVar(15, { v1: [...(info.getPassiveVar(15).v1 ?? []), buffId] });
  },

  /** [buff, percent of damage for each stack] */
  19(owner, [, buffId = 0, percent = 0], targets) {
    const more = percent * owner.buff.getBuffNumByID(buffId);
    each(owner, 19, targets, (old) => old + more);
  },

  /** Against those with a buff: [`Type`, kind, id, percent of crit chance] */
  31(owner, [, type = 0, kind = 0, buffId = 0, percent = 0], targets) {
    each(owner, 31, targets.filter(({ buff }) => buff.getBuffNumByParams(type, kind, buffId) > 0), () => percent);
  },

  /** [percent of healing]: each time more, for those whom it reaches then. */
  46(owner, [, percent = 0], targets) {
    addV0(owner, 46, percent);
    const { v0 = 0 } = owner.info.getPassiveVar(46);
    each(owner, 46, targets, () => v0);
  },

  /** [percent of critical damage of rage skills] */
  48(owner, [, percent = 0]) {
    addV0(owner, 48, percent);
  },

  /** [crit damage, buff whose stacks multiply it] */
  59(owner, fx, targets) {
    const [, value = 0, buffId = 0] = fx, times = fx.length > 2 ? owner.buff.getBuffNumByID(buffId) : 1;
    if (times) each(owner, 59, targets, (old) => old + value * times);
  },

  /** [percent of damage with one target, with two, …] */
  66(owner, fx) {
    const count = owner.skill.getBeHitEntitys().length, percent = count && fx[count];
    if (percent) addV0(owner, 66, percent);
  },

  /** More damage: [buff, percent of their hit points for each stack, cap in percent of attack] */
  71(owner, [, buffId = 0, percent = 0, cap = 0]) {
    owner.info.setPassiveVar(71, { v1: [percent * owner.buff.getBuffNumByID(buffId), (ack(owner) * cap) / 100] });
  },

  /** Casts the running skill again: [percent of its damage] */
  76({ info, skill }, [, percent = 0]) {
    if (!skill.IsRunSkill()) return;
    const id = skill.getCurSkillId();
    info.setPassiveVar(76, { v1: [id, percent] });
    info._insertSkills.unshift(id);
  },
};
