import type { Battle } from './Battle';
import type { BaseEntity } from './entity/BaseEntity';
import { DBConfig } from './rows/DBConfig';
import type { ShowEffect } from './rows/SkillConfig';

/** Lists of a show configuration: on those hit, at the cast, on those that the `Fx` reach. */
export const ShowKind = { HURT: 0, ATTACK: 1, FX: 2 } as const;

/** The burst before a rage skill, and lengths where the table of effects has none. */
const BURST = 'baoqi';
const BURST_MS = 500;
const SCREEN_MS = 1500;

/** An effect that takes time. */
interface Running {
  readonly actor: BaseEntity;
  readonly isScreen: boolean;
  readonly done: (() => void) | null;
  left: number;
}

/** The effects of skills as far as they decide a battle: bursts, projectiles and what covers the screen take time. */
export class EffectMgr {
  private running: Running[] = [];

  constructor(private readonly battle: Battle) {}

  /** Whether an effect covers the screen: nobody casts a rage skill meanwhile. */
  hasFullScreen(): boolean {
    const { running } = this;
    for (let i = 0; i < running.length; i++) if (running[i]!.isScreen) return true;
    return false;
  }

  /** Plays one effect of a show configuration; a projectile of a cast tells the skill when it arrives. */
  playEffetByJson(
    actor: BaseEntity, effect: ShowEffect, targets: readonly BaseEntity[], skillId: number,
    kind: number, index: number, isRage: boolean, event = '',
  ): void {
    const { record, port } = this.battle, ids = targets.map(({ info }) => info._objectId);
    // Those of an event are told once, with the first one.
    if (!event || !index) record.setSkillEffData(actor.info._objectId, skillId, kind, index, ids, event, isRage);
    const ms = flightOf(actor, effect, targets[0]);
    port.playEffet(actor, effect, kind, targets, ms, isRage);
    if (effect.isScreen) this.run(actor, lengthOf(effect.res, SCREEN_MS), true, null);
    if (ms <= 0 || kind !== ShowKind.ATTACK || !targets.length) return;
    const all = targets.slice(), attack = actor.skill.data.getConf(skillId)?._skillShowJson?.attack;
    const isFirst = !attack?.slice(0, index).some(isProjectile);
    this.run(actor, ms, false, () => actor.skill.onTrajeFinish(all, skillId, isFirst, index));
  }

  /** Plays the burst before a rage skill, then goes on. */
  playBombEffect(actor: BaseEntity, then: () => void): void {
    this.battle.record.setComEffData(actor.info._objectId, BURST, 1);
    this.battle.port.playBombEffect(actor, BURST);
    this.run(actor, lengthOf(BURST, BURST_MS), false, then);
  }

  /** Ends the effects of a skill that was interrupted, or of who dies: nothing of them arrives any more. */
  onInterrSkill(actor: BaseEntity): void {
    this.running = this.running.filter((one) => one.actor !== actor);
    this.battle.port.onInterrSkill(actor);
  }

  private run(actor: BaseEntity, left: number, isScreen: boolean, done: Running['done']) {
    this.running.push({ actor, left, isScreen, done });
    this.battle.loop.add(this.update, this);
  }

  /** Effects stand still with the battle, but for those of who winds up a rage skill. */
  private update(ms: number) {
    const { battle, running: all } = this;
    if (!all.length) return battle.loop.remove(this.update, this);
    for (const one of all) if (!battle.isPause || one.actor.info._isWindup) one.left -= ms;
    if (all.some(isOver)) for (const one of all.filter(isOver)) this.end(one);
  }

  private end(one: Running) {
    // What ended before it may have ended this one too.
    if (!this.running.includes(one)) return;
    this.running = this.running.filter((other) => other !== one);
    if (!one.actor._isGone) one.done?.();
  }
}

const isOver = ({ left }: Running) => left <= 0;
const isProjectile = ({ speed, time }: ShowEffect) => !!(speed || time);

function flightOf(actor: BaseEntity, { speed, time = 0, delay = 0 }: ShowEffect, target: BaseEntity | undefined) {
  if (!speed || !target) return time && delay + time;
  return delay + (1000 * Math.sqrt((target._x - actor._x) ** 2 + (target._ry - actor._ry) ** 2)) / speed;
}

function lengthOf(skeleton: string, otherwise: number) {
  const actions = DBConfig.findUI(skeleton);
  return DBConfig.timesOf(actions, Object.keys(actions ?? {})[0] ?? '')?.ms ?? otherwise;
}
