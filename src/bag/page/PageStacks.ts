/*
 * Lists the loose stacks of one bag page under filter tabs, with a line for the room in use and
 * one for what is worn. `offer` stores page, filters and order, fills the tabs and calls `turn`,
 * which scrolls to the top and draws. Bag events call `refresh` alone, which leaves the scroll
 * position unset. `refresh` needs the filters from `offer` and draws nothing before it.
 */
import type { Arrange, Parts, RowClass } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseView } from '../../framework/view/BaseView';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { onPaper } from '../../ui/kit/look';
import { BagModel } from '../BagModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  tabs: { is: 'BoxTabs', left: 0, right: 0, top: 0 },
  labRoom: { is: 'Label', ...onPaper.body, left: 6, top: 76 },
  labWorn: { is: 'Label', ...onPaper.note, right: 6, top: 77 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 118, bottom: 0, empty: '这里还没有东西', foot: 'kit/slot', parts: {
      list: { is: 'List', rowClass: 'BagItemRenderer', grid: { columns: 5, gap: 24, gapY: 16, pad: { left: 8, top: 6, bottom: 8 } } },
    },
  },
} satisfies Parts;

export interface PageFilter {
  title: string;
  isIn: (stack: BagItemInfo) => boolean;
}

/** How a page looks that doesn't look like the bag. */
export interface PageLook {
  rowClass?: RowClass<any>;
  arrange?: Arrange;
  order?: (a: BagItemInfo, b: BagItemInfo) => number;
  empty?: string;
}

const rareOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.Rare ?? 0;
/**
 * A missing rarity or `Appreisal` counts as 0. Rarities 5 and 3 give 3 - 5 = -2, so the 5 goes
 * first; `Id` comes last to give equal stacks a fixed order.
 */
const bestFirst = (a: BagItemInfo, b: BagItemInfo) =>
  rareOf(b) - rareOf(a) || (b.Appreisal ?? 0) - (a.Appreisal ?? 0) || a.ItemNo - b.ItemNo || a.Id - b.Id;

/** What lies on a page of the bag, the best first, and how full that is: `stacks.offer(13, filters)`. */
export class PageStacks extends BaseView<typeof skin> {
  static override skin: object = skin;
  private page = 0;
  private filters: readonly PageFilter[] = [];
  private order = bestFirst;
  private isNew = true;

  /** The first filter is chosen, or another one. */
  offer(page: number, filters: readonly PageFilter[], { order = bestFirst, empty, ...look }: PageLook = {}, chosen = 0): void {
    const { tabs, scroll, list } = this.ui;
    Object.assign(this, { page, filters, order });
    // What remains here is `rowClass` and `arrange`. A key that is absent leaves the list as an
    // earlier `offer` set it.
    Object.assign(list, look);
    if (empty) scroll.empty = empty;
    tabs.rows.replaceAll(filters.map(({ title }) => title));
    tabs.selectedIndex = chosen;
    this.turn();
  }

  protected override addEvents(): void {
    this.addEUIEvent(this.ui.tabs, 'selected', () => this.turn());
    this.refreshOn(this.refresh, ...BagModel.ins().on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'));
  }

  private turn() {
    this.isNew = true;
    this.ui.scroll.scrollY = 0;
    this.refresh();
  }

  private refresh() {
    const { page, filters, ui: { tabs, list, labRoom, labWorn } } = this, filter = filters[tabs.selectedIndex];
    if (!filter) return;
    const bag = BagModel.ins(), free = bag.getBagArrByTabType([page]), worn = bag.getBagArrByTabType([page], true).length;
    // Worn pieces take room too: 48 loose and 2 worn in a room of 50 make 50, which already shows
    // red. A page without an entry has room 0.
    const room = bag.tabItNum[page] ?? 0, used = free.length + worn;
    const colour = used >= room ? ColorUtil.NEW_COMMON_RED : ColorUtil.NEW_COMMON_GREEN;
    labRoom.runs = TextFlow(`容量　${StringUtils.format(Lang.BAG_NUM, colour, used, room)}`);
    labWorn.text = worn ? StringUtils.format(Lang.BAG_EQ_MSG, worn) : '';
    // `filter` makes a new array, so the sort doesn't reorder the one from the model. The room
    // above is counted before it and is the same on each tab.
    const shown = free.filter(filter.isIn).sort(this.order);
    // The zoom runs on the first draw after `turn`; a change of the bag swaps the rows without it.
    if (this.isNew) EuiUtils.setPlayRunZoomIn(list, shown);
    this.isNew = false;
    list.rows.replaceAll(shown);
  }
}
