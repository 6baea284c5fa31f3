import type { Battle } from './Battle';
import type { BaseEntity } from './entity/BaseEntity';
import { DBConfig } from './rows/DBConfig';
import type { ShowEffect } from './rows/SkillConfig';

/** Lists of a show configuration: on those hit, at the cast, on those that the `Fx` reach. */
export const ShowKind = { HURT: 0, ATTACK: 1, FX: 2 } as const;

/** The burst before a rage skill, and its length where the table of effects has none. */
const BURST = 'baoqi';
const BURST_MS = 500;
const SCREEN_MS = 1500;

/** The effects of skills as far as they decide a battle: bursts, projectiles and what covers the screen take time. */
export class EffectMgr {
  private fullScreenCnt = 0;

  constructor(private readonly battle: Battle) {}

  /** Whether an effect covers the screen: nobody casts a rage skill meanwhile. */
  hasFullScreen(): boolean {
    return this.fullScreenCnt > 0;
  }

  /** Plays one effect of a show configuration; a projectile tells the skill when it arrives. */
  playEffetByJson(
    actor: BaseEntity, effect: ShowEffect, targets: readonly BaseEntity[], skillId: number,
    kind: number, index: number, isRage: boolean, event = '',
  ): void {
    const { record, port, loop } = this.battle, ids = targets.map(({ info }) => info._objectId);
    record.setSkillEffData(actor.info._objectId, skillId, kind, index, ids, event, isRage);
    const ms = flightOf(actor, effect, targets[0]);
    port.playEffet(actor, effect, targets, ms, isRage);
    if (effect.isScreen) {
      this.fullScreenCnt++;
      loop.getTween(this).wait(lengthOf(effect.res, SCREEN_MS)).call(() => this.fullScreenCnt--);
    }
    if (ms > 0) loop.getTween(actor.skill).wait(ms).call(() => actor.skill.onTrajeFinish(targets, skillId, true, index));
  }

  /** Plays the burst before a rage skill, then goes on. It runs while the others stand still. */
  playBombEffect(actor: BaseEntity, then: () => void): void {
    this.battle.record.setComEffData(actor.info._objectId, BURST, 1);
    this.battle.port.playBombEffect(actor, BURST);
    this.battle.loop.getTween(actor.info).wait(lengthOf(BURST, BURST_MS)).call(then);
  }

  /** Ends the effects of a skill that was interrupted. */
  onInterrSkill(actor: BaseEntity): void {
    this.battle.loop.removeTween(actor.info);
    this.battle.port.onInterrSkill(actor);
  }
}

function flightOf(actor: BaseEntity, { speed, time = 0 }: ShowEffect, target: BaseEntity | undefined) {
  if (!speed || !target) return time;
  return (1000 * Math.sqrt((target._x - actor._x) ** 2 + (target._ry - actor._ry) ** 2)) / speed;
}

function lengthOf(skeleton: string, otherwise: number) {
  const actions = DBConfig.findUI(skeleton);
  return DBConfig.timesOf(actions, Object.keys(actions ?? {})[0] ?? '')?.ms ?? otherwise;
}
