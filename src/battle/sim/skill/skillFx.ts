import { Attr } from '../attributes';
import { ShowKind } from '../EffectMgr';
import { Trigger } from '../passive/triggers';
import { Formula } from './Formula';
import type { SkillComponent } from './SkillComponent';
import type { SkillConf } from './SkillConf';

const nobody: ReadonlyMap<string, number> = new Map();

/** Heals those that the `Fx` of a skill reach; answers the amounts by object id. */
export function dealHeal(skill: SkillComponent, conf: SkillConf): ReadonlyMap<string, number> {
  const { _entity: { info }, data } = skill, { selfFx, fx } = conf.row, [percent] = fx[2]!;
  if (percent === undefined) return nobody;
  const heals = new Map<string, number>();
  for (const one of data.fxEntitys) {
    if (one.info._isDied) continue;
    const { value, isCrit } = info._isElf
      ? { value: Formula.calcElfHeal(info, selfFx[1]![0]!, selfFx[12]![0]!), isCrit: false }
      : Formula.calcHealkHP(info, one.info, percent);
    one.onHeal(info, value, isCrit);
    heals.set(one.info._objectId, value);
    one.triggerPassive(Trigger.HEALED, { value });
  }
  skill.playEffects(conf, ShowKind.FX, data.fxEntitys);
  return heals;
}

/** What else a skill does for them, in this order. */
export function dealFx(skill: SkillComponent, conf: SkillConf): void {
  const { fx } = conf.row, disperse = fx[3]!.length ? fx[3]! : fx[4]!;
  if (disperse.length) disperseAndGive(skill, conf, disperse);
  if (fx[8]!.length) removeBuffs(skill, fx[8]!);
  if (fx[9]!.length) healBySum(skill, fx[9]!);
  if (fx[7]!.length) relive(skill, conf, fx[7]!);
}

function disperseAndGive(skill: SkillComponent, conf: SkillConf, values: readonly number[]) {
  const [, count = 0, buffType = 0, buffId = 0] = values, { fxEntitys } = skill.data;
  for (const { buff } of fxEntitys) {
    buff.disperseRand(count, buffType);
    if (buffId > 0) buff.addBuff(skill._entity, buffId);
  }
  skill.playEffects(conf, ShowKind.FX, fxEntitys);
}

function removeBuffs(skill: SkillComponent, [kind = 0, buffId = 0, count = 0]: readonly number[]) {
  for (const { buff } of skill.data.fxEntitys) {
    if (!kind && buffId) buff.removeBuffByID(buffId, count);
    else if (kind && !buffId) buff.removeBuffByKind(kind, count);
  }
}

function healBySum(skill: SkillComponent, [ofAck = 0, ofMaxHp = 0, flat = 0]: readonly number[]) {
  const { _entity: { info }, data } = skill;
  for (const one of data.fxEntitys) {
    const maxHp = one.info.getAttribute_f(Attr.MaxHp);
    one.onHealEx(info, info.getAttribute_f(Attr.Ack) * ofAck * 0.01 + maxHp * ofMaxHp * 0.01 + flat);
  }
}

function relive(skill: SkillComponent, conf: SkillConf, values: readonly number[]) {
  const { _entity: { info, battle: { entityMgr }, buff }, data } = skill;
  const [, ofMaxHp = 0, ofAck = 0, count = 0, buffId = 0] = values;
  for (const one of data.fxEntitys) {
    // Somebody else may have brought him back since the cast began.
    if (!entityMgr.getDierByObjId(one.info._objectId)) continue;
    const hp = one.info.getAttribute_f(Attr.MaxHp) * ofMaxHp * 0.01;
    entityMgr.onEntityRelive(one, hp, info.getAttribute_f(Attr.Ack) * ofAck * 0.01, info._objectId);
  }
  skill.playEffects(conf, ShowKind.FX, data.fxEntitys);
  if (buffId) buff.removeBuffByID(buffId, count);
}
