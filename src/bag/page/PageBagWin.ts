import type { Parts, RowClass } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { across, onPaper } from '../../ui/kit/look';
import { BagModel } from '../BagModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 980, parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 160, bottom: 84, parts: {
        list: { is: 'List', grid: { columns: 4, gap: 10, gapY: 10 } },
      } },
      labRoom: { is: 'Label', ...onPaper.note, midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** A tab, and what of the page it shows. */
export interface PageFilter {
  title: string;
  has(stack: BagItemInfo): boolean;
}

/** The bag of a feature: one page under filters, and its room. Windows derive from it, and say which page. */
export abstract class PageBagWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  protected abstract readonly page: number;
  protected abstract readonly rowClass: RowClass<any>;
  protected readonly columns: number = 4;
  protected readonly empty: string = '这里还没有东西';
  private isNew = true;

  override initUI(): void {
    super.initUI();
    const { tabs, scroll, list } = this.ui;
    this.setTitle(this.winName);
    scroll.empty = this.empty;
    list.rowClass = this.rowClass;
    list.arrange!.columns = this.columns;
    tabs.rows.replaceAll(this.filters().map(({ title }) => title));
    this.addEUIEvent(tabs, 'selected', () => this.turnTo(tabs.selectedIndex));
    this.refreshOn(this.fill, ...BagModel.ins().on('BAG_INFO_CAHNGE', 'BAG_ALL_INFO_BACK', 'BAG_EQUIP_INFO_CAHNGE'));
  }

  override open(filter = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = filter;
    this.turnTo(filter);
  }

  protected abstract filters(): readonly PageFilter[];

  protected abstract order(a: BagItemInfo, b: BagItemInfo): number;

  private turnTo(_filter: number) {
    this.isNew = true;
    this.ui.scroll.scrollY = 0;
    this.fill();
  }

  private fill() {
    const { tabs, list, labRoom } = this.ui;
    const filter = this.filters()[Math.max(0, tabs.selectedIndex)]!, model = BagModel.ins();
    const all = model.getBagArrByTabType([this.page]);
    const shown = all.filter((stack) => filter.has(stack)).sort((a, b) => this.order(a, b));
    if (this.isNew) EuiUtils.setPlayRunZoomIn(list, shown);
    this.isNew = false;
    list.rows.replaceAll(shown);
    const most = model.tabItNum[this.page];
    labRoom.text = `背包容量：${most === undefined ? all.length : `${most - model.getBagLeftCnt(this.page)}/${most}`}`;
  }
}
