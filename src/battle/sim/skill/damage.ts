import { Attr } from '../attributes';
import { Float } from '../BattlePort';
import { Fx } from '../buff/fxTypes';
import { Message, State } from '../component/StateMachineComponent';
import { ShowKind } from '../EffectMgr';
import { type BaseEntity, Hurt } from '../entity/BaseEntity';
import { type EntityInfo, SkillType } from '../entity/EntityInfo';
import { Var } from '../passive/PassiveVar';
import { Trigger } from '../passive/triggers';
import { roundUp } from '../roundUp';
import { Formula } from './Formula';
import type { SkillComponent } from './SkillComponent';
import type { SkillConf } from './SkillConf';

/** What a damage event does to one fighter. */
class DamageEntry {
  rageAdd = 0;
  isCrit = false;
  isParry = false;
  /** Passed on from a hit on somebody else. */
  isBounce = false;
  isDodge = false;

  constructor(readonly entity: BaseEntity, public damage: number) {}
}

/** What passives left on the attacker for one event only. */
const SPENT = [
  Var.HURT, Var.EXTRAS, Var.HURT_BY_COUNT, Var.HP_HURT, Var.HURT_BY_STACKS, Var.CRIT_OF_BUFFED, Var.PIERCE, Var.CRIT,
  Var.CRIT_HURT, Var.SPLASH,
];

/** Strikes all targets, and only then lets them feel it. Who is struck first changes nothing for the others. */
export function dealDamage(
  skill: SkillComponent, conf: SkillConf, percent: number, targets: readonly BaseEntity[],
): void {
  const { _skillType: skillType, ackType } = conf;
  skill._entity.triggerPassive(Trigger.ATTACK, { skillType, targets, ackType });
  new DamageEvent(skill, conf, percent, targets).run();
}

class DamageEvent {
  private readonly caster: BaseEntity;
  private readonly attacker: EntityInfo;
  private readonly byCaster: readonly BaseEntity[];
  private readonly entries: DamageEntry[] = [];
  private total = 0;
  private hasCrit = false;
  // What passives had left for it when it began.
  private readonly ofTarget;
  private readonly ofCast;
  private readonly ofSkill;
  private readonly critOfTarget;
  private readonly critOfBuffed;
  private readonly extras;

  constructor(
    private readonly skill: SkillComponent, private readonly conf: SkillConf,
    private readonly percent: number, private readonly targets: readonly BaseEntity[],
  ) {
    this.caster = skill._entity;
    this.byCaster = [this.caster];
    const info = (this.attacker = this.caster.info);
    this.ofTarget = info.getPassiveVar(Var.HURT).v2;
    this.ofCast = info.getPassiveVar(Var.CAST_HURT).v2;
    const [skillId, more = 0] = info.getPassiveVar(Var.AGAIN).v1 ?? [];
    this.ofSkill = skillId === conf.row.id ? more : 0;
    this.critOfTarget = info.getPassiveVar(Var.CRIT).v2;
    this.critOfBuffed = info.getPassiveVar(Var.CRIT_OF_BUFFED).v2;
    this.extras = info.getPassiveVar(Var.EXTRAS).v4;
  }

  run(): void {
    const { caster, attacker, skill, conf, targets } = this, reached: BaseEntity[] = [];
    for (const target of targets) {
      target.info._curAckerId = attacker._objectId;
      if (target.info._isDied) continue;
      reached.push(target);
      this.strike(target);
    }
    if (reached.length) skill.playEffects(conf, ShowKind.HURT, reached);
    if (this.total > 0) {
      this.spread();
      if (attacker.getBuffData(Fx.BACK_BITE) > 0) caster.buff.checkBackBite(this.total);
    }
    if (!this.hasCrit) caster.triggerPassive(Trigger.NO_CRIT, { skillType: conf._skillType });
    attacker.clearPassiveVars(SPENT);
    this.apply();
    attacker.clearPassiveVar(Var.SUCK);
  }

  /** Rolls for one target. The order of the draws is part of every battle. */
  private strike(target: BaseEntity) {
    const { caster, attacker, conf, skill: { data } } = this, { info } = target, { _objectId: id } = info;
    const { _skillType: skillType, ackType, _hitRageAdd: rageAdd } = conf;
    const isCrit = data.isCrit(conf, target, (this.critOfTarget?.get(id) ?? 0) + (this.critOfBuffed?.get(id) ?? 0));
    target.triggerPassive(Trigger.ATTACKED, { skillType, targets: this.byCaster, ackType, isCrit });
    target.triggerPassive(Trigger.TARGETED, { skillType });
    if (!data.isHit(conf, target)) return this.miss(target);
    this.tellLanded(target);

    let damage = data.calcDamage(conf, target, skillType, this.targets.length) * this.percent * 0.01;
    let bonus = 0;
    if (isCrit) {
      this.hasCrit = info._isCrit = true;
      const more = attacker.getPassiveVar(Var.CRIT_HURT).v2?.get(id) ?? 0;
      damage *= Formula.calcCritDamageRate(attacker, info) + 0.0001 * more;
      if (skillType === SkillType.RAGE) bonus = attacker.getPassiveVar(Var.RAGE_CRIT_HURT).v0 ?? 0;
    }
    const isParry = data.isParry(target);
    if (isParry) {
      damage /= 2;
      target.triggerPassive(Trigger.PARRY);
    }
    damage = roundUp(damage);
    damage += damage * (bonus + this.bonusOn(info)) * 0.01;
    damage = Math.max(1, damage + this.extraOn(info));
    this.total += damage;
    target.buff.saveSkillHurt(damage, skillType);
    this.passOn(info, damage);
    this.sputter(target);
    const hit = this.add(target, damage);
    hit.rageAdd = rageAdd;
    hit.isCrit = isCrit;
    hit.isParry = isParry;
    info.setAckHateValue(caster);
    this.skill._oneSkillHurt += damage;
  }

  private miss(target: BaseEntity) {
    const dodge = this.add(target, 0);
    target.info._isDodge = true;
    dodge.rageAdd = this.conf._hitRageAdd;
    dodge.isDodge = true;
    this.caster.triggerPassive(Trigger.DODGE, { target });
  }

  private add(entity: BaseEntity, damage: number): DamageEntry {
    const entry = new DamageEntry(entity, damage);
    this.entries.push(entry);
    return entry;
  }

  /** The first hit of a cast on somebody is told to all. */
  private tellLanded(target: BaseEntity) {
    const { _trig25Skills: told } = target.info, { row: { id }, _skillType: skillType } = this.conf;
    const { battle } = this.caster;
    if (told.includes(id)) return;
    told.push(id);
    if (!battle.passiveCount[Trigger.LANDED]) return;
    const facts = { skillType, target };
    for (const one of battle.entityMgr.getAllEntitys().slice()) one.triggerPassive(Trigger.LANDED, facts);
  }

  /** The percentage that buffs and passives of both add to a hit. */
  private bonusOn(info: EntityInfo): number {
    const { attacker } = this, { _objectId: id } = info;
    const byStacks = attacker.getPassiveVar(Var.HURT_BY_STACKS).v2?.get(id) ?? 0;
    const byCount = attacker.getPassiveVar(Var.HURT_BY_COUNT).v0 ?? 0;
    const ofAttacker = (this.ofTarget?.get(id) ?? 0) + byStacks + byCount + this.ofSkill + (this.ofCast?.get(id) ?? 0)
      + attacker.getBuffData(Fx.HURT_DEALT);
    const taken = info.getPassiveVar(Var.HURT).v2?.get(id) ?? 0;
    info.clearPassiveVar(Var.HURT);
    return ofAttacker + info.getBuffData(Fx.HURT_TAKEN) + taken + info._fxBuffHurt;
  }

  /** What passives add to a hit as amounts. */
  private extraOn(info: EntityInfo): number {
    const { attacker } = this;
    let sum = 0;
    for (const [kind, value = 0, capBase, cap = 0, whose] of this.extras?.get(info._objectId) ?? []) {
      const subject = whose === 2 ? attacker : info, maxHp = subject.getAttribute_f(Attr.MaxHp);
      const { _curHp: hp } = subject._com, whole = [0, maxHp, maxHp - hp, hp][kind!];
      const most = cap ? attacker.getAttribute_f(capBase === 1 ? Attr.Ack : Attr.MaxHp) * cap * 0.01 : Infinity;
      sum += Math.min(kind && whole !== undefined ? whole * value * 0.01 : value, most);
    }
    const share = attacker.getPassiveVar(Var.HP_HURT).v1;
    if (share) sum += Math.min(info.getAttribute_f(Attr.MaxHp) * share[0]! * 0.01, share[1]!);
    return sum;
  }

  /** Those who are linked to the target feel their part, before it does. */
  private passOn(info: EntityInfo, damage: number) {
    const links = info.getPassiveVar(Var.LINKS).v3;
    if (!links) return;
    for (const [id, [share, cap]] of links) {
      const entity = this.caster.battle.entityMgr.getEntityByObjID(id);
      const part = entity && !entity.info._isDied ? share - entity.info.getBuffData(Fx.LINK_RESIST) : 0;
      if (part <= 0) continue;
      const most = cap ? (info.getAttribute_f(Attr.Ack) * cap * 0.01 * part) / share : Infinity;
      this.add(entity!, Math.min(damage * part * 0.01, most)).isBounce = true;
    }
    info.clearPassiveVar(Var.LINKS);
  }

  /** Splashes on those who stand around the target. */
  private sputter(target: BaseEntity) {
    const [radius, percent = 0] = this.conf.row.special(2) ?? [], { entityMgr } = this.caster.battle;
    if (!radius) return;
    const side = entityMgr.getTargets(false, SkillType.NONE, target.info._isMonster);
    const around = entityMgr.getOneSideInCircle(target, side, radius);
    for (const one of around) {
      const damage = this.skill.data.calcDamage(this.conf, one, SkillType.NONE, around.length);
      one.reduceHP(this.attacker, damage * percent * 0.01, Hurt.SKILL);
    }
  }

  /** A part of the whole damage reaches those whom passives have named. */
  private spread() {
    const { entries, targets } = this, { entityMgr } = this.caster.battle;
    for (const [id, percent] of this.attacker.getPassiveVar(Var.SPLASH).v2 ?? []) {
      const entity = entityMgr.getEntityByObjID(id), damage = this.total * percent * 0.01;
      if (!entity || entity.info._isDied) continue;
      const isTarget = targets.includes(entity), first = entries.find((entry) => entry.entity === entity);
      if (!isTarget || first?.isDodge) this.add(entity, damage);
      else if (first) first.damage += damage;
    }
  }

  private apply() {
    const { caster, attacker, conf } = this, { floats } = caster.battle, { _skillType: skillType } = conf;
    const suckPercent = conf.row.selfFx[3]![0]!, healOf = attacker.getPassiveVar(Var.SUCK).v2;
    let sucked = 0, healed = 0;
    for (const entry of this.entries) {
      const { entity, isCrit, isParry, isBounce, rageAdd } = entry;
      if (entry.isDodge) {
        floats.floatFontMsg(Float.DODGED, entity, 0);
        this.addRage(entity, rageAdd);
        continue;
      }
      const damage = Formula.calcCampRestraint(attacker, entity.info, entry.damage);
      sucked += Formula.calcSuckHP(attacker, damage, suckPercent);
      healed += damage * (healOf?.get(entity.info._objectId) ?? 0) * 0.01;
      const blow = { isCrit, isSkillHit: true, skillType, isParry, isBounce };
      for (const { beHit, isKill } of entity.reduceHPWithShare(attacker, damage, Hurt.SKILL, blow)) {
        if (beHit === entity && !beHit.info._isDied) this.addRage(beHit, rageAdd);
        if (isKill) this.onKillOne(beHit.info);
        if (beHit.state?.current === State.STAND) beHit.state.changeState(State.HIT);
        else if (beHit.state?.current === State.PULL_UP) beHit.state.handlerMsg(Message.STRUCK);
      }
      if (!isCrit) continue;
      caster.triggerPassive(Trigger.CRIT, { skillType, target: entity });
      entity.triggerPassive(Trigger.CRIT_TAKEN, { target: caster });
    }
    // Spirits and magic wares have no hit points to fill.
    if (caster.isVirtual) return;
    if (sucked > 0) caster.onHealEx(attacker, sucked);
    if (healed > 0) caster.onHealEx(attacker, healed);
  }

  private addRage(target: BaseEntity, rage: number) {
    const times = target.info._isMonster ? target.battle.rageMulti : 1;
    target.onRageChange(rage * times, false, false, true);
  }

  /** Some skills make their caster stronger, or heal him, for each kill. */
  private onKillOne(victim: EntityInfo) {
    const { caster, attacker, conf: { row: { selfFx } } } = this, ackPart = selfFx[7]![0]!, hpPart = selfFx[8]![0]!;
    if (ackPart > 0) {
      attacker._killATK += victim.getAttribute(Attr.Ack) * ackPart * 0.01;
      caster.battle.floats.floatFontMsg(Float.ATTACK, caster, 1);
    }
    if (hpPart > 0) caster.onHealEx(attacker, attacker.getAttribute(Attr.MaxHp) * hpPart * 0.01);
  }
}
