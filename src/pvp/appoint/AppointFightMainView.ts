/*
 * Sets the four pages of the appointment fights into the tabbed window that it inherits, and sees
 * to the data they share. On a new day it asks for main info again, so that daily counts such as
 * todayFightCnt don't stay at yesterday's value in an open window.
 */
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { AbattoirCtrl } from '../platform/AbattoirCtrl';
import { AbattoirModel } from '../platform/AbattoirModel';
import { type ContestPage, PlatformMainView } from '../platform/PlatformMainView';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightHall } from './AppointFightHall';
import { AppointFightInfoView } from './AppointFightInfoView';
import { AppointFightRankView } from './AppointFightRankView';
import { AppointFightVideoView } from './AppointFightVideoView';

/** Fights by appointment: the hall, the player's invitations, past matches, and the best. */
export class AppointFightMainView extends PlatformMainView {
  static override readonly funcId = Func.PLATFORM;
  /**
   * The order counts: the number given to open() is a place in this list, so a page put in between
   * shifts those behind it.
   */
  protected override readonly pages: readonly ContestPage[] = [
    { darkImg: 'icon_yeqian_yzdt', redArr: [41603], pane: AppointFightHall, titleImg: 'img_biaoti_yzdt_ysz_png' },
    { darkImg: 'icon_yeqian_yzxx', redArr: [41601, 41605], pane: AppointFightInfoView, titleImg: 'img_biaoti_yzxx_ysz_png' },
    { darkImg: 'icon_yeqian_yzlx', pane: AppointFightVideoView, titleImg: 'img_biaoti_yzlx_ysz_png' },
    { darkImg: 'icon_yeqian_yzph', pane: AppointFightRankView, titleImg: 'img_biaoti_yzph_ysz_png' },
  ];

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(() => AppointFightCtrl.ins().getMainInfo(), ...GameSceneModel.ins().newDay);
  }

  override open(page?: number): void {
    super.open(page);
    // AppointFightModel.checkIsCanInvite asks AbattoirModel whether it is open, so that model's
    // main info is requested here too. Once it is there, opening the window again sends nothing.
    if (!AbattoirModel.ins().mainInfo) AbattoirCtrl.ins().sendMainInfo();
  }
}
