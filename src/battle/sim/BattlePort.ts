import type { BaseEntity, HPChange } from './entity/BaseEntity';
import type { ShowEffect } from './rows/SkillConfig';

/** The small notices over fighters, by the number that records know. */
export const Float = {
  ATTACK: 1,
  SPEED: 2,
  DEFENCE: 3,
  SUCK: 5,
  HIT: 6,
  CRIT: 7,
  /** Refused: immune. */
  IMMUNE: 8,
  /** Absorbed, or no hit points lost. */
  ABSORBED: 9,
  DODGED: 10,
  DODGE: 11,
  KILL: 12,
  HEAL: 13,
  /** The hit points are held at a floor. */
  HELD: 14,
  RAGE: 15,
  RAGE_REFUSED: 16,
} as const;

/**
 * What a battle tells whoever shows it. Only single events come here and nothing is answered: places, facing, actions,
 * hit points, clocks and the camera are read from the battle when a frame is drawn.
 */
export interface BattlePort {
  // Effects on the field
  /**
   * An effect of a skill, and of which list it is (`ShowKind`): one of the cast belongs to the caster, the others to each
   * target. A projectile arrives after `ms`, its `delay` included.
   */
  playEffet(
    actor: BaseEntity, effect: ShowEffect, kind: number, targets: readonly BaseEntity[], ms: number, isRage: boolean,
  ): void;
  /** The burst before a rage skill. */
  playBombEffect(actor: BaseEntity, name: string): void;
  /** Ends the effects of a skill that was interrupted. */
  onInterrSkill(actor: BaseEntity): void;
  /** Shows the effect of a buff; the others below name it by its number. */
  playBuffEffet(play: number, owner: BaseEntity, buffId: number, name: string): void;
  onRemoveEffect(play: number): void;
  playEffectNum(play: number, count: number): void;
  setEffectVisible(play: number, isVisible: boolean): void;
  playPassiveEffect(target: BaseEntity, name: string): void;
  setGray(entity: BaseEntity, on: boolean): void;
  /**
   * The field goes dark around who winds up a rage skill, with or without his head bar, or is light again. The second
   * body of a twin is told as well.
   */
  onWinupAction(on: boolean, entity: BaseEntity, hide: boolean): void;
  setShakeType(kind: number): void;

  // What floats up
  /** A notice of `Float`; the value is a number, or 1 for more and 2 for less. */
  floatFontMsg(kind: number, entity: BaseEntity, value: number): void;
  floatHPMsg(entity: BaseEntity, value: number, how: HPChange): void;

  // Sounds
  playSkillEffect(entity: BaseEntity, skillType: number): void;
  /** The voice of a rage skill. */
  playVoice(entity: BaseEntity): void;
  playSoundById(id: number): void;

  // The windows around the field
  onRunFight(): void;
  /** Percent of hit points and of shield. */
  onHPChange(entity: BaseEntity, hp: number, shield: number): void;
  onDamageChange(total: number): void;
  onEnemyDamage(total: number): void;
  onRunRageSkill(entity: BaseEntity): void;
  /** A spirit or a magic ware begins its skill, or ends it. */
  onRunElfSkill(entity: BaseEntity, isStarted: boolean, skillId: number): void;
  onRunMagicSkill(entity: BaseEntity, isStarted: boolean, skillId: number): void;
  onAssist(entity: BaseEntity): void;
  onRelive(entity: BaseEntity): void;
  /** A fighter begins to die. */
  onEntityDie(entity: BaseEntity): void;
  onPause(isPaused: boolean): void;
  onTriggerPassive(entity: BaseEntity, passiveSkillId: number): void;
  /** The outcome is known, skills still run out: 1 won, 0 lost. */
  onFightFinish(result: number): void;
  /** All is over; the record is complete. */
  onEnd(result: number): void;

  /** Lines for the developers. */
  log(text: number, ...values: unknown[]): void;
}

const nothing = () => {};

/** Nobody looks and nobody listens. */
export const silent: BattlePort = {
  playEffet: nothing,
  playBombEffect: nothing,
  onInterrSkill: nothing,
  playBuffEffet: nothing,
  onRemoveEffect: nothing,
  playEffectNum: nothing,
  setEffectVisible: nothing,
  playPassiveEffect: nothing,
  setGray: nothing,
  onWinupAction: nothing,
  setShakeType: nothing,
  floatFontMsg: nothing,
  floatHPMsg: nothing,
  playSkillEffect: nothing,
  playVoice: nothing,
  playSoundById: nothing,
  onRunFight: nothing,
  onHPChange: nothing,
  onDamageChange: nothing,
  onEnemyDamage: nothing,
  onRunRageSkill: nothing,
  onRunElfSkill: nothing,
  onRunMagicSkill: nothing,
  onAssist: nothing,
  onRelive: nothing,
  onEntityDie: nothing,
  onPause: nothing,
  onTriggerPassive: nothing,
  onFightFinish: nothing,
  onEnd: nothing,
  log: nothing,
};
