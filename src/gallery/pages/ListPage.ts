/*
 * Shows a thousand things in one list that can change between rows and a grid while it is filled.
 * The array things holds the order: mix shuffles it in place, and fill copies its first part into
 * the list. Switching the tab changes the row class and the arrangement but leaves the contents
 * alone.
 */
import { column, grid, type Parts, random, Tween } from '../../engine';
import { onPaper, small } from '../../ui/kit/look';
import { goods } from './goods';
import { GoodsCell } from './GoodsCell';
import { GoodsRow } from './GoodsRow';
import { Page } from './Page';
import { sheet } from './sheet';

const COUNT = 1000;

const skin = {
  paper: {
    ...sheet,
    parts: {
      tabs: { is: 'Tabs', items: '行|格子' },
      box: {
        is: 'ListBox', left: 26, right: 26, top: 76, bottom: 106, empty: '背包是空的', parts: { list: { is: 'List' } },
      },
      labChosen: { is: 'Label', ...onPaper.note, left: 30, bottom: 44, maxWidth: 120 },
      buttons: {
        is: 'Group', right: 26, bottom: 24, row: { gap: 12 }, parts: {
          btnEnd: { is: 'BlueButton', ...small, width: 150, label: '到底' },
          btnMix: { is: 'BlueButton', ...small, width: 150, label: '打乱' },
          btnEmpty: { is: 'RedButton', ...small, width: 150, label: '清空' },
        },
      },
    },
  },
} satisfies Parts;

/** A thousand rows, of which only those exist that can be seen. */
export class ListPage extends Page<typeof skin> {
  static override skin = skin;
  private things = goods(COUNT);

  protected override addEvents(): void {
    const { tabs, list, btnEnd, btnMix, btnEmpty, labChosen } = this.ui;
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.arrangeAs(data));
    this.addTouchList(list, ({ item, index }) => (labChosen.text = `${index + 1} ${item.name}`));
    this.addTouchEvent(btnEnd, () => this.scrollToOther());
    this.addTouchEvent(btnMix, () => this.mix());
    // Empties a filled list and fills an empty one, matching the label that fill puts on the
    // button.
    this.addTouchEvent(btnEmpty, () => this.fill(list.rows.length ? 0 : COUNT));
    // The look comes first, so the rows that fill adds already have their class and arrangement.
    this.arrangeAs(this.firstTab);
    this.fill(COUNT);
  }

  private arrangeAs(tab: number) {
    const { list, tabs } = this.ui;
    // Needed for the first call, which comes from the address and not from a tap on the tabs.
    tabs.selectedIndex = tab;
    list.rowClass = tab ? GoodsCell : GoodsRow;
    list.arrange = tab ? grid({ gap: 16, gapY: 16, columns: 5, pad: { left: 6, top: 8, bottom: 8 } }) : column({ gap: 10 });
  }

  private fill(count: number) {
    // slice makes a new array, so shuffling things does not reach into what was handed to the
    // list.
    this.ui.list.rows.replaceAll(this.things.slice(0, count));
    this.ui.btnEmpty.label = count ? '清空' : '装满';
  }

  private mix() {
    const { things } = this;
    // Fisher-Yates shuffle: from the end down, each position swaps with one picked between 0 and
    // itself. Position 0 is left out, having nothing to swap with.
    for (let i = things.length - 1; i > 0; i--) {
      const other = random.whole(0, i);
      [things[i], things[other]] = [things[other]!, things[i]!];
    }
    // Fills the list to the full count, even if it had been emptied before.
    this.fill(COUNT);
  }

  /** To the end, or from there to the start. */
  private scrollToOther() {
    const { box, list } = this.ui;
    // The furthest useful scroll: 1000 rows of 112 with gaps of 10 between them take 121990, less
    // the height of the box.
    const end = list.contentHeight - box.height;
    Tween.of(list).to({ scrollY: list.scrollY < end ? end : 0 }, 600, 'sineInOut');
  }
}
