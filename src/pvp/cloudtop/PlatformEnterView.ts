/*
 * Shows a world with four touch areas, each of which opens the view named in its table row, and
 * buttons for the shop, the order and the fights by appointment. Opening it asks the server for
 * the main info. Its arrival runs `refresh`, which sets the order button, the countdown and the
 * mark on place 104, and asks for the cloud info by which `showClouds` marks place 102. The view
 * keeps no copy of this state but reads the models each time. The four places and the appointed
 * fights are reached only past `mayEnter`.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { DateUtils } from '../../framework/util/DateUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { DAY, dayAt, dayStart, HOUR } from '../../framework/util/seconds';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RedPointModel } from '../../role/RedPointModel';
import { Toast } from '../../ui/toast/Toast';
import { PeakCtrl } from '../peak/PeakCtrl';
import { AbattoirCtrl } from '../platform/AbattoirCtrl';
import { AbattoirModel, GROUPS_FORM } from '../platform/AbattoirModel';
import { CloudTopCtrl } from './CloudTopCtrl';
import { CloudTopModel } from './CloudTopModel';
import { PlatformEnterViewSkin } from './PlatformEnterViewSkin';

const MUSIC = 44;
const RUNS = 'img_zzdf_hrjxz_png';
const PEAK = 101;
const PLACES = [PEAK, 102, 103, 104] as const;
/** The red points of the order. */
const ORDER = 41100;
/** Invitations, lots and answers of the fights by appointment. */
const APPOINTED = [41601, 41603, 41605];
/**
 * A value that is neither CLOSED nor OVER counts as running in `showSeason`, so 2 gets a countdown
 * just as 1 does.
 */
const Season = { CLOSED: 0, RUNS: 1, OVER: 3 } as const;
/** The league can be played until then, from the midnight before it began. */
const PLAYED = 13 * DAY + 22 * HOUR + 1;

/** The world of the contests of all platforms, with a way to each of them. */
export class PlatformEnterView extends BaseWin<typeof PlatformEnterViewSkin> {
  static override skin: object = PlatformEnterViewSkin;
  static override readonly funcId = Func.PLATFORM;
  override bgSoundId = MUSIC;

  /**
   * Empty until the first main info has come. `showOrder` and `showSeason` take it for granted, so
   * `refresh` checks it before it calls them.
   */
  private get info() {
    return AbattoirModel.ins().mainInfo;
  }

  override initUI(): void {
    super.initUI();
    const { ui } = this, reds = RedPointModel.ins();
    for (const no of PLACES) {
      // The size of a touch area is data, so the skin gives only its position. The anchor is the
      // middle of the lower edge: an area of 200 by 300 gets the anchor 100, 300 and grows upwards
      // from its point.
      const row = Conf.PlafromEnterData[no]!, { w: width, h: height } = row.TouchArea, area = ui[`gp${no}`];
      ui[`name${no}`].data = row;
      Object.assign(area, { width, height, anchorX: width / 2, anchorY: height });
      this.addTouchEvent(area, () => this.enter(no));
    }
    this.addTouchEvent(ui.btnShop, () => Vopen('CloudTopShopView'));
    this.addTouchEvent(ui.btnGift, () => Vopen('PfLuxuryOrderPanel'));
    this.observeServerRedPoint(ui.btnGift, ORDER, true);
    this.addTouchEvent(ui.btnAppoint, () => this.mayEnter() && Vopen('AppointFightMainView'));
    // This red point stands for several numbers together, so it is worked out again when the
    // server's red points change, while the gift button is bound to a single number.
    this.refreshOn(() => (ui.btnAppoint.red = reds.checkArrRP(APPOINTED)), reds.postServerRPUpdate);
    this.observe(AbattoirModel.ins().onMainInfo, () => this.refresh());
    this.observe(CloudTopModel.ins().postCloudInfoBack, () => this.showClouds());
  }

  override open(): void {
    super.open();
    // Hidden at every opening, so that a state from last time does not show before the new main
    // info has been judged by `showOrder`.
    this.ui.btnGift.visible = this.ui.btnGift.inLayout = false;
    AbattoirCtrl.ins().sendMainInfo();
    PeakCtrl.ins().sendTop();
  }

  override close(): void {
    super.close();
    // Leaving is told under the same condition under which `refresh` tells of entering. Without
    // info, or while groups are formed, nothing was entered on that ground.
    if (this.info && this.info.dis_state !== GROUPS_FORM) CloudTopCtrl.ins().sendLeaveCloudTop();
  }

  /**
   * `mayEnter` comes first because it also tells the player why he is refused. The peak contest
   * has a second condition of its own.
   */
  private enter(no: (typeof PLACES)[number]) {
    if (!this.mayEnter() || (no === PEAK && !AbattoirModel.ins().checkPeakOpen())) return;
    void Vmgr.openNamed(Conf.PlafromEnterData[no]!.OpenView);
  }

  /** Not while the groups of the next season are formed; that is told. */
  private mayEnter(): boolean {
    // Without info `isForming` is false, so no tip appears, yet the result is still false: a tap
    // before the first answer does nothing.
    const { info } = this, isForming = info?.dis_state === GROUPS_FORM;
    if (isForming) Toast.popTip(Lang.CLOUD_TOP_TIP10);
    return !!info && !isForming;
  }

  private refresh() {
    const { info, ui: { name104 } } = this, now = utilHooks.serverTime();
    if (!info) return;
    const { is_open, dis_state, star_time } = info;
    this.showOrder();
    this.showSeason();
    // Sent at every refresh outside the forming of groups, so each new main info repeats both
    // requests.
    if (dis_state !== GROUPS_FORM) {
      CloudTopCtrl.ins().sendEnterCloudTop();
      CloudTopCtrl.ins().sendSomeCloudInfo();
    }
    // With a start at 10:00 on the 1st, counting begins at midnight of the 1st and the mark stays
    // until one second past 22:00 on the 14th.
    name104.setTips(is_open === Season.RUNS && now <= dayStart(dayAt(star_time)) + PLAYED, RUNS);
  }

  /** The order runs within the season. The news of a new one comes in its first second, when there is no order yet. */
  private showOrder() {
    const { btnGift } = this.ui, { s_star_time, s_end_time } = this.info!, now = utilHooks.serverTime();
    const isOpen = AbattoirModel.ins().open();
    // Both bounds are exclusive: with a start at 1000 the button is still hidden at 1000 and
    // appears at 1001.
    btnGift.visible = btnGift.inLayout = isOpen && s_star_time < now && now < s_end_time;
    // Waits until the first second in which the strict comparison above holds. With a start at
    // 1000 and the time 990 it runs again after 11 seconds, at 1001; at 1000 itself, after one.
    if (isOpen && now <= s_star_time) TimerMgr.ins().delayTimer((s_star_time - now + 1) * SECOND, this.showOrder, this);
  }

  private showSeason() {
    const { labCountDown } = this.ui, { is_open, s_star_time, s_end_time } = this.info!;
    // Only a season that is counted has an end worth showing; the two others get a fixed text
    // below.
    const isCounted = is_open !== Season.CLOSED && is_open !== Season.OVER;
    showTimeLeft(labCountDown, isCounted ? s_end_time : 0, {
      words: Lang.CLOUD_TOP_TIP5, done: () => (labCountDown.text = Lang.WELLFILLING_FINIFSH),
    });
    // Must stay after `showTimeLeft`, because both write to the same label. A closed season gets a
    // plain text, one that is over gets a text with the date in `s_star_time`.
    if (is_open === Season.CLOSED) labCountDown.text = Lang.CLOUD_TOP_TIP1;
    else if (!isCounted) {
      labCountDown.text = StringUtils.format(Lang.CLOUD_TOP_TIP4, DateUtils.getFormatByTimeStamp(s_star_time, Stamp.MONTH_TO_MINUTE));
    }
  }

  private showClouds() {
    // Without cloud info the end is 0, which lies before any server time, so the mark is off.
    const { etime = 0 } = CloudTopModel.ins().someInfo ?? {};
    this.ui.name102.setTips(etime > utilHooks.serverTime(), RUNS);
  }
}
