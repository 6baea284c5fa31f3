/*
 * Shows the title screen and takes the player from the host's login to the game connection. In a
 * native shell the kit is asked first; its answer fetches the server list, and the button or a
 * chosen server then sends `server` through the web login, whose answer connects. Elsewhere the
 * button connects at once. The steps are tied by events of `LoginModel`, so `server` has to be set
 * before the answers that lead to `loginPHP` come in.
 */
import { assets, host, Tween, type Heard, type Touch, type Visual } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { genv } from '../../framework/res/genv';
import { versionInfo } from '../../framework/res/versionInfo';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars } from '../../framework/util/AppVars';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Display } from '../../framework/util/Display';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { LoginCtrl } from '../enter/LoginCtrl';
import { LoginModel } from '../enter/LoginModel';
import { lampOf, type ServerRow } from '../enter/servers';
import { NativeJSBridge } from '../host/NativeJSBridge';
import { openPage } from '../host/openPage';
import { call, feature } from '../../framework/event/features';
import { PHPReportAPI } from '../web/PHPReportAPI';
import { LoginSkin } from './LoginSkin';
import { Screen } from './Screen';
import { SkyScene } from './SkyScene';

/** After so long the resources may have changed on the web. */
const WAIT_TIME = 120000;
/**
 * The tick is saved and read back under this key.
 */
const READ = 'LoginVRead';
const MUSIC = 1;
const AGE_RULE = 131;
/**
 * Used for a figure whose place in the config gives no y.
 */
const FIGURES_Y = 1086;
/**
 * The `regionNo` that hides the age, health and publication parts, leaves the zone out of the
 * server's name, and makes a chosen server wait for the button.
 */
const ABROAD = 1;
/** The height of a figure beside the houses of the island. */
const FIGURE_SCALE = 0.62;

/** Which text holds the address of which link. */
const links: Readonly<Record<string, 'LOGIN_LINKURL_USER' | 'LOGIN_LINKURL_PRI' | 'LOGIN_LINKURL_CDPRI'>> = {
  lkuser: 'LOGIN_LINKURL_USER',
  lkpri: 'LOGIN_LINKURL_PRI',
  lkclpri: 'LOGIN_LINKURL_CDPRI',
};

/** The title of the game, from where the player goes in. */
export class LoginView extends Screen<typeof LoginSkin> {
  static override skin = LoginSkin;
  /** Has it been open for so long that the resources must be looked at again? */
  private hasWaited = false;
  /**
   * The server that `loginPHP` logs in to, set by `start` or `chooseServer`. While it is null,
   * `loginPHP` does nothing.
   */
  private server: ServerRow | null = null;
  /**
   * Stays null when `loginImgBg` gives a picture instead.
   */
  private scene: SkyScene | null = null;

  override open(): void {
    super.open();
    SoundMgr.ins().playSoundById(MUSIC);
    if (genv.isNative) host.call('getVersionName');
    const role = feature('RoleModel');
    if (role) role.provingRefreshTime = null;
    // A guide view without a registered class has nothing to close.
    for (const name of ['GuideView', 'GuideView1']) if (Vmgr.getCtor(name)) Vclose(Vmgr.getCtor(name)!);
    // Only raises a flag; the resources are not looked at until the player goes in.
    TimerMgr.ins().delayTimer(WAIT_TIME, this.waited, this);
  }

  override close(): void {
    super.close();
    SoundMgr.ins().stopBg();
    // Otherwise the timer set in `open` could still raise the flag on a closed screen.
    TimerMgr.ins().remove(this.waited, this);
  }

  override addModelEvents(): void {
    const model = LoginModel.ins();
    model.onEv('EVENT_SDK_LOGIN_BACK', this.kitAnswered, this);
    model.onEv('GET_DEF_SRV_LIST_BACK', this.gotServers, this);
    model.onEv('LOGIN_BACK', this.connect, this);
    model.onEv('NOTICE_BACK', this.showNotice, this);
    model.onEv('GET_VERSION_NAME', this.showVersion, this);
    // Goes on from where `enterServer` stopped to ask the host for the version.
    model.onEv('GET_NEW_VERSION_NAME', this.loginPHP, this);
    model.onEv('CHOOSE_SERVER', this.chooseServer, this);
    model.onEv('GET_QUALIFICATION_BACK', this.showPublication, this);
    // Reads what `built` decided, so the text is fetched only where it is shown.
    if (this.ui.labPub.visible) PHPReportAPI.ins().getQualificationInfo();
  }

  protected override built(): void {
    const { ui } = this;
    const { loginImgBg, regionNo, isMiniGame } = AppVars;
    const isAbroad = regionNo === ABROAD;
    const { AgeImgIsShow, HealthIsShow, PubIsShow, BtnCutIsShow, BtnNoticeIsShow, BtnRepairIsShow } = Conf.LoginSetCnf;
    if (loginImgBg) ui.imgBg.source = loginImgBg;
    else this.scene = this.add(new SkyScene(), 0);
    const style = Lang.LOGIN_LINKS_STYLE;
    // One style fills the three places in the format, one for each link.
    ui.labLinks.runs = TextFlow(StringUtils.format(Lang.LOGIN_LINKS, style, style, style));
    ui.chkRead.selected = CommonUtils.getCheckBState(READ);
    // Hidden until `kitAnswered` decides; while hidden, `mayGo` asks for no tick.
    show(ui.grpLinks, false);
    show(ui.grpServer, genv.isNative);
    show(ui.imgAge, !!AgeImgIsShow && !isAbroad);
    show(ui.labHealth, !!HealthIsShow && !isAbroad);
    show(ui.labPub, !!PubIsShow && !isAbroad);
    show(ui.btnCut, !!BtnCutIsShow && genv.isNative);
    show(ui.btnNotice, !!BtnNoticeIsShow && genv.isNative);
    show(ui.btnRepair, !!BtnRepairIsShow && genv.isNative);
    show(ui.btnService, !!isMiniGame);
    // Has to come after the scene is made, because the figures are handed to it.
    this.addFigures();
    if (genv.isNative) this.askKit();
  }

  protected override addEvents(): void {
    const { ui } = this;
    this.addTouchEvent(ui.btnLogin, this.start);
    this.addTouchEvent(ui.grpServer, this.openServers);
    this.addTouchEvent(ui.btnNotice, this.askNotice);
    this.addTouchEvent(ui.btnCut, () => host.call('sdkLogout'));
    this.addTouchEvent(ui.btnRepair, this.repair);
    this.addTouchEvent(ui.btnService, () => call('CustomerServiceHelper.openCustomService'));
    this.addTouchEvent(ui.imgAge, this.showAge);
    this.addTouchEvent(ui.labVersion, () => host.call('copyText', PHPReportAPI.ins()._getSrvUrl));
    this.addEUIEvent(ui.chkRead, 'change', () => CommonUtils.saveCheckBState(READ, ui.chkRead.selected));
    this.addEUIEvent(ui.labLinks, 'link', ({ data }: Heard<'link'>) => openLink(data));
    // Starts at the value where the tween ends, so that the loop repeats without a jump.
    ui.imgGlow.alpha = 0.5;
    Tween.of(ui.imgGlow as Visual, { loop: true }).to({ alpha: 1 }, 1100, 'sineInOut').to({ alpha: 0.5 }, 1100, 'sineInOut');
  }

  // The way in

  /** The button: what comes of it depends on the host. */
  @delayFrame(2)
  private start() {
    const model = LoginModel.ins();
    // Entering by itself from `gotServers` passes this check too.
    if (!this.mayGo()) return;
    if (!genv.isNative) this.connect();
    else if (model.getSDKLoginInfo()?.isSuccess && model.defaultServer) {
      // `loginPHP` reads only this field, so the default has to be put there first.
      this.server = model.defaultServer;
      this.enterServer();
    } else {
      // Also reached when the login succeeded but there is no default server.
      NativeJSBridge.sdkLogin();
      this.tellKitFailure();
    }
  }

  /**
   * Tells one reason at most. With unticked links and a ban together, only the request to read the
   * links appears.
   */
  private mayGo(): boolean {
    const { grpLinks, chkRead } = this.ui;
    const isUnread = grpLinks.visible && !chkRead.selected;
    if (isUnread) Toast.popTip(Lang.LOGIN_LINKS_READ);
    else if (AppVars.isBan) Toast.popTip(Lang.BAN_TIPS);
    return !isUnread && !AppVars.isBan;
  }

  /** Through the web service; the answer leads to `connect`. After a long wait the resources are looked at before. */
  private enterServer() {
    // In the first case `loginPHP` runs only when GET_NEW_VERSION_NAME arrives.
    if (this.hasWaited && !AppVars.isAuditing) host.call('getRemoteResVersion');
    else this.loginPHP();
  }

  private loginPHP() {
    if (this.server) LoginCtrl.ins().loginPHP(this.server);
  }

  private connect() {
    LoginCtrl.ins().connect();
  }

  private waited() {
    this.hasWaited = true;
  }

  // The host's kit and the servers

  private askKit() {
    const model = LoginModel.ins();
    Log.traceLogin(0);
    // The model can hold back this first login; the step is tracked either way.
    if (!model._noCallSdkLogin) NativeJSBridge.sdkLogin();
    PHPReportAPI.ins().track(25);
  }

  private kitAnswered() {
    const model = LoginModel.ins();
    show(this.ui.grpLinks, model.isVelmRa());
    // The login info has to be in the model before the event is sent, as nothing here allows for
    // its absence.
    if (model.getSDKLoginInfo()!.isSuccess) {
      Log.traceLogin(3);
      PHPReportAPI.ins().getDefServerList();
    }
    PHPReportAPI.ins().trackLogin(28);
  }

  private tellKitFailure() {
    Toast.popTip(Lang.LOGIN_SDK_FAIL);
    PHPReportAPI.ins().errorLogin(Log.loginText);
  }

  private gotServers() {
    this.showServer();
    // Only an account without a last server goes in by itself; others see their server and press
    // the button.
    if (AppVars.isAutoEnterGame && !hasPlayed()) this.start();
  }

  private showServer() {
    const { imgCheck, imgState, labServer } = this.ui;
    const { zone_id, zone_name, name, server_status } = LoginModel.ins().defaultServer ?? {};
    // A default server without a `zone_id` counts as none: the lamp is hidden and the opening text
    // stands alone.
    imgCheck.visible = imgState.visible = !!zone_id;
    // Only one of `midX` and `left` is set at a time: 58 from the left beside the lamp, or centred
    // without it.
    labServer.midX = zone_id ? null : 0;
    labServer.left = zone_id ? 58 : null;
    // Abroad the zone is empty, and `trim` takes away the space left before the name: zone "A" and
    // name "B" give "A B" at home and "B" abroad.
    labServer.text = zone_id ? `${AppVars.regionNo === ABROAD ? '' : zone_name} ${name}`.trim() : Lang.ABOUT_OPEN_SERVER;
    // img_denglu_fu{1..3}_png
    imgState.source = `img_denglu_fu${lampOf(server_status)}_png`;
  }

  private openServers() {
    if (AppVars.isBan) Toast.popTip(Lang.BAN_TIPS);
    else if (LoginModel.ins().defaultServer?.zone_id) Vopen('ServerChooseView');
  }

  private chooseServer(server: ServerRow) {
    this.server = server;
    // Abroad a choice only replaces the default, and the player still presses the button.
    // Elsewhere it goes straight in if `mayGo` agrees.
    if (AppVars.regionNo === ABROAD) {
      Vclose('ServerChooseView');
      // Must come before `showServer`, which reads the default from the model.
      LoginModel.ins().defaultServer = server;
      this.showServer();
    } else if (this.mayGo()) this.enterServer();
  }

  // What else there is

  private askNotice() {
    if (LoginModel.ins().getSDKLoginInfo()?.isSuccess) PHPReportAPI.ins().notice();
    else this.tellKitFailure();
  }

  private showNotice() {
    const [first] = LoginModel.ins().noticeList;
    // A new account is spared the window when the first notice has `ban` 1 or "1". With an empty
    // list the number is NaN, so the window opens.
    if (hasPlayed() || Number(first?.ban) !== 1) Vopen('NewServerNoticeView');
  }

  private showVersion(name: string) {
    // Without a base version the name "1.2" becomes "1.2.0".
    this.ui.labVersion.text = `${name}.${versionInfo.baseVersion ?? 0}`;
  }

  private showPublication(text: string) {
    // An empty answer falls back to the text resource if that is loaded, and otherwise to a blank.
    this.ui.labPub.text = text || (assets.peek('aptitudeConfig_txt') ?? '');
  }

  private showAge({ stageX, stageY }: Touch) {
    // A tap at 300, 200 opens the tips at 250, 230.
    Vopen('RuleTipsViewOnLogin', { x: stageX - 50, y: stageY + 30 }, 1, AGE_RULE);
  }

  private repair() {
    ConfirmWin.showTips(Lang.REPAIR_TIPS, () => host.call('cleanup'));
  }

  private addFigures() {
    const { DBLightIsShow, DBNvzhuIsShow, DBFlowerIsShow, DBHaloIsShow, DBLoginNvzhuMultil } = Conf.LoginSetCnf;
    const { grpDB } = this.ui;
    const middle = Display.width / 2;
    if (DBHaloIsShow) createDB('halo', middle, 1100, grpDB);
    if (DBFlowerIsShow) createDB('flower', middle, Display.height, grpDB);
    if (DBLightIsShow) createDB('touchlight', middle, 1080, grpDB);
    const name = AppVars.loginDB || 'nvzhu';
    const places = DBLoginNvzhuMultil.find((row) => row.dbName === name)?.pos;
    // Halo, flower and light are already made by now, so this leaves out the figures alone.
    if (!DBNvzhuIsShow || AppVars.isAuditing || name === 'hide' || !places) return;
    // The defaults fill in only coordinates that are undefined; a null would pass through.
    places.forEach(([x = middle, y = FIGURES_Y], i) => {
      // With several places each has its own animation: two for "nvzhu" give "nvzhu01" and
      // "nvzhu02", while a single one is plain "nvzhu".
      const figure = createDB(places.length > 1 ? `${name}0${i + 1}` : name, x, y, grpDB, FIGURE_SCALE, FIGURE_SCALE);
      // The scene moves them up and down with the hall. Over a plain background picture they stand
      // still.
      this.scene?.carry(figure);
    });
  }
}

/** Shows a part, or takes it out of its row. */
const show = DisplayUtils.setVisibleAndLayout;

/** Has the account a server where it played last? */
const hasPlayed = () => !!LoginModel.ins().serverData?.lastserver?.last_server?.length;

/**
 * Names that are not in `links` are ignored. A relative address is resolved against the page's
 * own, so without a page location the text must hold a full one.
 */
function openLink(name: string) {
  const key = links[name];
  if (!key) return;
  const { href } = (host.page['location'] as Location | undefined) ?? {};
  openPage(new URL(Lang[key], href).href);
}
