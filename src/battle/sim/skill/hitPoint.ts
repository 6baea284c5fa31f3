import { Hurt } from '../entity/BaseEntity';
import { Hit, type HitEvent } from '../rows/SkillRow';
import { Formula } from './Formula';
import type { SkillComponent } from './SkillComponent';

/** Deals the events of one hit point on the targets of the cast. */
export function dealHitPoint(skill: SkillComponent, events: readonly HitEvent[]): void {
  for (const [type, value = 0] of events) {
    if (type === Hit.DAMAGE) dealDamage(skill, value);
    else if (type === Hit.SHAKE) skill._entity.battle.camera.setShakeType(value);
  }
}

function dealDamage(skill: SkillComponent, percent: number) {
  const { data, _entity: { info: attacker } } = skill, conf = data.current!;
  for (const target of data.beHitEntitys) {
    const { info } = target;
    info._curAckerId = attacker._objectId;
    if (info._isDied) continue;
    const isCrit = data.isCrit(attacker, info);
    if (!data.isHit(attacker, info)) continue;
    let damage = data.calcDamage(attacker, info, conf, conf._skillType, data.beHitEntitys.length) * percent * 0.01;
    if (isCrit) damage *= Formula.calcCritDamageRate(attacker, info);
    const isParry = data.isParry(attacker, info);
    damage = Formula.calcCampRestraint(attacker, info, Math.ceil(isParry ? damage / 2 : damage));
    const blow = { isCrit, isParry, isSkillHit: true, skillType: conf._skillType };
    for (const { beHit } of target.reduceHPWithShare(attacker, damage, Hurt.SKILL, blow)) {
      if (!beHit.info._isDied) beHit.onRageChange(conf._hitRageAdd, false, false, true);
    }
    info.setAckHateValue(skill._entity);
  }
}
