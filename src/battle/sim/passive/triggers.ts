import type { BaseEntity } from '../entity/BaseEntity';
import type { PassiveSkillData } from './PassiveSkillData';

/** The events that can raise passives, by the number that tables know. Each is raised on a fighter, the raiser. */
export const Trigger = {
  /** The raiser begins to die. */
  DIE: 1,
  /** The timer of one passive. */
  TIMER: 2,
  /** The battle starts. */
  START: 3,
  /** A damage hit point of the raiser begins. */
  ATTACK: 5,
  /** The raiser is about to be hit. */
  ATTACKED: 6,
  /** The hit points of the raiser changed: against a percentage, and in steps. */
  HP: 7,
  HP_STEP: 8,
  /** The first hit point of a skill of the raiser. */
  CAST: 9,
  /** The hit points of the raiser reached 0. */
  HP_ZERO: 11,
  /** Damage at an interval comes to the raiser. */
  INTERVAL_HURT: 12,
  /** The lowest hit points on the raiser's side, for the other side. */
  ENEMY_HP: 13,
  BUFF_REMOVED: 14,
  /** The raiser killed somebody; `KILLED` says it again a moment later. */
  KILL: 15,
  KILLED: 26,
  /** The raiser got a buff; `BUFF_GIVEN` is left out where the giver wants no passives. */
  BUFF_ADDED: 16,
  BUFF_GIVEN: 17,
  /** The raiser struck critically, and was struck so. */
  CRIT: 18,
  CRIT_TAKEN: 19,
  /** The target dodged the raiser. */
  DODGE: 20,
  /** The raiser is aimed at. */
  TARGETED: 21,
  SKILL_END: 22,
  HEAL_SKILL: 23,
  /** The target came back to life; raised on each fighter. */
  RELIVE: 24,
  /** A skill landed on the target for the first time; raised on each fighter. */
  LANDED: 25,
  /** The raiser would have lost hit points but cannot. */
  NEVER_DIE: 27,
  /** The raiser's death has played out: stage 1 asks only him, stage 2 the others. */
  DEAD: 30,
  /** A damage hit point of the raiser struck nobody critically. */
  NO_CRIT: 31,
  /** The raiser enters the field, and an assist after that. */
  ENTER: 32,
  ASSIST: 34,
  PARRY: 35,
  /** The rage of the raiser changed, and was taken. */
  RAGE: 36,
  RAGE_LOST: 39,
  /** A buff is about to come to the raiser. */
  BUFF_COMING: 38,
  /** The raiser moved or controlled the target. */
  CONTROL: 40,
  /** The raiser was healed by a skill. */
  HEALED: 41,
  /** The action of a skill of the raiser begins. */
  ACTION: 42,
} as const;

export type TriggerType = (typeof Trigger)[keyof typeof Trigger];

/** What the raiser did to the target, for `Trigger.CONTROL`. */
export const Control = { FLY: 1, BACK: 2, DOWN: 3, BUFF: 4 } as const;

/** All that events tell. Each kind tells its part, see `EventFacts`. */
interface Facts {
  /** 1 normal, 2 small, 3 rage, 4 spirit, 5 awakened; 0 no skill. */
  skillType: number;
  ackType: number;
  /** Whom a skill hits; for `ATTACKED` the attacker alone. */
  targets: readonly BaseEntity[];
  /** The other one: victim, attacker, dodger, the revived. */
  target: BaseEntity;
  isCrit: boolean;
  /** The damage was the direct hit of a skill. */
  isSkillHit: boolean;
  /** A percentage of hit points, an amount of healing or of rage. */
  value: number;
  /** The rage before. */
  from: number;
  /** Of a buff. */
  kind: number;
  buffId: number;
  buffType: number;
  isIntervalHurt: boolean;
  isCtrl: boolean;
  /** The healing by object id. */
  heals: ReadonlyMap<string, number>;
  passive: PassiveSkillData;
  /** Of `DEAD`. */
  stage: 1 | 2;
  /** Of `CONTROL`. */
  action: number;
}

type Tells<K extends keyof Facts> = Pick<Facts, K>;

/** What each kind of event must tell; the others tell nothing but the raiser. */
export interface EventFacts {
  [Trigger.TIMER]: Tells<'passive'>;
  [Trigger.ATTACK]: Tells<'skillType' | 'targets' | 'ackType'>;
  [Trigger.ATTACKED]: Tells<'skillType' | 'targets' | 'ackType' | 'isCrit'>;
  [Trigger.HP]: Tells<'value'>;
  [Trigger.HP_STEP]: Tells<'value'>;
  [Trigger.CAST]: Tells<'skillType' | 'targets' | 'ackType'>;
  [Trigger.INTERVAL_HURT]: Tells<'kind' | 'buffId'>;
  [Trigger.ENEMY_HP]: Tells<'value'>;
  [Trigger.BUFF_REMOVED]: Tells<'kind' | 'buffId'>;
  [Trigger.KILL]: Tells<'skillType' | 'target' | 'isSkillHit'>;
  [Trigger.KILLED]: Tells<'skillType' | 'target' | 'isSkillHit'>;
  [Trigger.BUFF_ADDED]: Tells<'buffId'>;
  [Trigger.BUFF_GIVEN]: Tells<'kind' | 'buffId' | 'buffType' | 'isIntervalHurt' | 'isCtrl'>;
  [Trigger.CRIT]: Tells<'skillType' | 'target'>;
  [Trigger.CRIT_TAKEN]: Tells<'target'>;
  [Trigger.DODGE]: Tells<'target'>;
  [Trigger.TARGETED]: Tells<'skillType'>;
  [Trigger.SKILL_END]: Tells<'skillType'>;
  [Trigger.HEAL_SKILL]: Tells<'skillType' | 'heals'>;
  [Trigger.RELIVE]: Tells<'target'>;
  [Trigger.LANDED]: Tells<'skillType' | 'target'>;
  [Trigger.DEAD]: Tells<'stage'>;
  [Trigger.NO_CRIT]: Tells<'skillType'>;
  [Trigger.RAGE]: Tells<'from' | 'value'>;
  [Trigger.RAGE_LOST]: Tells<'value'>;
  [Trigger.BUFF_COMING]: Tells<'kind' | 'buffId'>;
  [Trigger.CONTROL]: Tells<'target' | 'action'>;
  [Trigger.HEALED]: Tells<'value'>;
  [Trigger.ACTION]: Tells<'skillType'>;
}

/** The arguments after the type where an event is raised. */
export type FactsOf<T extends TriggerType> = T extends keyof EventFacts ? [facts: EventFacts[T]] : [];

const nobody: readonly BaseEntity[] = [];
const none: ReadonlyMap<string, number> = new Map();

/** An event on its way through the passives of all who hear it. */
export class PassiveEvent implements Omit<Facts, 'target' | 'passive' | 'stage'> {
  skillType = 0;
  ackType = 0;
  targets = nobody;
  target: BaseEntity | null = null;
  isCrit = false;
  isSkillHit = false;
  value = 0;
  from = 0;
  kind = 0;
  buffId = 0;
  buffType = 0;
  isIntervalHurt = false;
  isCtrl = false;
  heals = none;
  passive: PassiveSkillData | null = null;
  stage = 0;
  action = 0;
  /** Of `CONTROL`: the raiser is asked a second time, with 1. */
  role: 0 | 1 = 0;
  /** Effects and groups that came at this event, in all who were asked so far: some come only once. */
  firedIds: number[] = [];
  firedGroups: number[] = [];

  constructor(readonly type: TriggerType, readonly raiser: BaseEntity, facts?: Partial<Facts>) {
    if (facts) Object.assign(this, facts);
  }
}
