import { Conf } from '../../framework/config/Conf';
import { SoundId } from '../../framework/sound/SoundId';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import { RealmCtrl } from './RealmCtrl';
import { RealmModel, RealmState } from './RealmModel';
import { RealmSkin } from './RealmSkin';
import type { RealmTab } from './RealmViewItemRenderer';

const RULES = 26;
const SWEEP_RED = 19107;

/** The daily realm: its types, and the levels of the chosen one. */
export class RealmView extends BaseWin<typeof RealmSkin> {
  static override skin: object = RealmSkin;
  static override readonly funcId = Func.REALM;
  /** The tab that is shown; none at first. */
  private lastIndex = -1;

  override initUI(): void {
    super.initUI();
    const { cmnTopBar, list, goBackBtn, oneStrongerBtn } = this.ui;
    this.btnHelp = cmnTopBar.ui.btnHelp;
    cmnTopBar.setTitScoure('img_biaoti_rhll_ysz_png');
    cmnTopBar.setHelpId(RULES);
    const tabs = Object.entries(Conf.EctypeDailyBaseData).map(([type, conf]): RealmTab => {
      return { EctypeType: Number(type), conf, unlock: ActivateUtils.checkIdAndTip(conf.FuncOpenNo, false) };
    });
    list.rows.replaceAll(tabs.sort((a, b) => a.conf.Sort - b.conf.Sort));
    this.addEUIEvent(list, 'rowTap', () => {
      viewHooks.playSound(SoundId.TAP);
      this.applyTab();
    });
    this.addTouchEvent(goBackBtn, () => {
      this.closeSelf();
      Vopen('ProvingWidget');
    });
    this.addTouchEvent(oneStrongerBtn, () => Vopen('RealmSweepView'));
    const model = RealmModel.ins();
    this.refreshOn(this.refresh, model.postEctypeDailyBattleUI, ...model.on('PUSH'));
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
    RoleModel.ins().onEv('EVENT_LEVEL_CHANGE', () => RealmCtrl.ins().ectypeDailyBattleUI(), this);
  }

  /** With the type that is to be shown. */
  override open(type?: number): void {
    super.open();
    const { list } = this.ui;
    list.selectedIndex = Math.max(0, list.rows.items.findIndex(({ EctypeType }) => EctypeType === type));
    this.applyTab();
    RealmCtrl.ins().ectypeDailyBattleUI();
  }

  private refresh() {
    // What the server says anew counts for the tab that is shown already, too.
    if (!this.applyTab()) this.showLevels();
    this.showSweep();
  }

  /** Shows the chosen type, or stays where it was if that is closed. False where nothing changes. */
  private applyTab(): boolean {
    const { list, scroller, view_list, img_bg, realmTypeImg } = this.ui, tab = list.selectedItem;
    if (!tab || list.selectedIndex === this.lastIndex) return false;
    CommonUtils.judgeCurrentPos(scroller);
    view_list.selectedIndex = -1;
    const { FuncOpenNo, Bg, Title } = tab.conf, isOpen = ActivateUtils.checkIdAndTip(FuncOpenNo);
    if (isOpen) {
      this.lastIndex = list.selectedIndex;
      img_bg.source = `ui2/bg/${Bg}.jpg`;
      realmTypeImg.source = `${Title}_png`;
      this.showLevels();
      this.showSweep();
    } else list.selectedIndex = this.lastIndex;
    RedPointModel.ins().removeNewFuncRP(FuncOpenNo);
    if (this.lastIndex >= 0) return true;
    // Somebody was led to a type that is closed.
    list.selectedIndex = 0;
    return tab !== list.selectedItem && this.applyTab();
  }

  private get type(): number {
    return this.ui.list.selectedItem?.EctypeType ?? 0;
  }

  /** A level that the player has touched stays where it is; else the highest open one comes into sight. */
  private showLevels() {
    const { view_list, scroller_view } = this.ui, levels = RealmModel.ins().getBattleList(this.type);
    const isTouched = view_list.selectedIndex >= 0, closed = levels.findIndex(({ is_open }) => is_open !== RealmState.OPEN);
    EuiUtils.setList(view_list, levels, null, isTouched);
    if (!isTouched) EuiUtils.scrollToIndex(scroller_view, view_list, closed < 0 ? levels.length - 1 : Math.max(0, closed - 1));
  }

  private showSweep() {
    this.ui.oneStrongerBtn.visible = RealmModel.ins().oneKeyStatus(this.type) > 0;
    this.showRed();
  }

  private showRed() {
    this.ui.oneStrongerBtn.red = RedPointModel.ins().getServerRP(SWEEP_RED);
  }
}
