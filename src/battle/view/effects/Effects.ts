import type { Group, Skeleton } from '../../../engine';
import type { Battle } from '../../sim/Battle';
import { ShowKind } from '../../sim/EffectMgr';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import { FightConst } from '../../sim/FightConst';
import { type ShowEffect, SkillConfig } from '../../sim/rows/SkillConfig';
import type { FightArt } from '../FightArt';
import type { Bodies } from '../field/Bodies';
import { playOf } from './playOf';

interface Place {
  readonly x: number;
  readonly y: number;
}

/** An effect that plays once. */
interface Running {
  readonly actor: BaseEntity;
  readonly skeleton: Skeleton;
  readonly action: string;
  readonly ms: number;
  /** Battle milliseconds since it began; below 0 it waits. */
  time: number;
  /** Where it is, and where it goes when it is a projectile. */
  readonly from: Place;
  readonly to: Place;
}

/** The effects of skills. They play in the time of the battle, and change nothing in it. */
export class Effects {
  private readonly running: Running[] = [];

  constructor(
    private readonly art: FightArt, private readonly bodies: Bodies,
    private readonly fieldLayer: Group, private readonly screenLayer: Group,
  ) {}

  playEffet(
    actor: BaseEntity, effect: ShowEffect, kind: number, targets: readonly BaseEntity[], ms: number, _isRage: boolean,
  ): void {
    if (effect.isScreen) {
      const { STAGE_WIDTH, STAGE_HEIGHT } = FightConst;
      this.playAt(actor, effect, this.screenLayer, { x: STAGE_WIDTH / 2, y: STAGE_HEIGHT / 2 });
    } else if (kind !== ShowKind.ATTACK) for (const target of targets) this.playOn(target, actor, effect);
    else if (ms > 0 && targets[0]) this.fly(actor, effect, targets[0], ms);
    else if (this.bodies.of(actor)) this.playOn(actor, actor, effect);
    else if (targets.length) this.playAt(actor, effect, this.fieldLayer, middleOf(targets));
  }

  playBombEffect(actor: BaseEntity, name: string): void {
    this.playOn(actor, actor, { res: name });
  }

  playPassiveEffect(target: BaseEntity, name: string): void {
    for (const effect of SkillConfig.find(name)?.hurt ?? []) this.playOn(target, target, effect);
  }

  /** What he casts is broken off. */
  onInterrSkill(actor: BaseEntity): void {
    for (const one of this.running) if (one.actor === actor) one.time = one.ms;
  }

  /** On the body of a fighter, with whom it moves. */
  private playOn(owner: BaseEntity, actor: BaseEntity, effect: ShowEffect) {
    const body = this.bodies.of(owner), { x = 0, y = 0 } = effect;
    if (!body) return;
    const layer = effect.isBack ? body._effLocalBackLayer : body._effLocalFrontLayer;
    this.playAt(actor, effect, layer, { x, y: y - body.middle });
  }

  private playAt(actor: BaseEntity, { res, action }: ShowEffect, layer: Group, place: Place) {
    this.begin(actor, res, layer, { ...playOf(res, action), time: 0, from: place, to: place });
  }

  private fly(actor: BaseEntity, { res, action, delay = 0 }: ShowEffect, target: BaseEntity, ms: number) {
    const from = this.middle(actor), to = this.middle(target), play = playOf(res, action);
    this.begin(actor, res, this.fieldLayer, { action: play.action, ms: ms - delay, time: -delay, from, to });
  }

  private middle(entity: BaseEntity): Place {
    const body = this.bodies.of(entity);
    return body ? { x: body.drawnX, y: body.drawnY - body.tall / 2 } : { x: entity._x, y: entity._y };
  }

  /** One whose files are missing is not shown. */
  private begin(actor: BaseEntity, res: string, layer: Group, run: Omit<Running, 'actor' | 'skeleton'>) {
    const skeleton = this.art.show(res, layer);
    if (!skeleton) return;
    skeleton.visible = run.time >= 0;
    skeleton.rotation = (Math.atan2(run.to.y - run.from.y, run.to.x - run.from.x) * 180) / Math.PI;
    this.running.push({ actor, skeleton, ...run });
  }

  /** They stand still with the battle, but for those of who winds up a rage skill. */
  draw(ms: number, battle: Battle): void {
    const { running } = this;
    let kept = 0;
    for (let i = 0; i < running.length; i++) {
      const one = running[i]!;
      if (!battle.isPause || one.actor.info._isWindup) one.time += ms;
      if (one.time >= one.ms) this.art.hide(one.skeleton);
      else {
        running[kept++] = one;
        if (one.time >= 0) show(one);
      }
    }
    running.length = kept;
  }

  clear(): void {
    for (const { skeleton } of this.running.splice(0)) this.art.hide(skeleton);
  }
}

function show({ skeleton, action, time, ms, from, to }: Running) {
  skeleton.visible = true;
  const way = time / ms;
  skeleton.x = from.x + (to.x - from.x) * way;
  skeleton.y = from.y + (to.y - from.y) * way;
  skeleton.showAt(action, time / 1000);
}

function middleOf(targets: readonly BaseEntity[]): Place {
  let x = 0, y = 0;
  for (const { _x, _y } of targets) {
    x += _x / targets.length;
    y += _y / targets.length;
  }
  return { x, y };
}
