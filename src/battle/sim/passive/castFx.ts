import { type BaseEntity, Hurt } from '../entity/BaseEntity';
import { FightConst } from '../FightConst';
import { ack, baseAck, baseHp, maxHp, others } from './fxTerms';
import type { PassiveFuncs } from './PassSkillFuncX';

/** Effects that insert skills, move, revive, and change the field. */
export const castFx: PassiveFuncs = {
  /** Inserts a skill: [how often, 1 small, else rage; its place from 1] */
  22(_owner, [, count = 0, list, place = 0], targets) {
    for (const { info } of targets) {
      const id = (list === 1 ? info._skillIds : info._rageSkillIds)[place - 1];
      if (id) for (let i = 0; i < count; i++) info._insertSkills.push(id);
    }
  },

  /** Inserts a skill: [1 normal, 2 small, else rage; its place with one of the buffs, its place without, buff, …] */
  32(_owner, [, list, withBuff = 0, without = 0, ...buffIds], targets) {
    for (const { info, buff } of targets) {
      const all = list === 1 ? info._commonAckIds : list === 2 ? info._skillIds : info._rageSkillIds;
      const id = all[(buffIds.some((one) => one && buff.isExistBuffById(one)) ? withBuff : without) - 1];
      if (id) info._insertSkills.push(id);
    }
  },

  /** The skill that runs reaches those around them too: [, radius] */
  83(owner, [, , radius = 0], targets) {
    const { battle: { entityMgr }, info, skill } = owner;
    const enemies = entityMgr.getTargets(true, skill.data.current?._skillType ?? 0, !info._isMonster);
    for (const one of targets) skill.addSkillTargets([...entityMgr.getOneSideInCircle(one, enemies, radius), one]);
  },

  /** Jumps to whom the passive reaches: [distance, begin, end] */
  37(owner, [, distance = 0, begin = 0, end = 0], _targets, passive, event) {
    owner.info._passive37Data = passive;
    owner.info._passive37Param = event;
    owner.setJumpState([distance, begin, end]);
  },

  /** Brings the dead back for a part of his hit points: [price, percent of his hit points, percent of his attack] */
  45(owner, [, price = 0, ofHp = 0, ofAck = 0], targets) {
    if (owner.battle.isFinish) return;
    if (price) owner.reduceHP(owner.info, (baseHp(owner) * price) / 100, Hurt.PASSIVE);
    for (const one of targets) relive(one, (baseHp(owner) * ofHp) / 100, (baseAck(owner) * ofAck) / 100, owner);
  },

  /** Comes back and draws cards: [percent of his hit points, more for each card that he had, draws] */
  70(owner, [, percent = 0, perCard = 0, draws = 0]) {
    const hp = maxHp(owner);
    relive(owner, (hp * percent) / 100, (hp * perCard * owner.info._jessicardCnt) / 100, owner);
    for (let i = 0; i < draws; i++) owner.buff.JessicaDrawaCard(true);
  },

  /** [soul fire for his side] */
  55({ battle, info }, [, amount = 0]) {
    battle.elfMgr.setSoulFire(info._isMonster, amount);
  },

  /** A field that keeps heals of the other side back: [two buffs, one for a full pool, seconds, its size in percent] */
  63(owner, [, buffA = 0, buffB = 0, , seconds = 0, percent = 0], _targets, passive) {
    const line = owner.battle.camera.x + FightConst.STAGE_WIDTH / 2;
    passive.triggerComplete();
    passive.setDurationTime(seconds * 1000);
    passive.setPassData63({ healLimit: (ack(owner) * percent) / 100, healValue: 0 });
    for (const { buff } of others(owner)) {
      for (const id of [buffA, buffB]) {
        const given = buff.addBuff(owner, id, false, [line]);
        if (given) given._releationPassive = passive;
      }
    }
  },
};

function relive(one: BaseEntity, hp1: number, hp2: number, reliver: BaseEntity) {
  const { entityMgr } = one.battle;
  if (one.info._isDied) entityMgr.onEntityRelive(one, hp1, hp2, reliver.info._objectId);
}
