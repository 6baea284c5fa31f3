import { State } from '../component/StateMachineComponent';
import type { BaseEntity } from '../entity/BaseEntity';
import { Hit, type HitEvent, skillRows } from '../rows/SkillRow';
import { dealDamage } from './damage';
import { hitBack, hitFly } from './knocks';
import type { SkillComponent } from './SkillComponent';
import type { SkillConf } from './SkillConf';

/** Deals the events of one hit point: on the targets of the cast, which they can change, or on those given. */
export function dealHitPoint(
  skill: SkillComponent, conf: SkillConf, events: readonly HitEvent[], given?: readonly BaseEntity[],
): void {
  const { data, _entity: caster } = skill, { targets } = caster.battle.entityMgr;
  const { fly, back } = conf._skillShowJson ?? {};
  clearFlags(given ?? data.beHitEntitys);
  for (const event of events) {
    const [type, value = 0] = event, all = given ?? data.beHitEntitys;
    switch (type) {
      case Hit.DAMAGE: dealDamage(skill, conf, value, all); break;
      case Hit.INTERRUPT: interrupt(all); break;
      case Hit.FLY:
        if (fly) for (const one of all) if (!one.info._isDodge) hitFly(skill, one, fly, value);
        break;
      case Hit.BACK:
        if (back) for (const one of all) if (!one.info._isDodge) hitBack(skill, one, back);
        break;
      case Hit.SHAKE: caster.battle.camera.setShakeType(value); break;
      case Hit.SKILL_TARGETS: {
        const row = skillRows.get(value);
        if (row) data.beHitEntitys = targets.byType(caster, row.conf.SkillTarget, row, conf._skillType);
        break;
      }
      case Hit.TARGETS:
        data.beHitEntitys = targets.byType(caster, event.slice(1));
        clearFlags(data.beHitEntitys);
    }
  }
}

function clearFlags(list: readonly BaseEntity[]) {
  for (const { info } of list) info._isDodge = info._isCrit = false;
}

function interrupt(list: readonly BaseEntity[]) {
  for (const one of list) if (!one.info._isDodge && one.skill.interrCurSkill()) one.state?.changeState(State.HIT);
}
