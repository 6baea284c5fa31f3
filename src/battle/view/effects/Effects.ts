import type { Group, Skeleton } from '../../../engine';
import type { Battle } from '../../sim/Battle';
import { ShowKind } from '../../sim/EffectMgr';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import { FightConst } from '../../sim/FightConst';
import { type ShowEffect, SkillConfig } from '../../sim/rows/SkillConfig';
import type { FightArt } from '../FightArt';
import type { Bodies } from '../field/Bodies';
import { isLeftOut } from './isLeftOut';
import { playOf } from './playOf';

/** How an effect shows itself: its size in pixels, how long it takes at most, and how clear it is. */
interface Manner {
  readonly size: number;
  readonly most: number;
  readonly alpha: number;
  /** It gives way where there are too many. */
  readonly isSmall?: boolean;
  /** It is larger than who casts it, and stands behind him. */
  readonly isBack?: boolean;
  /** So far before him. */
  readonly ahead?: number;
}

/** Who is struck must stay to be seen: what is large belongs to the cast, and what covers the screen lies behind all. */
const manners = {
  hit: { size: 90, most: 300, alpha: 0.6, isSmall: true },
  shot: { size: 100, most: Infinity, alpha: 1 },
  attack: { size: 120, most: 360, alpha: 0.8, isSmall: true, ahead: 50 },
  skill: { size: 210, most: 650, alpha: 0.9, isBack: true },
  rage: { size: 340, most: 1100, alpha: 1, isBack: true },
  /** Of a spirit or a magic ware: it lies over those whom it reaches. */
  helper: { size: 180, most: 550, alpha: 0.6 },
  burst: { size: 300, most: Infinity, alpha: 1, isBack: true },
  screen: { size: FightConst.STAGE_WIDTH, most: Infinity, alpha: 0.9 },
} satisfies Record<string, Manner>;

const MOST_ALIVE = 40;
/** Two hits within this time are seen as one. */
const AT_ONCE = 100;
/** Projectiles rise so much on their way, for each pixel of it. */
const ARC = 0.12;
/** So clear is what stands still while the field is dark. */
const IN_DARK = 0.4;

interface Place {
  readonly x: number;
  readonly y: number;
}

/** An effect that plays once. */
interface Running {
  readonly actor: BaseEntity;
  readonly skeleton: Skeleton;
  readonly manner: Manner;
  readonly action: string;
  readonly ms: number;
  /** How much faster it plays than it was drawn. */
  readonly speed: number;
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
    actor: BaseEntity, effect: ShowEffect, kind: number, targets: readonly BaseEntity[], ms: number, isRage: boolean,
  ): void {
    if (isLeftOut(actor, isRage)) return;
    if (effect.isScreen) {
      const { STAGE_WIDTH, STAGE_HEIGHT } = FightConst;
      this.playAt(actor, effect, manners.screen, this.screenLayer, { x: STAGE_WIDTH / 2, y: STAGE_HEIGHT / 2 });
    } else if (kind !== ShowKind.ATTACK) for (const target of targets) this.playOn(target, actor, effect, manners.hit);
    else if (ms > 0 && targets[0]) this.fly(actor, effect, targets[0], ms);
    else if (this.bodies.of(actor)) this.playOn(actor, actor, effect, mannerOf(actor, isRage));
    else if (targets.length) this.playAt(actor, effect, manners.helper, this.fieldLayer, this.middleOf(targets));
  }

  playBombEffect(actor: BaseEntity, name: string): void {
    if (!isLeftOut(actor, true)) this.playOn(actor, actor, { res: name }, manners.burst);
  }

  playPassiveEffect(target: BaseEntity, name: string): void {
    for (const effect of SkillConfig.find(name)?.hurt ?? []) this.playOn(target, target, effect, manners.hit);
  }

  /** What he casts is broken off. */
  onInterrSkill(actor: BaseEntity): void {
    for (const one of this.running) if (one.actor === actor) one.time = one.ms;
  }

  /** On the body of a fighter, with whom it moves. */
  private playOn(owner: BaseEntity, actor: BaseEntity, effect: ShowEffect, manner: Manner) {
    const body = this.bodies.of(owner), { x = 0, y = 0 } = effect;
    if (!body) return;
    const layer = effect.isBack || manner.isBack ? body._effLocalBackLayer : body._effLocalFrontLayer;
    if (!manner.isSmall || !this.isThere(effect.res, layer)) {
      this.playAt(actor, effect, manner, layer, { x: x + (manner.ahead ?? 0), y: y - body.middle });
    }
  }

  /** Whether the same has only just begun in the same place. */
  private isThere(res: string, layer: Group) {
    const { running } = this;
    for (let i = running.length - 1; i >= 0; i--) {
      const { time, skeleton } = running[i]!;
      if (time < AT_ONCE && skeleton.parent === layer && skeleton.bodyName === res) return true;
    }
    return false;
  }

  private playAt(actor: BaseEntity, { res, action, delay = 0 }: ShowEffect, manner: Manner, layer: Group, at: Place) {
    const play = playOf(res, action), ms = Math.min(play.ms, manner.most);
    this.begin(res, layer, { actor, manner, action: play.action, ms, speed: play.ms / ms, time: -delay, from: at, to: at });
  }

  private fly(actor: BaseEntity, { res, action, delay = 0 }: ShowEffect, target: BaseEntity, ms: number) {
    const from = this.middle(actor), to = this.middle(target), play = playOf(res, action);
    this.begin(res, this.fieldLayer, {
      actor, manner: manners.shot, action: play.action, ms: ms - delay, speed: 1, time: -delay, from, to,
    });
  }

  private middle(entity: BaseEntity): Place {
    const body = this.bodies.of(entity);
    return body ? { x: body.drawnX, y: body.drawnY - body.tall / 2 } : { x: entity._x, y: entity._y };
  }

  private middleOf(targets: readonly BaseEntity[]): Place {
    let x = 0, y = 0;
    for (const target of targets) {
      const at = this.middle(target);
      x += at.x / targets.length;
      y += at.y / targets.length;
    }
    return { x, y };
  }

  /** One whose files are missing is not shown. */
  private begin(res: string, layer: Group, run: Omit<Running, 'skeleton'>) {
    if (this.running.length >= MOST_ALIVE && !this.giveWay() && run.manner.isSmall) return;
    const skeleton = this.art.show(res, layer), { manner } = run;
    if (!skeleton) return;
    const { bodyWidth: width, bodyHeight: height } = skeleton;
    // What covers the screen goes by its width: screens are of any height.
    skeleton.scale = manner.size / Math.max(width, manner === manners.screen ? 1 : height, 1);
    skeleton.rotation = 0;
    skeleton.mirrored = false;
    skeleton.visible = run.time >= 0;
    this.running.push({ skeleton, ...run });
  }

  /** Ends the oldest of the small ones. */
  private giveWay(): boolean {
    const at = this.running.findIndex(({ manner }) => manner.isSmall);
    if (at >= 0) this.art.hide(this.running.splice(at, 1)[0]!.skeleton);
    return at >= 0;
  }

  /** They stand still with the battle, but for those of who winds up a rage skill. */
  draw(ms: number, battle: Battle): void {
    const { running } = this;
    let kept = 0;
    for (let i = 0; i < running.length; i++) {
      const one = running[i]!, isStill = battle.isPause && !one.actor.info._isWindup;
      if (!isStill) one.time += ms;
      if (one.time >= one.ms) this.art.hide(one.skeleton);
      else {
        running[kept++] = one;
        if (one.time >= 0) show(one, isStill);
      }
    }
    running.length = kept;
  }

  clear(): void {
    for (const { skeleton } of this.running.splice(0)) this.art.hide(skeleton);
  }
}

/** The more a skill is worth, the larger it looks. */
function mannerOf({ body }: BaseEntity, isRage: boolean): Manner {
  if (isRage) return manners.rage;
  return FightConst.ACTION_SKILL_SET.includes(body!.action) ? manners.skill : manners.attack;
}

function show({ skeleton, manner, action, time, ms, speed, from, to }: Running, isStill: boolean) {
  const way = time / ms, wide = to.x - from.x, high = to.y - from.y, arc = wide || high ? Math.abs(wide) * ARC : 0;
  skeleton.visible = true;
  skeleton.alpha = isStill ? manner.alpha * IN_DARK : manner.alpha;
  skeleton.x = from.x + wide * way;
  skeleton.y = from.y + high * way - 4 * arc * way * (1 - way);
  if (arc) skeleton.rotation = (Math.atan2(high - 4 * arc * (1 - 2 * way), wide) * 180) / Math.PI;
  skeleton.showAt(action, (time * speed) / 1000);
}
