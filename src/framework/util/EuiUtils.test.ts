import { beforeEach, expect, test } from 'vitest';
import { frames, Group, List, resetEngine, row, Row, Scroller, stage, TextInput } from '../../engine';
import { Vmgr } from '../view/ViewMgr';
import { type Direction, EuiUtils } from './EuiUtils';

const items = (count: number) => Array.from({ length: count }, (_, i) => ({ i }));
const pass = (count: number) => {
  for (let i = 0; i < count; i++) frames.frame(16);
};

class Cell extends Row {
  static override skin = { Self: { is: 'Self', width: 100, height: 50 } };
}

function shown(count: number, width = 600, height = 300) {
  const scroller = stage.add(new Scroller());
  const list = scroller.add(new List<{ i: number }>());
  Object.assign(scroller, { width, height });
  EuiUtils.setList(list, items(count), Cell);
  return { scroller, list };
}

beforeEach(() => resetEngine());

test.each<[string, columns: number, direction: Direction, index: number, expected: number]>([
  ['an item', 0, 0, 12, 12 * 56],
  ['beyond the last: as far as it goes', 0, 0, 99, 40 * 56 - 6 - 300],
  ['before the first', 0, 0, -3, 0],
  ['in a grid: its line', 5, 0, 12, 2 * 56],
  ['sideways', 0, 1, 12, 12 * 106],
])('scrolls to %s', (_, columns, direction, index, expected) => {
  const { scroller, list } = shown(40);
  if (columns) EuiUtils.tileLayout(list, 6, 6, 0, columns);
  else if (direction) EuiUtils.horizontalLayout(list);
  else list.arrange!.gap = 6;
  EuiUtils.scrollToIndex(scroller, list, index, false, direction);
  pass(1);
  expect(EuiUtils.getScrollPosition(scroller, direction)).toBe(expected);
});

test('glides there after 50 ms in 200 ms, selects at once and tells the end', () => {
  const { scroller, list } = shown(40);
  let done = 0;
  EuiUtils.scrollToIndex(scroller, list, 10, true, 0, true, () => done++);
  expect([list.selectedIndex, scroller.scrollY]).toEqual([10, 0]);
  pass(3);
  expect(scroller.scrollY).toBe(0);
  pass(13);
  expect([scroller.scrollY, done]).toEqual([500, 1]);
  EuiUtils.scrollToIndex(scroller, list, 0, false, 0, true);
  EuiUtils.scrollToBottom(scroller);
  pass(20);
  expect(EuiUtils.scrollIsBottom(scroller)).toBe(true);
});

test('turns pages, and stops at the last', () => {
  const { scroller, list } = shown(24);
  EuiUtils.horizontalLayout(list, 0);
  expect(EuiUtils.getScrollTotalPage(scroller)).toBe(3);
  EuiUtils.scrollToPage(scroller, 5);
  expect(scroller.scrollX).toBe(1800);
  EuiUtils.scrollTurnPage(scroller, true);
  EuiUtils.scrollToPage(scroller, -1);
  expect([scroller.scrollX, EuiUtils.getScrollPage(scroller)]).toEqual([1200, 2]);
});

test('other items keep the place on request, and never change the array they came from', () => {
  const { scroller, list } = shown(40);
  const source = items(30);
  scroller.scrollY = 500;
  EuiUtils.listReplaceAll(list, source);
  pass(1);
  expect(scroller.scrollY).toBe(500);
  EuiUtils.setList(list, source);
  pass(1);
  expect(scroller.scrollY).toBe(0);
  EuiUtils.setListDelay(list, []);
  expect([list.rows.length, source.length]).toEqual([0, 30]);
});

test('rows come in with a movement once, and not after the player scrolled', () => {
  const { scroller, list } = shown(0);
  const [one, two, three] = items(3);
  EuiUtils.setListPlayRun(list, [one!, two!]);
  expect([one, one, three].map((item) => EuiUtils.isPlayZoomIn(list, item!))).toEqual([true, false, false]);
  scroller.raise('scroll');
  expect(EuiUtils.isPlayZoomIn(list, two!)).toBe(false);
});

test('a group is as long as the rows in it, with the edge of the next one', () => {
  const group = new Group();
  const list = group.add(new List());
  list.arrange = row({ gap: 6 });
  EuiUtils.adjustLineLayoutListWidthHeight(list, 10, { maxCount: 4.25, type: 1, wdith: 100 });
  expect(group.width).toBe(449);
  EuiUtils.tileLayout(list, 10, 0, 0, 4);
  EuiUtils.adjustTileLayoutListWidthHeight(list, 3, { wdith: 100, height: 80 });
  expect([group.width, group.height]).toEqual([320, 80]);
});

test('a window that opens takes the keyboard away', () => {
  const input = stage.add(new TextInput());
  EuiUtils.blurTextInput(input);
  input.focus();
  Vmgr.raise('open', null);
  expect(input.focused).toBe(false);
});
