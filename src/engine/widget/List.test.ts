/*
 * Drives lists through whole frames on the real stage: a test changes items, scroll position or
 * selection, lets a frame pass and reads the rows that result. Most of them use a window 500 high
 * over rows 100 high, so expected places can be worked out by hand. The row class counts how many
 * rows were made and how often each was filled, which tells reuse from rebuilding. Stage and the
 * count of rows made are reset before each test.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { trouble } from '../core/Clock';
import { frames } from '../core/FrameClock';
import { Tween } from '../core/Tween';
import { column, grid, row } from '../display/Arrange';
import { stage } from '../display/Stage';
import { touches } from '../display/Touches';
import './engineKinds';
import { List } from './List';
import { Row } from './Row';
import { Rows } from './Rows';
import { Scroller } from './Scroller';
import type { Parts } from './skin';
import { TabBar } from './TabBar';

const itemSkin = {
  self: { is: 'Self', width: 300, height: 100 },
  lblName: { is: 'Label', y: 5 },
  mark: { is: 'Plate', width: 10, height: 10, in: { open: { width: 50 } } },
} satisfies Parts<'open'>;

/**
 * The button covers x from 200 to 300, so a touch at 250 hits it and one at 50 hits the bare row.
 * The width of the mark tells whether the row looks selected.
 */
const buttonRow = {
  self: { is: 'Self', width: 300, height: 100 },
  lblName: { is: 'Label', y: 5 },
  mark: { is: 'Plate', width: 10, height: 10, in: { selected: { width: 50 } } },
  btn: { is: 'Button', x: 200, width: 100, height: 100 },
} satisfies Parts<'selected'>;

interface Item {
  name: string;
  high?: number;
}

class ItemRow extends Row<Item, typeof itemSkin> {
  static override skin: object = itemSkin;
  static made = 0;
  fills = 0;

  protected override built() {
    ItemRow.made++;
    // Differs from what the skin says, so that the test of reuse can tell whether a row returns to
    // its state after building or merely to its skin.
    this.ui.mark.alpha = 0.8;
  }
  protected override dataChanged() {
    this.fills++;
    this.ui.lblName.text = this.data.name;
    if (this.data.high) this.height = this.data.high;
  }
}

const items = (count: number): Item[] => Array.from({ length: count }, (_, i) => ({ name: `item ${i}` }));
const shown = (list: List) =>
  list.$children.map((r) => (r as ItemRow).ui.lblName.text.replace('item ', '')).join(' ');

function scrolled(count: number, set?: (list: List<Item>) => void) {
  const scroller = stage.add(new Scroller());
  scroller.width = 300;
  scroller.height = 500;
  const list = scroller.add(new List<Item>());
  list.rowClass = ItemRow;
  // Runs before the items come, so that the first layout already follows these settings.
  set?.(list);
  list.rows.replaceAll(items(count));
  frames.frame(16);
  return { scroller, list };
}

beforeEach(() => {
  stage.clear();
  ItemRow.made = 0;
});

test('a thousand items make only the rows that are seen, and scrolling reuses them in order', () => {
  const { list } = scrolled(1000);
  expect(list.contentHeight).toBe(100_000);
  expect(shown(list)).toBe('0 1 2 3 4 5');
  // Steps of 130 do not match the row height, so rows are cut off at changing places.
  for (let y = 0; y < 5000; y += 130) {
    list.scrollY = y;
    frames.frame(16);
  }
  expect(ItemRow.made).toBeLessThan(9);
  list.scrollY = 50_050;
  frames.frame(16);
  // The window reaches from 50,050 to 50,550 and so cuts through row 500 at the top and row 505 at
  // the bottom.
  expect(shown(list)).toContain('500 501 502 503 504 505');
  expect(list.rowAt(501)!.y).toBe(50_100);
  expect(list.rowAt(3)).toBeNull();
  expect(ItemRow.made).toBeLessThan(9);
});

test('outside a scroller, and without reuse, every item has its row', () => {
  const list = stage.add(new List<Item>());
  list.rowClass = ItemRow;
  list.arrange = row({ gap: 10 });
  list.rows.replaceAll(items(4));
  frames.frame(16);
  // Four rows of 300 and three gaps of 10 make 1230; the fourth begins at 3 * 310 = 930.
  expect([list.width, list.height, list.rowAt(3)!.x]).toEqual([1230, 100, 930]);
  const all = scrolled(30, (l) => (l.reuse = false)).list;
  expect(all.count).toBe(30);
});

test('a grid takes as many columns as fit and makes whole lines', () => {
  const { list } = scrolled(100, (l) => {
    l.arrange = grid({ gap: 10, gapY: 20, cellWidth: 90 });
  });
  // Three cells of 90 with two gaps of 10 take 290 of the 300, so the fourth item opens the second
  // line at 100 + 20.
  expect([list.rowAt(1)!.x, list.rowAt(3)!.x, list.rowAt(3)!.y]).toEqual([100, 0, 120]);
  expect(list.contentHeight).toBe(34 * 120 - 20);
  // Lines begin every 120 pixels, so five of them touch the 500 of the window: 15 rows.
  expect(list.count).toBe(15);
  expect(list.placeOf(7)).toBe(240);
});

describe('contents', () => {
  test('replacing them in place keeps the position and the rows; another collection starts at the top', () => {
    const { list } = scrolled(100);
    list.scrollY = 1000;
    frames.frame(16);
    const before = [...list.$children];
    list.rows.replaceAll(items(90));
    frames.frame(16);
    expect(list.scrollY).toBe(1000);
    expect(list.$children).toEqual(before);
    list.rows = new Rows(items(90));
    frames.frame(16);
    expect([list.scrollY, shown(list).slice(0, 5)]).toEqual([0, '0 1 2']);
  });

  test('a touched item refreshes its row at once, even as the same object', () => {
    const { list } = scrolled(10);
    const item = list.rows.at(2)!;
    const fills = (list.rowAt(2) as ItemRow).fills;
    item.name = 'new';
    list.rows.touched(item);
    const seen = list.rowAt(2) as ItemRow;
    // No frame has passed since the item was touched, so the row must have been filled within that
    // call.
    expect([seen.ui.lblName.text, seen.fills]).toEqual(['new', fills + 1]);
  });

  test('rows behind an insertion or a loss keep their item, and so does the selection', () => {
    const { list } = scrolled(10);
    list.selectedIndex = 2;
    const third = list.rowAt(2) as ItemRow;
    list.rows.insert({ name: 'item x' }, 1);
    frames.frame(16);
    expect(shown(list)).toMatch(/^0 x 1 2/);
    // The row moved along with its item from index 2 to 3; a single fill shows that it was not
    // filled anew.
    expect([list.selectedIndex, third.index, third.selected, third.fills, third.y]).toEqual([3, 3, true, 1, 300]);
    list.rows.drop(1);
    list.rows.drop(0);
    frames.frame(16);
    // With the inserted item and the first one gone, the selected item has moved from 3 to 1.
    expect([list.selectedIndex, third.y]).toEqual([1, 100]);
    list.rows.drop(1);
    expect(list.selectedIndex).toBe(-1);
    list.rows.replaceAll([]);
    expect([list.count, list.contentHeight]).toEqual([0, 0]);
  });

  test('a row that fails leaves the others standing', () => {
    const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
    const { list } = scrolled(10, (l) => {
      l.rowClass = class extends ItemRow {
        protected override built() {
          // The second row to be built throws; its place is kept, so row 2 still stands at 200.
          if (ItemRow.made++ === 1) throw new Error('lost');
        }
      };
    });
    expect([list.count, list.rowAt(2)!.y, report.mock.calls.length]).toEqual([6, 200, 1]);
    report.mockRestore();
  });

  test('an item that its row fails to show is not seen, nor can it be tapped as the last one; the next one is', () => {
    const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
    const { list } = scrolled(3), seen = () => [0, 1, 2].filter((i) => list.rowAt(i)!.visible);
    // Reading the name of null throws while the row is filled. The row exists but must stay
    // invisible until it gets an item that it can show.
    list.rows.replaceAll([...items(2), null as never]);
    frames.frame(16);
    const before = seen();
    list.rows.replaceAll(items(3));
    frames.frame(16);
    expect([before, report.mock.calls.length, seen()]).toEqual([[0, 1], 1, [0, 1, 2]]);
    report.mockRestore();
  });

  test('the rows change their class and skin on a living list', () => {
    const { list } = scrolled(10);
    list.rowSkin = { self: { is: 'Self', height: 50 }, lblName: { is: 'Label' }, mark: { is: 'Plate' } };
    frames.frame(16);
    expect([list.rowAt(1)!.y, list.contentHeight]).toEqual([50, 500]);
    list.rowClass = class extends ItemRow {
      protected override dataChanged() {
        this.ui.lblName.text = 'other';
      }
    };
    frames.frame(16);
    expect(shown(list)).toMatch(/^other other/);
  });
});

test('a row that is reused keeps nothing of its last item: movement, state, greyness, selection', () => {
  const { list } = scrolled(100);
  const first = list.rowAt(0) as ItemRow;
  list.selectedIndex = 0;
  first.state = 'open';
  first.alpha = 0.2;
  first.greyed = true;
  first.ui.mark.visible = false;
  // Tweens still running are the hardest leftovers: unless they are ended, they go on changing the
  // row after it has a new item.
  Tween.of(first).to({ scale: 3 }, 1000);
  Tween.of(first.ui.mark).to({ alpha: 0, offsetX: 50 }, 1000);
  frames.frame(100);
  list.scrollY = 5000;
  frames.frame(16);
  // Gives a surviving tween time to show itself before the values are read.
  frames.frame(500);
  // Proves that this very row was reused; without that the checks below would say nothing.
  expect(first.index).toBeGreaterThan(40);
  const { mark } = first.ui;
  expect([first.alpha, first.scale, first.greyed, first.selected, first.state]).toEqual([1, 1, false, false, '']);
  expect([mark.alpha, mark.offsetX, mark.visible, mark.width]).toEqual([0.8, 0, true, 10]);
  list.scrollY = 0;
  frames.frame(16);
  // The selection belongs to the list, so whichever row now shows item 0 has to look selected
  // again.
  expect(list.rowAt(0)!.selected).toBe(true);
});

describe('rows of unequal size', () => {
  test('by a function of the index', () => {
    const { list } = scrolled(100, (l) => {
      l.arrange = column({ gap: 6 });
      // A size of -6 cancels the gap of 6, so item 1 takes no room: item 2 begins at 56 + (-6) + 6
      // = 56, and item 3 at 56 + 52 + 6 = 114.
      l.sizeOf = (i) => (i === 1 ? -6 : 50 + i);
    });
    expect([list.rowAt(2)!.y, list.rowAt(3)!.y]).toEqual([56, 114]);
  });

  test('measured, and what the player looks at stays when rows above turn out larger', () => {
    const { list } = scrolled(0);
    list.rows.replaceAll(items(100).map((item, i) => ({ ...item, high: i < 50 ? 200 : 100 })));
    list.scrollY = 0;
    frames.frame(16);
    expect(list.rowAt(1)!.y).toBe(200);
    list.rows.replaceAll(items(100).map((item, i) => ({ ...item, high: i < 50 ? 300 : 100 })));
    list.scrollY = list.contentHeight - 500;
    frames.frame(16);
    const seen = list.rowAt(99)!;
    // The last row must end exactly at the lower edge of the window, although most rows above it
    // have not been measured with their new height.
    expect(seen.y + 100 - list.scrollY).toBe(500);
    // 200 steps of 40 go 8000 pixels up, past the 5000 of the lower fifty rows and well into those
    // that are 300 high.
    for (let i = 0; i < 200; i++) {
      const top = list.$children.find((r) => r.y + r.height > list.scrollY)!;
      const at = top.y - list.scrollY;
      list.scrollY -= 40;
      frames.frame(16);
      // On the screen the row moves by exactly the 40 scrolled, whatever the rows above turned out
      // to be.
      expect(top.y - list.scrollY).toBe(at + 40);
      // The first row must reach the upper edge of the window, or a gap would show there.
      expect(list.$children[0]!.y).toBeLessThanOrEqual(list.scrollY);
    }
  });
});

describe('taps', () => {
  const tap = (y: number) => {
    touches.down(1, 50, y);
    touches.up(1, 50, y);
  };

  test('select after "selecting", which can refuse, and tell the row each time', () => {
    const { list } = scrolled(10);
    const heard: string[] = [];
    list.on('selecting', (s) => {
      heard.push(`selecting ${s.data}`);
      if (s.data === 2) s.refuse();
    });
    list.on('selected', (s) => heard.push(`selected ${s.data}`));
    list.on('rowTap', (s) => heard.push(`tap ${s.data.index} ${s.data.item.name}`));
    list.selectedIndex = 0;
    tap(150);
    tap(150);
    tap(250);
    // Selecting by code left no entry. The second tap on row 1 changes nothing and raises only
    // "rowTap", which also comes when the selection was refused.
    expect(heard).toEqual(['selecting 1', 'selected 1', 'tap 1 item 1', 'tap 1 item 1', 'selecting 2', 'tap 2 item 2']);
    expect([list.selectedIndex, list.rowAt(1)!.selected, list.rowAt(0)!.selected]).toEqual([1, true, false]);
  });

  test('on a button of a row select its item, which looks selected only once the row itself is tapped', () => {
    const { list } = scrolled(3, (list) => (list.rowSkin = buttonRow));
    const look = () => [0, 1, 2].map((i) => list.rowAt(i)!.ui.mark.width);
    tap(150);
    expect([list.selectedIndex, look()]).toEqual([1, [10, 50, 10]]);
    touches.down(1, 250, 50);
    touches.up(1, 250, 50);
    // The index moves to the row of the button, and the old row loses its look, but no row gains
    // it.
    expect([list.selectedIndex, look()]).toEqual([0, [10, 10, 10]]);
    list.rows.replaceAll([...list.rows.items].reverse());
    frames.frame(16);
    // Reversing carries the selected item from 0 to 2, still without the look; the tap that
    // follows adds it although the index stays the same.
    expect([list.selectedIndex, look()]).toEqual([2, [10, 10, 10]]);
    tap(250);
    expect([list.selectedIndex, look()]).toEqual([2, [10, 10, 50]]);
  });

  test('a tab bar has one selected always, and exactly false keeps it', () => {
    const bar = stage.add(new TabBar<string>());
    bar.rows.replaceAll(['a', 'b', 'c']);
    frames.frame(16);
    expect(bar.selectedIndex).toBe(0);
    // Returns 0 for the other tabs, which is falsy but must not keep the selection where it is.
    const check = vi.fn((i: number) => (i === 1 ? false : 0));
    bar.check = check;
    bar.rowAt(1)!.raise('tap');
    touches.down(1, 170, 10);
    touches.up(1, 170, 10);
    expect(bar.selectedIndex).toBe(0);
    touches.down(1, 340, 10);
    touches.up(1, 340, 10);
    expect(bar.selectedIndex).toBe(2);
    bar.selectedIndex = 1;
    // The assignment picks the very tab that the check turns down for a tap, so code is not bound
    // by it.
    expect([bar.selectedIndex, check.mock.calls.length]).toEqual([1, 2]);
  });
});

test('rows that lay themselves out while they are filled leave none behind', () => {
  class TallRow extends ItemRow {
    protected override dataChanged() {
      super.dataChanged();
      // Lays the row out in the middle of the list's own filling, which may lead back into the
      // list before it has finished.
      this.settle();
    }
  }
  const list = stage.add(new List<Item>());
  list.rowClass = TallRow;
  list.rows.replaceAll(items(1));
  frames.frame(16);
  list.rows.replaceAll(items(3));
  // Asking for a row before the frame comes is a second way into the layout; afterwards there must
  // be exactly three rows, none of them twice.
  list.rowAt(0);
  frames.frame(16);
  expect(list.$children.map(({ y }) => y)).toEqual([0, 100, 200]);
});
