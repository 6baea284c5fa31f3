import type { BaseEntity } from '../entity/BaseEntity';
import { ack } from './fxTerms';
import { Var } from './PassiveVar';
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
  [Var.HURT]: adds(Var.HURT),
  [Var.SUCK]: adds(Var.SUCK),
  [Var.PIERCE]: adds(Var.PIERCE),
  [Var.CAST_HURT]: adds(Var.CAST_HURT),
  [Var.CRIT]: adds(Var.CRIT),
  [Var.SPLASH]: sets(Var.SPLASH),
  [Var.LEAST_CRIT]: sets(Var.LEAST_CRIT),

  /** Links them to the next hit on him: [percent, cap] */
  [Var.LINKS]({ info }, [, share = 0, cap = 0], targets) {
    info.setPassiveVar(Var.LINKS, { v3: new Map(targets.map((one) => [one.info._objectId, [share, cap] as const])) });
  },

  /** [percent of the next damage at an interval] */
  [Var.INTERVAL_HURT]({ info }, [, v0 = 0]) {
    info.setPassiveVar(Var.INTERVAL_HURT, { v0 });
  },

  /** More damage: [kind, amount, 1 cap by attack, cap, 2 by his own hit points] */
  [Var.EXTRAS]({ info }, [, ...values], targets) {
    const v4 = new Map(info.getPassiveVar(Var.EXTRAS).v4);
    for (const { info: { _objectId: id } } of targets) v4.set(id, [...(v4.get(id) ?? []), values]);
    info.setPassiveVar(Var.EXTRAS, { v4 });
  },

  /** [buff that comes with the next one] */
  [Var.SUBJOINED]({ info }, [, buffId = 0]) {
    info.setPassiveVar(Var.SUBJOINED, { v1: [...(info.getPassiveVar(Var.SUBJOINED).v1 ?? []), buffId] });
  },

  /** [buff, percent of damage for each stack] */
  [Var.HURT_BY_STACKS](owner, [, buffId = 0, percent = 0], targets) {
    const more = percent * owner.buff.getBuffNumByID(buffId);
    each(owner, Var.HURT_BY_STACKS, targets, (old) => old + more);
  },

  /** Against those with a buff: [`Type`, kind, id, percent of crit chance] */
  [Var.CRIT_OF_BUFFED](owner, [, type = 0, kind = 0, buffId = 0, percent = 0], targets) {
    const buffed = targets.filter(({ buff }) => buff.getBuffNumByParams(type, kind, buffId) > 0);
    each(owner, Var.CRIT_OF_BUFFED, buffed, () => percent);
  },

  /** [percent of healing]: each time more, for those whom it reaches then. */
  [Var.HEAL](owner, [, percent = 0], targets) {
    addV0(owner, Var.HEAL, percent);
    const { v0 = 0 } = owner.info.getPassiveVar(Var.HEAL);
    each(owner, Var.HEAL, targets, () => v0);
  },

  /** [percent of critical damage of rage skills] */
  [Var.RAGE_CRIT_HURT](owner, [, percent = 0]) {
    addV0(owner, Var.RAGE_CRIT_HURT, percent);
  },

  /** [crit damage, buff whose stacks multiply it] */
  [Var.CRIT_HURT](owner, fx, targets) {
    const [, value = 0, buffId = 0] = fx, times = fx.length > 2 ? owner.buff.getBuffNumByID(buffId) : 1;
    if (times) each(owner, Var.CRIT_HURT, targets, (old) => old + value * times);
  },

  /** [percent of damage with one target, with two, …] */
  [Var.HURT_BY_COUNT](owner, fx) {
    const count = owner.skill.getBeHitEntitys().length, percent = count && fx[count];
    if (percent) addV0(owner, Var.HURT_BY_COUNT, percent);
  },

  /** More damage: [buff, percent of their hit points for each stack, cap in percent of attack] */
  [Var.HP_HURT](owner, [, buffId = 0, percent = 0, cap = 0]) {
    const share = percent * owner.buff.getBuffNumByID(buffId);
    owner.info.setPassiveVar(Var.HP_HURT, { v1: [share, (ack(owner) * cap) / 100] });
  },

  /** Casts the running skill again: [percent of its damage] */
  [Var.AGAIN]({ info, skill }, [, percent = 0]) {
    if (!skill.IsRunSkill()) return;
    const id = skill.getCurSkillId();
    info.setPassiveVar(Var.AGAIN, { v1: [id, percent] });
    info._insertSkills.unshift(id);
  },
};
