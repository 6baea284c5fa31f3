import { host, time } from '../../engine';
import { errorText } from '../../framework/config/ErrorMessage';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { CtrlMgr } from '../../framework/event/CtrlMgr';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { MainSocket } from '../../framework/net/MainSocket';
import { genv } from '../../framework/res/genv';
import { versionInfo } from '../../framework/res/versionInfo';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { md5 } from '../../framework/util/md5';
import { StringUtils } from '../../framework/util/StringUtils';
import { EasyLoading } from '../../framework/view/EasyLoading';
import { layers } from '../../framework/view/layers';
import { tellFailure } from '../../framework/view/loadResource';
import { liveViewNamed } from '../../framework/view/View';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { isLetIn } from '../host/isLetIn';
import { NativeJSBridge } from '../host/NativeJSBridge';
import { Reporter } from '../host/Reporter';
import { platform } from '../host/WebPlatform';
import { GameSceneCtrl } from '../scene/GameSceneCtrl';
import { MainScene } from '../scene/MainScene';
import { SceneMgr } from '../scene/SceneMgr';
import { call, feature, loadFeatures } from '../../framework/event/features';
import { PHPReportAPI } from '../web/PHPReportAPI';
import './launchData';
import { LoginModel, type RoleEntry } from './LoginModel';
import { MAINTENANCE, type ServerRow } from './servers';

const DEFAULT_PLATFORM = 100;
const ADULT = 18;
/** The hours in which minors may not play. */
const MINORS_HOURS = 984;
/** Without these there is nobody who could go anywhere. */
const LAUNCH_DATA = ['srvaddr', 'srvport', 'serverid', 'user'] as const;
/** So long after code did not come, in milliseconds. */
const NEXT_TRY = 3000;
/** So often a role with a random name is tried. */
const MOST_TRIES = 5;

/** The windows of a player who has no role yet. */
const BEFORE_ROLE = ['DramaFightView', 'CreateRoleStoryView', 'CreateRoleView'] as const;

interface Players {
  pinfos: RoleEntry[];
}

/** Leads from the server that was chosen into the game: account, role, gateway. */
export class LoginCtrl extends BaseController<LoginModel> {
  /** The role that enters. */
  private uid = 0;
  /** Shows the gateway that the login server sent this client. */
  private secret = '';
  private refusals = 0;
  /** Does the first loading screen still bring the game? Its end leads on. */
  private isLoading = false;

  constructor() {
    super(LoginModel.ins());
  }

  // The web service

  /** Asks the web service to be let into a server. */
  loginPHP({ server_id, server_status, zone_name, name }: Partial<ServerRow>): void {
    if (!server_id) return;
    if (Number(server_status) === MAINTENANCE) {
      Toast.popTip(Lang.SERVER_LOGIN_TIPS);
      return;
    }
    this.model.displaySrvName = AppVars.regionNo === 1 ? `${name}` : `${zone_name}${name}`;
    const { loginParams } = platform();
    PHPReportAPI.ins().login(server_id, genv.isWxGame ? (loginParams ?? '') : this.model.loginParam);
  }

  /** Connects, if the resources are those that the server wants. */
  connect(): void {
    const { betaVersion, version } = AppVars;
    const wanted = Number(betaVersion || version);
    if (genv.isNative && wanted !== Number(versionInfo.baseVersion)) {
      host.call('setBaseVersion', `${betaVersion || 0}`);
      this.onGetRemoteResVersion(wanted);
      return;
    }
    NativeJSBridge.sunUserInfo(5);
    void this.login();
  }

  /** The version that is on the web. Another one than that of this client ends in a restart. */
  onGetRemoteResVersion(version: number): void {
    if (version === Number(versionInfo.baseVersion)) {
      this.model.setNewVersionName(version);
      return;
    }
    ConfirmWin.showBasic({
      content: SceneMgr.getCurrentScene() === MainScene ? Lang.CHEKC_VERSION_UPDATE : Lang.SERVER_SHUT_DOWN,
      btnLabels: [Lang.CONFIRM],
      isShowCloseBtn: true,
      noRectClose: true,
      cbFun: restart,
    });
  }

  // The game server

  /** Connects once all features are there to hear what the server tells. */
  async login(): Promise<void> {
    const missing = LAUNCH_DATA.filter((key) => !AppVars[key]);
    if (missing.length) {
      Toast.popTip(StringUtils.format(Lang.NO_LAUNCH_DATA, missing.join(', ')));
      return;
    }
    const loading = EasyLoading.ins();
    loading.showLoading();
    try {
      await loadFeatures();
      MainSocket.ins.login(() => this.sendCheckAccount());
    } catch (error) {
      void tellFailure(error);
      if (isLetIn()) TimerMgr.ins().delayTimer(NEXT_TRY, () => void this.login(), this);
    } finally {
      loading.hideLoading();
    }
  }

  sendCheckAccount(): void {
    const { appid = 0, pfid, serverid, user = '', pwd, deviceModel, checkWord = '', investCode } = AppVars;
    if (AppVars.fcmMode !== undefined) AppVars.fcmMode = Number(AppVars.fcmMode) || 0;
    if (AppVars.age !== undefined) AppVars.age = Number(AppVars.age) || ADULT;
    const { fcmMode = 0, age = ADULT } = AppVars;
    const isMinorsMode = fcmMode > 0;
    const account = {
      channel: `${appid}`,
      extend: checkWord,
      corp_id: Number(pfid) || DEFAULT_PLATFORM,
      server_id: Number(serverid),
      acct: `${user}`,
      adult: isMinorsMode ? 1 : 0,
      login_time: Math.floor(time.sinceStart()),
      sign: checkWord,
      passwd: pwd || '0',
      machine_type: deviceModel || 'none',
      ...(isMinorsMode && { age }),
      ...(genv.isWxGame && { invite_code: `${platform().launchOptions?.query?.InviteCode ?? investCode ?? ''}` }),
    };
    this.send(10, account, this.doCheckAccount.bind(this), (code) => this.refuseAccount(code));
  }

  /** The account is known; with it come its roles on this server. */
  doCheckAccount({ pinfos = [] }: Partial<Players>): void {
    this.model.players = pinfos;
    const hasRole = pinfos.length > 0;
    if (MainSocket.ins.isReconnect) {
      // Its end leads into the game.
      if (this.isLoading || call('CasualGamesHelper.isPlaying')) return;
      if (hasRole) return this.sendLoginRole(pinfos);
      if (BEFORE_ROLE.some(liveViewNamed)) return;
    }
    // In this order: the end of the battle opens the next part of the story.
    for (const name of BEFORE_ROLE) Vclose(name);
    layers.UI_GUIDE.visible = true;
    if (isLetIn()) return this.loginStep(hasRole ? 6 : 0);
    this.isLoading = true;
    Vmgr.showBasic('Loading2View');
  }

  /** Goes on: 0 the opening story, 1 and 2 a new role, 3 and 4 casual games, 5 into the game; 6 for one who has a role. */
  loginStep(step: number): void {
    this.isLoading = false;
    if (step === 0 && !AppVars.skipGuide) Vmgr.showBasic('CreateRoleStoryView', 1);
    else if (step <= 2) this.createRole();
    else if (step <= 4) this.playBefore();
    else if (step === 6 && call('CasualGamesHelper.isCreateEnterSmallGame')) this.playBefore();
    else this.sendLoginRole(this.model.players);
  }

  /** The casual game before the game has ended. */
  onMiniGameFinish(): void {
    const games = feature('MixtureGameModel'), sellGameId = games?.sellGameId;
    PHPReportAPI.ins().track(sellGameId ? 36 : 35, sellGameId || undefined);
    Vmgr.showBasic('Loading3View');
    if (games) Object.assign(games, { isTryGame: false, sellGameId: 0 });
    this.loginStep(5);
  }

  sendCreateRole(name: string, sex: number): void {
    this.send(8, { name, sex }, this.doCreateRole.bind(this), (code) => this.refuseRole(code));
  }

  doCreateRole({ pinfos = [] }: Partial<Players>): void {
    const [role] = pinfos;
    this.refusals = 0;
    PHPReportAPI.ins().track(4);
    if (role) {
      NativeJSBridge.sunUserInfo(2, role);
      Reporter.reportDataToH5(1, role);
    }
    this.model.createRoleSuccess(pinfos);
    NativeJSBridge.adjustEvent(4);
    host.call('createRole', role?.name);
    const kit = this.model.getSDKLoginInfo();
    if (kit) CommonUtils.saveLocalStorage(`trackLogin${kit.userName}`, 1);
  }

  /** The first role goes into the game. */
  sendLoginRole([role]: readonly RoleEntry[]): void {
    if (!role) return;
    this.uid = role.uid;
    this.send(26, { uid: role.uid }, this.doLoginRole.bind(this));
  }

  doLoginRole({ ip, port, sport, secret }: { ip?: string; port: number; sport?: number; secret: string }): void {
    this.secret = secret;
    const gate = AppVars.ssl ? (sport ?? port) : port;
    MainSocket.ins.connectGateway(ip || (AppVars.srvaddr ?? ''), gate, () => this.sendVerifyGateway());
  }

  sendVerifyGateway(): void {
    const { user: acct = '', pfid, serverid } = AppVars;
    const sign = md5(`acct=${acct}&uid=${this.uid}&secret=${this.secret}`);
    const place = { corp_id: Number(pfid) || DEFAULT_PLATFORM, server_id: Number(serverid) };
    this.send(5, { acct: `${acct}`, ...place, sign }, this.doVerifyGateway.bind(this));
  }

  /** The gateway has let the role in: the game scene takes over. */
  doVerifyGateway({ server_name, login_day }: { server_name: string; login_day?: number }): void {
    AppVars.srvname = server_name;
    if (MainSocket.ins.isReconnect) {
      CtrlMgr.resetModels();
      EasyLoading.ins().closeForce();
      Toast.popTip(Lang.NET_RECONNECT_SUCES);
    }
    if (login_day) NativeJSBridge.adjustEvent(1, { v: login_day });
    GameSceneCtrl.ins().start();
  }

  private refuseAccount(code: number) {
    const content = errorText(code), again = () => void this.login();
    if (isLetIn()) {
      ConfirmWin.show({ content, btnLabels: [Lang.RETRY], cbFun: again, isShowCloseBtn: true, noRectClose: true });
    } else if (code === MINORS_HOURS) ConfirmWin.showTips1(content);
    else Toast.popError(code);
  }

  /** A name that was drawn is drawn again, but not for ever: then the player chooses. */
  private refuseRole(code: number) {
    if (AppVars.skipCreateRole && ++this.refusals < MOST_TRIES) {
      Vmgr.showBasic('SkipCreateRoleView');
      return;
    }
    Toast.popError(code);
    this.model.createRoleRefused();
    if (!AppVars.skipCreateRole) return;
    Vclose('SkipCreateRoleView');
    Vmgr.showBasic('CreateRoleView');
  }

  private createRole() {
    this.refusals = 0;
    Vmgr.showBasic(AppVars.skipCreateRole ? 'SkipCreateRoleView' : 'CreateRoleView');
  }

  private playBefore() {
    if (call('CasualGamesHelper.isOpenSmallGameList')) call('CasualGamesHelper.start');
    else this.loginStep(5);
  }
}

function restart() {
  if (genv.isNative) host.call('exitGame', 'restart');
  else host.reload();
}
