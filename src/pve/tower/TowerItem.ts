/*
 * Draws one floor: its number and state, the door, the fighting figures, the heads of players and
 * the button for the recorded fight. New data first stops what still moves, then sets every part
 * by Status, and last plays the move that AnimationType asks for. TowerFloors works on the same
 * item from outside: it scales it by its distance from the middle, lets it rise through tweenNum,
 * and shuts and opens the door.
 */
import { type Parts, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { FightModel } from '../../battle/flow/FightModel';
import { onPicture, small } from '../../ui/kit/look';
import { TowerConst } from './TowerConst';
import type { TowerInfo } from './TowerInfo';
import { TowerModel } from './TowerModel';

const { TowerStatus, AnimationType, MeHeroPosition, MonsterPosition, MoveOutPosition } = TowerConst;
const { h_MoveRunPosition, m_MoveRunPosition, MoveWinPosition } = TowerConst;
/** The window that replays the fights. */
const KEY = 'TowerView';
/** Where the figures move, in units of their own. */
const FIELD = 0.28;
/**
 * Counts inside grpField, so a figure comes out at 2.1 × 0.28 = 0.588. Places shrink likewise: the
 * hero's x of 210 lands at 210 × 0.28 - 28 = 30.8 in the niche, the monster's 520 at 117.6.
 */
const FIGURE = 2.1;
/**
 * The door travels by -150 - 62 = -212. It is 200 high and starts at 4, so it ends between -208
 * and -8, wholly outside the clipped niche.
 */
const OPEN_Y = -150;
const DOOR_Y = 62;
const DOOR_MS = 400;

const skin = {
  self: { is: 'Self', width: 204, height: 320 },
  grpBody: {
    is: 'Group', x: 102, y: 160, width: 204, height: 320, anchorX: 102, anchorY: 160, parts: {
      imgFloor: { is: 'Picture', width: 204, height: 320, source: 'tower_floor_png' },
      grpNiche: {
        is: 'Group', x: 28, y: 50, width: 148, height: 204, clip: 'box', childrenTouchable: false, parts: {
          grpField: { is: 'Group', x: -28, y: 98, scale: FIELD },
          imgDoor: { is: 'Picture', y: 4, width: 148, height: 200, source: 'tower_door_png' },
        },
      },
      labNum: { is: 'Label', ...onPicture.strong, midX: 0, top: 10 },
      labState: { is: 'Label', ...onPicture.good, midX: 0, top: 150 },
      listPlayer: {
        is: 'List', rowClass: 'TowerHeadItem', midX: 0, top: 242, row: { gap: -16 }, touchable: false, childrenTouchable: false,
      },
      btnData: { is: 'InkButton', ...small, midX: 0, top: 182, width: 104, height: 64, label: '录像' },
    },
  },
} satisfies Parts;

/** A floor of the tower: who stands there, who has been there, and whether its door is open. */
export class TowerItem extends BaseItemRender<TowerInfo, typeof skin> {
  static override skin: object = skin;
  private hero: BaseUIEntity | null = null;
  private monster: BaseUIEntity | null = null;
  /**
   * Starts at 1, so a floor that is never lifted counts as arrived.
   */
  private arrived = 1;

  /** From 0 to 1 while the floors arrive. */
  get tweenNum(): number {
    return this.arrived;
  }
  /**
   * The 'backOut' ease overshoots 1, so alpha is clamped but the offset is not: 0 is invisible and
   * 120 too low, 1.1 is opaque and 12 too high.
   */
  set tweenNum(value: number) {
    this.arrived = value;
    Object.assign(this.ui.grpBody, { alpha: Math.min(1, Math.max(0, value)), offsetY: 120 * (1 - value) });
  }

  /**
   * Only the body scales, about its centre. The item itself stays 204 wide, which the step of
   * TowerFloors counts on.
   */
  setScale(scale: number): void {
    this.ui.grpBody.scale = scale;
  }

  /**
   * Shuts the door whatever the Status says, so that a floor already open for battle can be seen
   * opening.
   */
  setDoorLock(): void {
    const { imgDoor } = this.ui;
    Tween.stop(imgDoor);
    Object.assign(imgDoor, { visible: true, offsetY: 0 });
  }

  showOpenDoor(): void {
    const { imgDoor } = this.ui;
    Tween.stop(imgDoor);
    Tween.of(imgDoor).to({ offsetY: OPEN_Y - DOOR_Y }, DOOR_MS, 'sineIn').call(() => (imgDoor.visible = false));
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnData, () => {
      const { FId, FId2 } = this.data;
      // The button shows only where FId is set, hence the assertion. A floor won in two fights
      // passes both ids as a list.
      FightModel.ins().postRequestFightRecord(FId2 ? [FId!, FId2] : FId!, KEY);
    });
  }

  protected override leftStage(): void {
    super.leftStage();
    this.rest();
  }

  protected override dataChanged(): void {
    const { grpBody, labNum, labState, imgDoor, btnData, listPlayer } = this.ui;
    const { TowerNum, Status, FId, PlayerInfo = [], AnimationType: move } = this.data;
    // TOP is the closed place above the tower, without a number; END is a won floor like PASS.
    const isEnd = Status === TowerStatus.TOP, isWon = Status === TowerStatus.PASS || Status === TowerStatus.END;
    // Comes before anything is set, or a tween of the former floor would go on moving the figures
    // and the label.
    this.rest();
    grpBody.visible = !isEnd || TowerNum > 0;
    labNum.text = isEnd ? '' : StringUtils.format(Lang.TOWER_NUM, TowerNum);
    labState.text = isEnd ? Lang.TOWER_TOP : isWon ? Lang.CAMPAIGN_DONE : '';
    Object.assign(imgDoor, { visible: Status === TowerStatus.UNLOCK || isEnd, offsetY: 0 });
    btnData.visible = !!FId && isWon;
    listPlayer.rows.replaceAll(PlayerInfo.slice(0, TowerConst.ShowPlayerNum));
    const isFight = Status === TowerStatus.BATTLE, hasJustWon = move === AnimationType.WIN || move === AnimationType.ENDWIN;
    // A floor just won still needs its figures, for playWin to move them out.
    this.showFigures(isFight || hasJustWon);
    if (hasJustWon) this.playWin();
    else if (move === AnimationType.ENTER) this.playEnter();
    // Written into the row itself, so drawing the same row again does not replay the move.
    this.data.AnimationType = AnimationType.DEFAULT;
  }

  private showFigures(isOn: boolean) {
    const { grpField } = this.ui, { TowerNum, MeHeroModel } = this.data;
    const row = Conf.MonsterData[TowerModel.ins().getMonsters(TowerNum) ?? 0];
    grpField.visible = isOn;
    if (!isOn) return;
    // Keeps a figure whose model is unchanged, otherwise releases it and creates the new one.
    const show = (old: BaseUIEntity | null, dbName: string | undefined, at: { x: number; y: number }) => {
      if (!dbName) return old;
      if (old && old.dbName !== dbName) old.release();
      const figure = old?.dbName === dbName ? old : createDB({ dbName, aniName: STAND }, 0, 0, grpField, FIGURE, FIGURE);
      // Place and alpha are set even on a kept figure, since playWin leaves it moved away at alpha
      // 0.
      return Object.assign(figure, { ...at, alpha: 1 });
    };
    this.hero = show(this.hero, MeHeroModel, MeHeroPosition);
    this.monster = show(this.monster, row?.Modle_Q, MonsterPosition);
    if (this.monster) this.monster.scaleX = -FIGURE;
  }

  /** The monster is driven out, and the player leaps to the next floor. */
  private playWin() {
    const { hero, monster, ui: { labState } } = this;
    // Both figures close in for 250 ms, the monster is out after 600, and the hero has leapt away
    // at 1050. The label waits until 1200, then fades in.
    labState.alpha = 0;
    Tween.of(labState).wait(1200).to({ alpha: 1 }, 300);
    if (monster) Tween.of(monster).set(MonsterPosition).to(m_MoveRunPosition, 250, 'sineIn').to({ ...MoveOutPosition, alpha: 0 }, 350, 'sineOut');
    if (hero) Tween.of(hero).set(MeHeroPosition).to(h_MoveRunPosition, 250, 'sineIn').wait(350).to({ ...MoveWinPosition, alpha: 0 }, 450, 'sineIn');
  }

  /** The player comes in from below. */
  private playEnter() {
    const { hero } = this;
    // Starts unseen 250 below his place, which is 70 on the floor after the field's scale.
    if (hero) Tween.of(hero).set({ x: MoveWinPosition.x, y: 560, alpha: 0 }).wait(700).to({ ...MeHeroPosition, alpha: 1 }, 450, 'backOut');
  }

  private rest() {
    const { labState } = this.ui;
    for (const part of [this.hero, this.monster, labState]) if (part) Tween.stop(part);
    // A fade stopped halfway would leave the label faint, so it is made full again; the figures
    // get their alpha back in showFigures.
    labState.alpha = 1;
  }
}
