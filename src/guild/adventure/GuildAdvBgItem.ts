/*
 * Draws one cell of the map and keeps the flags and costs by which a way is searched. `init`
 * places the cell, lays its tile in the map's own group, then adds the decoration and the element;
 * with an effect the element is drawn only once the tile has risen. `refreshElement` chooses a
 * picture, skeleton or clip, and each goes through `come`, which plays the entrance and calls what
 * follows. Taps lead to the map's `movePoint`. `removeElement` clears who stands there and leaves
 * the tile, while `destory` also cuts the link to the map, which `init` needs.
 */
import type { ClubriskElementRmData } from '../../../build/types/tables';
import { Group, guard, Label, type Parts, Picture, trouble, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { MovieClip } from '../../framework/anim/MovieClip';
import { playOnce } from '../../framework/anim/playOnce';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import type { CallFunc } from '../../framework/event/CallFunc';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Log } from '../../framework/util/Log';
import { RES_DIR_MC_HERO } from '../../framework/util/resDirs';
import { BaseView } from '../../framework/view/BaseView';
import { viewHooks } from '../../framework/view/viewHooks';
import { onPicture } from '../../ui/kit/look';
import { GuildAdvCtrl } from './GuildAdvCtrl';
import { GuildAdvHelp, SNAPPED } from './GuildAdvHelp';
import type { GuildAdvMap } from './GuildAdvMap';
import { GuildAdvModel } from './GuildAdvModel';

const { itemWidth, itemHeight, desPosY, elePosY } = GuildAdvHelp;
const PICTURES = 'icon/guildAdv/eleAndDesc/';
const TAP_SOUND = 303;
const OF_BATTLES = 1;
const HIDDEN_TRAP = 4;
/**
 * `come` tests for the first two only; each other value, also a missing one, leads to the halo.
 */
const Appear = { FALL: 1, GROW: 2, HALO: 3 } as const;

/** Each wave of tiles rises so much later than the last one. */
const WAVE_MS = 150;
/** The order of the tiles that rise at once. */
export const FIRST_ORDER = 3;
/**
 * A tile starts `UNDER` below its place and takes this long to reach it. One of order 6 waits 3 ×
 * 150 = 450 ms and is in place after 750.
 */
const RISE = 300;
const UNDER = 100;
const FALL_FROM = -150;
const FALL_MS = 700;
const FALL_WAIT = 150;
const IN_FRONT = 30;
const PULSE = 100;
const BOB = 20;
const BOB_MS = 200;
/** Where clips lie. */
const CLIP_Y = 20;

export interface GuildAdvElement {
  id: number;
  type: number;
  elementInfo: ClubriskElementRmData;
  /** Another look than that of its row. */
  model_value?: string | undefined;
  /**
   * A hidden trap wakes when `SNAPPED` is among these.
   */
  state: readonly number[];
  x: number;
  y: number;
}

export interface CellSetup {
  mapId: number;
  /** The further from `FIRST_ORDER`, the later it appears. */
  order: number;
  row: number;
  col: number;
  /**
   * Without it the cell has no ground and counts as a wall, unless an element's `Stop` then says
   * otherwise.
   */
  smalleMapId?: number | undefined;
  descriptionId?: number | undefined;
  element?: GuildAdvElement | undefined;
  hadEffect?: boolean;
  zIndex: number;
}

const skin = {
  self: { is: 'Self', width: itemWidth, height: itemHeight },
  desImg: { is: 'Picture', touchable: false },
  eleImg: { is: 'Picture', exactHit: true },
  direImg: { is: 'Picture', midX: 0, y: 78, width: 150, height: 34, source: 'guild_adv_name_png', touchable: false, visible: false },
  nameLab: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, y: 82, maxWidth: 170, touchable: false, visible: false },
  fightRedImg: { is: 'Picture', source: 'guild_adv_fight_png', touchable: false, visible: false },
} satisfies Parts;

/**
 * A missing direction counts as 0, and 0 and 1 both leave the figure as drawn.
 */
const isTurned = ({ Direction = 0 }: ClubriskElementRmData) => Direction !== 0 && Direction !== 1;

/** The picture stands on its x and y. */
function onItsFoot(picture: Picture) {
  // This runs on `loaded`, since the size follows from the picture. One of 100 by 80 gets its
  // anchor at 50, 80.
  picture.anchorX = picture.width / 2;
  picture.anchorY = picture.height;
}

/** A cell of the adventure's map: its tile, what decorates it, and who or what is met there. */
export class GuildAdvBgItem extends BaseView<typeof skin> {
  static override skin: object = skin;

  // The search for a way
  g = 0;
  h = 0;
  f = 0;
  parentItem: GuildAdvBgItem | null = null;
  /**
   * Closed until `init` or an element says otherwise.
   */
  isWall = true;

  isHaveElement = false;
  isHidOrgan = false;
  /** Has it finished appearing? */
  isOver = false;
  disappear = false;
  /**
   * Set before anything is drawn, and compared by identity when the tile has risen.
   */
  elementData: GuildAdvElement | null = null;
  row = 0;
  col = 0;
  private _elementType = 0;
  private _elementIndex = 0;
  /**
   * Kept here because `initDesImg` has to give it to each new decoration.
   */
  private _desAlpha = 1;
  private _smallMapId = 0;
  /**
   * It lies in the map's `mapGroup` and not in this cell, so removing the cell does not remove it.
   */
  private tile: Picture | null = null;
  private model: BaseUIEntity | null = null;
  private frameMc: MovieClip | null = null;
  /** Does it come with an effect? */
  private appears = false;
  private halo: BaseUIEntity | null = null;
  private touchArea: Group | null = null;
  private labels: readonly { removeSelf(): void }[] = [];

  constructor(private _parent: GuildAdvMap | null) {
    super();
  }

  protected override partsReady(): void {
    const { desImg, eleImg, fightRedImg } = this.ui;
    for (const picture of [desImg, eleImg, fightRedImg]) picture.on('loaded', () => onItsFoot(picture), this);
    eleImg.on('tap', this.onHeroChangeHandler, this);
    // `onHeroChangeHandler` plays the sound itself.
    eleImg.tapSound = 0;
  }

  get smallMapId(): number {
    return this._smallMapId;
  }

  get elementType(): number {
    return this._elementType;
  }

  set desImgAlpha(alpha: number) {
    this._desAlpha = this.ui.desImg.alpha = alpha;
  }

  /**
   * The order matters: the position comes first because the tile copies it, and the element comes
   * last because its `Stop` overrides what ground and decoration have put in `isWall`.
   */
  init(setup: CellSetup): void {
    const { mapId, order, row, col, smalleMapId = 0, descriptionId = 0, element, hadEffect = false, zIndex } = setup, map = this._parent!;
    if (!mapId) trouble.report(new Error(Log.LangLog[1112]));
    this.ui.direImg.visible = false;
    this._elementIndex = Math.abs(order - FIRST_ORDER);
    Object.assign(this, { row, col });
    // Where the map has no such key, `Object.assign` gets undefined and the cell stays where it
    // was.
    Object.assign(this, map.allPos[GuildAdvHelp.key(col, row)]);
    if (GuildAdvModel.ins().showEleMapIdtxt) this.showXYEleId(element?.id);

    if (smalleMapId) this.initMapImg(smalleMapId, zIndex, hadEffect, element);
    else {
      // Only the picture goes; the object is kept for a later `initMapImg`.
      if (this.tile) this.tile.source = null;
      this._smallMapId = 0;
      this.isWall = true;
    }
    if (descriptionId) {
      this.isWall = true;
      this.initDesImg(descriptionId, hadEffect);
      // `refreshElement` opens it to touches again when someone stands here.
      this.childrenTouchable = false;
    } else {
      this.ui.desImg.source = null;
      // Where nothing carries it there is only sky.
      this.isWall = !smalleMapId;
    }
    if (!element) this.ui.eleImg.source = null;
    else if (!hadEffect || !smalleMapId) this.refreshElement(element);
    else {
      // It comes with the tile, but who looks for a way finds it there already.
      this.elementData = element;
      this.isHaveElement = true;
      this.isWall = element.elementInfo.Stop === 1;
    }
  }

  /**
   * Keeps `f` equal to `g + h`, so `h` must be set before: with `h` 4 and `g` 10, `f` becomes 14.
   */
  updateParentItem(cell: GuildAdvBgItem, g: number): void {
    this.parentItem = cell;
    this.g = g;
    this.f = g + this.h;
  }

  // The ground

  private initMapImg(id: number, zIndex: number, hadEffect: boolean, element?: GuildAdvElement) {
    const { x, y } = this;
    this.tile ??= new Picture();
    // The tile is used again, and a rise that is still running would go on moving it.
    Tween.stop(this.tile);
    Object.assign(this.tile, { x, y, depth: zIndex, source: `guild_map_${id}_png`, alpha: 1 });
    this._parent!.mapGroup.add(this.tile);
    this._smallMapId = id;
    if (!hadEffect) return;
    // `set` hides it below at once, so it is not seen in place during the wait. For order 5 it
    // waits 300 ms and then rises by 100.
    Tween.of(this.tile).set({ y: y + UNDER, alpha: 0 }).wait(WAVE_MS * this._elementIndex).to({ y, alpha: 1 }, RISE, 'sineOut').call(() => {
      const { desImg } = this.ui;
      // `initDesImg` has left the decoration at scale 0 for this moment.
      if (desImg.source) Tween.of(desImg).to({ scale: 1 }, RISE, 'backOut');
      // An element that was removed or replaced during the wait must not come back.
      if (element && this.elementData === element) this.refreshElement(element, true);
    });
  }

  private initDesImg(id: number, hadEffect: boolean) {
    // An id without a row stands at the default place.
    const { X = 0, Y = 0 } = Conf.ClubriskDeviationRmData[id] ?? {}, { desImg } = this.ui;
    Tween.stop(desImg);
    Object.assign(desImg, {
      source: `${PICTURES}${id}.png`, alpha: this._desAlpha, x: itemWidth / 2 + X, y: desPosY + Y, scale: hadEffect ? 0 : 1,
    });
  }

  /** Another tile takes its place. */
  refreshMapImg(id: number): void {
    // map_5_png
    if (this.tile) this.tile.source = `map_${id}_png`;
    this._smallMapId = id;
  }

  /** It gives way under a foot. */
  tweenMapImg(): void {
    const { tile, y } = this;
    if (!tile) return;
    Tween.stop(tile);
    // The start is set anew because a stopped rise may have left the tile low and pale. It rests
    // 200 ms, sinks 20 in the next 200 and is back after 600.
    Tween.of(tile).set({ y, alpha: 1 }).wait(BOB_MS).to({ y: y + BOB }, BOB_MS).to({ y }, BOB_MS);
  }

  // Who or what stands on it

  refreshElement(element: GuildAdvElement, appear = false): void {
    // The flags change at once, so the search for a way need not wait for the drawing. The first
    // look that the row has is taken: photo, then skeleton, then clip.
    const { elementInfo: row } = element, { eleImg } = this.ui;
    this.elementData = element;
    this._elementType = element.type;
    this.isHidOrgan = row.SubType === HIDDEN_TRAP;
    this.isWall = row.Stop === 1;
    this.isHaveElement = true;
    this.childrenTouchable = true;
    this.isOver = false;
    eleImg.source = null;
    if (row.PhotoId) this.refrshPhoto(row, appear);
    else if (row.ModelId || row.DragonAction?.length) {
      // They are made one row after the other: each takes a while.
      this.appears = appear;
      // Of several calls in a row only the last may build. `appears` carries the argument over to
      // the later frame.
      TimerMgr.ins().remove(this.refreshModel, this);
      TimerMgr.ins().delayFrame(this.row, this.refreshModel, this);
    } else if (row.McId) this.refreshMc(element, appear);
  }

  private refrshPhoto(row: ClubriskElementRmData, appear: boolean) {
    const { X = 0, Y = 0 } = row.Deviation ?? {}, { eleImg } = this.ui, named = () => this.refreshName(row);
    this.dropFigures();
    Tween.stop(eleImg);
    // Scale and alpha are set too, since an entrance stopped half way may have left others.
    Object.assign(eleImg, {
      source: `${PICTURES}${row.PhotoId}.png`, x: itemWidth / 2 + X, y: elePosY + Y, scale: 1, alpha: 1, mirrored: isTurned(row),
    });
    this.come(eleImg, row, appear, named);
  }

  private refreshModel() {
    const { elementData: element, appears: appear } = this;
    // The element or the map may have gone while this waited for its frame.
    if (!element || !this._parent) return;
    const { elementInfo: row, model_value } = element, { X = 0, Y = 0 } = row.Deviation ?? {}, scale = (row.ModelScale ?? 100) / 100;
    this.dropFigures();
    const action = row.DragonAction ?? [];
    // `DragonAction` holds the skeleton's name and, if there is a second entry, its animation.
    // `model_value` replaces the name alone, so the animation of the row still applies.
    const source = action.length
      ? { dbName: model_value || action[0]!, ...(action[1] && { aniName: action[1] }) }
      : { dbName: model_value || row.ModelId!, aniName: STAND, dbType: OF_BATTLES };
    const model = (this.model = createDB({ ...source, onLoad: () => this.loadEndFun() }, itemWidth / 2 + X, elePosY + Y));
    model.scale = scale;
    model.mirrored = isTurned(row);
    // Put in at the place of the sign, so that sign and name stay in front of it.
    this.add(model, this.indexOf(this.ui.direImg));
    const over = () => {
      this.refreshName(row);
      this.isOver = true;
      this.mgsImgY();
    };
    this.showName(false);
    this.come(model, row, appear, over, { inHalo: () => this.loadEndFun() });
  }

  private refreshMc({ elementInfo: row, model_value }: GuildAdvElement, appear: boolean) {
    const { X = 0, Y = 0 } = row.Deviation ?? {};
    this.dropFigures();
    const clip = (this.frameMc = new MovieClip());
    clip.playFile(`${RES_DIR_MC_HERO}${model_value || row.McId}`, -1, STAND);
    Object.assign(clip, { x: itemWidth / 2 + X, y: CLIP_Y + Y, mirrored: isTurned(row), autoRemove: false });
    // Its tile is tapped.
    clip.childrenTouchable = false;
    this.add(clip, this.indexOf(this.ui.direImg));
    // It grows out of its foot.
    if (appear && row.Appear === Appear.GROW) Object.assign(clip, { anchorY: elePosY - CLIP_Y, y: elePosY + Y });
    // A clip rests at `CLIP_Y`, not at `elePosY` like the others, so a fall has to end there.
    this.come(clip, row, appear, () => (this.isOver = true), { foot: CLIP_Y });
    this.refreshName(row);
  }

  /** The skeleton is there. A trap that nobody has stepped on stands still. */
  private loadEndFun() {
    const { model, elementData } = this;
    // Loading can end after the element has been removed.
    if (!model || !elementData) return;
    const sleeps = this.isHidOrgan && !elementData.state.includes(SNAPPED);
    model.greyed = sleeps;
    // Holds the first pose of standing, so that the greyed trap does not move.
    if (sleeps) model.dbAni?.showAt(STAND, 0);
    this.frameMc?.removeSelf();
    this.frameMc = null;
    this.mgsImgY();
  }

  /** What depends on how high it is. */
  private mgsImgY() {
    TimerMgr.ins().setDelayFrame(3, this.placeMarks, this, []);
  }

  private placeMarks() {
    const { model, elementData } = this, { fightRedImg } = this.ui;
    if (!elementData || !model) return;
    this.creatGroup(elementData.elementInfo);
    fightRedImg.x = itemWidth / 2;
    // The swords' picture stands on its foot, so this puts its lower edge at the head. A body 80
    // high at scale 1.5 lifts it 120 above `elePosY`.
    fightRedImg.y = elePosY - (model.dbAni?.bodyHeight ?? 0) * model.scaleY;
  }

  /** No touch hits a skeleton itself. */
  private creatGroup({ ModelScale }: ClubriskElementRmData) {
    const { model } = this, { bodyWidth = 0, bodyHeight = 0 } = model?.dbAni ?? {};
    const area = (this.touchArea ??= new Group()), part = (ModelScale ?? 100) / 100;
    area.touchable = true;
    area.tapSound = 0;
    area.height = Math.floor(bodyHeight * part);
    // Narrower than the body by three tenths: 101 wide at a `ModelScale` of 100 gives 70.7, cut to
    // 70.
    if (ModelScale) area.width = Math.floor(bodyWidth * part * 0.7);
    // The anchor is the lower right corner, so the area reaches left and up from that point.
    Object.assign(area, { anchorX: area.width, anchorY: area.height, x: model!.x + 100, y: model!.y + 50 });
    // The area is kept between calls, and without this a tap would be handled once for each of
    // them.
    area.offAll(this);
    area.on('tap', this.onHeroChangeHandler, this);
    this.add(area);
  }

  private refreshName({ ElementName = '' }: ClubriskElementRmData) {
    this.ui.nameLab.text = ElementName;
    this.showName(!!ElementName);
  }

  private showName(on: boolean) {
    this.ui.nameLab.visible = this.ui.direImg.visible = on;
  }

  // How they come

  /** Comes as its row says, or is simply there. With a halo nothing moves: `inHalo` follows at once. */
  private come(
    part: Picture | Group, row: ClubriskElementRmData, appear: boolean, then: () => void,
    { foot = elePosY as number, inHalo = then } = {},
  ) {
    // `then` runs before this returns here, but only at the end of the tween for a fall or a
    // growth. Stopping the tween therefore also drops what was to follow.
    if (!appear) then();
    else if (row.Appear === Appear.FALL) this.eleFall(part, row, then, foot);
    else if (row.Appear === Appear.GROW) this.eleGrowing(part, row, then);
    else this.eleShowDg(inHalo);
  }

  private eleFall(part: Picture | Group, { Deviation }: ClubriskElementRmData, then: () => void, foot: number) {
    const y = foot + (Deviation?.Y ?? 0);
    // It is hidden above the cell during the wait, and `then` follows after 150 + 700 = 850 ms.
    Tween.of(part).set({ y: FALL_FROM, alpha: 0 }).wait(FALL_WAIT).to({ y, alpha: 1 }, FALL_MS, 'elasticOut').call(then);
  }

  private eleGrowing(part: Picture | Group, { ModelScale = 100 }: ClubriskElementRmData, then: () => void) {
    const scale = ModelScale / 100;
    // It overshoots by 0.3 and settles: a `ModelScale` of 50 goes from 0 to 0.8 in 400 ms and to
    // 0.5 in another 200.
    Tween.of(part).set({ scale: 0 }).to({ scale: scale + 0.3 }, 400).to({ scale }, 200).call(then);
  }

  private eleShowDg(then: () => void) {
    if (this.halo) {
      this.halo.visible = true;
      this.halo.play('effect', 1);
    } else this.initDg();
    then();
  }

  private initDg() {
    const halo = createDB({ dbName: 'chuzhanguanghuan', aniName: 'effect', loopTime: 1 }, 90, 55);
    // Index 0 puts the halo behind everything else in the cell. After its loop it is only hidden,
    // so that `eleShowDg` can play it again.
    this.halo = this.add(halo.onLoop(() => (halo.visible = false)), 0);
  }

  // What the party does there

  /** Swords flash above it, and then the player learns who it is. */
  showFightEffect(): void {
    const { fightRedImg } = this.ui, element = this.elementData;
    this.byDepth = true;
    Object.assign(fightRedImg, { depth: IN_FRONT, visible: true, scale: 1 });
    // `placeMarks` sets the place by a skeleton's height; without one the height of the picture
    // serves.
    if (!this.model) Object.assign(fightRedImg, { x: itemWidth / 2, y: elePosY - this.ui.eleImg.height });
    // A second call starts the pulse again, and the request of the first one is dropped with its
    // tween.
    Tween.stop(fightRedImg);
    Tween.of(fightRedImg).to({ scale: 1.2 }, PULSE).to({ scale: 1 }, PULSE).to({ scale: 1.2 }, PULSE).to({ scale: 1 }, PULSE).call(() => {
      fightRedImg.visible = false;
      // After 400 ms the element may be gone, and then nobody is asked about.
      if (element && this.elementData) GuildAdvCtrl.ins().reqMonInfo(element.x, element.y);
    });
  }

  /** It vanishes in a light, out of which something comes. */
  playProbAction(callback: CallFunc): void {
    const { model } = this;
    let isOut = false;
    // Both the cue `in` and the end of the effect call this. Whichever is first runs the callback,
    // and the flag keeps it to once.
    const out = () => {
      if (isOut) return;
      isOut = true;
      guard(callback.exe, callback);
    };
    if (model) model.visible = false;
    playOnce(this, { dbName: 'lingshanmijingtx', aniName: 'effect', x: 65, y: 36, cue: (name) => name === 'in' && out(), done: out });
  }

  onHeroChangeHandler(): void {
    viewHooks.playSound(TAP_SOUND);
    // Row comes first here, while the keys of `allPos` begin with the column.
    this._parent?.movePoint(this.row, this.col);
  }

  // The end

  removeElement(): void {
    const { eleImg, fightRedImg } = this.ui;
    // This must come before `dropFigures`, which forgets the figures whose tweens are to be
    // stopped.
    this.stopEffects();
    this.dropFigures();
    this.halo?.removeSelf();
    this.halo = null;
    fightRedImg.visible = false;
    this.showName(false);
    eleImg.source = null;
    this.elementData = null;
    // The cell is free to walk on afterwards, even if it has a decoration.
    this.isHaveElement = this.isHidOrgan = this.isWall = this.isOver = this.disappear = false;
    this._elementIndex = this._elementType = 0;
    if (this._parent) this._parent.isRequestMonsterInfo = false;
  }

  destory(): void {
    // The tile and the figures are still needed here, so this comes before they are let go.
    this.stopEffects();
    this.tile?.removeSelf();
    this.dropFigures();
    this.parentItem = this._parent = this.tile = null;
    this.removeSelf();
  }

  private stopEffects() {
    const { eleImg, desImg, fightRedImg } = this.ui, timers = TimerMgr.ins();
    // A timer left running would build a skeleton for an element that has gone.
    timers.remove(this.refreshModel, this);
    timers.remove(this.placeMarks, this);
    for (const part of [eleImg, desImg, fightRedImg, this.tile, this.model, this.frameMc]) if (part) Tween.stop(part);
    // What was still to rise is there.
    if (this.tile) Object.assign(this.tile, { y: this.y, alpha: 1 });
    // A decoration waiting for the tile would stay at scale 0, as the stopped rise no longer calls
    // for it.
    desImg.scale = 1;
  }

  /**
   * Each way of drawing calls this first, so at most one figure stands here. The halo and `eleImg`
   * are not touched.
   */
  private dropFigures() {
    this.model?.release();
    this.frameMc?.removeSelf();
    this.touchArea?.removeSelf();
    this.model = this.frameMc = this.touchArea = null;
  }

  private showXYEleId(id?: number) {
    // `init` can run again on the same cell, and the old labels would lie under the new ones.
    for (const label of this.labels) label.removeSelf();
    this.labels = ([[GuildAdvHelp.key(this.col, this.row), 30], [`${id ?? ''}`, 5]] as const).map(([text, y]) => {
      return this.add(Object.assign(new Label(text), { size: 22, midX: 0, y, touchable: false }));
    });
  }
}
