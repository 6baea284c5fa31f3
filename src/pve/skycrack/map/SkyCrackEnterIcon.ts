/*
 * Shows the gate to the sky crack on other screens and keeps it in step with several sources:
 * whether the function is open, the red dot, the time left and the battles going on. Opening the
 * function shows the gate and asks the server for the main info; the answer, or new map info,
 * leads to showTime, which runs the countdown. A tap opens the entrance window.
 */
import type { Parts } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { DateUtils } from '../../../framework/util/DateUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../../framework/util/TimeDownController';
import { Span } from '../../../framework/util/timeStyles';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { ActivateModel } from '../../../gate/ActivateModel';
import { Func } from '../../../gate/Func';
import { RedPointModel } from '../../../role/RedPointModel';
import { BackFightCom } from '../../../battle/cutout/BackFightCom';
import { liftWhilePressed } from '../../../ui/kit/liftWhilePressed';
import { onInk, onPicture } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

/**
 * The system number under which RedPointModel is asked for this icon's red dot.
 */
const SYSTEM_RED = 24900;
/**
 * The fight types that the marker for running battles watches. 72 is the one the boss panel
 * starts; 74 and up are those of the passes, 73 plus the way.
 */
const FIGHTS = [74, 75, 76, 77, 78, 79, 80, 72, 126];

const skin = {
  self: { is: 'Self', width: 320, height: 330, touchable: true, childrenTouchable: false },
  // The effect is drawn far from its origin.
  grpGate: { is: 'Group', x: 482, y: 150 },
  imgGate: { is: 'Picture', midX: 0, y: 0, source: 'liefeng_gate_png' },
  grpName: { is: 'Group', midX: 0, y: 226, width: 220, height: 56, parts: {
    imgName: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/ink' },
    labName: { is: 'Label', ...onInk.heading, midX: 0, midY: 0, text: '天空裂隙' },
    imgRed: { is: 'RedDot', right: -4, top: -6, visible: false },
  } },
  grpTime: { is: 'Group', midX: 0, y: 290, column: { gap: 2, alignX: 'middle' }, visible: false, parts: {
    labTip: { is: 'Label', ...onPicture.note, size: 20 },
    labTime: { is: 'Label', ...onPicture.strong, size: 22 },
  } },
} satisfies Parts;

/** The way into the sky crack as it stands on other screens: how long the period lasts, and whether one of its battles goes on. */
export class SkyCrackEnterIcon extends BaseItemRender<unknown, typeof skin> {
  static override skin: object = skin;
  private marker: BackFightCom | null = null;
  /**
   * Made in partsReady, because it needs the time label; showTime relies on it being there.
   */
  private counter!: TimeDownController;

  protected override partsReady(): void {
    super.partsReady();
    this.counter = new TimeDownController(this.ui.labTime);
  }

  protected override addEvents(): void {
    const gate = ActivateModel.ins(), model = SkyCrackModel.ins();
    // The marker doubles as a sign that the one-time parts exist, so a second run of addEvents
    // adds no second effect or marker.
    if (!this.marker) this.firstSeen();
    this.showGate();
    // While the function is closed nothing is asked; the request then follows when postNewOpenFunc
    // names it.
    if (this.visible) SkyCrackCtrl.ins().sendMainUI();
    this.observe(RedPointModel.ins().postServerRPUpdate, () => (this.ui.imgRed.visible = RedPointModel.ins().getSysRP(SYSTEM_RED)), true);
    // Other functions opening are ignored, and an event without a list counts as an empty one.
    this.observe(gate.postFuncOpenList, (ids: number[] = []) => ids.includes(Func.SKY_CRACK) && this.showGate());
    this.observe(gate.postNewOpenFunc, (ids: number[] = []) => ids.includes(Func.SKY_CRACK) && SkyCrackCtrl.ins().sendMainUI());
    this.observe(model.postMapInfo, this.showTime);
    // Main info redraws the time only while OreMainView is on top; map info does so on any screen.
    this.observe(model.postMainUi, () => Vmgr.getTop()?.name === 'OreMainView' && this.showTime());
    this.addTouchEvent(this, () => Vopen('SkyCrackJumpView'));
  }

  private firstSeen() {
    liftWhilePressed(this, this.ui.grpName);
    // The offset makes up for the place of grpGate: 482 - 322 = 160 across, the middle of the 320
    // wide icon, and 150 - 32 = 118 down.
    createDB({ dbName: 'shengshurukou' }, -322, -32, this.ui.grpGate);
    this.marker = this.add(Object.assign(new BackFightCom(), { midX: 0, y: 150 }));
    this.marker.fightTypeAry = FIGHTS;
  }

  /**
   * Hides the whole icon, not just its parts, so a closed function leaves nothing to tap.
   */
  private showGate() {
    this.visible = ActivateUtils.checkIsOpen(Func.SKY_CRACK);
  }

  /**
   * The time shows only when the main info has a hard_cnt above 0; missing info hides it as well.
   */
  private showTime() {
    const { grpTime, labTip } = this.ui, model = SkyCrackModel.ins(), left = model.getResetEndTimeCdMs();
    grpTime.visible = !!model.mainUI?.hard_cnt;
    labTip.text = Lang.CLUBBOUNTY_TXT_TIME_FIGHTING;
    // Stops a countdown that may still run from an earlier call, so it can't go on writing to the
    // label.
    if (!grpTime.visible || left <= 0) return this.counter.stop();
    // The remaining milliseconds are cut down to whole seconds: 61500 becomes 61. When the time is
    // up, the group with tip and time disappears.
    this.counter.start(left, (label, ms) => {
      label.runs = TextFlow(`|C=${ColorUtil.DARK_COMMON_GREEN}&T=${DateUtils.getFormatBySecond(Math.floor(ms / 1000), Span.ALL_UNITS)}|`);
    }, () => (grpTime.visible = false));
  }
}
