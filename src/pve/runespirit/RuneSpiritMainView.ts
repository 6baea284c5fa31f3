/*
 * Shows one difficulty at a time: its chapters, boxes, first rewards, advised power and the time
 * left in the season. Requests go out through RuneSpiritCtrl, and the view redraws when the post
 * methods of RuneSpiritModel report news. The chosen difficulty and its chapters live in the
 * model's mainInfo; only power, boxes and the mark for first rewards are kept here. Answers may
 * come in any order, since showMain draws nothing until mainInfo is there and runs again after
 * each later one.
 */
import type { rune_spirit_fight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { line } from '../../framework/net/line';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { ViewClass } from '../../framework/view/View';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RewardHelp } from '../../records/RewardHelp';
import { onInk } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { RuneSpiritCtrl } from './RuneSpiritCtrl';
import { RuneSpiritModel } from './RuneSpiritModel';

/**
 * Looked up in the model's rpInfoMap; without an entry there the button shows no red point.
 */
const DAILY_RED = 26501;

const skin = {
  imgBg: { is: 'Picture', midX: 0, midY: 0, source: 'rune_spirit_void_jpg' },
  tabs: { is: 'InkTabs', midX: 0, top: 104 },
  grpInfo: {
    is: 'Ink', left: 24, right: 24, top: 186, height: 92, parts: {
      labPower: { is: 'Label', ...onInk.strong, left: 20, top: 14 },
      labTime: { is: 'Label', ...onInk.note, left: 20, bottom: 12 },
      labFirst: { is: 'Label', ...onInk.note, right: 180, midY: 0, text: '首通奖励' },
      listFirst: { is: 'List', rowClass: 'BasePropItem', right: 14, midY: 0, scale: 0.74, row: { gap: 12 } },
    },
  },
  scroll: { is: 'Scroller', left: 24, right: 24, top: 294, bottom: 150, scrollsX: false, parts: {
    list: { is: 'List', rowClass: 'RuneSpiritChapterItem', column: { gap: 14 } },
  } },
  comTopView: { is: 'TopStrip', title: '符 灵', moneys: [2] },
  grpFoot: { is: 'BottomStrip', parts: {
    backBtn: { is: 'BackButton', left: 18, midY: 0 },
    btnBegin: { is: 'GoldButton', midX: 0, midY: 0, label: '开启难度', visible: false },
    btnDaily: { is: 'BlueButton', right: 20, midY: 0, width: 190, label: '每日奖励' },
  } },
} satisfies Parts;

/** The rune spirits: their difficulties, each of three chapters. */
export class RuneSpiritMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.RUNE_SPIRITS;
  /**
   * Power by difficulty number, replaced as a whole by each answer. Until one comes the label
   * stays empty.
   */
  private needed: Readonly<Record<number, number>> = {};
  private boxes: readonly rune_spirit_fight.Gift[] = [];
  /** The difficulty whose first rewards are shown; 0 to ask for them again. */
  private firstOf = 0;

  override initUI(): void {
    super.initUI();
    const { tabs, btnBegin, btnDaily } = this.ui, model = RuneSpiritModel.ins(), ctrl = RuneSpiritCtrl.ins();
    // Names are listed in the same key order as diffs, so a tab's index is also the index of its
    // difficulty.
    tabs.rows.replaceAll(Object.values(Conf.RuneSpiritPassData).map(({ Name }) => Name));
    this.addEUIEvent(tabs, 'selected', () => this.choose(this.diffs[tabs.selectedIndex]!));
    this.addTouchEvent(btnBegin, () => ctrl.sendBegin(this.diff));
    this.addTouchEvent(btnDaily, () => Vopen('RuneSpiritDayRewardView', this.diff));
    this.observe(model.postUpdatePowerCal, ({ dinfo = [] }: Partial<rune_spirit_fight.S2c_power_cal>) => {
      this.needed = Object.fromEntries(dinfo.map(({ diff_no, power }) => [diff_no, power]));
      this.showMain();
    });
    this.observe(model.postUpdateBoxReward, ({ ginfo = [] }: Partial<rune_spirit_fight.S2c_gift_status>) => {
      this.boxes = ginfo;
      this.showMain();
    });
    this.observe(model.postShowFirstReward, this.showFirst);
    this.refreshOn(this.showMain, model.postUpdateMainUI, model.postUpdateRule);
    this.refreshOn(this.showTime, model.postUpdateTime);
    // Unasked it is news: another day has begun, or another season.
    this.observe(model.postUpdateTime, () => line.to?.isAsking || this.ask());
    this.refreshOn(() => (btnDaily.red = model.isRed(DAILY_RED)), model.postUpdateRp);
    // Progress may have changed in there. The class is recognised by its name as a string, so
    // renaming it would silently end this refresh.
    this.addEUIEvent(Vmgr, 'close', ({ data }) => (data as ViewClass).name === 'RuneSpiritLevelView' && this.ask());
  }

  override open(): void {
    super.open();
    this.ask();
    RuneSpiritCtrl.ins().sendPowerCal();
  }

  private ask() {
    // Makes the next showMain ask for the first rewards again, even if the difficulty is the same.
    this.firstOf = 0;
    RuneSpiritCtrl.ins().sendMainUI();
    RuneSpiritCtrl.ins().sendBoxes();
  }

  private get diffs(): readonly number[] {
    return Object.keys(Conf.RuneSpiritPassData).map(Number);
  }

  /** The difficulty that is looked at. */
  private get diff(): number {
    return RuneSpiritModel.ins().mainInfo?.diff_no ?? this.diffs[0]!;
  }

  private choose(diff: number) {
    // Also stops the tab being set from code, here below or in showMain, from sending a request.
    if (diff === this.diff) return;
    // With max_diff_no 2, a tap on 3 gets the hint and the tab jumps back. Before mainInfo has
    // come the limit is 0, so no other difficulty can be chosen.
    if (diff <= (RuneSpiritModel.ins().mainInfo?.max_diff_no ?? 0)) return RuneSpiritCtrl.ins().sendLookAt(diff);
    Toast.popTip(Lang.RUNE_SPIRIT_CLOSED);
    this.ui.tabs.selectedIndex = this.diffs.indexOf(this.diff);
  }

  private showMain() {
    const { mainInfo } = RuneSpiritModel.ins(), { diff, ui: { tabs, list, labPower, btnBegin } } = this;
    if (!mainInfo) return;
    // A chapter has a condition_no once its rule is drawn; if none has one, the difficulty is not
    // begun and btnBegin is offered.
    const { cinfo = [] } = mainInfo, isBegun = cinfo.some(({ condition_no }) => condition_no), power = this.needed[diff];
    tabs.selectedIndex = this.diffs.indexOf(diff);
    labPower.text = power ? StringUtils.format(Lang.RUNE_SPIRIT_POWER, CommonUtils.transNum(power)) : '';
    btnBegin.visible = !isBegun;
    list.rows.replaceAll(cinfo.map((chapter) => {
      const box = this.boxes.find((one) => one.diff_no === diff && one.chap_no === chapter.no);
      return { diff, chapter, boxState: box?.status ?? 0 };
    }));
    // firstOf is set before the request leaves, so further redraws do not repeat it: after ask it
    // is 0, the first redraw for difficulty 2 sends and sets 2, the next sends nothing.
    if (this.firstOf !== diff) RuneSpiritCtrl.ins().sendFirstReward((this.firstOf = diff));
  }

  private showFirst({ diff_no, rinfo = [] }: Partial<rune_spirit_fight.S2c_show_first_reward>) {
    // An answer for a difficulty that is no longer looked at is dropped.
    if (diff_no !== this.diff) return;
    const { labFirst, listFirst } = this.ui;
    listFirst.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
    labFirst.visible = rinfo.length > 0;
  }

  private showTime() {
    const { timeInfo } = RuneSpiritModel.ins();
    // When the countdown runs out, the view asks for the new state by itself.
    if (timeInfo) showTimeLeft(this.ui.labTime, timeInfo.end_time, { words: Lang.RUNE_SPIRIT_SEASON, done: () => this.ask() });
  }
}
