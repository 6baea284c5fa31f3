import { clamp, Group, type Skeleton } from '../../../engine';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import { FightConst } from '../../sim/FightConst';
import { DBConfig } from '../../sim/rows/DBConfig';
import type { FightArt } from '../FightArt';
import { Jolt } from './Jolt';
import { layer } from './layer';
import { Shade } from './Shade';

/** Fighters are smaller here than elsewhere, so that a crowd stays readable; bosses are not. */
const SCALE = 0.8;
const BOSS_SCALE = 1.3 * SCALE;
/** How high who has no skeleton stands, before any scale. */
const TALL = 165;
/** Degrees that he leans for each pixel that he is thrown back. */
const LEAN = 0.35;
/** The dead fade away at the end of their fall. */
const FADE_MS = 200;
/** Those who wind up a rage skill lie in front of the dark, all others behind it. */
export const DARK = 10000;

/** A fighter on the field: his place, his pose, and the effects on him. All of it is read from the battle. */
export class FightBody extends Group {
  /** What lies here keeps its place on the field. */
  readonly _effGlobalBackLayer = this.add(layer());
  /** What lies here stands on the fighter's feet, and turns with him. */
  readonly _bodyLayer = this.add(layer());
  readonly _effGlobalFrontLayer = this.add(layer());
  readonly _effLocalBackLayer = this._bodyLayer.add(layer());
  readonly _effLocalFrontLayer = this._bodyLayer.add(layer());
  /** What blows do to him. */
  readonly jolt = new Jolt();
  /** How far the crowd has pushed him from his place, and how much room there is around him, 0 to 1. */
  asideX = 0;
  asideY = 0;
  room = 1;
  /** Where he is drawn, and the row that he stands in. */
  drawnX = 0;
  drawnY = 0;
  drawnRow = 0;
  /** He winds up a rage skill. */
  isBright = false;
  private skeleton: Skeleton | null = null;
  /** What stands there where he has no skeleton. */
  private shade: Shade | null = null;
  private action = '';
  private time = -1;
  private lastShield: number;
  private readonly fallMs: number;
  /** Where he was one step ago. */
  private lastX: number;
  private lastY: number;
  private lastRow: number;

  constructor(readonly entity: BaseEntity) {
    super();
    Object.assign(this, { width: 0, height: 0, childrenTouchable: false });
    this._bodyLayer.scale = entity.info._isBoss ? BOSS_SCALE : SCALE;
    const { _dbName: name, _modelId: model } = entity.info, actions = DBConfig.find(name) ?? DBConfig.find(`${model}`);
    this.fallMs = DBConfig.timesOf(actions, FightConst.ACTION_DEAD)?.ms ?? Infinity;
    this.lastShield = entity.info._com._lShieldHp;
    this.lastX = entity._x;
    this.lastY = entity._y;
    this.lastRow = entity._ry;
  }

  /** His body is there, or cannot be had. */
  dress(art: FightArt): void {
    this.skeleton = art.show(this.entity.info._dbName, this._bodyLayer);
    this._bodyLayer.add(this.skeleton ?? (this.shade = new Shade()), 1);
  }

  undress(art: FightArt): void {
    if (this.skeleton) art.hide(this.skeleton);
    this.skeleton = null;
  }

  /** How high he is drawn: so far over his feet is the room for bars and numbers. */
  get tall(): number {
    return (this.skeleton?.bodyHeight ?? TALL) * this._bodyLayer.scale;
  }

  /** How high over his feet effects lie on him, within `_bodyLayer`. */
  get middle(): number {
    return (this.skeleton?.bodyHeight ?? TALL) / 2;
  }

  /** How much room he takes: 1 is a common fighter. */
  get wide(): number {
    return this._bodyLayer.scaleX / SCALE;
  }

  /** Whether his shield is smaller than when this was asked last. */
  hasLostShield(): boolean {
    const shield = this.entity.info._com._lShieldHp, hasLost = shield < this.lastShield;
    this.lastShield = shield;
    return hasLost;
  }

  /** He takes room in the crowd. */
  get isStanding(): boolean {
    return !this.entity._isHidden && !this.entity.info._isDied;
  }

  /** His place in the order of drawing. */
  get order(): number {
    return this.isBright ? this.drawnRow + DARK : this.drawnRow;
  }

  /** A step is about to run. */
  keepPlace(): void {
    const { entity } = this;
    this.lastX = entity._x;
    this.lastY = entity._y;
    this.lastRow = entity._ry;
  }

  /** Draws him on his way from the last step but one to the last. */
  draw(rest: number, ms: number): void {
    const { entity, _bodyLayer: body, jolt } = this, { info } = entity;
    this.visible = !entity._isHidden;
    if (entity._isHidden) return;
    jolt.pass(ms);
    this.drawnX = this.lastX + (entity._x - this.lastX) * rest + this.asideX;
    this.drawnY = this.lastY + (entity._y - this.lastY) * rest + this.asideY;
    this.drawnRow = this.lastRow + (entity._ry - this.lastRow) * rest + this.asideY;
    const back = info._isDBFilp ? jolt.back.value : -jolt.back.value;
    body.x = this.drawnX + back;
    body.y = this.drawnY - jolt.up.value - jolt.aside.value;
    body.rotation = back * LEAN;
    body.mirrored = info._isDBFilp;
    if (this.skeleton) this.pose(this.skeleton, rest);
    else if (this.shade) this.shade.visible = !info._isDied;
  }

  private pose(skeleton: Skeleton, rest: number) {
    const { body, timer, battle } = this.entity, { isPaused, isGray } = body!, { matrices } = this.jolt;
    if (skeleton.matrices !== matrices) skeleton.matrices = matrices;
    skeleton.greyed = isGray;
    const action = body!.action || FightConst.ACTION_STAND;
    const ahead = isPaused || battle.isManualPause ? 0 : rest * FightConst.FRAME_INTERVAL * timer!.speed;
    const time = timer!.time + ahead;
    if (this.jolt.isHeld || (action === this.action && time === this.time)) return;
    this.action = action;
    this.time = time;
    skeleton.showAt(action, time / 1000);
    skeleton.alpha = action === FightConst.ACTION_DEAD ? clamp((this.fallMs - time) / FADE_MS, 0, 1) : 1;
  }
}
