/*
 * Draws the name of one contest at the entrance to the world of all platforms, with its red dot
 * and a mark that the owner sets through `setTips`. A tap opens the window named in the row's
 * data, unless the season's state forbids it. One entry, the championship, also carries an
 * animation that changes by the day; it is built anew on fresh data or news and released when the
 * item leaves the stage.
 */
import type { PlafromEnterData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { full } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { PeakCtrl } from '../peak/PeakCtrl';
import { PeakHelper } from '../peak/PeakHelper';
import { PeakModel } from '../peak/PeakModel';
import { AbattoirModel, GROUPS_FORM } from '../platform/AbattoirModel';
import { cloudPlace } from '../platform/tiers';

/**
 * The EnterId of the one entry that gets the daily animation.
 */
const PEAK = 101;
/** Likes that wait to be given: they are found where the player stands. */
const LIKES = [40503, 40504];

const skin = {
  self: { is: 'Self', width: 260, height: 60, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  imgTitle: { is: 'Picture', midX: 0, midY: -1, scale: 0.82 },
  imgTip: { is: 'Picture', midX: 0, top: 58, scale: 0.62, visible: false },
  grpEffect: { is: 'Group', x: 0, y: 0 },
  imgRed: { is: 'RedDot', right: 2, top: -4 },
} satisfies Parts;

/** The name of a contest in the world of all platforms: what waits there, and whether it runs. */
export class PlatformEnterNameItem extends BaseItemRender<PlafromEnterData, typeof skin> {
  static override skin: object = skin;
  /**
   * Owned by this item: `clearEffect` releases it before another is made and when the item leaves
   * the stage.
   */
  private effect: BaseUIEntity | null = null;

  setTips(isShown: boolean, image = ''): void {
    const { imgTip } = this.ui;
    imgTip.visible = isShown;
    if (isShown) imgTip.source = image;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => this.enter());
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
    this.refreshOn(this.showPeak, PeakModel.ins().postTop);
    GameSceneModel.ins().onEv('EVENT_ZERO_HOUR', this.dayTurns, this);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.clearEffect();
  }

  protected override dataChanged(): void {
    this.ui.imgTitle.source = this.data.ImgTitle;
    this.showRed();
    this.showPeak();
  }

  private enter() {
    // Until the main info has come a tap does nothing; while groups are formed it gets a tip.
    const { mainInfo } = AbattoirModel.ins();
    if (mainInfo?.dis_state === GROUPS_FORM) Toast.popTip(Lang.TOWER_TASK_NOREACH);
    else if (mainInfo) void Vmgr.openNamed(this.data.OpenView);
  }

  private showRed() {
    const reds = RedPointModel.ins(), { SysRed = [], RedNo, OpenView } = this.data;
    // The likes light up one entry only: the ladder for a player with a place there, the league
    // for one without. Other red points of the row count wherever he stands.
    const own = cloudPlace() ? 'CloudTopMainView' : 'AbattoirMainView';
    this.ui.imgRed.visible =
      SysRed.some((no) => reds.getSysRP(no)) || reds.checkArrRP(RedNo) || (OpenView === own && reds.checkArrRP(LIKES));
  }

  // The championship

  private dayTurns() {
    // Asks for the championship's state again on the new day; `showPeak` is bound to `postTop` and
    // redraws from there.
    if (this.data.EnterId === PEAK && PeakHelper.isInTime) PeakCtrl.ins().sendTop();
  }

  /** Each of its days has its own mark. */
  private showPeak() {
    // Comes before the check, so that an item which now holds another contest, or whose time has
    // passed, loses the old animation too.
    this.clearEffect();
    if (this.data.EnterId !== PEAK || !PeakHelper.isInTime) return;
    // A day without a row gives no DbName and so no animation; a missing position falls back to 0,
    // 0.
    const { DbName, Postion: { x = 0, y = 0 } = {} } = Conf.PlafromEnterPeakDB[PeakHelper.getDay()] ?? {};
    if (DbName) this.effect = createDB(DbName, x, y, this.ui.grpEffect);
  }

  private clearEffect() {
    this.effect?.release();
    this.effect = null;
  }
}
