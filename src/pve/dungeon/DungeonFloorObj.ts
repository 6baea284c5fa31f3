/*
 * One object fills one tile of the board, either as a monster's place or as a thing lying there.
 * For a monster, the seq is set first and updateMonsterView then draws what the model's board says
 * about it; for a thing, setDropItem draws the drop it is given. The animated figure belongs to
 * this object and is released when it changes, has fallen or leaves the stage. While isFalling is
 * set, updates leave the figure alone so that the fall can run to its end.
 */
import type { dungeon } from '../../../build/types/messages';
import { type Parts, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';
import { TILE } from './board';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorModel } from './DungeonFloorModel';

const { width, height } = TILE;
const FEET = 104;
const SCALE = { guard: 0.56, boss: 0.68 };
const FALL = 420;

const skin = {
  self: { is: 'Self', width, height, touchable: true, childrenTouchable: false },
  imgPortal: { is: 'Picture', midX: 0, bottom: 8, width: 116, height: 116, source: 'dungeon_portal_png', visible: false },
  imgShade: { is: 'Picture', midX: 0, bottom: 6, width: 96, height: 30, source: 'dungeon_shade_png', visible: false },
  grpBody: {
    is: 'Group', width, height, parts: {
      imgItem: { is: 'Picture', midX: 0, bottom: 22, width: 76, height: 76 },
    },
  },
  barHp: { is: 'Bar', midX: 0, bottom: 2, width: 92, height: 13, colour: 'red', showText: false, glideMs: 0, visible: false },
  labMark: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, bottom: -6 },
} satisfies Parts;

/** A monster on the board, or something that lies there. */
export class DungeonFloorObj extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * Has to be set before updateMonsterView, which takes the figure's size and the place of the way
   * on from it.
   */
  isBoss = false;
  private seq = 0;
  private drop: dungeon.Drop | null = null;
  private figure: BaseUIEntity | null = null;
  private isFalling = false;

  constructor(readonly tileNo: number) {
    super();
  }

  setClickEvent(call: (object: DungeonFloorObj) => void): void {
    this.on('tap', () => call(this));
  }

  setVis(on: boolean): void {
    this.visible = on;
  }

  // Monsters

  get monsterSeq(): number {
    return this.seq;
  }

  /**
   * Only stores the number; the picture changes with the next updateMonsterView.
   */
  setMonsterSeq(seq: number): void {
    this.seq = seq;
  }

  /** Shows who stands there. In the place of the last monster of a floor the way on opens. */
  updateMonsterView(shows = true): void {
    const { imgPortal, imgShade, barHp, labMark } = this.ui, { baseInfo: board } = DungeonFloorModel.ins();
    const monster = board?.monsters.find(({ seq }) => seq === this.seq), no = monster?.monsters[0]?.monsterNo;
    // The way on needs a board that is loaded and has no monsters left, and it appears at the
    // boss's place only. A missing board does not count as an empty one.
    const isWayOn = this.isBoss && !!board && !board.monsters.length;
    if (no) this.showFigure(no);
    else if (!this.isFalling) this.clearFigure();
    imgShade.visible = !!no;
    imgPortal.visible = isWayOn;
    // Adds up the whole group: two units with 30 of 50 and 0 of 50 give a bar of 30 out of 100. A
    // group at full health has no bar, and neither has an empty place, where both sums are 0.
    const sum = (key: 'hp' | 'maxHp') => monster?.monsters.reduce((all, one) => all + one[key], 0) ?? 0;
    barHp.visible = sum('hp') < sum('maxHp');
    // The 1 keeps the bar's maximum above zero when nobody stands here.
    Object.assign(barHp, { max: sum('maxHp') || 1, value: sum('hp') });
    labMark.text = isWayOn ? (DungeonFloorConfHelp.isMax(board.floor) ? Lang.DUNGEON_FLOOR_MAX : Lang.DUNGEON_FLOOR_NEXT_LAYER_TIPS) : '';
    // With neither a monster nor the way on, the place takes no taps.
    this.touchable = !!no || isWayOn;
    // With shows false the visibility stays as it was, so a caller can update a place that is
    // still hidden.
    if (shows) this.setVis(true);
  }

  private showFigure(no: number) {
    const dbName = CommonUtils.getHeroModelByNo(no), scale = this.isBoss ? SCALE.boss : SCALE.guard, { grpBody } = this.ui;
    // The same model is kept, so a mere change of health does not start its animation over.
    if (this.isFalling || this.figure?.dbName === dbName) return;
    this.clearFigure();
    this.figure = createDB({ dbName, aniName: STAND }, width / 2, FEET, grpBody, -scale, scale);
  }

  private clearFigure() {
    this.figure?.release();
    this.figure = null;
    // The tween is stopped before the values are reset, or it would go on changing them. The next
    // figure then starts opaque and centred.
    Tween.stop(this.ui.grpBody);
    Object.assign(this.ui.grpBody, { alpha: 1, offsetX: 0 });
  }

  /** It is struck, and falls. */
  playHurtEffect(struck?: () => void, done?: () => void): void {
    const { grpBody, barHp, imgShade } = this.ui;
    // Set before anything else, so that an update which no longer finds the monster on the board
    // does not clear the figure in mid-fall.
    this.isFalling = true;
    barHp.visible = imgShade.visible = false;
    if (this.figure?.isReady) this.figure.play('dead', 1);
    Tween.stop(grpBody);
    const shake = Tween.of(grpBody).to({ offsetX: 9 }, 60).to({ offsetX: -9 }, 70).to({ offsetX: 0 }, 60);
    shake.call(() => struck?.()).to({ alpha: 0 }, FALL, 'sineIn').call(() => {
      // Reset before done is called, so that an update made from there can draw a new figure.
      this.isFalling = false;
      this.clearFigure();
      done?.();
    });
  }

  // Things

  get dropItem(): dungeon.Drop | null {
    return this.drop;
  }

  get dropItemNo(): number {
    return this.drop?.itemNo ?? 0;
  }

  get isBuff(): boolean {
    return DungeonFloorConfHelp.isBuffItem(this.dropItemNo);
  }

  setDropItem(drop: dungeon.Drop): void {
    const { imgItem, imgShade, labMark } = this.ui;
    this.drop = drop;
    imgShade.visible = true;
    imgItem.source = DungeonFloorConfHelp.getIcon(drop.itemNo);
    // An amount of 3 reads x3, while a single thing carries no mark.
    labMark.text = drop.amount > 1 ? `x${drop.amount}` : '';
  }

  protected override leftStage(): void {
    super.leftStage();
    // clearFigure stops the tween whose last step would have reset this flag. If it stayed set,
    // showFigure would refuse every later figure.
    this.isFalling = false;
    this.clearFigure();
  }
}
