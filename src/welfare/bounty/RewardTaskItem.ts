/*
 * Draws one bounty of the board and handles its three buttons. dataChanged chooses one of three
 * states from the status and the time left, and the skin shows the parts that belong to it. tick
 * then refreshes what depends on the clock and can be called again between redraws. Touches go to
 * the controller or a dialog, and the row changes when the model brings new data.
 */
import type { Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { price } from '../../ui/cost/price';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { full, onPaper, onPicture, small } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { speedPrice } from './bountyRules';
import { RewardTaskCtrl } from './RewardTaskCtrl';
import { RewardTaskHelper } from './RewardTaskHelper';
import { BountyStatus, type BountyTask, RewardTaskModel } from './RewardTaskModel';

/**
 * Hidden by default and all in the same spot; each state of the skin shows one of the three.
 */
const button = { ...small, right: 18, midY: 2, visible: false } as const;
/**
 * Spread into bar and label alike, so that the time lies over the bar and both appear together.
 */
const timed = { left: 118, width: 236, visible: false, in: { underway: { visible: true } } } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 120 },
  imgBack: { is: 'Picture', ...full, source: 'kit/note' },
  imgRare: { is: 'Picture', left: 22, midY: 2 },
  labName: { is: 'Label', ...onPaper.heading, size: 26, left: 118, top: 20 },
  grpCost: {
    is: 'Group', left: 118, bottom: 20, row: { gap: 6, alignY: 'middle' }, visible: false, in: { notGet: { visible: true } }, parts: {
      imgRes: { is: 'Picture', width: 36, height: 36 },
      labPoints: { is: 'Label', ...onPaper.strong },
      imgClock: { is: 'Picture', source: 'kit/clock', width: 28, height: 28 },
      labLong: { is: 'Label', ...onPaper.note },
    },
  },
  barTime: { is: 'Bar', ...timed, bottom: 24, height: 28, colour: 'blue' },
  labTime: { is: 'Label', ...onPicture.strong, size: 21, ...timed, bottom: 25, alignX: 'middle' },
  labDone: { is: 'Label', ...onPaper.good, left: 118, bottom: 24, text: '任务完成', visible: false, in: { canGet: { visible: true } } },
  item: { is: 'BasePropItem', right: 186, midY: 2, scale: 0.86 },
  imgExtra: { is: 'Badge', right: 172, top: 10, text: '额外', colour: 'red', scale: 0.86 },
  btnDispatch: { is: 'BlueButton', ...button, in: { notGet: { visible: true } } },
  btnSpeed: { is: 'PaperButton', ...button, in: { underway: { visible: true } } },
  btnGet: { is: 'GreenButton', ...button, red: true, in: { canGet: { visible: true } } },
  grpEffect: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
} satisfies Parts<'notGet' | 'underway' | 'canGet'>;

/** A bounty: its price, the way that its heroes still have to go, or what they bring. */
export class RewardTaskItem extends BaseItemRender<BountyTask, typeof skin> {
  static override skin: object = skin;
  /** The points that accepting it costs. */
  private need = 0;

  /** The clock has gone on. */
  tick(): void {
    // Also covers a row that has no data yet.
    if (this.data?.Status !== BountyStatus.UNDER_WAY) return;
    const { barTime, labTime, btnSpeed } = this.ui, left = this.timeLeft;
    // The bar fills as time passes: of 3600 seconds with 900 left, it stands at 2700.
    barTime.value = barTime.max - left;
    labTime.text = DateUtils.getFormatBySecond(left, Span.CLOCK);
    // The price follows the time left, so the label is written anew with each tick.
    btnSpeed.label = StringUtils.format(Lang.SPEED, this.speedCost);
  }

  protected override addEvents(): void {
    const { btnDispatch, btnSpeed, btnGet } = this.ui;
    this.addTouchEvent(btnGet, () => RewardTaskCtrl.ins().sendGetReward(this.data.Id));
    this.addTouchEvent(btnDispatch, () => this.accept());
    this.addTouchEvent(btnSpeed, () => this.hasten());
  }

  protected override dataChanged(): void {
    const { imgRare, labName, imgRes, labPoints, labLong, barTime, item, imgExtra, btnDispatch, btnSpeed, btnGet } = this.ui;
    const { Id, Status, Reward, IsExtra } = this.data, { Time, Rare, Title } = Conf.RTInfo[Id]!, role = RoleModel.ins();
    // A task whose time is over shows as collectable at once, even while its status still says
    // under way. An offer is tested first, so its LeftTime plays no part.
    this.state = Status === BountyStatus.OFFERED ? 'notGet' : Status === BountyStatus.UNDER_WAY && this.timeLeft > 0 ? 'underway' : 'canGet';
    // Kept for accept, which compares it with the player's points; it is as old as the last
    // redraw.
    this.need = RewardTaskHelper.needOf(this.data);
    imgRes.source = role.getRoleImgByAttr(MoneyType.TaskIntegral) ?? null;
    btnSpeed.icon = role.getRoleImgByAttr(MoneyType.RealYuanBao) ?? null;
    btnDispatch.label = Lang.ACCEPT;
    btnGet.label = Lang.PICK;
    imgRare.source = `img_xuanshang_nandu_${Rare}_ysz_png`;
    labName.text = Title;
    labPoints.text = `${this.need}`;
    labLong.text = DateUtils.getFormatBySecond(Time, Span.PADDED_UNITS);
    // Must be set before tick, which subtracts the time left from it.
    barTime.max = Time;
    // labTime lies over the bar and tells the time, so the bar gets no text of its own.
    barTime.textOf = () => '';
    item.data = Reward;
    imgExtra.visible = IsExtra;
    this.tick();
    this.arrive();
  }

  private get timeLeft() {
    // LeftTime is a moment on the server's clock, not a length, so the rest is worked out at each
    // reading.
    return GameSceneModel.ins().getLeftTime(this.data.LeftTime);
  }

  private get speedCost() {
    // Counts whole seconds: 89.7 left is priced as 89.
    return speedPrice(Math.floor(this.timeLeft), Conf.RTConf);
  }

  /** Once, whatever is drawn anew after it. */
  private arrive() {
    const { grpEffect } = this.ui, { IsShowEffect, Status } = this.data;
    // The row may have shown another task before; an effect of that one must not stay.
    grpEffect.clear();
    if (!IsShowEffect) return;
    // Cleared on the task itself rather than on the row, so a second row drawing the same task
    // does not play it again.
    this.data.IsShowEffect = false;
    // The model sets the flag for tasks just accepted or still under way after an update, and for
    // renewed offers; the first kind gets the effect across the row, the other the one at its
    // left.
    if (Status === BountyStatus.UNDER_WAY) playOnce(grpEffect, { dbName: 'huadong', x: 370, y: this.height / 2 });
    else playOnce(grpEffect, { dbName: 'zhipian', x: 70, y: 57 });
  }

  private accept() {
    const { isGetDispatchHero, mainData } = RewardTaskModel.ins(), { Id } = this.data;
    // Without the away list, heroes who are out could be chosen, so the touch does nothing until
    // it is known.
    if (!isGetDispatchHero) return;
    if (RoleModel.ins().getAttrValue(RoleAttr.TaskIntegral) < this.need) return Toast.popTip(Lang.RT_INT_NOT_ENOUGH);
    // With the flag at 0 the player picks the heroes himself; otherwise they are chosen here and
    // sent without a window.
    if (!mainData.flag) return void Vopen('RewardTaskDetailView', this.data);
    const heroes = RewardTaskHelper.screenPerCDT(Id), { qualityCDT, campCDT } = RewardTaskHelper.getDoneCDT(heroes, Id);
    // When a condition is unmet, isShowDoneTips shows the hint and returns true, and nothing is
    // sent.
    if (!RewardTaskHelper.isShowDoneTips(qualityCDT, campCDT)) RewardTaskCtrl.ins().sendDispatchHero(heroes.map((hero) => hero.Id), Id);
  }

  /** The price falls while the question stands: what is paid is what it costs at the end. */
  private hasten() {
    // Below the configured grade the dialog is skipped and payment goes ahead directly.
    const { Id } = this.data, isAsked = RoleModel.ins().getAttrValue(RoleAttr.Grade) >= Conf.RTConf.AutoDisGrade;
    // go holds the id read at the touch, so the right task is hastened even if the row shows
    // another by the time the player confirms.
    const moneyInfo = price('realyuanbao', this.speedCost), go = () => RewardTaskCtrl.ins().sendSpeed(Id);
    const pay = ConfirmBuyUseMonWin.genCbFun(moneyInfo, go);
    if (!isAsked) return pay(1);
    ConfirmBuyUseMonWin.show({
      content: Lang.REWARD_TASK_SPEED_UP, moneyInfo, btnLabels: [Lang.CANCEL, StringUtils.format(Lang.SPEED, '')], cbFun: pay,
    });
  }
}
