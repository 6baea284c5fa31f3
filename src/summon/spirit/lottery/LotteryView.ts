import type { elf_call } from '../../../../build/types/messages';
import { frames } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { DateUtils } from '../../../framework/util/DateUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../../framework/util/TimeDownController';
import { Span } from '../../../framework/util/timeStyles';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vopen } from '../../../framework/view/ViewMgr';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { RewardHelp } from '../../../records/RewardHelp';
import { ItemKind } from '../../../records/itemKinds';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { Drawing } from '../../../ui/draw/Drawing';
import { Toast } from '../../../ui/toast/Toast';
import { SpiritCtrl } from '../SpiritCtrl';
import { SpiritModel } from '../SpiritModel';
import { LotteryNoteView } from './LotteryNoteView';
import { LotteryRateView } from './LotteryRateView';
import { LotteryReward } from './LotteryReward';
import { LotterySkin } from './LotterySkin';
import { LotteryWishWinView } from './LotteryWishWinView';

const [ONE, TEN] = [1, 10];
const [FREE, FOR_ITEM] = [0, 2];
const LEGENDARY = 6;
/** The rewards come while the light still stands. */
const CALLING = 1600;
const SHOWN_NOTICES = 2;

const costOf = (count: number) => Conf.ElfLotteryConf.LotteryItemInfo.itemCnt * count;
const isLegend = ({ PropType, ItemNo }: PropItemInfo) => {
  const row = PropType === 'item' ? Conf.ItemData[ItemNo] : undefined;
  return row?.Kind === ItemKind.SPIRIT && row.Rare === LEGENDARY;
};

/** The player rings for spirits, once or ten times. */
export class LotteryView extends BaseTabPane<typeof LotterySkin> {
  static override skin: object = LotterySkin;
  /** What the server said last; no draw before. */
  private info: Partial<elf_call.S2c_elf_call_mainui> | null = null;
  private hints: BaseUIEntity[] = [];
  private draw!: Drawing;
  private calling = 0;

  override onAdded(): void {
    const { ui } = this, model = SpiritModel.ins();
    ui.comAssemble.init();
    ui.held.data = { id: Conf.ElfLotteryConf.LotteryItemInfo.itemNo, bShowAddBtn: true };
    for (const [button, count] of [[ui.btnOnce, ONE], [ui.btnTen, TEN]] as const) button.label = StringUtils.format(Lang.CALL_NUM, count);
    this.addTouchEvent(ui.btnOnce, () => this.doLottery(ONE));
    this.addTouchEvent(ui.btnTen, () => this.doLottery(TEN));
    this.addTouchEvent(ui.btnRate, () => Vopen(LotteryRateView));
    this.addTouchEvent(ui.btnNote, () => Vopen(LotteryNoteView, this.info?.notices ?? []));
    this.addTouchEvent(ui.comAssemble, () => (model.wishNo ? Vopen(LotteryWishWinView) : this.openWish()));
    this.observe(model.postLottery, this.showInfo);
    this.observe(model.postDo, this.drawn);
    this.refreshOn(this.showCosts, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
    // Who left the tab meanwhile would not see what he has drawn.
    this.draw = new Drawing(this, { question: 1526, buttons: [ui.btnOnce, ui.btnTen], onBusy: (isBusy) => model.postMask(isBusy ? 1 : 0) });
    this.hints = [ui.btnOnce, ui.btnTen].map((button) =>
      createDB({ dbName: 'anniutishi', aniName: 'loop' }, button.width / 2, button.height / 2, button));
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  private ask() {
    SpiritCtrl.ins().sendLotteryMsg();
  }

  override onRemoved(): void {
    super.onRemoved();
    for (const hint of this.hints.splice(0)) hint.release();
    frames.cancel(this.calling);
    this.ui.grpEffect.clear();
    this.ui.rectCover.visible = false;
  }

  /** He has wished for none yet. */
  openWish(): void {
    Vopen(LotteryWishWinView);
    Toast.popTip(Lang.SPOROT_LOTTERY_CHOOSE);
  }

  private showInfo(info: Partial<elf_call.S2c_elf_call_mainui>) {
    const { ui } = this, { progress_value = 0, pinfo = [], left_freecnt = 0, daily_cnt = 0, limit_cnt = 0, notices = [] } = info;
    this.info = info;
    ui.labProgress.text = `召唤进度 ${progress_value}`;
    ui.btnOnce.label = left_freecnt ? Lang.SHENPO_FREE : StringUtils.format(Lang.CALL_NUM, ONE);
    ui.btnOnce.red = left_freecnt > 0;
    ui.grpCost1.visible = !left_freecnt;
    const chests = pinfo.map(({ progress: at, is_get }) => ({ at, rewId: Conf.ElfLotteryProgress[at]?.RewardNo ?? 0, isTaken: !!is_get }));
    ui.chests.show(progress_value, chests.sort((a, b) => a.at - b.at), ({ at }) => SpiritCtrl.ins().sendRewMsg(at));
    ui.grpNotice.visible = notices.length > 0;
    ui.labNotice.runs = TextFlow(notices.slice(0, SHOWN_NOTICES).join('\n'));
    const colour = daily_cnt >= limit_cnt ? ColorUtil.DARK_COMMON_RED : ColorUtil.DARK_COMMON_GREEN;
    ui.labDaily.runs = TextFlow(StringUtils.format(Lang.TAKE_CARD_DAILY_CNT, colour, daily_cnt, limit_cnt));
    this.countDown(Number(info.refesh_time ?? 0));
  }

  private countDown(at: number) {
    const { labTime } = this.ui;
    labTime.visible = false;
    TimeDownController.until(labTime, at, (_, ms) => {
      labTime.visible = ms > 0;
      labTime.runs = TextFlow(StringUtils.format(Lang.TIME_FOR_FREE2, DateUtils.getFormatBySecond(ms / 1000, Span.DAYS_OR_CLOCK)));
    }, () => at > 0 && SpiritCtrl.ins().sendLotteryMsg());
  }

  private showCosts() {
    const { ui } = this, { itemNo } = Conf.ElfLotteryConf.LotteryItemInfo, held = BagModel.ins().getGoodsNumByNo(itemNo);
    for (const [icon, label, count] of [[ui.imgCost1, ui.labCost1, ONE], [ui.imgCost2, ui.labCost2, TEN]] as const) {
      icon.source = PropItemInfo.getSmallIconUrl(itemNo);
      label.text = `${costOf(count)}`;
      label.colour = held < costOf(count) ? ColorUtil.DARK_COMMON_RED : ColorUtil.NEW_COMMON_WHITE;
    }
  }

  private doLottery(count: number) {
    const { info } = this, { itemNo } = Conf.ElfLotteryConf.LotteryItemInfo;
    if (!info || !this.stage) return;
    const isFree = (info.left_freecnt ?? 0) >= count;
    if (!isFree && BagModel.ins().getGoodsNumByNo(itemNo) < costOf(count)) return void Vopen('ItemGetWayView', itemNo);
    this.draw.ask(() => SpiritCtrl.ins().sendDoMsg(count, isFree ? FREE : FOR_ITEM));
  }

  private drawn({ rinfo, dbrinfo }: Partial<elf_call.S2c_elf_call_lottery>) {
    const { rewardList: rewards } = RewardHelp.getRewardDatas(rinfo), released = RewardHelp.allRewardInfo(dbrinfo);
    if (!rewards.length) return this.draw.end();
    for (const reward of rewards) if (reward.PropType === 'item') reward.extend = isLegend(reward) ? JSON.stringify({ luckyRew: true }) : '';
    const count = rewards.length === 1 ? ONE : TEN, label = count === ONE ? Lang.CALL_ONE : Lang.CALL_TEN;
    this.draw.show((end) => this.call(end), () =>
      Vopen(LotteryReward, { rewards, noSort: true }, () => this.doLottery(count), label, released));
  }

  private call(end: () => void) {
    const { rectCover, grpEffect } = this.ui;
    rectCover.visible = true;
    playOnce(grpEffect, { dbName: 'chongwuzhaohuan', aniName: 'effect', endsByTouch: true, done: () => (rectCover.visible = false) });
    this.calling = frames.after(CALLING, end);
  }
}
