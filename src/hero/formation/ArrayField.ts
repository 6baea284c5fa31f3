import { type Area, type Parts, Picture, type Point, type Touch, Widget } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { HeroCamp } from '../../framework/util/constants';
import { HeroModel } from '../HeroModel';
import { FightConst } from '../../battle/sim/FightConst';
import { isCampRestraint } from '../../battle/sim/skill/Formula';
import { ArrayEntity, type FigureOptions } from './ArrayEntity';
import { RING_HEIGHT, RING_WIDTH, ringOf } from './ArrayEntityInfo';
import { ArraySystemHelper } from './ArraySystemHelper';
import type { FieldEntry } from './FieldEntry';
import type { OfferedHero } from './OfferedHero';
import { type RageScope, rageScopeOf } from './rageScope';

/** The screen whose line-up stands on the field. */
export interface FieldOwner {
  /** Everybody on the own side, the assist too where he has a place. Asked once as a figure is picked up. */
  fighters(): readonly FieldEntry[];
  /** A figure was tapped. */
  tapped(entry: FieldEntry): void;
  /** Is there such a place now? That of the assist comes and goes. */
  isOpen?(pos: number): boolean;
  /** May he be dropped there, where the other one stands or nobody? */
  isCanSelectPos?(pos: number, picked: FieldEntry, partner: FieldEntry | undefined): boolean;
  /** They have other places now: their `pos` says which. */
  dropped?(picked: FieldEntry, partner: FieldEntry | undefined, from: number): void;
  /** A figure is about to be made; answers what it is made of. */
  making?(options: FigureOptions): FigureOptions;
  /** The figure of that skeleton has left. */
  cancelLoad?(dbName: string): void;
}

/** An enemy as displays have him. */
export interface ShownEnemy {
  readonly no: number;
  readonly pos: number;
  readonly grade: number;
  /** The level to show, where it is another one. */
  readonly fgrade?: number;
  readonly rare: number;
  readonly camp?: number;
  readonly fashion_no?: number;
}

const skin = {
  self: { is: 'Self', width: 720, height: 1440 },
  gpPos: { is: 'Group' },
  middle1: { is: 'Group' },
  gpEntitys: { is: 'Group', byDepth: true },
  middle0: { is: 'Group' },
  middle: { is: 'Group' },
} satisfies Parts;

const SIDE = 120;
/** How far a finger may slip in a tap, squared. */
const SLIP = 10;
const GLOW_BELOW = 80;
const LANDING_ABOVE = 3;
const MARKER = 104;
/** The place whose height is the middle of the field. */
const MIDDLE = 4;
/** Own figures lie before those of the enemy. */
const IN_FRONT = 10000;

const isIn = ({ x, y, width, height }: Area, at: Point) => at.x >= x && at.x < x + width && at.y >= y && at.y < y + height;

/** What goes on while a figure is under the finger. */
interface Drag {
  readonly entry: FieldEntry;
  readonly begin: Point;
  readonly others: readonly FieldEntry[];
  readonly scope: RageScope | undefined;
  /** Where he would land, and who stands there. */
  pos: number;
  partner: FieldEntry | undefined;
}

/** The field of all line-up screens: places with figures that can be dragged about, and the enemy on the other side. */
export class ArrayField extends Widget<typeof skin> {
  static override skin: object = skin;

  /** Who is told of taps and drops. */
  owner: FieldOwner | null = null;
  /** Who is carried there stays where he was. */
  blocked: Area | null = null;
  figureScale = 1;
  /** The width of the screen for skills that strike all of it. */
  fieldWidth = FightConst.STAGE_WIDTH;
  /** The height of the preview of such skills. */
  fieldHeight = 334;
  readonly enemies: ArrayEntity[] = [];

  private points: readonly Point[] = [];
  private markers: Picture[] = [];
  private readonly rings = [this.ring(), this.ring()] as const;
  private readonly glow = Object.assign(new Picture('bz_antbbt_6_png'), { anchorX: 61, anchorY: 85, touchable: false, visible: false });
  private readonly preview = Object.assign(new Picture(), { touchable: false, visible: false });
  private readonly landings: (BaseUIEntity | null)[] = [null, null];
  private drag: Drag | null = null;

  // Places

  /** Where the own side stands, by place less 1; the sixth is that of the assist. */
  setPoints(points: readonly Point[]): void {
    for (const marker of this.markers) marker.removeSelf();
    this.points = points;
    this.markers = points.map(({ x, y }) => {
      const marker = Object.assign(new Picture('img_zhandhoubuzheng_kongwei_png'), { x, y, width: MARKER, height: MARKER / 2 });
      return this.ui.gpPos.add(Object.assign(marker, { anchorX: MARKER / 2, anchorY: MARKER / 4, touchable: false }), 0);
    });
  }

  pointOf(pos: number): Point {
    return this.points[pos - 1]!;
  }

  /** An empty place is marked. */
  showMarker(pos: number, on: boolean): void {
    const marker = this.markers[pos - 1];
    if (marker) marker.visible = on;
  }

  showMarkers(): void {
    for (const marker of this.markers) marker.visible = true;
  }

  // Figures

  /** Makes the figure of a hero at his place, and hides the mark there. */
  createHero(pos: number, hero: OfferedHero, isAssist = false): ArrayEntity {
    const { model: dbName, isQmod } = ArraySystemHelper.getArrayModelData(hero.HeroNo, hero.FashionNo);
    const entity = this.createEntity({
      objId: hero.Id, heroId: hero.HeroNo, dbName, isQmod, camp: ArrayField.campOf(hero), grade: hero.Grade, rare: hero.Rare, isAssist,
      scale: this.figureScale,
    });
    Object.assign(entity, this.pointOf(pos));
    this.showMarker(pos, false);
    return entity;
  }

  /** Somebody's figure leaves, and his place is marked again. */
  takeOff(entry: FieldEntry): void {
    if (entry.entity) this.sendOff(entry.entity);
    entry.entity = null;
    this.showMarker(entry.pos, true);
  }

  createEnemy(enemy: ShownEnemy): ArrayEntity {
    const { no, pos, grade, fgrade, rare, fashion_no } = enemy;
    const { model: dbName, isQmod } = ArraySystemHelper.getArrayModelData(no, fashion_no);
    const entity = this.createEntity({
      heroId: no, dbName, isQmod, camp: ArrayField.campOfEnemy(enemy), grade: fgrade || grade, rare, isFlip: true, scale: this.figureScale,
    });
    Object.assign(entity, Conf.arraySystemCnf.ARRAY_B_POS[pos - 1]);
    this.enemies.push(entity);
    return entity;
  }

  createEntity(options: FigureOptions): ArrayEntity {
    return this.ui.gpEntitys.add(new ArrayEntity(this.owner?.making?.(options) ?? options));
  }

  clearEnemies(): void {
    for (const enemy of this.enemies.splice(0)) this.sendOff(enemy);
  }

  private sendOff(entity: ArrayEntity) {
    entity.removeSelf();
    this.owner?.cancelLoad?.(entity.info.dbName);
  }

  /** Those who stand lower lie in front, the own side before the enemy's. */
  sortEntitys(): void {
    const { gpEntitys } = this.ui;
    for (let i = 0; i < gpEntitys.count; i++) {
      const entity = gpEntitys.at(i) as ArrayEntity;
      entity.depth = entity.y + (entity.isMonster ? 0 : IN_FRONT);
    }
  }

  /** The camp that a hero counts for. Those who have none of their own take that of somebody else. */
  static campOf({ HeroNo, Camp, BingNormalSId, LinkCamp }: OfferedHero): number {
    const own = Conf.HeroData[HeroNo]?.Camp ?? 0;
    if (own === HeroCamp.VOID) return (BingNormalSId ? HeroModel.ins().getCampById(BingNormalSId) : Camp) || own;
    return own === HeroCamp.LINKED ? LinkCamp || Camp || own : own;
  }

  static campOfEnemy({ no, camp }: Pick<ShownEnemy, 'no' | 'camp'>): number {
    return camp || ((Conf.MonsterData[no] ?? Conf.HeroData[no])?.Camp ?? 0);
  }

  /** Somebody has landed there. */
  land(pos: number, which = 0): void {
    const { x, y } = this.pointOf(pos), onLoop = () => (landing.visible = false);
    const landing = (this.landings[which] ??= createDB({ dbName: 'chuzhanguanghuan', onLoop }, x, y, this.ui.middle0));
    Object.assign(landing, { x, y: y - LANDING_ABOVE, visible: true });
    landing.play('effect', 1);
  }

  hideLanding(): void {
    if (this.landings[0]) this.landings[0].visible = false;
  }

  // Dragging

  protected override built(): void {
    const { gpPos, gpEntitys, middle, middle1 } = this.ui;
    for (const ring of this.rings) gpPos.add(ring);
    middle.add(this.glow);
    middle1.add(this.preview);
    this.touchable = true;
    for (const group of [gpPos, gpEntitys, middle, middle1, this.ui.middle0]) group.childrenTouchable = false;
    this.on('down', this.onTouchBegin, this);
    this.on('move', this.onTouchMove, this);
    this.on('up', this.onTouchEnd, this);
    this.on('upOutside', this.onTouchEnd, this);
    this.on('lost', this.onTouchLost, this);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.onTouchLost();
  }

  private ring() {
    const middle = { anchorX: RING_WIDTH / 2, anchorY: RING_HEIGHT / 2 };
    return Object.assign(new Picture(), middle, { width: RING_WIDTH, height: RING_HEIGHT, touchable: false, visible: false });
  }

  /** The place whose square above the feet holds that point; 0 for none. */
  private placeAt({ x, y }: Point): number {
    const side = SIDE * this.figureScale;
    return 1 + this.points.findIndex((at, i) => {
      return Math.abs(x - at.x) <= side / 2 && y >= at.y - side && y <= at.y && this.isOpen(i + 1);
    });
  }

  private isOpen(pos: number): boolean {
    return this.owner?.isOpen?.(pos) ?? true;
  }

  onTouchBegin({ stageX, stageY }: Touch): void {
    const begin = this.fromStage(stageX, stageY), pos = this.placeAt(begin);
    if (!pos || this.drag) return;
    const all = this.owner?.fighters() ?? [], entry = all.find((one) => one.pos === pos);
    if (!entry) return;
    const scope = rageScopeOf(entry.no, this.fieldWidth, this.fieldHeight);
    this.drag = { entry, begin, others: all.filter((one) => one !== entry), scope, pos, partner: undefined };
    entry.entity?.imgRareCtrl(false);
    this.showRing(0, pos, entry);
  }

  onTouchMove({ stageX, stageY }: Touch): void {
    const { drag } = this;
    if (!drag) return;
    const { entry, begin, others } = drag, at = this.fromStage(stageX, stageY), home = this.pointOf(entry.pos);
    if (entry.entity) Object.assign(entry.entity, { x: home.x + at.x - begin.x, y: home.y + at.y - begin.y });
    if (this.blocked && isIn(this.blocked, at)) return this.aim(drag, entry.pos);
    const pos = this.placeAt(at);
    if (!pos) return;
    if (pos !== drag.pos) this.aim(drag, pos, others.find((one) => one.pos === pos));
    this.showScope(drag);
  }

  /** He would land there; who stands there gives way. */
  private aim(drag: Drag, pos: number, partner?: FieldEntry) {
    if (drag.partner) this.sendHome(drag.partner);
    drag.pos = pos;
    drag.partner = partner;
    const { entry } = drag, home = this.pointOf(entry.pos), { x, y } = this.pointOf(pos);
    this.rings[1].visible = false;
    if (partner) {
      Object.assign(partner.entity ?? {}, { x: home.x, y: home.y });
      partner.entity?.imgRareCtrl(false);
      this.showRing(1, pos, partner);
    }
    Object.assign(this.glow, { visible: pos !== entry.pos, x, y: y + GLOW_BELOW });
  }

  private sendHome({ entity, pos }: FieldEntry) {
    if (!entity) return;
    Object.assign(entity, this.pointOf(pos));
    entity.imgRareCtrl(true);
  }

  private showRing(which: 0 | 1, pos: number, { bagHero }: FieldEntry) {
    const { x, y } = this.pointOf(pos);
    Object.assign(this.rings[which], { source: ringOf(bagHero.Rare), x, y, visible: true });
  }

  onTouchEnd({ stageX, stageY }: Touch): void {
    const { drag } = this;
    if (!drag) return;
    const { entry, begin, pos, partner } = drag, at = this.fromStage(stageX, stageY), from = entry.pos;
    const isTap = pos === from && (at.x - begin.x) ** 2 + (at.y - begin.y) ** 2 < SLIP;
    const isTaken = !isTap && (this.owner?.isCanSelectPos?.(pos, entry, partner) ?? true);
    if (isTaken) {
      if (partner) partner.pos = from;
      else this.showMarker(from, true);
      entry.pos = pos;
      this.showMarker(pos, false);
    }
    this.endDrag();
    if (isTap) return this.owner?.tapped(entry);
    if (!isTaken || pos === from) return;
    this.land(pos);
    if (partner) this.land(from, 1);
    this.owner?.dropped?.(entry, partner, from);
  }

  /** The finger was taken away: all go back to their places. */
  onTouchLost(): void {
    if (this.drag) this.endDrag();
  }

  /** All stand where they belong. */
  private endDrag() {
    const { entry, partner } = this.drag!;
    this.drag = null;
    this.sendHome(entry);
    if (partner) this.sendHome(partner);
    this.preview.visible = this.glow.visible = false;
    for (const ring of this.rings) ring.visible = false;
    for (const enemy of this.enemies) enemy.showRes(false);
    this.sortEntitys();
  }

  /** Shows where his rage skill would strike from there, and which enemies are weak against him. */
  private showScope({ entry, pos, scope }: Drag) {
    if (!scope) return;
    const { preview } = this, { isCircle, width, height } = scope, at = this.pointOf(pos);
    if (!preview.visible) {
      const side = 2 * width;
      Object.assign(preview, isCircle
        ? { source: 'arraySys_61_png', slice: null, width: side, height: side, anchorX: width, anchorY: width }
        : { source: 'arraySys_60_png', slice: { x: 8, y: 8, width: 54, height: 54 }, width, height, anchorX: 0, anchorY: height / 2 });
      preview.visible = true;
    }
    Object.assign(preview, { x: scope.isAcross ? 0 : at.x, y: scope.isWhole ? this.pointOf(MIDDLE).y : at.y });
    const camp = Conf.HeroData[entry.no]?.Camp ?? 0;
    for (const enemy of this.enemies) {
      const isStruck = enemy.x <= at.x + width && Math.abs(enemy.y - at.y) <= scope.reach;
      enemy.showRes(isStruck && isCampRestraint(camp, enemy.info.camp));
    }
  }
}

