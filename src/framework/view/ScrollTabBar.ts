/*
 * Holds a tab bar in a scroller and keeps its position, arrows and range of seen tabs in step. New
 * tabs or sizes lead to `contentChanged`, which measures one tab and derives the width and
 * `maxScroll`; scrolling and selecting only ask for a `commit`, which works out the rest from
 * those values. Hidden and grey tabs are remembered by index and put on the rows as they are
 * filled. Scroll positions count only the tabs that are not hidden, so an index must pass through
 * `placeOf` before it becomes a position.
 */
import { Button, clamp, type Row, type RowKind, Scroller, TabBar, Tween } from '../../engine';

type Item<T> = (index: number, item: Row<T>) => void;

const PAGE_BUTTON = 'Button_arrow_inner';
const TAB = 'BottomTabBtnSkin';

/**
 * Tabs side by side that scroll and come to rest on whole tabs. Single ones can be hidden or grey; where more lie
 * outside, an arrow leads there.
 */
export class ScrollTabBar<T = any> extends Scroller {
  readonly tabBar = new TabBar<T>();
  /** The room on each side of a tab. */
  itemMargin = 3;
  /** From one tab to the next. */
  itemWidth = 90;
  /**
   * Zero when all tabs fit, and then `commit` makes neither arrow.
   */
  maxScroll = 0;
  /** The first tab at the left edge, and the one after the last that fits. */
  indexLeft = 0;
  /**
   * Exclusive: with 2 and 7, the tabs 2 to 6 are seen.
   */
  indexRight = 4;
  /** How far the arrows lie outside. */
  pageBtnOffset = -18;
  maxWidth = 472;
  itemSkin: object | string | null = null;
  pageBtnSkin: object | string | null = null;
  itemRenderer: RowKind<T> | null = null;
  btnLeft: Button | null = null;
  btnRight: Button | null = null;
  /**
   * Belongs to positions, not to tabs: new `data` leaves both sets as they are.
   */
  private readonly hidden = new Set<number>();
  private readonly grey = new Set<number>();
  /**
   * Set by a selection and cleared by the next `commit`, so that a later drag away from the
   * selected tab is not pulled back.
   */
  private selectionMoved = false;
  private itemUpdated: Item<T> | null = null;

  constructor() {
    super();
    const { tabBar } = this;
    this.scrollsY = false;
    // The arrows lie outside.
    this.clip = null;
    tabBar.clip = 'box';
    tabBar.arrange!.gap = 2 * this.itemMargin;
    tabBar.arrange!.pad = { left: this.itemMargin, right: this.itemMargin };
    // A hidden tab still has a gap beside it; the negative size cancels that, -6 + 6 = 0 with a
    // margin of 3.
    tabBar.sizeOf = (index) => (this.hidden.has(index) ? -tabBar.arrange!.gap : NaN);
    tabBar.onRowFilled = (index, item) => this.fillItem(index, item);
    tabBar.on('contentResize', this.contentChanged, this);
    tabBar.on('selected', this.selectionChanged, this);
    this.on('scroll', this.askCommit, this);
    this.on('rest', this.snap, this);
    // Rounds on in the direction of travel. With tabs of 90 and the end far off, a throw from 100
    // to 200 lands at 270, one from 300 to 200 at 180. Goals at or beyond either end stay as they
    // are.
    this.landing = (from, to) => {
      if (to <= 0 || to >= this.maxScroll || to === from) return to;
      return to - (to % this.itemWidth) + (to > from ? this.itemWidth : 0);
    };
    this.add(tabBar);
  }

  /** The tabs: a list of them, or their texts joined by "|". */
  set data(value: string | readonly T[]) {
    const { tabBar } = this;
    // Renderer and skin are read only here, so they must be set before the data.
    if (this.itemRenderer) tabBar.rowClass = this.itemRenderer;
    tabBar.rowSkin = this.itemSkin ?? TAB;
    tabBar.rows.replaceAll(typeof value === 'string' ? (value.split('|') as T[]) : value);
    this.askCommit();
  }

  get length(): number {
    return this.tabBar.rows.length;
  }

  get selectedItem(): T | undefined {
    return this.tabBar.selectedItem;
  }

  get selectedIndex(): number {
    return this.tabBar.selectedIndex;
  }
  set selectedIndex(value: number) {
    if (this.tabBar.selectedIndex === value) return;
    this.tabBar.selectedIndex = value;
    // Asks for the scroll into view directly, without relying on the bar to announce a selection
    // made by code.
    this.selectionChanged();
  }

  getTabBar(): TabBar<T> {
    return this.tabBar;
  }

  getItemAt(index: number): Row<T> | null {
    return this.tabBar.rowAt(index);
  }

  setItemShow(index: number, shown: boolean): void {
    if (!this.hidden.has(index) === shown) return;
    this.setItemShowData(index, shown);
    const item = this.tabBar.rowAt(index);
    if (item) this.showItem(index, item);
    // `sizeOf` now answers differently for this tab, so the bar has to lay its rows out again.
    this.tabBar.sizesChanged();
    this.askCommit();
  }

  /** The same for a tab that is not there yet. */
  setItemShowData(index: number, shown: boolean): void {
    if (shown) this.hidden.delete(index);
    else this.hidden.add(index);
  }

  setItemGray(index: number, grey: boolean): void {
    if (grey) this.grey.add(index);
    else this.grey.delete(index);
    // The row may not exist yet; `fillItem` then takes the grey state from the set.
    const item = this.tabBar.rowAt(index);
    if (item) item.greyed = grey;
  }

  /** Slot 0 is asked before a tap selects a tab: exactly `false` refuses. Slot 1 hears of each tab that is filled. */
  setCallback(method: (...args: any[]) => unknown, owner: object, slot: 0 | 1 = 0): void {
    if (slot === 0) this.tabBar.check = (index) => method.call(owner, index);
    else this.itemUpdated = (index, item) => void method.call(owner, index, item);
  }

  scrollTo(position: number): void {
    const { tabBar } = this;
    const scrollX = clamp(position, 0, this.maxScroll);
    // A scroll still running would pull towards its old goal.
    Tween.stop(tabBar);
    if (scrollX !== tabBar.scrollX) Tween.of(tabBar, { onStep: () => this.askCommit() }).to({ scrollX }, 100);
  }

  scrollIndex(index: number): void {
    // Expects a place among the shown tabs: with tab 1 hidden, tab 3 is at place 2, or 180 with
    // tabs of 90.
    this.scrollTo(index * this.itemWidth);
  }

  protected override resized(): void {
    super.resized();
    this.contentChanged();
  }

  protected override leftStage(): void {
    super.leftStage();
    Tween.stop(this.tabBar);
  }

  protected override commit(): void {
    const at = this.scrollX;
    if (at > 0) this.btnLeft ??= this.arrow(-1);
    if (at < this.maxScroll) this.btnRight ??= this.arrow(1);
    if (this.btnLeft) this.btnLeft.visible = at > 0;
    if (this.btnRight) this.btnRight.visible = at < this.maxScroll;
    // The range has to be renewed before `isSeen` is asked below. At 180 with tabs of 90, two
    // shown tabs lie to the left, so this is 2, or 3 if tab 1 is hidden.
    this.indexLeft = this.after(0, Math.trunc(at / this.itemWidth));
    const end = this.after(this.indexLeft, this.wholeTabs);
    this.indexRight = clamp(end, this.indexLeft + 1, this.length);
    if (this.selectionMoved && !this.isSeen(this.selectedIndex)) this.scrollIndex(this.placeOf(this.selectedIndex));
    this.selectionMoved = false;
  }

  private get wholeTabs(): number {
    // A tab cut off at the edge does not count: 472 / 90 gives 5.
    return Math.trunc(this.width / this.itemWidth);
  }

  /** The index behind so many tabs that are not hidden. */
  private after(from: number, count: number): number {
    let index = from;
    for (let left = count; left > 0 && index < this.length; index++) if (!this.hidden.has(index)) left--;
    return index;
  }

  /** How many tabs that are not hidden lie before it. */
  private placeOf(index: number): number {
    return [...this.hidden].reduce((place, hidden) => (hidden < index ? place - 1 : place), index);
  }

  private isSeen(index: number): boolean {
    return index >= this.indexLeft && index < this.indexRight;
  }

  private contentChanged() {
    const { tabBar } = this;
    // One shown tab stands for the width of all. If its row is not there yet, the former
    // `itemWidth` stays.
    const first = [...Array(this.length).keys()].find((index) => !this.hidden.has(index)) ?? 0;
    const item = tabBar.rowAt(first);
    if (item) this.itemWidth = item.width + 2 * this.itemMargin;
    this.width = Math.min(this.maxWidth, tabBar.contentWidth);
    // Needs the width set just above: content of 720 in 472 leaves 248 to scroll.
    this.maxScroll = Math.max(0, tabBar.contentWidth - this.width);
    Tween.stop(tabBar);
    const { selectedIndex: selected } = this;
    const isOut = selected >= 0 && !this.isSeen(selected);
    // A selected tab outside the range last committed goes to the left edge, as far as `maxScroll`
    // allows; otherwise the bar stays near where it was, on a whole tab.
    const position = isOut ? this.placeOf(selected) * this.itemWidth : this.nearest(tabBar.scrollX);
    tabBar.scrollX = Math.min(this.maxScroll, position);
    this.askCommit();
  }

  private selectionChanged() {
    this.selectionMoved = true;
    this.askCommit();
  }

  /** A drag ended between two tabs. */
  private snap() {
    const { scrollX } = this;
    // The far end is left alone because it need not be a multiple of the tab width: with an end at
    // 200, rounding would go back to 180 and cut off the last tab.
    if (scrollX < this.maxScroll) this.scrollTo(this.nearest(scrollX));
  }

  private nearest(position: number): number {
    // Halves go up: with tabs of 90, 134 gives 90 and 135 gives 180.
    return Math.floor(position / this.itemWidth + 0.5) * this.itemWidth;
  }

  private fillItem(index: number, item: Row<T>) {
    this.showItem(index, item);
    // Assigned both ways, so that a row filled anew for another index does not keep its old grey.
    item.greyed = this.grey.has(index);
    this.itemUpdated?.(index, item);
  }

  private showItem(index: number, item: Row<T>) {
    item.visible = item.inLayout = !this.hidden.has(index);
  }

  private arrow(way: -1 | 1): Button {
    const button = new Button();
    button.skin = this.pageBtnSkin ?? PAGE_BUTTON;
    button.mirrored = way < 0;
    button.midY = 5;
    if (way < 0) button.left = this.pageBtnOffset;
    else button.right = this.pageBtnOffset;
    // Moves by as many tabs as fit whole, such as 5 * 90 = 450; `scrollTo` stops it at the ends.
    // Sizes are read at the tap, so the button stays right after a resize.
    button.on('tap', () => this.scrollTo(this.scrollX + way * this.itemWidth * this.wholeTabs), this);
    return this.add(button);
  }
}
