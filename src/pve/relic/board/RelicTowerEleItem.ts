/*
 * Draws one cell of the tower board, or a stair piece, which is only a tile. For a cell,
 * `dataChanged` sets the tile, then `setImgEle` decides from the model whether an event, the final
 * portal or nothing stands there, and `onSetShowStep` marks it if the previewed step ends on it.
 * The board may move the tile and the effects into layers of its own through `reparentImgBg`, so
 * both are placed and removed apart from the cell. A cell draws nothing until `addEvents` has made
 * its tile.
 */
import { type Group, Label, type Parts, Picture, Tween } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { EleType, RelicTowerMapHelper } from '../RelicTowerMapHelper';

/**
 * `degree` is the number of the cell and the key to its row in the tables. A stair carries the
 * degree of the cell it starts from.
 */
export interface BoardCell {
  readonly degree: number;
  /** A stair piece that leads on from that cell. */
  readonly isStair?: boolean;
}

interface Spot {
  readonly x: number;
  readonly y: number;
}

const { GUARD, ELITE, LORD } = EleType;
/**
 * The value of `Dir` and `Dir2` that calls for the left stair; any other gives the right one.
 */
const LEFT = 10;
const TILE_Y = 37;
/**
 * Origin of the effect group within the cell. `reparentImgBg` adds it again when the group moves
 * to another layer, and `updateName` takes it off so that names can be placed in cell coordinates.
 */
const EFFECTS = { x: 68, y: 75 };
const GLOW = 'tongyong_sxzd';
const PORTAL = 'chuansongmen_sxzd';
/** Names over guards. */
const Name = { LORD: 0xfdc44a, GUARD: 0xfff9d9, LINE: 0x2b2b2b } as const;
/**
 * Besides being the default place, its x of 0 tells `showEffect` that no glow is wanted.
 */
const NONE: Spot = { x: 0, y: 0 };

const skin = {
  self: { is: 'Self', width: 136, height: 130 },
  grpTouch: { is: 'Plate', touchable: false, x: 18, y: 20, width: 100, height: 96, alpha: 0, anchorX: 0, anchorY: 0 },
  grpEffect: {
    is: 'Group', ...EFFECTS, childrenTouchable: false, touchable: false, parts: {
      grpRing: { is: 'Group', visible: false },
      grpEle: { is: 'Group' },
      grpMark: { is: 'Group', visible: false },
      twenn_gp: {
        is: 'Group', x: 90, y: -172, visible: false, parts: {
          imgHint: { is: 'Badge', midX: 0, height: 34, text: '挑战魔王', colour: 'gold' },
        },
      },
    },
  },
} satisfies Parts;

/** A cell of the board, or a stair between two rows of them. */
export class RelicTowerEleItem extends BaseItemRender<BoardCell, typeof skin> {
  static override skin: object = skin;
  /**
   * Null while the cell is off the stage, which is how `dataChanged` knows that it has to wait.
   */
  private imgBg: Picture | null = null;
  private shadow: Picture | null = null;
  private labName: Label | null = null;
  private ele: BaseUIEntity | null = null;
  private glow: BaseUIEntity | null = null;
  private hasMarks = false;
  /** What stands there now: it goes on playing while that is so. */
  private look = '';
  /** The last cell of the board. */
  private readonly endDr = RelicHelp.getAreaDegreeLimitsByScore(RelicModel.ins().uiInfo?.init_degree ?? 0)[1];

  /** With `delayShow` nothing is on its tile until `postEleShow`. */
  constructor(private delayShow = false) {
    super();
  }

  private get type(): number | undefined {
    return RelicHelp.getAreaCnf(this.data.degree)?.EleType;
  }

  private get isEnd() {
    return this.data.degree === this.endDr;
  }

  /**
   * Something is there if the cell lies ahead of the hero or the model still counts it as live.
   * With the hero on 10, cell 11 is present; cell 10 is so only if `isEleLive` says it.
   */
  private get isPresent() {
    const { degree } = this.data, model = RelicModel.ins();
    return degree > (model.uiInfo?.in_degree ?? 0) || model.isEleLive(degree);
  }

  protected override addEvents(): void {
    const model = RelicModel.ins();
    // Put at index 0, below the other parts of the cell. `leftStage` drops the tile, so a new one
    // is made on each return to the stage.
    this.imgBg ??= this.add(Object.assign(new Picture(), { y: TILE_Y, touchable: false }), 0);
    this.addTouchEvent(this.ui.grpTouch, this.touched);
    this.observe(model.postSetShowStep, this.onSetShowStep);
    this.observe(model.postShowNextStepClient, this.onSetShowStep);
    this.observe(model.postEleShow, () => {
      this.delayShow = false;
      this.dataChanged();
    });
    // Data set before the cell was on the stage found no tile and drew nothing, so it is drawn
    // now.
    if (this.data) this.dataChanged();
  }

  protected override leftStage(): void {
    super.leftStage();
    // After `reparentImgBg` these two are no longer children of the cell and would stay on the
    // board when it leaves, so they are removed by hand.
    for (const part of [this.imgBg, this.ui.grpEffect]) {
      if (!part) continue;
      Tween.stop(part);
      part.removeSelf();
    }
    Tween.stop(this.ui.twenn_gp);
    this.imgBg = null;
  }

  protected override dataChanged(): void {
    const { imgBg } = this;
    if (!imgBg) return;
    if (this.data.isStair) return void (imgBg.source = this.stairImage());
    imgBg.source = this.tileImage();
    // The tile is shown at once, but what stands on it waits for `postEleShow`, which clears the
    // flag and comes back here.
    if (this.delayShow) return;
    this.setImgEle(this.data.degree);
    this.onSetShowStep();
  }

  private stairImage() {
    const { degree } = this.data, { Dir, Dir2 } = RelicTowerMapHelper.getEditorCnf(degree) ?? {};
    // The stair into the last cell follows `Dir2`: on a board that ends at 100 this is the stair
    // with degree 99.
    return (degree === this.endDr - 1 ? Dir2 : Dir) === LEFT ? 'relic_tower_stairL_png' : 'relic_tower_stairR_png';
  }

  private tileImage() {
    const { type } = this;
    // Only a lord on the last cell gets the boss tile; a lord elsewhere has the same tile as the
    // other guards.
    if (type === LORD && this.isEnd) return 'relic_tower_boss_grid_png';
    return type === GUARD || type === ELITE || type === LORD ? 'relic_tower_guard_grid_png' : 'relic_tower_grid_png';
  }

  // What stands on it

  setImgEle(degree: number): void {
    const { uiInfo, deily } = RelicModel.ins(), { type = 0, isPresent, isEnd } = this;
    const { grpTouch, twenn_gp: hint } = this.ui, isLord = type === LORD;
    const [first, last] = RelicHelp.getAreaDegreeLimitsByScore(uiInfo?.init_degree ?? 0);
    // Once the lord of the last cell is gone, a portal takes its place. Other cells become empty.
    const isPortal = !isPresent && isLord && isEnd, look = isPortal ? 'portal' : isPresent ? 'event' : 'empty';
    // Refreshes that leave the state as it was end here, so the running skeleton is not started
    // anew.
    if (look === this.look) return;
    this.look = look;
    // From here the old state is cleared completely: skeleton, glow, name, hint and touch. An
    // early return below therefore leaves a bare tile.
    this.showEffect();
    this.updateName();
    Tween.stop(hint);
    hint.visible = grpTouch.touchable = false;
    // Cells without an element, or outside the limits of this board, stay bare and cannot be
    // touched.
    if (!type || degree < first || degree > last) return;
    grpTouch.touchable = isPresent || isPortal;
    if (isPortal) {
      this.showEffect(PORTAL, 1.2, 1.2, { x: 90, y: -25 });
      this.widenTouch();
      hint.visible = true;
      // The hint bobs 15 down and back for as long as the portal stands; each way takes `deily`.
      Tween.of(hint, { loop: true }).to({ offsetY: 15 }, deily).to({ offsetY: 0 }, deily);
    } else if (isPresent) this.showElement(type, uiInfo?.init_degree ?? 0);
  }

  private showElement(type: number, score: number) {
    const row = Conf.JetThroneEle[type]!, isGuard = RelicTowerMapHelper.isGuard(type);
    // An element with a `DragonName` of its own brings its skeleton, scale and offset. Without
    // one, all three come from the `JetInitDegree` row of the area that the score belongs to.
    const { DragonName, Scale, offset = NONE } = row.DragonName ? row : Conf.JetInitDegree[RelicHelp.parseScore2Arena(score)]!;
    this.showEffect(DragonName, Scale, Scale, offset);
    if (!row.DragonName) this.widenTouch();
    // Elements that are not guards get a glow at the same offset and no name.
    if (!isGuard) return this.addGlow(offset);
    const isLord = type === LORD, text = isLord ? Lang.RELIC_TOWER_BOSS_NAME : Lang.RELIC_TOWER_GUARD_NAME;
    // Places are in cell coordinates. For an elite, { x: 50, y: -90 } becomes { x: -18, y: -165 }
    // within the effect group.
    const place = type === ELITE ? { x: 50, y: -90 } : isLord ? { x: 90, y: -80 } : { x: 30, y: -50 };
    this.updateName(StringUtils.format(text, this.data.degree), isLord ? Name.LORD : Name.GUARD, place);
  }

  private widenTouch() {
    Object.assign(this.ui.grpTouch, { scaleX: 2.5, scaleY: 1.5 });
  }

  private addGlow({ x, y }: Spot) {
    this.glow = createDB({ dbName: GLOW }, x, y, this.ui.grpEle, 1, 1, 0);
  }

  /** Takes away what plays there, and plays something else; without a name only a glow, if it has a place. */
  showEffect(name = '', scaleX = 1, scaleY = 1, place = NONE): void {
    // The old skeletons are released before the references are overwritten, as afterwards nothing
    // here could reach them.
    for (const old of [this.ele, this.glow]) old?.release();
    this.ele = this.glow = null;
    if (name) this.ele = createDB({ dbName: name }, place.x, place.y, this.ui.grpEle, scaleX, scaleY);
    else if (place.x) this.addGlow(place);
  }

  updateName(text = '', colour = 0xffffff, { x, y } = NONE): void {
    // An empty text hides the label but keeps it for the next name.
    if (!text) {
      if (this.labName) this.labName.visible = false;
      return;
    }
    this.labName ??= this.ui.grpEffect.add(Object.assign(new Label(), { size: 22, edge: 2, edgeColour: Name.LINE }));
    Object.assign(this.labName, { text, colour, x: x - EFFECTS.x, y: y - EFFECTS.y, visible: true });
  }

  showShadow(isOn: boolean): void {
    // The shadow is made when it is first needed; after that it is only shown or hidden.
    if (isOn && !this.shadow) {
      this.shadow = this.add(Object.assign(new Picture('relic_tower_yingzi_png'), { x: 30, y: 54, touchable: false }), 0);
    }
    if (this.shadow) this.shadow.visible = isOn;
  }

  // The next step

  onSetShowStep(): void {
    const { uiInfo, next_step_show: next } = RelicModel.ins(), { grpRing, grpMark } = this.ui;
    // A stair shares its degree with a cell, so it is ruled out here, or both would be marked.
    const isTarget = !this.data.isStair && !!uiInfo?.is_show && next === this.data.degree;
    grpRing.visible = grpMark.visible = isTarget;
    // The two marks are created once, on the first time as a target. Later their groups are only
    // switched on and off.
    if (!isTarget || this.hasMarks) return;
    this.hasMarks = true;
    // The arrow stands higher over taller figures: -30 over a `GUARD`, -70 over other guards, 10
    // elsewhere. The last cell has fixed places of its own.
    const { type, isEnd } = this, high = type === GUARD ? -30 : RelicTowerMapHelper.isGuard(type) ? -70 : 10;
    const ring = isEnd ? { x: 85, y: 40, scale: 1.5 } : { x: 10, y: 0, scale: 1 }, mark = isEnd ? { x: 70, y: -10 } : { x: 10, y: high };
    createDB({ dbName: 'mubiao_2' }, ring.x, ring.y, grpRing, ring.scale, ring.scale);
    createDB({ dbName: 'mubiao_1' }, mark.x, mark.y, grpMark);
  }

  // The board

  /** Puts the tile below all that stands on tiles. */
  reparentImgBg(tiles: Group, effects: Group): void {
    // Adding the cell's own position keeps both parts where they were seen: for a cell at 200, 300
    // the tile goes to 200, 337 and the effects to 268, 375. The cell must already have its final
    // position.
    const { imgBg, x, y, ui: { grpEffect } } = this;
    if (imgBg) tiles.add(Object.assign(imgBg, { x, y: y + TILE_Y }));
    effects.add(Object.assign(grpEffect, { x: x + EFFECTS.x, y: y + EFFECTS.y }));
  }

  /** The tile gives way under a foot. */
  tweenMapImg(delay: number): void {
    const { imgBg } = this;
    if (imgBg) Tween.of(imgBg).wait(delay).to({ offsetY: 6 }, 200).to({ offsetY: 0 }, 200);
  }

  private touched() {
    const { type, data: { degree } } = this;
    // The touch area is on only for a present event or the portal, so a lord that is not present
    // means the portal here.
    if (!type) return;
    if (this.isPresent) Vopen('RelicEleDescView', degree);
    else if (type === LORD) Vopen('RelicTowerBossFinalView');
  }
}
