import type { MazePass } from '../../../build/types/tables';
import { frames, Picture, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { SoundId } from '../../framework/sound/SoundId';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { lockUntil } from '../../framework/util/lockUntil';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseView } from '../../framework/view/BaseView';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { CellType, MazeStarY, MazeTypeInfoKey, type PassInfo } from './MazeConst';
import { MazeCtrl } from './MazeCtrl';
import { CELL, MazeLevelItemSkin } from './MazeLevelItemSkin';

/** What a cell is told to be. */
export interface MazeCell {
  cnf: Pick<MazePass, 'PassId' | 'Type'> & Partial<MazePass>;
  passInfo?: PassInfo | undefined;
  /** The box of the room. */
  box?: boolean;
  /** A door: 1 the normal one, 2 the hard one. */
  next?: number;
  /** 1: the player may turn to it now. */
  canRequest?: number;
  /** The player is asked before he goes through. */
  needTip?: boolean;
  /** The party stands here. */
  inPos?: boolean;
  /** Does it show what is on it? */
  show?: boolean;
  /** 1: it lies behind the party. */
  unshow?: number;
  /** It crumbles now. */
  tween?: boolean;
  /** Comes so much later than the others. */
  delayTime: number;
  setNoShow?: number;
  noRecordHide?: boolean;
  /** Steps lead on to the right, or to the left. */
  showR?: boolean;
  showL?: boolean;
  /** The chapter is done: a tap leaves. */
  isFinish?: boolean;
}

const DOORS = ['YMGJ_chuansongmenzise', 'YMGJ_shuangmen', 'YMGJ_chuansongmenlvse'] as const;
const BOXES = ['YMGJ_yijibaoxiang', 'YMGJ_erjibaoxiang', 'YMGJ_sanjibaoxiang'] as const;
const DOUBLE = 2;
const HARD = 2;
const DOUBLE_REWARDS = 1;
/** What stands on a cell: how it moves, and its sign. */
const KINDS: Readonly<Record<number, readonly [action: string, label: string]>> = {
  [CellType.CAMP]: ['effect3', 'img_symg_zyzq2_ysz_png'],
  [CellType.SHOP]: ['effect2', 'img_symg_shengmishangdian_ysz_png'],
  [CellType.MERCENARIES]: ['effect1', 'img_symg_gyyx_ysz_png'],
};
/** How far a boss stands from the middle, by his kind. */
const NUDGE = [-10, 0, 0, 10];
/** How a cell that crumbles jolts first. */
const JOLTS = [[-5, -10], [5, -20], [-5, -10], [5, -20], [0, -20]] as const;
const JOLT_MS = 50;
const SINK_MS = 800;
const SINK = 200;
const CRUMBLE_AFTER = 700;
const BOSS_AFTER = 1700;
const BOB = 20;
const BOB_MS = 500;
/** How far a double door is from the middle of its cells. */
const LEAF = 62;
/** How high the arrow stands. At an enemy it stands beside his stars: above them is the name of the next place. */
const ARROW = { item: 14, door: -26, byStars: -18, aside: 84 } as const;

/** A cell of a room: what is on it, and what a tap does there. It crumbles when the party has passed. */
export class MazeLevelItem extends BaseView<typeof MazeLevelItemSkin> {
  static override skin: object = MazeLevelItemSkin;
  private record: MazeCell | null = null;
  private action: (() => void) | null = null;
  private isEnemyShown = false;
  private bossInit = false;
  private bossTimer = 0;
  private item: BaseUIEntity | null = null;
  private boss: BaseUIEntity | null = null;
  private door: BaseUIEntity | null = null;
  private floor: BaseUIEntity | null = null;
  private double: Picture | null = null;
  private difficult: boolean | undefined;
  /** Ends the wait for what a tap has asked for. */
  private unlock: (() => void) | null = null;

  constructor() {
    super();
    this.touchable = false;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, this.alltouchFun);
  }

  protected override leftStage(): void {
    super.leftStage();
    frames.cancel(this.bossTimer);
    for (const part of [this, this.ui.arrowImg]) Tween.stop(part);
  }

  private get model() {
    return MazeCtrl.ins().getModel();
  }

  /** The number of its pass: the player looks at it from now on. */
  get passId(): number {
    return (this.model.currentPassId = this.data.cnf.PassId);
  }

  /** Do treasures lie here? */
  get buffBox(): boolean {
    const { buff, passId } = this.model.buffPool;
    return buff.length > 0 && passId === this.data.cnf.PassId;
  }

  private get isMid(): boolean {
    return Vmgr.getView('MazeLevelView')?.no2 === this;
  }

  /** Is this the room in which the player chooses how hard the way goes on? */
  get isDif(): boolean {
    const { chapter, mainTemp } = this.model;
    return (this.difficult ??= !!chapter && ActivateUtils.checkIsOpen(chapter.DiffOpen) && mainTemp?.roomId === chapter.Diff);
  }

  /** Which door and box the room has: they come in threes. */
  private get doorIndex(): number {
    return (this.model.mainTemp?.roomId ?? 0) % 3 || 3;
  }

  /** The same for still pictures: a double door is only where there is a choice. */
  private get stillIndex(): number {
    return this.doorIndex === DOUBLE && !this.isDif ? 1 : this.doorIndex;
  }

  // The record

  get data(): MazeCell {
    return this.record!;
  }
  set data(record: MazeCell) {
    this.record = record;
    this.unlock?.();
    if (!this.visible && record.cnf.PassId < this.model.passId) {
      if (this.double) this.double.visible = false;
      return;
    }
    if (this.buffBox) this.showBuffBox();
    else if (record.box) this.showRewardBox();
    else if (record.next) {
      Tween.stop(this.ui.arrowImg);
      this.showNext();
    } else this.showCell();
    this.arrowTween();
  }

  private showCell() {
    const { cnf: { Type }, inPos, passInfo } = this.data, isEnemy = !(Type in [0, 1, 2, 3, 4]);
    this.isEnemyShown = isEnemy && !inPos && !!passInfo?.battInfo;
    this.state = isEnemy ? 'boss' : 'item';
    this.action = isEnemy ? this.fightHandler : null;
    if (!isEnemy) this.updateMainView();
    this.DBFun();
    this.typeLabel();
    this.moveTween(() => this.showContent());
  }

  /** Decides at last what is to be seen of it. */
  private showContent() {
    const { cnf: { Type }, show, inPos, canRequest, passInfo, setNoShow, unshow, tween, noRecordHide } = this.data;
    const { itemImg, mGroup } = this.ui, isShown = !!show && !inPos;
    itemImg.visible = mGroup.visible = isShown;
    if (!isShown) this.dropContent();
    if (Type === CellType.CAMP && canRequest === 1) this.visible = !!passInfo?.[MazeTypeInfoKey[Type]!];
    else if (setNoShow === 1) this.visible = false;
    else if (!unshow && !tween) this.visible = !noRecordHide;
    this.setTimgV(this.visible);
  }

  private dropContent() {
    this.item?.release();
    this.boss?.release();
    this.item = this.boss = null;
  }

  // Doors

  showNext(): void {
    const { next, canRequest } = this.data, { mGroup, touchGroup } = this.ui;
    this.state = 'next';
    mGroup.visible = !!canRequest;
    this.item?.release();
    this.item = null;
    const index = this.isMid && this.doorIndex === DOUBLE ? 1 : this.doorIndex;
    // A double door stands between its two cells: each has its own leaf.
    if (canRequest && !this.isMid) touchGroup.offsetX = (next === HARD ? LEAF : -LEAF) / 2;
    if (next !== HARD) this.initNextImg(index);
    this.visible = true;
    this.setTimgV(true);
    this.setDifImg(index);
    if (this.double) this.double.visible = false;
  }

  /** The door itself: light where it is open, else its stone. */
  initNextImg(index: number): void {
    const { grpDoor, imgNext } = this.ui, { isFinish, canRequest } = this.data, isOpen = !!isFinish || !!canRequest;
    grpDoor.offsetX = imgNext.offsetX = this.isMid ? 0 : LEAF;
    this.door ??= createDB({ dbName: DOORS[index - 1]!, aniName: 'effect' }, 0, 0, grpDoor);
    this.door.visible = isOpen;
    if (isOpen) this.door.play('effect');
    else this.door.stop();
    this.setNextImgShow(isOpen ? 0 : index);
  }

  /** Says how hard the way behind it is, where there is a choice. */
  setDifImg(index: number): void {
    const { nextDiff } = this.ui, { next, canRequest } = this.data;
    nextDiff.visible = index === DOUBLE && !!canRequest;
    nextDiff.source = next === HARD ? 'img_symg_kunnan_ysz_png' : 'img_symg_put_ysz_png';
  }

  /** The stone that closes it; 0 for none. */
  setNextImgShow(index: number): void {
    // bg_ymgj_weikaiqi_men{1..3}_png
    this.ui.imgNext.source = index ? `bg_ymgj_weikaiqi_men${index}_png` : null;
  }

  // Boxes

  showRewardBox(): void {
    this.state = 'box';
    this.visible = true;
    this.setTimgV(true);
    this.setNextImgShow(this.stillIndex);
    this.showBox(BOXES[this.doorIndex - 1]!);
    if (feature('BackHelper')?.state !== DOUBLE_REWARDS) return;
    this.double ??= this.add(Object.assign(new Picture('back27_png'), { midX: 0, y: 30, touchable: false }));
    this.double.visible = true;
  }

  showBuffBox(): void {
    this.visible = true;
    this.state = 'buffBox';
    this.boss?.release();
    this.boss = null;
    this.ui.mGroup.visible = false;
    this.setTimgV(true);
    this.showBox(BOXES[0]);
  }

  private showBox(dbName: string) {
    const source = { dbName, aniName: 'effect1', loopTime: 0 };
    if (this.item) this.item.refresh(source);
    else this.item = createDB(source, 0, 0, this.ui.grpItem);
  }

  /** Opens the lid; `then` comes when it is open, or at once where nothing moves. */
  showBoxOpen(then?: () => void): void {
    const { item } = this;
    if (!item?.isReady) return then?.();
    item.onLoop(then && (() => this.onBoxMcPlayend(then))).play('effect2', 1);
  }

  onBoxMcPlayend(then: () => void): void {
    then();
    this.item?.onLoop().play('effect3');
  }

  // What else is on cells

  updateMainView(): void {
    const { cnf: { Type }, canRequest } = this.data, [aniName] = KINDS[Type] ?? [];
    this.ui.itemImg.source = Type === CellType.DARK ? 'yjmg_anbg_002_png' : null;
    if (aniName && this.visible) this.item ??= createDB({ dbName: 'YMGJ_wutitex', aniName }, 0, 0, this.ui.grpItem);
    const mayAct = canRequest === 1;
    if (Type === CellType.CAMP) {
      this.action = () => {
        const campId = this.data.passInfo?.campInfo?.campId;
        if (campId) Vopen('MazeCampView', campId, this.passId, mayAct);
      };
    } else if (Type === CellType.SHOP) this.action = () => Vopen('MazeMysticalShopPanel', this.passId, mayAct);
    else if (Type === CellType.MERCENARIES) {
      this.action = () => {
        const { passId } = this;
        MazeCtrl.ins().mazeHeroToInformation();
        Vopen('MazeMercenaryPanel', passId, mayAct);
      };
    }
  }

  typeLabel(): void {
    const { labelImg } = this.ui, [, source] = KINDS[this.data.cnf.Type] ?? [];
    labelImg.visible = !!source && !!this.data.show;
    if (source) labelImg.source = source;
  }

  // Enemies

  private get kind(): number {
    return this.data.cnf.Type - CellType.BOSS + 1;
  }

  DBFun(): void {
    const { mGroup, scoreImg, scoreGroup, scoreLabel, sGroup, itemImg } = this.ui, { isEnemyShown } = this;
    const { cnf: { Star = 0 }, passInfo, tween, delayTime } = this.data;
    mGroup.visible = scoreImg.visible = scoreGroup.visible = isEnemyShown;
    this.initStart(isEnemyShown ? Star : 0);
    sGroup.visible = isEnemyShown;
    if (!isEnemyShown) return;
    itemImg.visible = false;
    scoreLabel.text = CommonUtils.transFightNum(passInfo!.battInfo!.score);
    if (this.bossInit) return;
    frames.cancel(this.bossTimer);
    this.bossTimer = frames.after(delayTime + (tween ? BOSS_AFTER : 0), () => this.initMonster());
  }

  /** So many stars stand over him. */
  initStart(count: number): void {
    const { sGroup } = this.ui;
    while (sGroup.count > count) sGroup.remove(sGroup.at(sGroup.count - 1)!);
    while (sGroup.count < count) sGroup.add(Object.assign(new Picture('img_public_xingxing_4_png'), { width: 30, height: 30 }));
  }

  initMonster(): void {
    const { kind, ui: { sGroup, bossImg } } = this;
    this.bossInit = true;
    sGroup.y = MazeStarY[kind] ?? 0;
    // dragon/ui/609{1..4}
    if (this.visible) this.boss ??= createDB({ dbName: `609${kind}` }, NUDGE[kind - 1] ?? 0, 0, bossImg);
  }

  fightHandler(): void {
    const { cnf: { Reward = 0, LimitReward = Reward, Type }, canRequest } = this.data, { passId, model } = this;
    const battle = model.getBattle(passId), reward = model.limitIsOpen ? LimitReward : Reward;
    if (battle?.hero?.length) Vopen('MazeFightPanel', battle, passId, reward, canRequest === 1, Type);
  }

  // Touch

  alltouchFun(): void {
    const { box, next, canRequest, needTip, inPos, passInfo, unshow, isFinish, cnf: { PassId } } = this.data;
    const { buff, passId } = this.model.buffPool;
    if (isFinish) return this.closeView();
    viewHooks.playSound(SoundId.TAP);
    if (buff.length && passId === PassId && PassId >= this.model.passId) {
      this.showBoxOpen();
      Vopen('MazeChooseTreasureView', buff, this.passId);
    } else if (box) {
      this.unlock = lockUntil(this);
      this.ui.itemImg.visible = false;
      this.showBoxOpen(() => MazeCtrl.ins().mazeReward(1, true));
    } else if (next && canRequest) {
      const go = () => {
        this.unlock = lockUntil(this);
        MazeCtrl.ins().mazeRoom(next);
      };
      if (needTip) ConfirmWin.showTips(next === HARD ? Lang.MAZEHARDLABEL2 : Lang.MAZEHARDLABEL1, go);
      else go();
    } else if (!inPos && passInfo && !unshow) this.action?.call(this);
  }

  closeView(): void {
    Vclose('MazeLevelView');
  }

  // Crumbling

  /** Lets the cell fall if it is to; `done` comes then, in any case after the record is taken. */
  moveTween(done: () => void): void {
    const { unshow, tween, delayTime, showR, showL } = this.data, { taijie1, taijie2, mGroup } = this.ui;
    Tween.stop(this);
    if (unshow && tween && this.visible) {
      mGroup.visible = true;
      const fall = Tween.of(this as { offsetX: number; offsetY: number; alpha: number }).wait(CRUMBLE_AFTER + delayTime);
      for (const [offsetX, offsetY] of JOLTS) fall.to({ offsetX, offsetY }, JOLT_MS, 'backInOut');
      fall.to({ alpha: 0, offsetY: SINK + JOLTS[4][1] }, SINK_MS, 'backInOut').call(() => {
        this.visible = false;
        Object.assign(this, { alpha: 1, offsetX: 0, offsetY: 0 });
        mGroup.visible = false;
        done();
      });
      return;
    }
    if (unshow === 1) this.visible = false;
    taijie2.visible = !!showR;
    taijie1.visible = !!showL;
    frames.beforeDraw(done, this);
  }

  /** What lies behind a door or a box; other cells stand on a pillar. */
  setTimgV(isVisible: boolean): void {
    const { touchImg, grpGround } = this.ui, { box, next } = this.data, hasDoor = (!!box || !!next) && !this.buffBox;
    touchImg.visible = hasDoor && next !== HARD && isVisible;
    if (hasDoor) {
      // bg_ymgj_beijing_men{1..3}_png
      touchImg.source = next === HARD ? null : `bg_ymgj_beijing_men${this.stillIndex}_png`;
      touchImg.offsetX = next && !this.isMid ? LEAF : 0;
    } else if (this.visible) this.floor ??= createDB({ dbName: 'YMGJ_changjingtex', aniName: 'effect2' }, 0, 0, grpGround);
    else {
      this.floor?.release();
      this.floor = null;
    }
  }

  /** Points at what the player can turn to. */
  arrowTween(): void {
    const { arrowImg } = this.ui, { canRequest, box, next, cnf: { Type } } = this.data;
    Tween.stop(arrowImg);
    arrowImg.visible = !!canRequest;
    if (!canRequest) return;
    const isEnemy = !box && !next && !this.buffBox && Type >= CellType.BOSS;
    const y = isEnemy ? (MazeStarY[this.kind] ?? 0) + ARROW.byStars : next ? ARROW.door : ARROW.item;
    Object.assign(arrowImg, { x: CELL.width / 2 + (isEnemy ? ARROW.aside : 0), y });
    Tween.of(arrowImg, { loop: true }).to({ y: y - BOB }, BOB_MS).to({ y }, BOB_MS);
  }
}
