/*
 * Lists the figures that can stand for the player, heroes on the first tab and their fashions on
 * the other, with the owned ones first. A change of tab and the signals of RoleModel all lead to
 * `refreshView`, which builds the rows from the config and asks the model only for ownership. A
 * tap sends a request along with the attribute given to the constructor. The pane keeps no choice
 * of its own: each row asks the model whether it is on display.
 */
import type { Parts, RowTap } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { full } from '../../../ui/kit/look';
import type { TabEntry } from '../../../ui/tab/TabEntry';
import { Toast } from '../../../ui/toast/Toast';
import { RoleCtrl } from '../RoleCtrl';
import { RoleModel } from '../../../role/RoleModel';

/**
 * One hero in one look; 0 as `fashionNo` stands for the hero without a fashion.
 */
export interface Figure {
  HeroNo: number;
  fashionNo: number;
}

const skin = {
  self: { is: 'Self', ...full },
  tabs: { is: 'BoxTabs', left: 6, top: 0, rowClass: 'ComTabBarItem5' },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 76, bottom: 0, empty: '还没有可以展示的形象', parts: {
    list: { is: 'List', rowClass: 'RiskFigureRenderer', grid: { columns: 4, gap: 10, gapY: 12, alignX: 'middle', pad: { top: 4, bottom: 8 } } },
  } },
} satisfies Parts;

/** The heroes that can stand for the player; `attr` is the attribute of the role that remembers which one does. */
export class RiskFigureView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  /**
   * Only passed on with the request in `choose`, so the same pane can serve different attributes.
   */
  constructor(private readonly attr: number) {
    super();
  }

  /** Tabs for these titles. */
  static getTabDatas(titles: readonly string[]): TabEntry[] {
    return titles.map((title) => ({ title }));
  }

  override onAdded(): void {
    const { tabs, list } = this.ui;
    const role = RoleModel.ins();
    tabs.rows.replaceAll(RiskFigureView.getTabDatas(Lang.FIGURE_TAB_DATA));
    tabs.selectedIndex = 0;
    this.addEUIEvent(tabs, 'selected', () => this.chooseTabByIndex(tabs.selectedIndex));
    this.addEUIEvent(list, 'rowTap', ({ data }: { data: RowTap<Figure> }) => this.choose(data.item));
    this.refreshOn(this.refreshView, ...role.on('EVENT_ADVENTURE_UPDATA', 'EVENT_ADVENTURE_CHANGE'));
    // Only the change event brings the tip; EVENT_ADVENTURE_UPDATA rebuilds the list quietly.
    role.onEv('EVENT_ADVENTURE_CHANGE', () => Toast.popTip(Lang.ADORN_FIGURE_TIPS), this);
    RoleCtrl.ins().requestAllAdventure();
  }

  chooseTabByIndex(index: number): void {
    this.ui.tabs.selectedIndex = index;
    // Stopped before the position is set, so that a scroll still under way does not carry the new
    // tab's list away from its top.
    this.ui.scroll.halt();
    this.ui.scroll.scrollY = 0;
    this.refreshView();
  }

  private refreshView() {
    const role = RoleModel.ins();
    // Hidden heroes are dropped before the tabs part, so their fashions are missing from the
    // second tab too.
    const heroes = Object.keys(Conf.HeroData).map(Number).filter((no) => !Conf.HeroData[no]!.IsHide);
    // Tab 0 gives one figure per hero; another tab gives one per fashion. Hero 5 with fashions 1
    // and 2 is a single row on the first tab and two rows on the second; a hero without fashions
    // has none there.
    const figures = this.ui.tabs.selectedIndex
      ? heroes.flatMap((HeroNo) => Object.keys(Conf.FashionData[HeroNo] ?? {}).map((no) => ({ HeroNo, fashionNo: Number(no) })))
      : heroes.map((HeroNo) => ({ HeroNo, fashionNo: 0 }));
    // Made a number so that the sort can subtract it: owned rows come first, and equal ones keep
    // the config's order.
    const isOwned = ({ HeroNo, fashionNo }: Figure) => Number(role.getAdventureByHeroNo(HeroNo, fashionNo));
    this.ui.list.rows.replaceAll(figures.sort((a, b) => isOwned(b) - isOwned(a)));
  }

  private choose({ HeroNo, fashionNo }: Figure) {
    const role = RoleModel.ins();
    // Ownership is checked first, with a different tip for a fashion than for a hero. A figure
    // already on display sends nothing.
    if (!role.getAdventureByHeroNo(HeroNo, fashionNo)) Toast.popTip(fashionNo ? Lang.HERO_CAN_NOT_CHANGE1 : Lang.HERO_CAN_NOT_CHANGE);
    else if (!role.isChooseAdvImg(HeroNo, fashionNo)) RoleCtrl.ins().requestAdventure(HeroNo, fashionNo, this.attr);
  }
}
