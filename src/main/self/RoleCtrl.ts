/*
 * Links the player's record in RoleModel with the server: the constructor registers handlers for
 * numbered pushes, and the request methods send a message and store or announce its reply. What
 * the player is and wears stays in the model; the controller itself keeps only the time of the
 * last payment and the duel offer that is open. A purchase enters at `pay`, passes the spending
 * limits, and goes on to a coupon window or to `chargeCtrl`; its delivery is announced later by
 * push 639. Some pushes bypass the model and go to the host, to its reporting calls or to the
 * connection.
 */
import type { Messages, role, sent } from '../../../build/types/messages';
import { host, time } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { MainSocket } from '../../framework/net/MainSocket';
import { utilHooks } from '../../framework/util/utilHooks';
import { AppVars } from '../../framework/util/AppVars';
import { DateUtils } from '../../framework/util/DateUtils';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import type { ConfirmOptions } from '../../ui/dialog/ConfirmOptions';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import type { FightNumChangeCom } from '../../ui/power/FightNumChangeCom';
import { Toast } from '../../ui/toast/Toast';
import { NativeJSBridge } from '../../login/host/NativeJSBridge';
import { type Given, Reporter } from '../../login/host/Reporter';
import { call, feature } from '../../framework/event/features';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { AdjustEvent, PageEvent, RoleAction } from '../../role/hostEvents';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { restartMiniGame, startAgain } from '../../role/startAgain';

/** How often the record is asked for, and the milliseconds between. */
const MOST_TRIES = 5;
const TRY_PAUSE = 1000;
/** Between two purchases, in milliseconds. */
const SHELL_PAUSE = 1000;
/**
 * Holds for every host other than the shell, mini games included.
 */
const PAGE_PAUSE = 3000;
/** How long a friendly fight is offered, in seconds. */
const OFFER = 10;
/** Where the change of the fighting power floats. */
const POWER_Y = 194;
/**
 * The `type` of push 1678 that stands for the bag; with any other value the heroes are refreshed.
 */
const BAG = 1;
/**
 * The `is_open` of push 638 that closes the log; other values leave the log as it is.
 */
const SILENT = 2;

/** What the server says was reached for the first time. */
const Report = { GUIDE: 1, FEATURE: 2, PASS: 3, LEGENDS: 4, COUNT: 5 } as const;
/** The passes that pages want to know of, and how they call them. */
const PAGE_PASSES: Record<string, string> = { 1020006: '2_5', 1050016: '5_15' };

/** Feeds the player's record, sends what he changes in it, and takes every purchase on its road. */
export class RoleCtrl extends BaseController<RoleModel> {
  /**
   * When the last payment was let through, on the clock of `time.sinceStart()`. Minus infinity
   * lets the first one pass however early it comes, because the time gone by is then infinite.
   */
  private chargedAt = -Infinity;
  /** While the player waits for the answer of another one. */
  private offer: ConfirmOptions | null = null;

  constructor() {
    super(RoleModel.ins());
    const { model } = this;
    // Both hooks read the model when they are called, so they give the present uid and figure, not
    // those at construction.
    utilHooks.uid = () => model.getAttrValue(RoleAttr.Uid);
    utilHooks.heroOfFigure = (figure = `${model.getAttrValue(RoleAttr.AdventureImage)}`) => {
      const [heroNo, skin] = RoleHelper.getAdVentureImage(figure);
      return { heroNo, skin };
    };

    // Changes of the record arrive singly or as lists: numbers by 1 and 3, texts by 4 and 22. The
    // two list methods also take the full record in `requestAllRoleInfo`.
    this.listen(1, (info) => model.pushRoleInfoInt(info));
    this.listen(3, (list) => model.pushRoleInfoIntRepeat(list));
    this.listen(4, (info) => model.pushRoleInfoString(info));
    this.listen(22, (list) => model.pushRoleInfoStringRepeat(list));
    this.listen(578, (settings) => model.setAllSettingData(settings));
    this.listen(615, (formation) => model.setFormation(formation));
    // Methods such as this one are handed over unbound although they use `this`, so they count on
    // `listen` to call them on the controller.
    this.listen(638, this.openLog);
    this.listen(639, this.delivered);
    this.listen(650, () => Toast.popTip(Lang.EXCHANGECODE));
    this.listen(652, ({ avggrade }) => model.posetServerAvgGrade(avggrade));
    this.listen(713, (data) => model.postServerIndulgeInfo(data));
    this.listen(742, this.shutDown);
    this.listen(905, (survey) => (model.questionSurveyData = survey));
    this.listen(1055, this.showPower);
    this.listen(1065, ({ rinfo }) => model.setVersionReward(RewardHelp.allRewardInfo(rinfo)));
    this.listen(1178, this.askedToFight);
    this.listen(1187, () => this.closeConfirmWin());
    this.listen(1288, (icon) => model.postActIconLeftTime(icon));
    this.listen(1448, this.banned);
    this.listen(1518, this.joinedGuild);
    this.listen(1634, this.reached);
    this.listen(1636, () => host.call('cleanRegion'));
    this.listen(1678, this.listEnded);
    this.listen(2108, (setting) => model.postFightEffect(setting));
    this.listen(2161, ({ price }) => NativeJSBridge.adjustEvent(AdjustEvent.SECOND_DAY_PAY, { v: price }));
    this.listen(2162, ({ price }) => NativeJSBridge.adjustEvent(AdjustEvent.FIRST_PAY, { v: price }));
    this.listen(2163, ({ day }) => NativeJSBridge.adjustEvent(AdjustEvent.PAY_RETENTION, { v: day }));
    this.listen(2164, ({ firstday_paycount: v }) => NativeJSBridge.adjustEvent(AdjustEvent.FIRST_DAY_PAYS, { v }));
    this.listen(2290, (push) => model.liLianPush(push));
    this.listen(2657, (push) => model.sfDecorationSelfPush(push));
    this.listen(2658, (push) => model.sfDecorationActTimeInfo(push));
  }

  // The record

  /** Nobody can play without his record: a busy server is asked again, and then the player comes back to the login. */
  requestAllRoleInfo(tries = MOST_TRIES): void {
    // One reply carries numbers and texts. The text method wants its list under `info` as well, so
    // `sinfo` is wrapped under that name. The host is told of the record after both parts have
    // been pushed.
    const take = ({ iinfo: info, sinfo }: Messages[191]['reply']) => {
      this.model.pushRoleInfoIntRepeat({ info });
      this.model.pushRoleInfoStringRepeat({ info: sinfo });
      NativeJSBridge.sunUserInfo(RoleAction.RECORD);
    };
    this.send(191, undefined, take, (code) => {
      // `tries` counts the present attempt too: starting from 5, the failures at 5, 4, 3 and 2
      // each wait a second and ask again, and the failure at 1 shows the error and goes to the
      // login. The timer is registered under `this`, which lets `destroy` cancel it.
      if (tries > 1) return TimerMgr.ins().delayTimer(TRY_PAUSE, () => this.requestAllRoleInfo(tries - 1), this);
      Toast.popError(code);
      MainSocket.ins.reLogin();
    });
  }

  /**
   * Without removing the timers, a waiting retry would still ask for the record after the
   * controller is gone.
   */
  override destroy(): void {
    super.destroy();
    TimerMgr.ins().removeAll(this);
  }

  requestOpenGm(): void {
    // `chargeCtrl` reads this level: above 0, a payment outside the shell also calls the GM
    // charge.
    this.send(362, undefined, ({ is_open }) => (this.model._gmLevel = is_open));
  }

  /** When the modes of the training menu start anew. */
  provingRefreshTime(): void {
    this.send(725, { place_holder: 1 }, (times) => this.model.onProvingRefreshTime(times));
  }

  provingRefreshTime2(): void {
    // The same request as above, but `UPDATE_RELIC` is dispatched after the model has been given
    // the times, so that listeners look at the new ones.
    this.send(725, { place_holder: 1 }, (times) => {
      this.model.onProvingRefreshTime(times);
      this.model.dispatch('UPDATE_RELIC');
    });
  }

  // Settings

  requestAllSetting(): void {
    // Ends in the same model method as push 578, so settings that were asked for and settings that
    // were pushed are treated alike.
    this.send(569, undefined, (settings) => this.model.setAllSettingData(settings));
  }

  requestSoundEffects({ volume, soundEffects, goddess, roleLanguage }: sent.role.C2s_SoundEffects_Info): void {
    // All four values are sent together, but only `goddess` is taken from the reply into the
    // model.
    this.send(570, { volume, soundEffects, goddess, roleLanguage }, (reply) => this.model.setGoddess(reply.goddess));
  }

  sendEffectSttingMsg(setting: sent.role.C2s_Close_Effect_MainUI): void {
    this.send(2107, setting, (reply) => this.model.postFightEffect(reply));
  }

  RoleImageSettingsReq(type: number, image: number): void {
    // The model takes the list from the reply, not from the request, so the picture changes only
    // after the server has answered. SettingView1 observes `roleImageSettings` and redraws then.
    this.send(2338, { heroImageInfo: [{ type, image }] }, (reply) => this.model.roleImageSettings(reply.heroImageInfo));
  }

  /** Do friendly fights begin without asking this player? */
  requestChatPKSetting(agree: boolean): void {
    // Yes and no travel as 1 and 2, as in `sendChatPKRespone`; the `again` of `requestChatPK` is 1
    // or 0 instead.
    this.send(1175, { is_agree: agree ? 1 : 2 });
  }

  /** Hides the VIP level from others. */
  requestShieldVIPSetting(on: boolean): void {
    // The value is inverted on its way: hiding sends 0 and showing sends 1.
    this.send(1692, { vip_state: on ? 0 : 1 }, (reply) => this.model.postShieldVip(reply));
  }

  // Name and looks

  requestCanChangeName(): void {
    // The server decides whether a new name is allowed. A yes becomes an event, on which
    // SettingView1 opens the rename window; a no is only a tip.
    this.send(599, undefined, ({ ret }) => {
      if (ret) this.model.dispatch('EVENT_RENAME_UPDATE');
      else Toast.popTip(Lang.RENAME_SHOWP_TIPS);
    });
  }

  requestChangeName(name: string): void {
    // Read before the request goes out, because by the time of the reply the record may already
    // hold the new name.
    const oldName = this.model.getAttrValue<string>(RoleAttr.Name);
    this.send(566, { name }, (reply) => {
      Reporter.reportDataToH5(PageEvent.NAME, { name: reply.name, oldName });
      // The settings keep the count of the reply plus one, so a reply of 0 is stored as 1.
      // `requestChangeSex` counts the same way.
      this.changeSetting({ changeNameNum: reply.changeNameNum + 1 });
    });
  }

  requestChangeSex(sex: number): void {
    this.send(1785, { sex }, ({ changeSexNum }) => this.changeSetting({ changeSexNum: changeSexNum + 1 }));
  }

  requestAllHeadFrame(): void {
    this.send(592, { place_holder: 1 }, (reply) => this.model.setHeadFrameList(reply.headFrameList));
  }

  requestChangeHeadFrame(headFrameId: number, tell = false): void {
    this.send(568, { headFrameId }, (reply) => {
      // The frame named in the reply is stored, not the one that was asked for.
      this.model.setAttrValue(RoleAttr.HeadFrame, reply.headFrameId);
      if (tell) Toast.popTip(Lang.ADORN_HEAD_TIPS4);
    });
  }

  /** Takes a head frame that was won. */
  requestHeadFrameList(headFrameId: number): void {
    // Must be noted before the reply replaces the list; afterwards a frame just won would look as
    // if he had owned it before.
    const isOwned = this.model.headFrameArr.includes(headFrameId);
    this.send(571, { headFrameId }, (reply) => {
      this.model.setHeadFrameList(reply.headFrameList);
      const frame = Conf.HeadFrameData[headFrameId];
      // A frame with a `TermTime` opens the window even if he owned it already, a frame without
      // one only when it is new. Number 0 and frames without configuration just refresh the list.
      if (headFrameId > 0 && frame && (frame.TermTime || !isOwned)) Vopen('HeadSkinActivateView', headFrameId);
    });
  }

  /** Puts a title on, or takes it off when it is worn. */
  requestTitle(title: number): void {
    const [title1, title2] = this.titlesWith(title);
    this.send(565, { title1, title2 }, (reply) => this.model.postUpdateTitleSet(reply));
  }

  requestAllAdventure(): void {
    this.send(593, { place_holder: 1 }, (reply) => this.model.setAdventureList(reply));
  }

  /** Shows the player as a hero; `attr` says where. */
  requestAdventure(adventureId: number, fashionNo: number, attr: number): void {
    // The server knows two places, 1 for `AdventureImage` and 2 for any other attribute, while the
    // event below passes on the attribute itself.
    const type = attr === RoleAttr.AdventureImage ? 1 : 2;
    this.send(576, { adventureId, fashionNo, type }, () => {
      this.model.dispatch('EVENT_ADVENTURE_CHANGE', { type: 1, roleAttrType: attr });
    });
  }

  sendBubbleMsg(): void {
    this.send(1670, undefined, ({ bubbleList }) => this.model.postBubble(bubbleList));
  }

  sendSetBubbleMsg(bubbleId: number): void {
    this.send(1669, { bubbleId }, (reply) => this.model.postSetBubble(reply));
  }

  sfDecorationChooseReq(choose: number): void {
    // The model keeps the old decoration until the reply is here, so nothing has to be taken back
    // if none comes.
    this.send(2659, { choose }, () => {
      this.model.sfDecorationChoose(choose);
      Toast.popTip(Lang.NEW_CITY_SUCCESS);
    });
  }

  // Others

  /** Shows a hero of another player, as he was shown in a chat. */
  reqHeroInfo(uid: number, hero_id: number, channel: number): void {
    // A province of 0, or none, is sent as 1.
    const provincial_no = this.model.getAttrValue(RoleAttr.ProvincialNo) || 1;
    this.send(723, { uid, hero_id, channel, provincial_no }, ({ Heros, photo, name }) => {
      // A reply without heroes opens nothing; a missing photo or name becomes empty text.
      if (Heros) call('OthersHeroHelper.showOneHeroView', Heros, photo ?? '', name ?? '');
    });
  }

  requestFeedBack(txt: string, type: number): void {
    this.send(580, { txt, type }, ({ ret }) => {
      if (ret) Toast.popTip(Lang.FEEDBACK);
    });
  }

  /** The server answers by a push, when the code was good. */
  requestExchangeCode(code: string): void {
    this.send(651, { code });
    // The host hears of the code at once, whether or not the server accepts it. The tip for a good
    // code hangs on push 650.
    host.call('submitGiftCode', code);
  }

  requestChatPK(uid: number, server_id: number, name: string, again: boolean): void {
    this.send(1177, { uid, server_id, is_again: again ? 1 : 0 }, ({ is_showbox }) => {
      if (!is_showbox) return;
      // The object is kept because `closeConfirmWin` hands it to `ConfirmWin.withdraw`. `closeFun`
      // forgets it again, so that a later push 1187 finds nothing to withdraw.
      this.offer = {
        content: StringUtils.format(Lang.CHATPKBATTLE, asText(name)),
        btnLabels: [Lang.CANCEL_SEC],
        cdParams: { type: 2, cdTime: OFFER },
        isShowCloseBtn: true,
        noRectClose: true,
        // Cancel is the only button, so the callback need not ask which one was pressed.
        cbFun: () => this.requestCancleChatPK(uid),
        closeFun: () => (this.offer = null),
      };
      ConfirmWin.show(this.offer);
    });
  }

  /** Nobody has to be waited for any more. */
  closeConfirmWin(): void {
    // Does nothing when no offer is open, so push 1187 may come at any time.
    if (this.offer) ConfirmWin.withdraw(this.offer);
  }

  requestCancleChatPK(uid: number): void {
    this.send(1186, { uid });
  }

  sendChatPKRespone(uid: number, agree: boolean, save: boolean): void {
    this.send(1176, { uid, is_agree: agree ? 1 : 2, is_save: save ? 1 : 2 });
  }

  // Purchases

  /** Everything that is sold for real money goes this way. The goods come when the server says so. */
  pay(rechargeId: number, extra = ''): void {
    const price = PayConfigsHelper.getChargeRmb(rechargeId);
    // The limits come before the coupon, so a purchase that is refused never opens the coupon
    // window.
    if (!this.parsePay(price)) return;
    // A coupon fits when he holds at least as many pieces of it as the price: at a price of 30,
    // one with 29 pieces is passed over and one with 30 is taken. Products marked `NoCoupon` skip
    // the search.
    const coupon = Conf.PayData[rechargeId]?.NoCoupon ? undefined : couponFor(price);
    if (coupon) Vopen('GiftBagShowTipsView', coupon, rechargeId, extra);
    else this.chargeCtrl(rechargeId);
  }

  /** May a player of this age spend that much? If not, he is told why. */
  parsePay(price: number): boolean {
    const { fcmId, fcmData } = this.model;
    const limits = fcmId && Conf.FCMPayData[fcmId];
    // A player without an `fcmId`, or with one that has no row in the configuration, has no limit.
    if (!limits) return true;
    const { PerLimit, PerLimitTip, TotalLimit, TotalLimitTip } = limits;
    // Reaching a limit exactly is allowed: with a `PerLimit` of 50 and 44 spent today, a price of
    // 6 passes and 7 does not. If the day and the month are both exceeded, he reads the tip for
    // the day.
    const isOverDay = price + fcmData.today_chongzhi > PerLimit;
    if (!isOverDay && price + fcmData.month_chongzhi <= TotalLimit) return true;
    ConfirmWin.showTips1(isOverDay ? PerLimitTip : TotalLimitTip);
    return false;
  }

  /** Starts a payment; fast taps start one. */
  chargeCtrl(rechargeId: number): void {
    const product = Conf.PayData[rechargeId];
    // An unknown product leaves before `chargedAt` is set, so it does not hold up the next
    // purchase.
    if (!product) return;
    const isShell = host.kind === 'shell';
    // Comes before the check of the pause, so in the shell a tap that starts no payment shows the
    // tip too.
    if (isShell) Toast.popTip(Lang.RECHARGE_WAIT_LAUNCH);
    const now = time.sinceStart();
    // In the shell a tap 900 ms after the last accepted one is dropped, and one after 1000 ms
    // passes. A dropped tap leaves `chargedAt` alone, so tapping on does not lengthen the pause.
    if (now - this.chargedAt < (isShell ? SHELL_PAUSE : PAGE_PAUSE)) return;
    this.chargedAt = now;
    // `rechargeId` is the row in `PayData`, while the payment is made under the product's own
    // `RechargeId`; this text carries the row's number along.
    const extra = `chongZhiId:${rechargeId}`;
    if (isShell) {
      const uid = this.model.getAttrValue(RoleAttr.Uid);
      PHPReportAPI.ins().pay(product.RechargeId, uid, this.model.lv, `${AppVars.user ?? ''}`, extra);
      // The shell is done here; the report and the GM charge below belong to the other hosts.
      return;
    }
    Reporter.recharge(product.RechargeId, extra);
    if (this.model._gmLevel > 0) call('GMCtrl.gmCharge', rechargeId, PayConfigsHelper.getChargeRmb(rechargeId));
  }

  /** Takes what costs nothing. */
  requestBuyZero(ChongZhiId: number, extraData = ''): void {
    this.send(631, { ChongZhiId, extraData }, ({ ret }) => {
      if (ret) Toast.popTip(Lang.BUY_SUCCESS);
    });
  }

  /**
   * Here a purchase ends, not in `chargeCtrl`: windows learn the product by the event, and the
   * reporting gets its price, looked up again from the configuration.
   */
  private delivered({ chongzhi_id }: role.S2c_ChongzhiInfo) {
    this.model.dispatch('CHONGZHI', chongzhi_id);
    NativeJSBridge.adjustEvent(AdjustEvent.RECHARGE, { v: PayConfigsHelper.getChargeRmb(chongzhi_id) });
    NativeJSBridge.sunUserInfo(RoleAction.RECHARGE);
  }

  // What the server says

  private openLog({ is_open }: role.S2c_OpenLog) {
    // An invitation code is passed on whatever `is_open` says. If the feature is not there, this
    // step is skipped.
    const code = feature('ShareFriendModel')?.inViteCodeDuanBao;
    if (code) call('ShareFriendCtrl.sendSetInviteCode', code);
    if (is_open === SILENT) Log.closeLog();
  }

  private shutDown() {
    // Set before the socket closes, so that whatever reacts to the closing can already see that
    // the server was shut down.
    this.model.isShutDown = true;
    MainSocket.ins.close();
    ConfirmWin.show({
      content: Lang.SERVER_SHUT_DOWN,
      btnLabels: [Lang.CONFIRM],
      isShowCloseBtn: true,
      noRectClose: true,
      cbFun: startAgain,
    });
  }

  private banned(ban: role.S2c_forbidden_msgbox) {
    console.warn('封禁信息>>', ban);
    const isShell = host.kind === 'shell';
    // A page with an H5 SDK is loaded anew, and the return skips the notice, which would not
    // outlive the reload.
    if (AppVars.isH5SDK && host.kind === 'page') {
      host.reload();
      return;
    }
    if (host.kind === 'miniGame') restartMiniGame();
    else MainSocket.ins.reLogin(isShell);
    // The login screen is there already: what the shell's logout leads to would sweep the notice away.
    if (isShell) host.call('sdkLogout');
    // Despite its name, `left_time` is used as a point in time and not as a duration: it is
    // written out as a date with hours and minutes.
    const content = StringUtils.format(Lang.FORBBIDEN_MSG, deviceTime(ban.left_time));
    ConfirmWin.showBasic({ content, btnLabels: [Lang.CONFIRM] });
  }

  private askedToFight({ uid, name }: role.S2c_chatpk_ask) {
    Vopen('ConfirmCheckWin1', {
      content: StringUtils.format(Lang.CHATPKBATTLE1, asText(name)),
      btnLabels: [Lang.REFUSE_SEC, Lang.AGREE],
      cdParams: { type: 2, cdTime: OFFER },
      // Buttons count from 0, so 1 is the second label, Agree. Anything else is sent as a refusal.
      cbFun: (button, save) => this.sendChatPKRespone(uid, button === 1, save),
    });
  }

  private showPower({ old_score, new_score }: role.S2c_show_campscore_modify) {
    feature<typeof FightNumChangeCom>('FightNumChangeCom')?.isShowNumChange(old_score, new_score, POWER_Y);
  }

  /** A full list is complete. */
  private listEnded({ type }: role.S2c_frameend) {
    if (type === BAG) BagModel.ins().refreshBagInfo();
    else call('HeroModel.refreshHeroInfo');
  }

  private joinedGuild() {
    NativeJSBridge.adjustEvent(AdjustEvent.GUILD);
    host.call('joinGuild');
    Reporter.reportDataToH5(PageEvent.GUILD);
  }

  /**
   * `extend` is parsed only for PASS and COUNT, the two kinds that read something from it, so the
   * others need not bring valid JSON. `type` has one value, so at most one block runs.
   */
  private reached({ type, extend }: role.S2c_Report) {
    if (type === Report.GUIDE) {
      host.call('learnNoviceGuide');
      NativeJSBridge.adjustEvent(AdjustEvent.GUIDE);
    }
    if (type === Report.FEATURE) {
      NativeJSBridge.adjustEvent(AdjustEvent.FEATURE);
      host.call('unlockEvilgod');
      Reporter.reportDataToH5(PageEvent.FEATURE);
    }
    if (type === Report.PASS) {
      const { passId } = JSON.parse(extend) as { passId: number | string };
      NativeJSBridge.adjustEvent(AdjustEvent.PASS, { v: passId });
      host.call('unlockGamePass', `${passId}`);
      // Keys of an object are text, so 1020006 finds '2_5' whether it came as a number or as text.
      // For a pass outside the table the page is told nothing, though the two calls above have
      // been made.
      const pass = PAGE_PASSES[passId];
      if (pass) Reporter.reportDataToH5(PageEvent.PASS, pass as Given);
    }
    if (type === Report.LEGENDS) {
      NativeJSBridge.adjustEvent(AdjustEvent.LEGENDS);
      host.call('threeOrangeHeroTotalComplete');
      Reporter.reportDataToH5(PageEvent.LEGENDS);
    }
    if (type === Report.COUNT) {
      const { count } = JSON.parse(extend) as { count: number };
      NativeJSBridge.adjustEvent(AdjustEvent.COUNT, { v: count });
    }
  }

  private changeSetting(change: Partial<role.S2c_SystemSet_Info>) {
    // Merges into the kept object itself. Before the settings have come there is nothing to merge
    // into, and the change is dropped.
    if (this.model.allSettingData) Object.assign(this.model.allSettingData, change);
  }

  /** The two titles that are worn after one of them, or another, was tapped. */
  private titlesWith(title: number): [number, number] {
    // Made numbers so that `===` with the tapped title compares like with like.
    const first = Number(this.model.getAttrValue(RoleAttr.Title));
    const second = Number(this.model.getAttrValue(RoleAttr.Title2));
    // Without the privilege there is one slot: with 7 worn, tapping 7 gives [0, 0] and tapping 9
    // gives [9, 0].
    if (!this.model.getAttrValue(RoleAttr.PrivilegeTitle)) return title === first ? [0, 0] : [title, 0];
    // Both slots taken, by 7 and 8: tapping 7 gives [0, 8], tapping 8 gives [7, 0], and a new 9
    // pushes out the first, giving [9, 8].
    if (first && second) return title === first ? [0, second] : title === second ? [first, 0] : [title, second];
    // Only the first taken, by 7: a new 9 goes into the free second slot, giving [7, 9].
    if (first) return title === first ? [0, 0] : [first, title];
    // The first slot is free here: with 8 in the second, 9 gives [9, 8] and 8 gives [0, 0]. With
    // nothing worn, 9 gives [9, 0].
    return title === second ? [0, 0] : [title, second];
  }
}

/** The first coupon of which the player has enough for the price. */
const couponFor = (price: number) =>
  Conf.ItemCfgData.ChongzhiItems.find((no) => BagModel.ins().getGoodsNumByNo(no) >= price);

/** The device's time, as "2024-5-1 09:05". */
const deviceTime = (seconds: number) =>
  `${DateUtils.getFormatByTimeStamp4(seconds, '-')} ${DateUtils.getFormatByTimeStamp9(seconds)}`;
