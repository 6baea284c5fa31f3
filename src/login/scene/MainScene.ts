/*
 * Runs the main scene of the game through static methods alone, so the class itself is the object
 * that SceneMgr holds and the timers are bound to. prepare loads ahead while the earlier scene
 * still shows. enter then loads the code, opens the city with its bars, starts the guide and turns
 * on the message queue. What can wait, such as pop-ups and the next views, hangs on timers. exit
 * drops those timers, the hook and the views.
 */
import { host } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { MainSocket } from '../../framework/net/MainSocket';
import { Priority } from '../../framework/res/Priority';
import { versionInfo } from '../../framework/res/versionInfo';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { bringPictures, inPatience, missingIn, SCENE_PATIENCE } from '../../framework/view/bringPictures';
import { EasyLoading, LoadingType } from '../../framework/view/EasyLoading';
import { tellFailure } from '../../framework/view/loadResource';
import { viewCode } from '../../framework/view/ViewCode';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { Toast } from '../../ui/toast/Toast';
import { GameCmd } from '../gm/GameCmd';
import { Reporter } from '../host/Reporter';
import { RoleModel } from '../../role/RoleModel';
import { call } from '../../framework/event/features';
import { PHPReportAPI } from '../web/PHPReportAPI';
import { BARS, bringCity, codeOfCity } from './bringCity';
import { mainScreen } from './mainScreen';
import { SceneMgr } from './SceneMgr';

const ENTERED = 2;
const POP_UPS_AFTER = 2000;
const FRESH = 300;
/** What the player gets first and where he goes first: code and pictures of it come while he looks at the city. */
const NEXT = ['ComRewardBg', 'HeroView', 'BagView'] as const;

/** The game itself. */
export class MainScene {
  static enter(): void {
    void this.begin();
  }

  /** Brings what the scene shows, while the one before stays. */
  static async prepare(): Promise<void> {
    EasyLoading.ins().showLoading(LoadingType.RESOURCES);
    // bringCity settles even when a piece of it fails, so a missing picture does not keep the
    // loading sign from being hidden below.
    await inPatience(bringCity(), SCENE_PATIENCE);
    EasyLoading.ins().hideLoading();
  }

  static exit(): void {
    // Here `this` is the class, the same owner that begin gives to both timers. Leaving before
    // they fire therefore cancels the pop-ups and the network request.
    TimerMgr.ins().removeAll(this);
    viewHooks.mainScreen = null;
    Toast.clearMarquee();
    call('BulletChatHelp.closeAll');
    Vmgr.cleanup();
  }

  private static async begin() {
    await this.bring();
    // The load above takes time, and the player may have left meanwhile. SceneMgr sets the current
    // scene before it calls enter, so on the normal way in this test passes.
    if (SceneMgr.getCurrentScene() !== this) return;
    if (RoleModel.ins()._gmLevel > 0) Vmgr.showBasic('GMView');
    if (AppVars.isMiniGmAudit) GameCmd.catchCmd('@guideline');
    Reporter.reportDataToH5(ENTERED);
    this.showCity();
    call('GuideCtrl.loginParseConf');
    call('GuideCtrl.startGuide');
    call('GuideCtrl.popupGuideJumpWin');
    WinPushMgr.enterGame();
    TimerMgr.ins().delayTimer(POP_UPS_AFTER, this.timeFunc, this);
    TimerMgr.ins().setDelayFrame(3, this.requestNetWork, this, []);
    PHPReportAPI.ins().requestGameCnf();
    call('AnswerCtrl.checkShowReward');
    MainSocket.ins.msgQueueEnabled(true);
  }

  /** The city, its bars and all common widgets must be there before the first of them opens. */
  private static async bring() {
    EasyLoading.ins().showLoading(LoadingType.RESOURCES);
    try {
      await codeOfCity();
    } catch (error) {
      void tellFailure(error);
    } finally {
      EasyLoading.ins().hideLoading();
    }
  }

  private static showCity() {
    for (const bar of BARS) Vmgr.showBasic(bar);
    // Set behind the bars, since mainScreen works on views that it looks up by name; exit takes it
    // back.
    viewHooks.mainScreen = mainScreen;
    Vopen('AirShipView');
    // The last taps on the screen before are not meant for the city.
    CommonUtils.lock_delayUnlock(FRESH);
  }

  /** Comes behind all that anybody waits for. */
  private static async bringNext() {
    for (const name of NEXT) {
      // A failed load turns into null, and the loop goes on with neither a skin nor a picture list
      // instead of stopping. The names come one after another, not at once.
      const type = (await viewCode.load(name).catch(() => null)) as { skin?: object; pictures?(): string[] } | null;
      await bringPictures([...missingIn(type?.skin), ...(type?.pictures?.() ?? [])], Priority.LATER);
    }
  }

  private static timeFunc() {
    void this.bringNext();
    call('GameSceneCtrl.dispathGameViewLogined');
    call('RewardCtrl.showWaiting');
    call('BattleModel.judegeHookTime');
  }

  private static requestNetWork() {
    // A missing count is taken as 0, so the host is not asked then.
    if ((versionInfo.numUnloads ?? 0) > 0) host.call('getNetwork');
  }
}
