/*
 * Hosts three hero panes under one tab bar and changes the title picture, the help button and the
 * visible pane together. The tab index ties this together: it picks a row of `tabs` and is handed
 * to `showTabView`, so the panes added in `open` must stand in the same order as `tabs`. `initUI`
 * wires the bar and the shop button, and `open` then rebuilds the panes for the hero it was given.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { OpenHelp } from '../../ui/rule/OpenHelp';
import { HeroGoBackView } from './HeroGoBackView';
import { HeroLayOffView } from './HeroLayOffView';
import { HeroPlayBackSkin } from './HeroPlayBackSkin';
import type { PlayBackTab } from './HeroPlayBackTab';
import { HeroResetView } from './HeroResetView';

const SHOP = 1005;

const tabs: readonly PlayBackTab[] = [
  { title: '遣 散', icon: 'icon/funcicons/leave.png', func: Func.LAY_OFF, helpId: 6, head: 'img_biaoti_yxqs_ysz_png' },
  { title: '回 退', icon: 'icon/funcicons/time.png', func: Func.GO_BACK, helpId: 7, head: 'img_biaoti_yxht_ysz_png' },
  { title: '重 置', icon: 'icon/funcicons/refresh.png', func: Func.HERO_RESET, helpId: 8, head: 'img_biaoti_yxcz_ysz_png' },
];

/** Heroes are given back here, set back to their first star rank, or to their first level. */
export class HeroPlayBackView extends BaseWin<typeof HeroPlayBackSkin> {
  static override skin: object = HeroPlayBackSkin;
  /** Events of the heroes: nobody is chosen any more, or somebody is. */
  static readonly START_COM_TIPS = 'START_COM_TIPS';
  static readonly STOP_COM_TIPS = 'STOP_COM_TIPS';

  override initUI(): void {
    super.initUI();
    const { viewGroup, tabs: bar, btnShop } = this.ui;
    this.setTabParent(viewGroup);
    bar.rows.replaceAll(tabs);
    bar.check = (index) => this.mayGo(tabs[index]!);
    this.addEUIEvent(bar, 'selected', () => this.turnTo(bar.selectedIndex));
    this.addTouchEvent(btnShop, () => Vopen('ShopView', SHOP));
  }

  /** `hero` is chosen at once where he can be. */
  override open(tab = 0, hero?: HeroItemInfo): void {
    super.open();
    // Panes from an earlier opening must go first, because the hero is handed over when a pane is
    // added.
    this.removeAllTabPane();
    for (const pane of [HeroLayOffView, HeroGoBackView, HeroResetView]) this.addTabPane(pane, hero, 100);
    this.ui.tabs.selectedIndex = tab;
    // Called outright, so that title, help and pane are set without relying on the bar to report a
    // change.
    this.turnTo(tab);
  }

  /**
   * A tab whose function is closed is refused and its help opens instead: the third tab then calls
   * `OpenHelp(8)`.
   */
  private mayGo({ func, helpId }: PlayBackTab): boolean {
    const isOpen = ActivateModel.ins().funcIsOpen(func);
    if (!isOpen) OpenHelp(helpId);
    return isOpen;
  }

  private turnTo(tab: number) {
    const { head, helpId } = tabs[tab]!;
    Vclose('PropItemTipsView');
    this.setImgTitle(head);
    this.setBtnHelp(helpId);
    this.showTabView(tab);
  }
}
