/*
 * Holds the panes for raising heroes in one window and sets title, help and money bar to suit the
 * pane shown. Two numberings meet here: a tab number from RareTab, and a place in the tab list,
 * which holds only the tabs that are open; placeOf turns the first into the second. A tap passes
 * mayShow and reaches show through the selected event, while open makes its own check and calls
 * show itself. The throne pane serves two tabs and is told which one is meant.
 */
import { frames } from '../../engine';
import { call, feature } from '../../framework/event/features';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { MoneyType } from '../../role/MoneyType';
import type { KitTab } from '../../ui/kit/Tabs';
import { HeroRareMainViewSkin } from './HeroRareMainViewSkin';
import { HeroRareModel } from './HeroRareModel';
import { HeroRareViewTab } from './HeroRareViewTab';

/**
 * The numbers are also the indexes into tabs, and the first three follow the order in which initUI
 * adds the panes. Changing one means changing the others.
 */
export const RareTab = { rise: 0, oneKey: 1, resonance: 2, enhance: 3 } as const;

const ONE_KEY_PANE = 'HeroOneKeyRareView';
const THRONE_PANE = 'JadeThroneView';

/**
 * The entry at index i must carry index i, because canOpen and show read tabs[tab] directly.
 */
const tabs: readonly (KitTab & { index: number; helpId: number; pane?: string })[] = [
  { index: RareTab.rise, title: '升 阶', icon: 'icon/funcicons/power.png', darkImg: 'icon_yeqian_shengjie', helpId: 45 },
  {
    index: RareTab.oneKey, title: '一键直升', icon: 'icon/funcicons/trials.png', darkImg: 'icon_yeqian_jineng', helpId: 243,
    fundId: Func.HERO_ONE_KEY_RARE, pane: ONE_KEY_PANE,
  },
  {
    index: RareTab.resonance, title: '共 鸣', icon: 'icon/funcicons/heart.png', darkImg: 'icon_yeqian_gonming', helpId: 66,
    fundId: Func.JADE_THRONE, pane: THRONE_PANE, redArr: [20403, 20402, 20401, 20407],
  },
  {
    index: RareTab.enhance, title: '增 幅', icon: 'icon/funcicons/magic.png', darkImg: 'icon_yeqian_zengfu', helpId: 67,
    fundId: Func.JADE_THRONE, pane: THRONE_PANE, redArr: [20404, 20405, 20406],
  },
];

/**
 * A tab without fundId is listed without a check.
 */
const isListed = ({ fundId }: (typeof tabs)[number]) =>
  !fundId || ActivateUtils.checkIsOpen(fundId, false);

/** The building where heroes rise: star by star, at one press, and on the jade throne. */
export class HeroRareView extends BaseWin<typeof HeroRareMainViewSkin> {
  static override skin: object = HeroRareMainViewSkin;
  override titNameSource = 'img_biaoti_yxsj_ysz_png';
  /**
   * A number from RareTab, not a place in the list.
   */
  private tab: number = RareTab.rise;

  override initUI(): void {
    super.initUI();
    const { ui } = this;
    this.setTabParent(ui.viewGroup);
    this.addTabPane(HeroRareViewTab, undefined, 100);
    this.addTabPane(ONE_KEY_PANE, undefined, 100);
    this.addTabPane(THRONE_PANE, undefined, 100);
    // Filtered once, when the window is set up. If the one-key tab is not open, resonance stands
    // at place 1 although its number is 2.
    ui.tabs.rows.replaceAll(tabs.filter(isListed));
    // One tab alone offers no choice, so the bar is hidden.
    ui.tabs.visible = ui.tabs.rows.length > 1;
    ui.tabs.check = (place) => this.mayShow(place);
    this.addEUIEvent(ui.tabs, 'selected', () => this.show((ui.tabs.selectedItem as KitTab).index));
    const throne = feature('JadeThroneModel');
    // Without the throne feature there is no state to request and nothing to observe.
    if (!throne) return;
    call('JadeThroneCtrl.requeseGetInfo');
    this.refreshOn(this.greyEnhance, throne.postServerInfo, throne.posteUpEnhance, throne.postThroneInfo);
  }

  /** On a tab, with what its pane is told. */
  override open(tab: number = RareTab.rise, param?: unknown): void {
    super.open();
    // A tab that is closed or not listed falls back to the first one, so the window does not open
    // without a pane.
    const shown = this.canOpen(tab) ? tab : RareTab.rise;
    this.ui.tabs.selectedIndex = this.placeOf(shown);
    this.show(shown, param);
    // Waits a frame so that the list can build its rows; greyEnhance passes over a row that is not
    // there.
    frames.nextFrame(this.greyEnhance, this);
  }

  override close(): void {
    super.close();
    // The model outlives the window, so a hero preset for this visit is cleared and automatic
    // choice is switched on again.
    HeroRareModel.ins().chooseHero = { autoChoose: true, hero: null };
  }

  private placeOf(tab: number): number {
    return this.ui.tabs.rows.items.findIndex((one) => (one as KitTab).index === tab);
  }

  private canOpen(tab: number): boolean {
    // An unknown number has no entry and so no fundId; it is then turned down because placeOf
    // gives -1.
    const { fundId } = tabs[tab] ?? {};
    return (!fundId || ActivateUtils.checkIsOpen(fundId, true)) && this.placeOf(tab) >= 0;
  }

  private mayShow(place: number): boolean {
    const { index } = this.ui.tabs.rows.at(place) as KitTab;
    // A tap on the tab already shown is refused. Enhance also needs the throne to have opened it,
    // and a missing throne feature counts as closed.
    return index !== this.tab && (index !== RareTab.enhance || !!feature('JadeThroneModel')?.checkIsOpenEnhance(true));
  }

  private show(tab: number, param?: unknown) {
    const { comTopView } = this.ui;
    // Resonance is 2 and enhance is 3, so this covers both tabs of the throne pane.
    const isThrone = tab >= RareTab.resonance;
    this.tab = tab;
    const pane = this.getCurPanel();
    // When the throne pane is already up, it is only told to switch, and param is not passed on.
    // Otherwise it is shown under the number of resonance, even for enhance, since no pane was
    // added for number 3; the wanted tab travels as an argument.
    if (isThrone && this.isShowTab(RareTab.resonance) && pane) (pane as { onTabHandler?(tab: number): void }).onTabHandler?.(tab);
    else if (isThrone) this.showTabView(RareTab.resonance, tab, param);
    else this.showTabView(tab, param);
    this.setImgTitle(isThrone ? 'img_public_ccdd_ysz_png' : 'img_biaoti_yxsj_ysz_png');
    this.setBtnHelp(tabs[tab]!.helpId);
    comTopView.moneys = isThrone ? [MoneyType.RealYuanBao] : [MoneyType.Cash, MoneyType.RealYuanBao];
    if (isThrone) comTopView.comMoneyBar.showBagItems([call('JadeThroneHelp.getCostItemNo4AddSlot')]);
  }

  /** It is there to be seen before it opens. */
  private greyEnhance() {
    const row = this.ui.tabs.rowAt(this.placeOf(RareTab.enhance));
    if (row) row.greyed = !feature('JadeThroneModel')?.checkIsOpenEnhance(false);
  }
}
