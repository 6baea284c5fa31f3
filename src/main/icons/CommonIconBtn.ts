import { type Group, Label, type Parts, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { MovieClip } from '../../framework/anim/MovieClip';
import type { BaseModel } from '../../framework/event/BaseModel';
import { feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { RES_UIPANEL } from '../../framework/util/resDirs';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointHelper } from '../../role/RedPointHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ActivateModel } from '../../gate/ActivateModel';
import { CommonIconsHelp, type IconRow } from './CommonIconsHelp';

const TAP_SOUND = 120;
/** This one opens its window as if nothing had been said. */
const PLAIN_ICON = 25;
const FRAMES = 'mc/uipanel/';
const ARRIVE = 300;
const FROM = 50;
const FOR_EVER = -1;
const green = { colour: 0x88ff82, edgeColour: 0x2a1a20 } as const;
const red = { colour: 0xff3b40, edgeColour: 0x190c0c } as const;

const HEIGHT = 112;
const TIME_HEIGHT = 26;
const TIME_SIZE = 18;
/** The next icon's time begins behind it. */
const TIME_ROOM = 96;

export const CommonIconSkin = {
  self: { is: 'Self', width: 92, height: HEIGHT },
  gpTween: {
    is: 'Group', width: 92, height: HEIGHT, parts: {
      btn: { is: 'IconButton', midX: 0, top: 0 },
      grpEfc: { is: 'Group', x: 46, y: 42, childrenTouchable: false },
      grpMc: { is: 'Group', x: 46, y: 42, childrenTouchable: false },
      imgRed: { is: 'RedDot', right: 4, top: 0 },
    },
  },
} satisfies Parts;

/** An icon of the main screen: leads to a feature, and says when something waits there. */
export class CommonIconBtn extends BaseItemRender<IconRow, typeof CommonIconSkin> {
  static override skin: object = CommonIconSkin;
  override tapSound = TAP_SOUND;
  /** Wanted it to be there when the icons were made? It may still be folded away. */
  isShown = false;
  private effect: BaseUIEntity | null = null;
  protected timeDownCtrl: TimeDownController | null = null;
  protected labTime: Label | null = null;

  constructor(skinName?: string) {
    super();
    this.touchable = true;
    if (skinName) this.skin = skinName;
  }

  /** Does it want to be there at all? */
  get innerVisible(): boolean {
    return true;
  }

  get isShowRP(): boolean {
    const { data } = this;
    if (!data) return false;
    return RedPointModel.ins().getNewFuncRP(CommonIconsHelp.getFuncIds(data), true) || this.getDailyRPState(data) ||
      RedPointHelper.checkRedTipsNoParams(data.RedTips);
  }

  updateRP(): void {
    const dot = this.part<Group>('imgRed');
    if (dot) dot.visible = this.isShowRP;
  }

  onIconClick(): void {
    const { data } = this;
    if (!data) return;
    if (this.getDailyRPState(data)) this.setDailyRPState(data);
    const funcs = CommonIconsHelp.getFuncIds(data);
    if (funcs.length === 1) RedPointModel.ins().removeNewFuncRP(funcs[0]!);
    if (data.id === PLAIN_ICON) this.data = { ...data, ViewParams: [] };
    this.viewOpen();
    this.updateRP();
  }

  viewOpen(): void {
    ActivateUtils.viewOpen(this.data);
  }

  /** Is its red point of this day still to be seen? */
  getDailyRPState(row: IconRow): boolean {
    return typeof row.DailyRPHour === 'number' && !CommonUtils.getCheckBState(this.dailyKey(row));
  }

  setDailyRPState(row: IconRow): void {
    CommonUtils.saveCheckBState(this.dailyKey(row), true);
  }

  onDailyRefresh(): void {
    this.updateRP();
  }

  /** Counts down below the picture, and can hide the words or have all icons look again at the end. */
  addCountDown(seconds: number, shown = true, hideAtEnd = true, updateAtEnd = false): void {
    if (seconds <= 0) {
      this.timeDownCtrl?.stop();
      this.showLabTime(false);
      return;
    }
    this.countDown(seconds, () => {
      if (hideAtEnd) this.showLabTime(false);
      if (!updateAtEnd) return;
      this.updateIcon();
      // It may count on to what comes next.
      this.dataChanged();
    });
    this.showLabTime(shown);
  }

  /** The line of the time is there with its first words. */
  protected getTimeLabel(): Label {
    this.labTime ??= this.part<Label>('labTime') ?? this.makeTimeLabel();
    this.showLabTime(true);
    return this.labTime;
  }

  protected countDown(seconds: number, end: (label: Label) => void): void {
    this.timeDownCtrl ??= new TimeDownController(this.getTimeLabel());
    this.showLabTime(true);
    this.timeDownCtrl.start(seconds * 1000, this.tellTime, end, this);
  }

  /** Long words are smaller, so that none run into those beside them. */
  private tellTime(label: Label, msLeft: number) {
    label.size = TIME_SIZE;
    this.timeFormat(label, msLeft);
    if (label.textWidth > TIME_ROOM) label.size = Math.floor((TIME_SIZE * TIME_ROOM) / label.textWidth);
  }

  timeFormat(label: Label, msLeft: number): void {
    label.text = DateUtils.getFormatBySecond71(msLeft / 1000);
  }

  getTextGreenColor() {
    return green;
  }

  getTextRedColor() {
    return red;
  }

  updateIcon(): void {
    ActivateModel.ins().updateIcon();
  }

  /** Comes in from above (1) or from the right (2). */
  playTween(kind: number, delay = 0): void {
    const group = this.part<Group>('gpTween');
    if (!group || (kind !== 1 && kind !== 2)) return;
    Tween.stop(group);
    const from = { alpha: 0, x: kind === 2 ? FROM : 0, y: kind === 1 ? -FROM : 0 };
    Tween.of(group).set(from).wait(delay).to({ alpha: 1, x: 0, y: 0 }, ARRIVE, 'backOut');
  }

  override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { btn, grpEfc, grpMc } = this.ui;
    const { iconId = '', Name = '', DBName, ActionName = 'effect', MCName } = data;
    this.name = iconId;
    if (btn) {
      btn.visible = !!iconId;
      btn.icon = iconId.includes('_png') ? iconId : `${RES_UIPANEL}${iconId}.png`;
      btn.label = Name;
    }
    this.updateRP();
    if (grpEfc && DBName && !this.effect) this.effect = createDB({ dbName: DBName, aniName: ActionName }, 0, 0, grpEfc);
    if (grpMc && MCName && !grpMc.count) grpMc.add(new MovieClip()).playFile(FRAMES + MCName, FOR_EVER);
    this.showTime(RoleModel.ins().actIconLeftTimeMap[data.id]);
  }

  protected override addEvents(): void {
    const points = RedPointModel.ins();
    this.addTouchEvent(this, this.onIconClick);
    this.refreshOn(this.updateRP, points.postServerRPUpdate, points.postNewFuncRPUpdate, ActivateModel.ins().postFuncOpenList);
    this.refreshOn(this.onDailyRefresh, ...GameSceneModel.ins().on('EVENT_ZERO_HOUR'), ...GameSceneModel.ins().newDay);
    this.observe(RoleModel.ins().postActIconLeftTime, this.showTime);
  }

  /** Its red point follows these events too, where that feature is there. */
  protected hear(name: string, ...events: string[]): void {
    const model = feature<BaseModel>(name);
    if (model) this.refreshOn(this.updateRP, ...model.on(...events));
  }

  protected override leftStage(): void {
    super.leftStage();
    this.effect?.removeSelf();
    this.effect = null;
    const group = this.part<Group>('gpTween');
    if (group) Tween.stop(group);
  }

  /** The server says how long the feature is still there. */
  private showTime(record?: { icon_id: number; left_time: number }) {
    if (record?.icon_id !== this.data?.id) return;
    this.addCountDown(record && record.left_time > 0 ? GameSceneModel.ins().getLeftTime(record.left_time) : 0);
  }

  private dailyKey({ id, DailyRPHour }: IconRow) {
    return `_CommonIconBtnRP${id}_${CommonUtils.getDailyKey(DailyRPHour)}`;
  }

  /** The time has a line of its own, and those below make room. */
  private showLabTime(shown: boolean) {
    if (this.labTime) this.labTime.visible = shown;
    this.height = shown ? HEIGHT + TIME_HEIGHT : HEIGHT;
  }

  private makeTimeLabel() {
    const label = Object.assign(new Label(), { size: TIME_SIZE, edge: 3, midX: 0, y: HEIGHT, touchable: false, ...green });
    return (this.part<Group>('gpTween') ?? this).add(label);
  }
}
