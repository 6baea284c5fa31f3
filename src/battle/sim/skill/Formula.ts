/*
 * Turns the attributes, buffs and passives of two fighters into damage, heals, rates and haste. A
 * damage takes the attack first, then what is left of the defence, then bonuses and reductions;
 * hits and critical hits are separate numbers that callers must combine with it. Several methods
 * also store the total they reach with setAttribute_f, so calling them changes the fighter too.
 * Many reach each other through `this` and must be called on Formula itself.
 */
import { clamp } from '../../../engine/core/clamp';
import { Conf } from '../../../framework/config/Conf';
import { Attr } from '../attributes';
import { Fx } from '../buff/fxTypes';
import type { EntityInfo } from '../entity/EntityInfo';
import { FightConst } from '../FightConst';
import { Var } from '../passive/PassiveVar';

/** What an attacker adds and a target takes off, by the type of the skill. */
const DBMap = [-1, Attr.AckAddHurt, Attr.SkillAddHurt, Attr.RageAddHurt, -1, -1];
/**
 * -1 marks a skill type without an attribute of its own, which useOf counts as 0; the default type
 * 0 is one.
 */
const DRMap = [-1, Attr.AckSubHurt, Attr.SkillSubHurt, Attr.RageSubHurt, -1, -1];

/**
 * Read from the table at each call, so newly filled tables count at once; an absent row throws.
 */
const factor = (row: number) => Conf.FactorData[row]!.factor;
const useOf = (info: EntityInfo, at: number) => (at < 0 ? 0 : info.getAttribute_use(at));

/** The numbers of a battle, worked out from two fighters. Nothing is rounded here. */
export const Formula = {
  calcRealAck(info: EntityInfo): number {
    const ack = info.getAttribute_use(Attr.Ack) + info.getBuffData(Fx.ATTACK) + info._killATK;
    // However strong the weakening, 15 percent of the base attack stays: 500 with -900 gives 75,
    // not -400.
    const real = Math.max(ack, 0.15 * info.getAttribute(Attr.Ack));
    info.setAttribute_f(Attr.Ack, real);
    return real;
  },

  calcRealDef(attacker: EntityInfo, target: EntityInfo, ignored = 0): number {
    const def = target.getAttribute_use(Attr.Def) + target.getBuffData(Fx.DEFENCE);
    const pierced = attacker.getPassiveVar(Var.PIERCE).v2?.get(target._objectId) ?? 0;
    // The shares add up instead of multiplying, so several together can pass 1; the floor below
    // then gives 0, as a negative defence would raise the damage.
    const share = 1 - ignored - 0.01 * attacker.getBuffData(Fx.PIERCE) - 0.01 * pierced
      + 0.01 * target.getBuffData(Fx.SLEEP);
    return Math.max(0, def * share);
  },

  /** How much of the damage a defence takes: 0 to 1. */
  calcDefReduceRate2(def: number, target: EntityInfo | null): number {
    // With factors of 40 and 600, a defence of 1000 at level 10 takes 1000 / 2000, which is half.
    return target && def ? def / (def + factor(10) * target._levelF + factor(11)) : 0;
  },

  calcPhysicDamage(attacker: EntityInfo, target: EntityInfo, percent: number, ignored = 0, skillType = 0): number {
    const bonus = attacker.getAttribute_use(Attr.Damage) + attacker.getAttribute_use(Attr.PDB);
    return calcDamage(attacker, target, percent, ignored, skillType, bonus, Attr.Pdrr, target._buffPDrr);
  },

  calcMagicDamage(attacker: EntityInfo, target: EntityInfo, percent: number, ignored = 0, skillType = 0): number {
    const bonus = attacker.getAttribute_use(Attr.Damage) + attacker.getAttribute_use(Attr.MDB);
    return calcDamage(attacker, target, percent, ignored, skillType, bonus, Attr.Mdrr, target._buffMDrr);
  },

  calcElfDamage(elf: EntityInfo, target: EntityInfo, percent: number, ignored: number, flat: number): number {
    const left = 1 - this.calcDefReduceRate2(this.calcRealDef(elf, target, ignored), target);
    // The bonuses and reductions of calcDamage play no part here, and the flat amount is added
    // after the defence, so it is not lessened by it.
    return Math.max(0, 0.01 * percent * this.calcRealAck(elf) * left + flat);
  },

  /** Here the factor is no percentage. */
  calcElfHeal(elf: EntityInfo, times: number, flat: number): number {
    return this.calcRealAck(elf) * times + flat;
  },

  calcHitRate(attacker: EntityInfo, target: EntityInfo): number {
    const hit = attacker.getAttribute_use(Attr.Hit) * (1 + 0.01 * attacker.getBuffData(Fx.HIT));
    const dodge = target.getAttribute_use(Attr.Dodge) + target.getBuffData(Fx.DODGE);
    attacker.setAttribute_f(Attr.Hit, hit);
    target.setAttribute_f(Attr.Dodge, dodge);
    // There are two floors: the attributes alone cannot bring the rate below factor 6, and the
    // extra rates added afterwards cannot bring it below factor 9. With 0.5 and 0.3, a dodge of
    // 9000 gives 0.5, and an extra -9000 gives 0.3.
    const base = Math.max(1 + factor(1) * (hit - dodge), factor(6));
    return clamp(Math.max(base + 0.0001 * (attacker._hitRate - target._dodgeRate), factor(9)), 0, 1);
  },

  calcRealCrit(attacker: EntityInfo, target: EntityInfo, extra = 0): number {
    const crit = attacker.getAttribute_use(Attr.Crit) + extra + 100 * attacker.getBuffData(Fx.CRIT);
    // The passive sets a least value against this one target; without it the sum is compared with
    // itself and stays.
    const real = Math.max(crit, attacker.getPassiveVar(Var.LEAST_CRIT).v2?.get(target._objectId) ?? crit);
    attacker.setAttribute_f(Attr.Crit, real);
    return real;
  },

  calcCritRate(attacker: EntityInfo, target: EntityInfo, extra = 0): number {
    const resist = target.getAttribute_use(Attr.Rcrit) + 100 * target.getBuffData(Fx.CRIT_RESIST);
    return clamp(0.0001 * (this.calcRealCrit(attacker, target, extra) - resist), 0, 1);
  },

  caclRealCritAdd(info: EntityInfo): number {
    const real = info.getBuffData(Fx.CRIT_HURT) + info.getAttribute_use(Attr.CriAdd);
    info.setAttribute_f(Attr.CriAdd, real);
    return real;
  },

  calcCritDamageRate(attacker: EntityInfo, target: EntityInfo): number {
    return Math.max(1, 1.5 + 0.0001 * (this.caclRealCritAdd(attacker) - target.getAttribute_use(Attr.CriRecude)));
  },

  calcSuckHP(attacker: EntityInfo, damage: number, percent: number): number {
    const suck = attacker.getAttribute_use(Attr.SuckLv) + attacker.getBuffData(Fx.SUCK);
    attacker.setAttribute_f(Attr.SuckLv, suck);
    return damage * 0.01 * (percent + suck);
  },

  calcHealkHP(healer: EntityInfo, target: EntityInfo, percent: number): { value: number; isCrit: boolean } {
    // The target's resistance to critical hits is not taken off for heals.
    const chance = this.calcRealCrit(healer, target) * factor(7) * 0.0001;
    // Magic wares never heal critically, but draw all the same.
    const isCrit = chance >= healer._owner.battle.random.next() && !healer._isMagic;
    let base = this.calcRealAck(healer) * 0.01 * percent * healPower(healer, target);
    if (isCrit) base *= 1.5 + this.caclRealCritAdd(healer) * factor(8) * 0.0001;
    // The modifier gets the amount with the critical factor already in it, because getBuff60Val
    // works from the amount.
    return { value: base * healModifier(healer, target, base), isCrit };
  },

  /** A heal with all that healer and target add to it. */
  calcHealEx(healer: EntityInfo, target: EntityInfo, amount: number): number {
    return amount * healPower(healer, target) * healModifier(healer, target, amount);
  },

  calcCampRestraint(attacker: EntityInfo, target: EntityInfo, damage: number): number {
    let result = damage;
    if (isCampRestraint(attacker._camp, target._camp)) result *= 1 + 0.01 * FightConst.FIGHT_ARGS[0]!;
    // Both steps apply when two camps beat each other: with arguments of 10 and 10, 100 becomes
    // 110 and then 99.
    if (isCampRestraint(target._camp, attacker._camp)) result *= 1 - 0.01 * FightConst.FIGHT_ARGS[1]!;
    return result;
  },

  calcRealHast(info: EntityInfo): void {
    // Haste beyond 80 either way is cut off: 120 is stored as 80.
    info.setAttribute_f(Attr.Haste, clamp(info.getAttribute_use(Attr.Haste), -80, 80));
  },
};

function calcDamage(
  attacker: EntityInfo, target: EntityInfo, percent: number, ignored: number, skillType: number,
  bonus: number, drr: number, buffDrr: number,
): number {
  const ack = Formula.calcRealAck(attacker), def = Formula.calcRealDef(attacker, target, ignored);
  const left = 1 - Formula.calcDefReduceRate2(def, target);
  const less = target.getAttribute_use(drr) + target.getAttribute_use(Attr.DefSubHurt);
  const ofType = useOf(attacker, DBMap[skillType]!) - useOf(target, DRMap[skillType]!);
  // Each group has its own floor of a fifth, so heavy reductions in both still leave 0.04 of the
  // damage.
  const factors = Math.max(1 + 0.0001 * (bonus - less), 0.2) * Math.max(1 + 0.0001 * ofType, 0.2);
  // These factors multiply and can reach 0; the floor keeps a ten-thousandth, so 2600 becomes 0.26
  // instead of nothing.
  const taken = Math.max(target._buffAllDrr * buffDrr * target._suppressDrr, 0.0001);
  return Math.max(0, 0.01 * percent * ack * left * factors * taken);
}

function healPower(healer: EntityInfo, target: EntityInfo) {
  return Math.max(0, 1 + 0.0001 * (healer.getAttribute_use(Attr.HealEff) + target.getAttribute_use(Attr.ReHealEff)));
}

/** No factor is below 0: a heal never does damage. */
function healModifier(healer: EntityInfo, target: EntityInfo, amount: number) {
  const given = 1 + 0.01 * healer.getBuffData(Fx.HEAL), received = 1 + 0.01 * target.getBuffData(Fx.HEAL_TAKEN);
  const passive = 1 + 0.01 * (healer.getPassiveVar(Var.HEAL).v2?.get(target._objectId) ?? 0);
  return given * received * Math.max(0, 1 + 0.01 * target.getBuff60Val(amount)) * Math.max(0, passive);
}

/** Water beats fire, fire wind, wind earth, earth water; light and dark beat each other. */
const BEATS: Readonly<Record<number, number>> = { 1: 2, 2: 3, 3: 4, 4: 1, 5: 6, 6: 5 };

export const isCampRestraint = (camp: number, other: number): boolean => BEATS[camp] === other;
