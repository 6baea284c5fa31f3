import { Group, type Skeleton } from '../../../engine';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import { FightConst } from '../../sim/FightConst';
import type { FightArt } from '../FightArt';
import { layer } from './layer';

/** Fighters are smaller here than elsewhere, so that a crowd stays readable; bosses are not. */
const SCALE = 0.8;
const BOSS_SCALE = 1.3 * SCALE;
/** How high who has no skeleton stands, before any scale. */
const TALL = 165;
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
  /** Where he is drawn, and the row that he stands in. */
  drawnX = 0;
  drawnY = 0;
  drawnRow = 0;
  /** He winds up a rage skill. */
  isBright = false;
  private skeleton: Skeleton | null = null;
  private action = '';
  private time = -1;
  /** Where he was one step ago. */
  private lastX: number;
  private lastY: number;
  private lastRow: number;

  constructor(readonly entity: BaseEntity) {
    super();
    Object.assign(this, { width: 0, height: 0, childrenTouchable: false });
    this._bodyLayer.scale = entity.info._isBoss ? BOSS_SCALE : SCALE;
    this.lastX = entity._x;
    this.lastY = entity._y;
    this.lastRow = entity._ry;
  }

  /** His body is there, or cannot be had. */
  dress(art: FightArt): void {
    this.skeleton = art.show(this.entity.info._dbName, this._bodyLayer);
    if (this.skeleton) this._bodyLayer.add(this.skeleton, 1);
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
  draw(rest: number): void {
    const { entity, _bodyLayer: body } = this;
    this.visible = !entity._isHidden;
    if (entity._isHidden) return;
    body.x = this.drawnX = this.lastX + (entity._x - this.lastX) * rest;
    body.y = this.drawnY = this.lastY + (entity._y - this.lastY) * rest;
    this.drawnRow = this.lastRow + (entity._ry - this.lastRow) * rest;
    body.mirrored = entity.info._isDBFilp;
    if (this.skeleton) this.pose(this.skeleton, rest);
  }

  private pose(skeleton: Skeleton, rest: number) {
    const { body, timer, battle } = this.entity, { isPaused, isGray } = body!;
    const action = body!.action || FightConst.ACTION_STAND;
    const ahead = isPaused || battle.isManualPause ? 0 : rest * FightConst.FRAME_INTERVAL * timer!.speed;
    const time = timer!.time + ahead;
    skeleton.greyed = isGray;
    if (action === this.action && time === this.time) return;
    this.action = action;
    this.time = time;
    skeleton.showAt(action, time / 1000);
  }
}
