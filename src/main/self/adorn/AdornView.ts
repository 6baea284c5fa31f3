/*
 * Runs the dress-up window, which holds a tab bar and five panes. A tap on a tab and a call of
 * open both go through showTab, which keeps the marked tab, the visible pane and the heading
 * picture together. Tabs, panes and headings are matched by index alone, so their orders must
 * agree.
 */
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { RoleAttr } from '../../../role/RoleAttr';
import { AdornModel } from './AdornModel';
import { AdornSkin } from './AdornSkin';
import { AdornTabBtn } from './AdornTabBtn';
import { BubbleView } from './BubbleView';
import { HeadSkinView } from './HeadSkinView';
import { NameTitleView } from './NameTitleView';
import { RiskFigureView } from './RiskFigureView';
import { VisualizeView } from './VisualizeView';

/**
 * One heading for each pane, in the order in which initUI adds them.
 */
const TITLES = [
  'img_biaoti_tx_ysz_png', 'img_biaoti_txk_ysz_png', 'img_biaoti_ltqp_ysz_png', 'img_biaoti_ch_ysz_png', 'img_biaoti_wxzs_ysz_png',
] as const;
/**
 * The index of NameTitleView among the panes, counted from 0.
 */
const NAME_TITLES = 3;

/** What the player wears outside battles: picture, frame, bubble, titles and figure. */
export class AdornView extends BaseWin<typeof AdornSkin> {
  static override skin: object = AdornSkin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { cmnTab, viewGroup } = this.ui;
    cmnTab.setData({
      val: Lang.ADORN_TAB.map((tittle, index) => ({ tittle, index })),
      rendererCls: AdornTabBtn,
      callBack: ({ index }) => this.onTabBtnHandler(index),
    });
    // The panes are put into this group, below the tab bar.
    this.setTabParent(viewGroup);
    for (const pane of [VisualizeView, HeadSkinView, BubbleView, NameTitleView]) this.addTabPane(pane);
    this.addTabPane(RiskFigureView, RoleAttr.AdventureImage);
  }

  /** Opens at a tab, and there at a tab of its own. */
  override open(tab = 0, subTab = 0): void {
    super.open();
    this.showTab(tab);
    this.scrollToIndex(tab);
    // Read only after showTab, so that it is the pane of the new tab; just two kinds of pane have
    // tabs of their own.
    const pane = this.getCurPanel();
    if (subTab && (pane instanceof VisualizeView || pane instanceof RiskFigureView)) pane.chooseTabByIndex(subTab);
  }

  onTabBtnHandler(index: number): void {
    this.showTab(index);
    const model = AdornModel.ins();
    // Seeing the titles uses up the hint about the second title, so its red point goes.
    if (index === NAME_TITLES && model.privilegeRp) model.postPrivilegeRp(false);
  }

  scrollToIndex(index: number): void {
    this.ui.cmnTab.scrollTo(index, false, true);
  }

  private showTab(index: number) {
    this.ui.cmnTab.setTabIndex(index);
    this.showTabView(index);
    this.setImgTitle(TITLES[index] ?? '');
  }
}
