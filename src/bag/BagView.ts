/*
 * Shows the bag one page at a time as a grid of cells, with a count of the room, a filter and the
 * buttons that belong to the page. A tab or `open` leads to `turnTo`, which sets the page, its
 * layout and its cell class but no content. `fill` then has `collect` read, sort and count the
 * stacks, and gives the list what `cells` makes of them. Changes of the model and of the window's
 * size come back to `fill`, which works from the page and filter set last.
 */
import { grid, type RowClass } from '../engine';
import { createDB } from '../framework/anim/createDB';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { AppVars } from '../framework/util/AppVars';
import { ColorUtil } from '../framework/util/ColorUtil';
import { CommonUtils } from '../framework/util/CommonUtils';
import { DisplayUtils } from '../framework/util/DisplayUtils';
import { EuiUtils } from '../framework/util/EuiUtils';
import { PathUtil } from '../framework/util/PathUtil';
import { StringUtils } from '../framework/util/StringUtils';
import { TextFlow } from '../framework/util/TextFlowMaker';
import { BaseWin } from '../framework/view/BaseWin';
import { Vopen, ViewMgr } from '../framework/view/ViewMgr';
import type { BagItemInfo } from '../records/BagItemInfo';
import { CommonBagSelectBarRenderer } from '../ui/select/CommonBagSelectBarRenderer';
import type { SelectRow } from '../ui/select/SelectRow';
import { BagCtrl } from './BagCtrl';
import { BagItemRenderer } from './BagItemRenderer';
import { BagItemRenderer1 } from './BagItemRenderer1';
import { BagItemRenderer2 } from './BagItemRenderer2';
import { BagModel } from './BagModel';
import { ITEM_HEIGHT } from './bagConstants';
import type { BagTab } from './BagViewMainTab';
import { BagViewSkin } from './BagViewSkin';
import { withBlanks } from './withBlanks';

/** The pages that the tabs show. */
export const bagView_tab2BagType: readonly number[] = [1, 2, 3, 4, 6, 7, 9, 17];

/**
 * These are page types, not tab indexes: POTENTIAL is 6 but stands at index 4 of
 * `bagView_tab2BagType`.
 */
const ITEMS = 1;
const FRAGMENTS = 2;
const EQUIPMENT = 3;
const POTENTIAL = 6;
const SOUL_JADES = 7;
const HOLY_DRESS = 9;
/** What heroes wear takes room on these too. */
const WITH_WORN = [EQUIPMENT, 4, POTENTIAL, SOUL_JADES];
/**
 * Pages without an entry here use `BagItemRenderer`.
 */
const CELLS: Readonly<Record<number, RowClass<BagItemInfo>>> = { [FRAGMENTS]: BagItemRenderer1, [POTENTIAL]: BagItemRenderer2 };
/**
 * The grid and `withBlanks` must use the same number, or the empty cells would not end with a
 * line.
 */
const COLUMNS = 5;
/** So many fill the screen. */
const CELLS_SEEN = 35;

/** The player's bag, page by page. */
export class BagView extends BaseWin<typeof BagViewSkin> {
  static override skin: object = BagViewSkin;
  static override readonly openLevel = 1;
  static override readonly navMask = 9;

  private _bagType = ITEMS;
  /**
   * The stacks of the page, sorted but not filtered, so that `filter` can go back to all of them
   * without asking the model.
   */
  private _datas: BagItemInfo[] = [];
  /** Which filter is chosen. */
  private propSel = 0;
  /** Its cells are still to come in. */
  private isNewPage = false;

  constructor() {
    super(ViewMgr.UI_MAIN);
  }

  /** The things that are seen first, for who brings the window beforehand. */
  static pictures(): string[] {
    // Sorting comes before the cut, and in the order that `collect` uses, so these are the stacks
    // at the top of the first page.
    const things = BagModel.ins().getBagArrByTabType([ITEMS]).sort(BagView.sortFunc).slice(0, CELLS_SEEN);
    return things.map(({ ItemNo }) => PathUtil.getIconPath(ItemNo));
  }

  /** The order of the bag: by kind, the best first. */
  static sortFunc(a: BagItemInfo, b: BagItemInfo): number {
    // Both items must be in `Conf.ItemData`; the `!` checks nothing at run time.
    const [one, other] = [Conf.ItemData[a.ItemNo]!, Conf.ItemData[b.ItemNo]!];
    // A difference of 0 passes the decision on to the next one. Kinds ascend and the rest descend:
    // with kind and rarity equal, strength 2 comes before 0, and a missing strength counts as 0.
    return one.Kind - other.Kind || other.Rare - one.Rare || (b.Streng ?? 0) - (a.Streng ?? 0) || b.ItemNo - a.ItemNo;
  }

  override initUI(): void {
    super.initUI();
    const { tabs, scroll, selProp, grpEff1, grpEff2, btnMerge, btnResolve, btnSmelt, btnGodResolve, btnGodShop, btnSell } = this.ui;
    if (!AppVars.isAuditing) {
      createDB('7777lihui01', 0, 0, grpEff1);
      createDB('7777lihui02', 0, 0, grpEff2);
    }
    // The position of a title becomes the index of its tab, so both lists of titles must follow
    // the order of `bagView_tab2BagType`.
    const titles = CommonUtils.IsIosSmallAu ? Lang.BAG_TABI_AUD : Lang.BAG_TAB;
    (tabs.rows as { replaceAll(items: readonly BagTab[]): void }).replaceAll(titles.map((title, index) => ({ title, index })));
    // `data` is the index of the tab, not the page type. `turnTo` must come first, because `fill`
    // reads the page that it sets.
    this.addEUIEvent(tabs, 'selected', ({ data }) => {
      this.turnTo(data);
      this.fill();
    });
    selProp.setClickCallBackFun({ callBack: ({ selectIndex }) => this.filter(selectIndex), renderer: CommonBagSelectBarRenderer });
    selProp.setchooseGpHeight(this.filters.length);
    // The number of empty cells depends on the height, so a new size needs a new `fill`, which
    // `commit` does.
    this.addEUIEvent(scroll, 'resize', this.askCommit);
    this.addTouchEvent(btnMerge, () => BagCtrl.ins().reqOneSynmsg());
    this.addTouchEvent(btnResolve, () => Vopen('PotentialResolveView'));
    this.addTouchEvent(btnSmelt, () => Vopen('SoulJadeManageView'));
    this.addTouchEvent(btnGodResolve, () => Vopen('GodEquipResolveView'));
    this.addTouchEvent(btnGodShop, () => Vopen('GodEquipShopView'));
    this.addTouchEvent(btnSell, () => Vopen('BagEquipSellView'));
  }

  /** Shows a page, or the first one. */
  override open(page = ITEMS): void {
    this.settle();
    // An unknown page gives -1, which becomes tab 0. Page 7 gives tab 5, and page 5 gives tab 0.
    const tab = Math.max(0, bagView_tab2BagType.indexOf(page));
    this.ui.tabs.selectedIndex = tab;
    // Called directly and not left to the tab's event, so that opening the same page again also
    // resets its filter and scrolling.
    this.turnTo(tab);
    super.open();
  }

  override addModelEvents(): void {
    const model = BagModel.ins();
    // Changes of equipment count too, since worn things take room on some pages.
    this.refreshOn(this.fill, ...model.on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'));
    this.refreshOn(this.updateMergeRed, model.postStoneTab, model.postItemTabRed);
  }

  /**
   * The position is the number that `propSel` holds: 0 leaves everything, 1 only gifts.
   */
  private get filters(): SelectRow[] {
    return [{ lab: Lang.ALL }, { lab: Lang.TIP_GIFT }];
  }

  /** Another page, which `fill` fills. */
  private turnTo(tab: number) {
    const { scroll, list, selProp, btnMerge, btnResolve, btnSmelt, btnGodResolve, btnGodShop } = this.ui;
    scroll.halt();
    this._bagType = bagView_tab2BagType[tab] ?? ITEMS;
    list.arrange = grid({ columns: COLUMNS, gap: 26, gapY: this._bagType === POTENTIAL ? 50 : 17, alignX: 'middle', pad: { top: 4, bottom: 8 } });
    list.rowClass = CELLS[this._bagType] ?? BagItemRenderer;
    // HOLY_DRESS has two buttons, and some pages have none. `btnSell` is not in the table, so
    // turning the page leaves it as it is.
    const buttons = [
      [btnMerge, FRAGMENTS], [btnResolve, POTENTIAL], [btnSmelt, SOUL_JADES], [btnGodResolve, HOLY_DRESS], [btnGodShop, HOLY_DRESS],
    ] as const;
    for (const [button, page] of buttons) DisplayUtils.setVisibleAndLayout(button, page === this._bagType);
    selProp.visible = this._bagType === ITEMS;
    selProp.hide();
    // Without this, a choice made on the first page would also thin out pages that do not show the
    // filter.
    this.propSel = 0;
    if (selProp.visible) selProp.setData(this.filters, 0);
    // The next `fill` plays the zoom once and clears this, so later changes of the bag come in
    // without it.
    this.isNewPage = true;
    EuiUtils.stopTo0(scroll);
  }

  private fill() {
    const { list } = this.ui;
    this.collect();
    const cells = this.cells();
    if (this.isNewPage) EuiUtils.setPlayRunZoomIn(list, cells);
    this.isNewPage = false;
    list.rows.replaceAll(cells);
  }

  /** Takes what lies on the page, in its order, and says how full that is. */
  private collect() {
    const model = BagModel.ins();
    const { _bagType: page } = this;
    const stacks = model.getBagArrByTabType([page]).sort(BagView.sortFunc);
    // The sort is stable, so equal stacks keep the order of `sortFunc`. Awakening goes before
    // score: level 1 with score 10 stands above level 0 with score 900.
    if (page === EQUIPMENT) stacks.sort((a, b) => (b.AwakeLv ?? 0) - (a.AwakeLv ?? 0) || (b.Score ?? 0) - (a.Score ?? 0));
    this._datas = stacks;
    // The second list is added to the first in `showCount`, so it must hold the worn things alone.
    this.showCount(stacks.length, WITH_WORN.includes(page) ? model.getBagArrByTabType([page], true).length : 0);
  }

  private showCount(free: number, worn: number) {
    const { labNum, labWorn } = this.ui;
    const room = BagModel.ins().tabItNum[this._bagType] ?? 0;
    const used = free + worn;
    // Exactly full is red already, as 500 of 500. A page without an entry in `tabItNum` has room 0
    // and is red even when empty.
    const colour = used >= room ? ColorUtil.NEW_COMMON_RED : ColorUtil.NEW_COMMON_GREEN;
    labNum.runs = TextFlow(StringUtils.format(Lang.BAG_NUM, colour, used, room));
    labWorn.text = StringUtils.format(Lang.BAG_EQ_MSG, worn);
    DisplayUtils.setVisibleAndLayout(labWorn, worn > 0);
  }

  /** What the filter leaves, and empty cells to the end of the screen or of the line. */
  private cells(): BagItemInfo[] {
    const stacks = this.propSel ? this._datas.filter(isGift) : this._datas;
    // A page with no stacks, or none that pass the filter, gets no blanks either, so the list is
    // truly empty.
    return stacks.length ? withBlanks(stacks, COLUMNS, this.lines) : [];
  }

  /** So many lines are seen at once. */
  private get lines(): number {
    const lines = this.ui.scroll.height / ITEM_HEIGHT;
    // With 7.4 lines in view, fragments are filled up to 7 lines and the other pages to 8.
    return this._bagType === FRAGMENTS ? Math.floor(lines) : Math.ceil(lines);
  }

  private filter(index: number) {
    // Choosing the same filter again keeps the place to which the player has scrolled.
    if (index === this.propSel) return;
    this.propSel = index;
    // Works from `_datas` without `collect`: the count is of the whole page and does not change
    // with the filter.
    this.ui.list.rows.replaceAll(this.cells());
    EuiUtils.stopTo0(this.ui.scroll);
  }

  protected override commit(): void {
    this.fill();
  }

  private updateMergeRed() {
    const model = BagModel.ins();
    // The red point is asked for by the id of the stack, not by its item number. Items with a
    // `MergeCount` never make the button red.
    const isDue = ({ Id, ItemNo }: BagItemInfo) => !Conf.ItemData[ItemNo]?.RelaKey?.MergeCount && model.getRedPoint(1, Id);
    this.ui.btnMerge.red = model.getBagArrByKindType([2]).some(isDue);
  }
}

function isGift({ ItemNo }: BagItemInfo): boolean {
  // An item without `RelaKey` gives an empty object and so is no gift; one filled field of the
  // three is enough.
  const { ChoseAward, RandomAward, Rewardtime } = Conf.ItemData[ItemNo]?.RelaKey ?? {};
  return !!(ChoseAward || RandomAward || Rewardtime);
}
