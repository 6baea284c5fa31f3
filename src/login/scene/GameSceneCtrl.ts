import { host } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { delayFrame } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { MainSocket } from '../../framework/net/MainSocket';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { utilHooks } from '../../framework/util/utilHooks';
import { AppVars } from '../../framework/util/AppVars';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { EasyLoading } from '../../framework/view/EasyLoading';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { NativeJSBridge } from '../host/NativeJSBridge';
import { attr } from '../host/player';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { call } from '../../framework/event/features';
import { Toast } from '../../ui/toast/Toast';
import { PHPReportAPI } from '../web/PHPReportAPI';
import { afterLogin } from './afterLogin';
import { askedOnce, firstRequests } from './firstRequests';
import { GameSceneModel } from '../../role/GameSceneModel';
import { LoginScene } from './LoginScene';
import { MainScene } from './MainScene';
import { SceneMgr } from './SceneMgr';

/** The questions whose answers the scene cannot begin without: the role, and whether it is a developer's. */
const NEEDED = [191, 362];
const REPORT_TIME = 300000;
/** Of the notices for minors: their time is over. */
const TIME_IS_OVER = 2;

interface OnlineTime {
  onlinetime: number;
  tonlinetime: number;
  tlogindays?: number;
}

/** Takes over behind the gateway: asks for what the game begins with, shows it, and hears what ends or limits it. */
export class GameSceneCtrl extends BaseController<GameSceneModel> {
  private waitingForEnterGame = false;
  private isCityThere = false;
  private _isGameViewLogined = false;

  constructor() {
    super(GameSceneModel.ins());
    utilHooks.serverTime = () => this.model.serverTime;
    utilHooks.serverOpenDay = () => this.model.serverOpenDay;
    this.listen(181, ({ time }) => (this.model.loginTime = this.model.serverTime = time));
    this.listen(393, this.showServerError);
    this.listen(504, () => MainSocket.ins.doRobline());
    this.listen(514, this.showGetWay);
    this.listen(714, this.limitMinor);
    this.listen(1795, (push) => this.model.onSerPushCloseFun(push));
    this.model.onEv('EVENT_ZERO_HOUR', this.beginDay, this);
    this.model.onEv('NEW_DAY', this.requestEngineDay, this);
    host.on('resume', this.comeBack, this);
  }

  /** Have the pop-ups of the login been shown? */
  get isGameViewLogined(): boolean {
    return this._isGameViewLogined;
  }

  /** The gateway has let the role in: for the first time, or again after a loss. */
  start(): void {
    this.waitingForEnterGame = true;
    WinPushMgr.hold();
    // They are asked anew: what the loss has left of them would be waited for, and is sent only afterwards.
    const line = MainSocket.ins;
    line.resendMsgs = line.resendMsgs.filter(({ id }) => !NEEDED.includes(id));
    this.requestEngineDay();
    // A line that is lost on the way in has not told them yet.
    const isFirst = !line.isReconnect || SceneMgr.getCurrentScene() === LoginScene;
    for (const [what, ...args] of firstRequests) if (isFirst || !askedOnce.includes(what)) call(what, ...args);
    if (!this.isCityThere) void MainScene.prepare().then(() => (this.isCityThere = true));
    TimerMgr.ins().doFrame(1, 0, this.watchAnswers, this);
  }

  /** The answers are there: shows the game, or goes on with it where the connection was lost. */
  @delayFrame(2)
  enterGame(): void {
    // A line that is lost on the last step leads here again.
    if (!this.waitingForEnterGame || !MainSocket.ins.isIn) return;
    this.waitingForEnterGame = false;
    ActivateUtils.init();
    if (SceneMgr.getCurrentScene() === LoginScene) this.enterFirst();
    if (MainSocket.ins.isReconnect) this.enterAgain();
  }

  requestEngineDay(): void {
    this.send(411, undefined, ({ engine_day }) => this.model.setServerOpenDay(engine_day));
  }

  sendOnlineTime(done?: (reply: OnlineTime) => void): void {
    this.send(1352, undefined, (reply) => {
      this.model.postOnlineTime(reply);
      done?.(reply);
    });
  }

  /** Lets the features show what they have to say to one who has just come in. Once a run. */
  dispathGameViewLogined(): void {
    if (this._isGameViewLogined) return;
    this._isGameViewLogined = true;
    afterLogin();
  }

  override destroy(): void {
    super.destroy();
    host.off('resume', this.comeBack, this);
    TimerMgr.ins().removeAll(this);
  }

  /** The day may have turned while nobody looked: no event tells that. */
  private comeBack() {
    if (SceneMgr.getCurrentScene() === MainScene) this.requestEngineDay();
  }

  /** A question that a loss has kept from its answer waits among those to be sent again. */
  private watchAnswers() {
    if (!this.isCityThere) return;
    const { unresponsiveMsgs, resendMsgs } = MainSocket.ins;
    if (!attr(RoleAttr.Uid) || [...unresponsiveMsgs, ...resendMsgs].some(({ id }) => NEEDED.includes(id))) return;
    TimerMgr.ins().remove(this.watchAnswers, this);
    this.enterGame();
  }

  private enterFirst() {
    SoundMgr.ins().initLocalStorage();
    call('YYActsHelper.judgeOpenSexy');
    RoleModel.ins().saveUserData();
    SceneMgr.show(MainScene);
    PHPReportAPI.ins().userDataReport();
    NativeJSBridge.sunUserInfo(0);
    if (host.system === 'iOS') this.tellShell();
    TimerMgr.ins().doTimer(REPORT_TIME, 0, this.pollOnlineTime, this);
    this.reportOnlineTime('submitUserOnlineTime');
  }

  private enterAgain() {
    this.model.setReconnectSucess();
    call('FightModel.onReconnectSucess');
    if (SceneMgr.getCurrentScene() === MainScene) {
      Vmgr.dealReconnect();
      WinPushMgr.enterGame();
      MainSocket.ins.flushResendMgs();
      if (MainSocket.ins.hasLostDeed) Toast.popTip(Lang.LOST_DEED);
      if (!AppVars.isAuditing && !AppVars.betaVersion) host.call('getRemoteResVersion');
      Log.trace('GameSceneCtrl enterGame重连成功！--');
    }
    MainSocket.ins.isReconnect = MainSocket.ins.hasLostDeed = false;
  }

  private tellShell() {
    host.call('setSrvId', `${AppVars.serverid}`);
    host.call('setSrvName', `${AppVars.serverName}`);
    host.call('sdkActive');
    host.call('setRoleId', `${attr(RoleAttr.Uid)}`);
    host.call('setRoleName', `${attr(RoleAttr.Name)}`);
    host.call('setGameLevel', `${attr(RoleAttr.Grade)}`);
  }

  private pollOnlineTime() {
    this.reportOnlineTime('pollOnlineTime');
  }

  private reportOnlineTime(name: string) {
    this.sendOnlineTime(({ onlinetime, tonlinetime }) => {
      if (host.system === 'iOS') host.call('submitUserOnlineTime', `${onlinetime}`);
      else host.call(name, JSON.stringify({ userOnlineTime: onlinetime, totalOnlineTime: tonlinetime }));
    });
  }

  private beginDay() {
    this.requestEngineDay();
    call('CollectWinHelper.checkOpenCollect');
    call('YYActsModel.refreshShareReward');
  }

  private showServerError({ proto_name, tb_msg }: { proto_name: string; tb_msg: string }) {
    const text = '服务器报错弹窗：协议名({0})\n堆栈信息：\n{1}';
    if (AppVars.dbg) host.pageFunction('alert')?.(StringUtils.format(text, proto_name, tb_msg));
  }

  private showGetWay({ item_no, reward_tag }: { item_no?: number; reward_tag?: string }) {
    const ways = call('ItemGetWayHelper.filterItemWayCnfs', item_no ?? 0, reward_tag) as unknown[] | undefined;
    if (ways?.length) Vopen('ItemGetWayView', item_no || reward_tag!);
  }

  private limitMinor({ type }: { type: number }) {
    if (type === TIME_IS_OVER) {
      MainSocket.ins.close();
      EasyLoading.ins().hideLoadingForce();
    }
    Vopen('AntiAddictView', type);
  }
}
