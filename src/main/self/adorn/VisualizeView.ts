/*
 * Offers the player's possible pictures on two tabs and lets him pick one. The lists come from
 * AdornModel, and `tab` tells which of them is shown; every rebuild goes through `refreshView`,
 * which also finds the worn picture again. A tap on an owned picture moves the mark at once and
 * then sends the request, without waiting for an answer. A tap on another one shows where to get
 * it, or a tip.
 */
import type { Parts, RowTap } from '../../../engine';
import { ItemGetWayView } from '../../../bag/ways/ItemGetWayView';
import { Lang } from '../../../framework/config/Lang';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { full } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { AdornCtrl } from './AdornCtrl';
import { AdornModel } from './AdornModel';
import type { Avatar } from './Avatar';
import { RiskFigureView } from './RiskFigureView';
import { reveal } from './reveal';

const skin = {
  self: { is: 'Self', ...full },
  tabs: { is: 'BoxTabs', left: 6, top: 0, rowClass: 'ComTabBarItem5' },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 76, bottom: 0, empty: '还没有可以更换的头像', parts: {
    list: { is: 'List', rowClass: 'VisualizeHeroItem', grid: { columns: 4, gap: 10, gapY: 12, alignX: 'middle', pad: { top: 4, bottom: 8 } } },
  } },
} satisfies Parts;

/** The pictures that the player can show himself with: of heroes, and of their skins. */
export class VisualizeView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /**
   * Index of the list shown, in the order that AdornModel gives them.
   */
  private tab = 0;
  /** Where the worn one stands in the list; -1 when it stands in the other one. */
  private worn = -1;

  override onAdded(): void {
    const { tabs, list } = this.ui;
    const model = AdornModel.ins();
    tabs.rows.replaceAll(RiskFigureView.getTabDatas(Lang.ROLE_TAB_DATA));
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.onTabTouch(data));
    this.addEUIEvent(list, 'rowTap', ({ data }: { data: RowTap<Avatar> }) => this.onTouchConfirmBtn(data.item, data.index));
    this.refreshOn(this.refreshView, ...model.on('REFRESH_VISUALIZE_VIEW'));
    // Fills the list with what the model already has; the request below brings a refresh later.
    this.chooseTabByIndex(0);
    AdornCtrl.ins().requestHeroList();
  }

  chooseTabByIndex(index: number): void {
    this.ui.tabs.selectedIndex = index;
    this.onTabTouch(index);
  }

  onTabTouch(index: number): void {
    const { scroll } = this.ui;
    this.tab = index;
    scroll.halt();
    scroll.scrollY = 0;
    this.refreshView();
  }

  refreshView(): void {
    // A tab for which the model has no list yet is shown empty.
    const shown = this.avatars[this.tab] ?? [];
    // Must be found again on each change of tab or data, as the index only holds for the list now
    // shown.
    this.worn = shown.findIndex(({ IsChoose }) => IsChoose);
    this.ui.list.rows.replaceAll(shown);
  }

  onTouchConfirmBtn({ IsGet, HeroNo, FashionNo, SpecialNo }: Avatar, index: number): void {
    // The picture already worn needs no request.
    if (index === this.worn) return;
    if (IsGet) {
      // The index belongs to the list on show, so the mark is moved right here, while that list is
      // unchanged.
      this.refreshItem(index);
      AdornCtrl.ins().requestChooseHead(HeroNo, FashionNo, SpecialNo);
    } else if (SpecialNo) ItemGetWayView.showView(SpecialNo);
    else Toast.popTip(FashionNo ? Lang.HERO_CAN_NOT_CHANGE1 : Lang.HERO_CAN_NOT_CHANGE);
  }

  /** Moves the mark of the worn one: there is one in both lists together. */
  refreshItem(index: number): void {
    const { scroll, list } = this.ui;
    // Both lists are cleared because the old mark may be on the other tab, where `worn` is -1 and
    // can't point to it.
    for (const avatars of this.avatars) for (const one of avatars) one.IsChoose = false;
    const shown = this.avatars[this.tab]!;
    shown[index]!.IsChoose = true;
    // Still reads the old `worn`, so it must run before the assignment below. From 2 to 5 both
    // rows are drawn again; from -1 to 5 only row 5 is, as the old one is not on show.
    for (const at of [this.worn, index]) if (at >= 0) list.rows.touched(shown[at]);
    this.worn = index;
    // Brings the picked row fully into view if it was partly cut off.
    reveal(scroll, list, index);
  }

  private get avatars() {
    return AdornModel.ins().getOtherHeroList();
  }
}
