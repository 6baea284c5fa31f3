import { type List, type Row, type RowClass, type RowKind, type RowTap, type Visual, Widget } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { mayChoose } from './TabEntry';

export interface TabBarOptions<T = any> {
  /** The tabs: records, see `TabEntry`, or only their words. */
  val: readonly T[];
  /** Hears of each tap on another tab, before the bar itself turns to it. */
  callBack?: (tap: RowTap<T>) => void;
  rendererCls?: RowKind<T>;
}

/** A bar of tabs. It knows nothing of what they show: its owner hears of taps and shows that. */
export abstract class BaseTabBar extends Widget {
  /** What `setData` took. */
  tabDataAry: readonly any[] = [];
  /** The tab that the bar stands at; during a tap the list is there already. */
  selectIndex = 0;
  callBack: TabBarOptions['callBack'];
  /** True at each tap. An owner who takes it off while he hears of one turns the bar himself, or leaves it. */
  isRunLineAction = true;

  protected abstract readonly usualRow: RowClass;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  get tabList(): List {
    return this.part<List>('tabList')!;
  }

  get selectedIndex(): number {
    return this.tabList.selectedIndex;
  }

  get selectedItem(): any {
    return this.tabList.selectedItem;
  }

  getTabItem(index: number): Row | null {
    return this.tabList.rowAt(index);
  }

  /** Shows these tabs, and one of them as chosen. */
  setData<T>({ val, callBack, rendererCls = this.usualRow }: TabBarOptions<T>, index = 0): void {
    this.callBack = callBack;
    this.tabDataAry = val;
    EuiUtils.setList(this.tabList, val, rendererCls);
    this.setTabIndex(index);
  }

  /** Shows another tab as chosen; the owner does not hear of it. */
  setTabIndex(index: number): void {
    this.selectIndex = this.tabList.selectedIndex = index;
    this.askCommit();
  }

  /** The bar turns to a tab that was tapped. */
  protected turnTo(index: number): void {
    this.setTabIndex(index);
  }

  protected override partsReady(): void {
    const { tabList } = this;
    tabList.tapSound = SoundId.TAP;
    tabList.on('rowTap', this.tapped, this);
  }

  /** Lines stand only between two tabs of which none is chosen. */
  protected override commit(): void {
    const { tabList, selectIndex } = this;
    for (let i = 0, row; (row = tabList.rowAt(i)); i++) {
      const line = row.part<Visual>('imgLine');
      if (line) line.visible = i !== selectIndex - 1 && i !== selectIndex && i !== tabList.rows.length - 1;
    }
  }

  private tapped({ data: tap }: { data: RowTap }) {
    if (tap.index === this.selectIndex) return;
    if (!mayChoose(tap.item)) {
      this.tabList.selectedIndex = this.selectIndex;
      return;
    }
    this.isRunLineAction = true;
    this.callBack?.(tap);
    if (this.isRunLineAction) this.turnTo(tap.index);
  }
}
