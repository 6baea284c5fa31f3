import { Float } from '../BattlePort';
import { State } from '../component/StateMachineComponent';
import type { BaseEntity } from '../entity/BaseEntity';
import { FightConst } from '../FightConst';
import { Control, Trigger } from '../passive/triggers';
import type { SkillComponent } from './SkillComponent';

/** Knocks a target up and away from the caster. */
export function hitFly(
  skill: SkillComponent, target: BaseEntity, fly: { width: number; height: number; time: number }, value: number,
): void {
  if (!prepare(target, 0)) return;
  const { _x: x, _y: y, _ry: ground } = target, { way, scale } = awayFrom(skill._entity, target);
  const width = way * fly.width * scale, top = y - fly.height * scale;
  const args = [x, y, x + width / 2, top, x + width, ground, fly.time, way > 0 ? 1 : 0, value];
  target.state!.changeState(State.FLY, args);
  tell(skill, target, fly.height ? Control.FLY : Control.DOWN);
}

/** Knocks a target back. */
export function hitBack(skill: SkillComponent, target: BaseEntity, back: { width: number; time: number }): void {
  if (!prepare(target, 1)) return;
  const { way, scale } = awayFrom(skill._entity, target);
  target.state!.changeState(State.BACK, [target._x + way * back.width * scale, target._y, back.time, way > 0 ? 1 : 0]);
  tell(skill, target, Control.BACK);
}

/** Whether he can be knocked up (0) or back (1); then his skill ends. */
function prepare(target: BaseEntity, kind: 0 | 1): boolean {
  // Who has begun to die does not begin again.
  if (!target.state || target.state.current === State.DIE || isFirm(target) || target.buff.isAvoidAction(kind)) {
    return false;
  }
  target.skill.interrCurSkill();
  return true;
}

/** Says over him that he cannot be moved. */
function isFirm(target: BaseEntity): boolean {
  const { skill, buff, battle } = target;
  if (!(skill.IsRunSkill() && !skill.IsCanBreak()) && !buff.isAvoidCtrlBuff()) return false;
  battle.floats.floatFontMsg(Float.IMMUNE, target, 0);
  return true;
}

function awayFrom(caster: BaseEntity, target: BaseEntity) {
  return { way: caster._x < target._x ? 1 : -1, scale: caster.battle.isIdleFight ? FightConst.IDLE_SCALE : 1 };
}

/** Once in a cast for each way to move somebody. */
function tell(skill: SkillComponent, target: BaseEntity, action: number) {
  const told = skill.moved[action] ??= [];
  if (told.includes(target)) return;
  told.push(target);
  skill._entity.triggerPassive(Trigger.CONTROL, { target, action });
}

/** Pulls a target into the air, with the values of `SpecialFx` 4. */
export function onAdsorbAirFx(_caster: BaseEntity, target: BaseEntity, values: readonly number[]): void {
  if (canBePulled(target)) target.state!.changeState(State.PULL_UP, values);
}

/** Pulls a target towards the caster, with the values of `SpecialFx` 5. */
export function onAdsorbAroundFx(caster: BaseEntity, target: BaseEntity, values: readonly number[]): void {
  const { _x: x, _ry: y } = caster;
  if (canBePulled(target)) target.state!.changeState(State.PULL, [...values, x, y, x < target._x ? 1 : 0]);
}

function canBePulled(target: BaseEntity): boolean {
  const { state, info, battle } = target;
  if (!state || info._isDied) return false;
  if (state.current === State.FLY || state.current === State.BACK) {
    battle.floats.floatFontMsg(Float.IMMUNE, target, 0);
    return false;
  }
  if (isFirm(target)) return false;
  target.skill.interrCurSkill();
  return true;
}
