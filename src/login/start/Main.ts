import { assets, host, loadFonts, stage } from '../../engine';
import { startAnimations } from '../../framework/anim/startAnimations';
import { fillLang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { genv } from '../../framework/res/genv';
import { startResources } from '../../framework/res/startResources';
import { ThemeAdapter } from '../../framework/res/ThemeAdapter';
import { versionInfo } from '../../framework/res/versionInfo';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { startSounds } from '../../framework/sound/startSounds';
import { AppVars } from '../../framework/util/AppVars';
import { Display } from '../../framework/util/Display';
import { EasyLoading } from '../../framework/view/EasyLoading';
import { StageUtils } from '../../framework/view/StageUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { startKit } from '../../ui/kit/startKit';
import { Toast } from '../../ui/toast/Toast';
import { NativeJSBridge } from '../host/NativeJSBridge';
import { offerPageFunctions } from '../host/offerPageFunctions';
import { platform } from '../host/WebPlatform';
import { startLogin } from '../enter/startLogin';
import { LoadingScene } from '../scene/LoadingScene';
import { LoginScene } from '../scene/LoginScene';
import { SceneMgr } from '../scene/SceneMgr';
import { screenHooks } from '../screens/screenHooks';
import { call } from '../../framework/event/features';
import { takePageData, takeStartData } from './launchData';
import { playTapSounds } from './playTapSounds';
import { readCore } from './readCore';
import { tieConnection } from './tieConnection';

const TOWER = 1005;
const MAZE = 1031;

const groupsIn = (list: string) => `load_group/${list}.json`;

/** Begins everything. */
export class Main {
  /** False while the host has paused the client. */
  static isFront = true;

  /** Prepares the stage and begins, in a native shell when that has told what there is to know. Fails where nothing can begin. */
  static async start(): Promise<void> {
    this.createChildren();
    if (genv.isNative) return this.setExternalInterfaces();
    takePageData();
    offerPageFunctions();
    return this.runGame();
  }

  /** What stands before anything is loaded. */
  static createChildren(): void {
    const { uiRoot } = StageUtils;
    uiRoot.touchable = false;
    stage.byDepth = uiRoot.byDepth = true;
    stage.add(uiRoot);
    StageUtils.ins().startFullscreenAdaptation(Display.width, Display.height, () => StageUtils.ins().fixCutOut());
    startAnimations();
    startSounds();
    playTapSounds();
    Toast.init();
    tieConnection();
    this.isFront = true;
    host.on('pause', this.pause, this);
    host.on('resume', this.resume, this);
    // Some hosts do not say that they are back.
    stage.on('tap', this.resume, this, { early: true });
  }

  /** Hears the native shell, and asks it for the launch data. */
  static setExternalInterfaces(): Promise<void> {
    NativeJSBridge.init();
    return new Promise((began) => {
      host.answer('onInitJSData', (text) => {
        takeStartData(text);
        began(this.runGame());
      });
      host.call('getInitJSData');
      host.call('getDeviceModel');
    });
  }

  /** Loads what the first screen needs, and shows it. */
  static async runGame(): Promise<void> {
    this.loadFont();
    LoginScene.expect();
    startResources();
    assets.unlisted = (name) => `art/${name.replace(/_(png|jpg|fnt)$/, '.$1')}`;
    if (genv.isNative && versionInfo.encrypt) assets.beforeLoad = (asset) => NativeJSBridge.decodeRes(asset);
    host.pageFunction('onBeforeResLoadConfig')?.();
    const manifests = ['default.res.json', 'art.json', groupsIn(genv.isWxGame ? 'res_gameMain_core' : 'res_game_core')];
    await Promise.all([this.loadLang(), this.loadTheme(), ...manifests.map((file) => assets.readManifest(file))]);
    Object.assign(EasyLoading.ins().labDesc, { colour: 0xfff9d9, size: 24, edge: 0 });
    StageUtils.ins().isRunEndGame = true;
    StageUtils.ins().isIosAddBarImg();
    StageUtils.ins().isAddTopImg();
    Vmgr.init(StageUtils.uiRoot);
    Vmgr.ownWays.set(TOWER, () => !!call('TowerCtrl.openView'));
    Vmgr.ownWays.set(MAZE, () => !!call('MazeCtrl.mazeMainUI', true));
    platform().doFitScreen(!!AppVars.bFitScreen);
    startLogin();
    screenHooks.coreLoaded = this.toLogin;
    SceneMgr.show(LoadingScene);
    StageUtils.ins().fixCutOut();
  }

  /** What all screens need is loaded. */
  private static async toLogin(): Promise<void> {
    const rest = genv.isWxGame ? null : assets.readManifest(groupsIn('res_main_loading'));
    await Promise.all([readCore(), startKit(), LoginScene.prepare(), rest]);
    Vmgr.initTouchEffect();
    EasyLoading.ins().bringSign();
    SceneMgr.show(LoginScene);
  }

  static async loadLang(): Promise<void> {
    fillLang(await assets.fetch('config/i18n_cn.json', 'json'));
  }

  /** Nobody waits for it: until it is there, and where the host brings one, text is in the device's. */
  static loadFont(): void {
    if (!genv.isWxGame && !AppVars.isH5SDK && !AppVars.defFont) void loadFonts();
  }

  /** The skins that the host brings go before those that are compiled in. */
  static loadTheme(): Promise<void> {
    return new ThemeAdapter().getTheme(AppVars.theme);
  }

  private static pause() {
    if (!this.isFront) return;
    this.isFront = false;
    TimerMgr.ins().onBackGround();
  }

  private static resume() {
    if (this.isFront) return;
    this.isFront = true;
    TimerMgr.ins().onFrontGround();
    SoundMgr.ins().onFrontGround();
  }
}
