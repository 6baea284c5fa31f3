import type { BaseEntity } from '../entity/BaseEntity';
import { SkillType } from '../entity/EntityInfo';
import type { PassiveSkillData } from './PassiveSkillData';
import { type PassiveEvent, Trigger } from './triggers';

/** What a kind of event asks of a passive; its `Condition` is [C0, C1, …]. */
type Check = (event: PassiveEvent, condition: readonly number[], passive: PassiveSkillData) => boolean;

const none: readonly number[] = [];
/** These hold without a `Condition` too. */
const isOptional = (type: number) => type === Trigger.HP_ZERO || type === Trigger.HEAL_SKILL;

/** Whether an event is such as a passive waits for. Kinds that ask nothing always are. */
export function fitsEvent(event: PassiveEvent, passive: PassiveSkillData): boolean {
  const check = checks[event.type], { Condition: condition } = passive.row.conf;
  if (!check) return true;
  return (!!condition || isOptional(event.type)) && check(event, condition ?? none, passive);
}

// Some come only once at an event, whoever has them: by their id, or all of their group

const isFirst = ({ firedIds }: PassiveEvent, { row }: PassiveSkillData) => !firedIds.includes(row.id);

function isFirstOfGroup(event: PassiveEvent, passive: PassiveSkillData): boolean {
  const { Group: group } = passive.row.conf;
  return group ? !event.firedGroups.includes(group) : isFirst(event, passive);
}

const isAlly = (a: BaseEntity, b: BaseEntity | null) => a.info._isMonster === b?.info._isMonster;

/** Code 0 his side, 1 the other one, 3 himself, else anybody. */
function isWho(one: BaseEntity | null, code: number, owner: BaseEntity): boolean {
  if (code === 3) return one === owner;
  return code === 0 ? isAlly(owner, one) : code !== 1 || !isAlly(owner, one);
}

/** Code 1 himself, 2 his side, 3 the other one, else anybody. */
function isWhose(one: BaseEntity | null, code: number, owner: BaseEntity): boolean {
  if (code === 1) return one === owner;
  return code === 2 ? isAlly(owner, one) : code !== 3 || !isAlly(owner, one);
}

const isSideCode = (code: number) => code === 2 || code === 3;

/** Code 1 to 3: that type of skill, else any. */
const isOfType = (code: number, skillType: number) => code < 1 || code > 3 || skillType === code;

/** The same, with 4 for all but normal attacks, 5 for spirits and 6 for awakened ones. */
function isOfKind(code: number, skillType: number): boolean {
  switch (code) {
    case 4: return skillType !== SkillType.NORMAL;
    case 5: return skillType === SkillType.ELF;
    case 6: return skillType === SkillType.AWAKE;
    default: return isOfType(code, skillType);
  }
}

const holds = ({ buff }: BaseEntity, kind: number, buffId: number, ctrl: number) => {
  return (kind && buff.isExistBuffByKind(kind)) || (buffId && buff.isExistBuffById(buffId))
    || (ctrl && buff.isCtrlBuff());
};

/** [skill, kind, buff or any control that one of the others has, crit, whose cast, how many, `AckType`] */
const ofHit: Check = (event, condition, { _owner: owner }) => {
  const [skill = 0, kind = 0, buffId = 0, ctrl = 0, crit, caster = 0, count, ackType] = condition, { targets } = event;
  if (!isOfKind(skill, event.skillType)) return false;
  if ((kind || buffId || ctrl) && !targets.some((one) => holds(one, kind, buffId, ctrl))) return false;
  if (crit === 1 && !event.isCrit) return false;
  // Only the caster's side hears of a cast.
  if (event.type === Trigger.CAST && !caster && event.raiser !== owner) return false;
  return (!count || targets.length === count) && (!ackType || event.ackType === ackType);
};

/** [1 any; else a direct hit of: 2 a small skill, 3 a rage skill, any skill] */
const ofKill: Check = ({ isSkillHit, skillType }, [code = 0]) => {
  return code === 1 || (isSkillHit && ((code !== SkillType.SMALL && code !== SkillType.RAGE) || skillType === code));
};

const ofSkill: Check = ({ skillType }, [code = 0]) => isOfType(code, skillType);

/** The places of relations in the condition of `CONTROL`. */
const relation = (owner: BaseEntity, one: BaseEntity) => (one === owner ? 7 : isAlly(owner, one) ? 5 : 6);

const checks: Readonly<Record<number, Check>> = {
  [Trigger.TIMER]: ({ passive: due }, _condition, passive) => due === passive,
  [Trigger.ATTACK]: ofHit,
  [Trigger.ATTACKED]: ofHit,
  [Trigger.CAST]: ofHit,
  [Trigger.KILL]: ofKill,
  [Trigger.KILLED]: ofKill,
  [Trigger.TARGETED]: (event, condition, passive) => {
    if (!ofSkill(event, condition, passive) || ++passive._beHitCnt21 < (condition[1] ?? 0)) return false;
    passive._beHitCnt21 = 0;
    return true;
  },
  [Trigger.SKILL_END]: ({ skillType }, [code = 0]) => isOfKind(code, skillType),
  [Trigger.HEAL_SKILL]: ofSkill,
  [Trigger.NO_CRIT]: ofSkill,
  [Trigger.ACTION]: ofSkill,

  [Trigger.DIE]: (event, [code = 0], passive) => {
    return isWho(event.raiser, code, passive._owner) && (code > 1 || isFirst(event, passive));
  },
  [Trigger.DEAD]: (event, [code = 0], passive) => {
    return isWho(event.raiser, code, passive._owner) && isFirstOfGroup(event, passive);
  },
  [Trigger.HEALED]: (event, [code = 0, buffId], passive) => {
    const { raiser } = event;
    return isWho(raiser, code, passive._owner) && (!buffId || raiser.buff.isExistBuffById(buffId))
      && (code > 1 || isFirst(event, passive));
  },
  [Trigger.RELIVE]: ({ target }, [code = 0, heroId], { _owner: owner }) => {
    return isWho(target, code, owner) && (!heroId || target?.info._heroId === heroId);
  },
  [Trigger.LANDED]: ({ target, skillType }, [code = 0, skill = 0, count], passive) => {
    if (!isWho(target, code, passive._owner) || !isOfType(skill, skillType)) return false;
    if (!count) return true;
    if (++passive._beHitCnt25 < count) return false;
    passive._beHitCnt25 = 0;
    return true;
  },

  // Hit points, by their percentage
  [Trigger.HP]: ({ value }, [limit = 0, watch], { _curHPTotalAry: from }) => {
    const isRise = !!watch && watch !== 1, at = isRise ? 1 : 0;
    if (isRise ? value < limit || from[1] >= limit : value > limit || from[0] <= limit) return false;
    from[at] = value;
    return true;
  },
  [Trigger.HP_STEP]: ({ value }, [step = 0], passive) => {
    if (!step) return false;
    const way = (value - passive._curHPEach) / step, steps = way > 0 ? Math.floor(way) : 0;
    if (way > 0) passive._curHPEach += step * steps;
    else passive._curHPEach = value;
    passive._owner.info._trig8Cnt = steps;
    return steps > 0;
  },
  /** [0 or 1 himself, 2 another one of his side, else any of it] */
  [Trigger.HP_ZERO]: (event, [code = 0], passive) => {
    const isOwner = event.raiser === passive._owner;
    return code === 0 || code === 1 ? isOwner : code !== 2 || (!isOwner && isFirst(event, passive));
  },
  [Trigger.ENEMY_HP]: ({ value }, [limit = 0, mode], passive) => {
    const last = passive._enemyMinHP, isAbove = value > limit;
    if (mode !== 1 && mode !== 2) return false;
    const fits = isAbove === (mode === 1), fires = fits && (last < 0 || (last > limit) !== isAbove);
    if (!fits || fires) passive._enemyMinHP = value;
    return fires;
  },

  // Buffs
  [Trigger.INTERVAL_HURT]: ({ raiser, kind, buffId }, [code = 0, c1, c2], { _owner: owner }) => {
    return isWhose(raiser, code, owner) && (!!c2 || !c1 || kind === c1) && (!!c1 || !c2 || buffId === c2);
  },
  [Trigger.BUFF_REMOVED]: (event, [code = 0, c1 = 0, c2 = 0], passive) => {
    return isWhose(event.raiser, code, passive._owner) && (!!c2 || event.kind === c1) && (!!c1 || event.buffId === c2)
      && (!isSideCode(code) || isFirst(event, passive));
  },
  [Trigger.BUFF_ADDED]: ({ raiser, buffId }, [count = 0, id, code = 0], { _owner: owner }) => {
    return buffId === id && raiser.buff.getBuffNumByID(id) >= count && isWhose(raiser, code || 1, owner);
  },
  [Trigger.BUFF_GIVEN]: (event, [code = 0, kind, buffId, sort, waiting], passive) => {
    const { _owner: owner } = passive, { _isAssist, _isJoinAssist } = owner.info;
    if ((kind && event.kind !== kind) || (buffId && event.buffId !== buffId) || !isOfSort(event, sort)) return false;
    if (!waiting && _isAssist && !_isJoinAssist) return false;
    return isWhose(event.raiser, code, owner) && (!isSideCode(code) || isFirstOfGroup(event, passive));
  },
  [Trigger.BUFF_COMING]: (event, [kind, buffId]) => {
    return (!kind || event.kind === kind) && (!buffId || event.buffId === buffId);
  },

  // Crits, dodges, rage, control
  [Trigger.CRIT]: (event, [code, skill = 0], passive) => {
    const { raiser, skillType } = event, { _owner: owner } = passive;
    if (skill >= 2 && skill <= 4 && skillType !== skill - 1) return false;
    return code === 1 ? raiser === owner : code === 2 && isAlly(owner, raiser) && isFirstOfGroup(event, passive);
  },
  [Trigger.CRIT_TAKEN]: ({ target }, [kind, buffId, magic]) => {
    const { buff, info } = target!;
    return (!kind || buff.isExistBuffByKind(kind)) && (!buffId || buff.isExistBuffById(buffId))
      && (magic !== 1 || info._isMagic);
  },
  [Trigger.DODGE]: (event, [code = 0], passive) => {
    return isWhose(event.target, code, passive._owner) && (!isSideCode(code) || isFirst(event, passive));
  },
  [Trigger.RAGE]: ({ from, value }, [way = 0, limit = 0]) => {
    return way > 0 ? from <= limit && limit <= value : value <= limit && limit <= from;
  },
  [Trigger.RAGE_LOST]: ({ value }, [most = 0], passive) => {
    passive._rageReduceVal += value;
    if (passive._rageReduceVal < most) return false;
    passive._rageReduceVal = 0;
    return true;
  },
  /** [role, then 1 or 0 for each way of `Control`, an ally, an enemy, himself] */
  [Trigger.CONTROL]: (event, condition, passive) => {
    const { role, action, raiser, target } = event, seen = role ? raiser : target!;
    return condition[0] === role && !!condition[relation(passive._owner, seen)] && !!condition[action]
      && isFirstOfGroup(event, passive);
  },
};

/** Code 1 helpful, 2 harmful, 3 damage at intervals, 4 control, else any. */
function isOfSort({ buffType, isIntervalHurt, isCtrl }: PassiveEvent, code: number | undefined): boolean {
  switch (code) {
    case 1:
    case 2: return buffType === code;
    case 3: return isIntervalHurt;
    case 4: return isCtrl;
    default: return true;
  }
}
