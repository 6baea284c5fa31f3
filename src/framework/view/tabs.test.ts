/*
 * Checks the scrolling tab bar and the stack of panes, with time and fingers played by hand:
 * `frames.frame` moves the clock and `touches` feeds the pointer. `bar` builds a settled bar from
 * one text, `drag` pulls it and returns where it comes to rest, and `settle` lets frames pass
 * between an action and its check. The tests of panes read a log of calls rather than positions.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { frames, Group, host, type Parts, resetEngine, stage, touches, trouble, Tween } from '../../engine';
import { BaseTabPane } from './BaseTabPane';
import { ScrollTabBar } from './ScrollTabBar';
import { TabPaneStack } from './TabPaneStack';
import { viewCode } from './ViewCode';
import { viewHooks } from './viewHooks';

/**
 * A tab is 84 wide, yet takes up 90 in the bar: 3 stay free on either side, so tab 1 stands at 90
 * + 3 = 93.
 */
const tabSkin = { self: { is: 'Self', width: 84, height: 64 }, label: { is: 'Label' } } satisfies Parts;
const arrowSkin = { self: { is: 'Self', width: 30, height: 40 } } satisfies Parts;

beforeEach(() => resetEngine());

/**
 * By default 20 frames of 16 ms, which is 320 ms of engine time, with no wait on the real clock.
 */
const settle = (count = 20) => {
  for (let i = 0; i < count; i++) frames.frame(16);
};

/**
 * 360 shows four tabs of 90 at once; ten tabs are 900 wide and scroll by 540 at most.
 */
function bar(texts: string, selected = -1) {
  const tabs = stage.add(new ScrollTabBar<string>());
  tabs.itemSkin = tabSkin;
  tabs.pageBtnSkin = arrowSkin;
  tabs.maxWidth = 360;
  tabs.height = 64;
  tabs.data = texts;
  if (selected >= 0) tabs.selectedIndex = selected;
  settle();
  return tabs;
}

function drag(tabs: ScrollTabBar, by: number) {
  touches.down(0, 340, 30);
  // These first 10 begin the drag and do not count as scrolling: with them 1.4 tabs would be 126 +
  // 10 = 136, past the middle at 135, and the bar would rest on 180 instead of 90.
  touches.move(0, 330, 30);
  for (let i = 1; i <= 10; i++) {
    touches.move(0, 340 - 10 - (by * i) / 10, 30);
    settle(1);
  }
  // The finger rests before it lifts, so that the place decides and not the speed.
  settle(20);
  touches.up(0, 340 - 10 - by, 30);
  settle(30);
  return tabs.scrollX;
}

test('a hidden tab leaves no gap, and hiding it again changes nothing', () => {
  const tabs = bar('a|b|c');
  expect([tabs.length, tabs.itemWidth, tabs.width]).toEqual([3, 90, 270]);
  tabs.setItemShow(1, false);
  settle();
  expect([tabs.getItemAt(2)!.x, tabs.getItemAt(1)!.visible, tabs.width]).toEqual([93, false, 180]);
  const resize = vi.fn();
  tabs.tabBar.on('contentResize', resize);
  tabs.setItemShow(1, false);
  settle();
  expect(resize).not.toHaveBeenCalled();
  tabs.setItemShow(1, true);
  settle();
  expect([tabs.getItemAt(1)!.x, tabs.getItemAt(2)!.x]).toEqual([93, 183]);
});

test('a drag comes to rest on a whole tab', () => {
  const tabs = bar('a|b|c|d|e|f|g|h|i|j');
  expect(drag(tabs, 1.6 * 90)).toBe(180);
  tabs.scrollX = 0;
  expect(drag(tabs, 1.4 * 90)).toBe(90);
});

test('arrows lead to what lies outside, and a tab that is selected comes into sight', () => {
  const tabs = bar('a|b|c|d|e|f|g|h|i|j');
  expect([tabs.btnLeft, tabs.btnRight!.visible, tabs.indexLeft, tabs.indexRight]).toEqual([null, true, 0, 4]);
  tabs.btnRight!.raise('tap');
  settle();
  expect([tabs.scrollX, tabs.btnLeft!.visible, tabs.indexLeft]).toEqual([360, true, 4]);
  tabs.selectedIndex = 9;
  settle();
  expect([tabs.scrollX, tabs.btnRight!.visible]).toEqual([540, false]);
  // Tab 7 begins at 630, but the scroll ends at 540, and 540 / 90 = 6 is the first tab in sight.
  const opened = bar('a|b|c|d|e|f|g|h|i|j', 7);
  expect([opened.scrollX, opened.indexLeft]).toEqual([540, 6]);
});

test('only exactly false refuses a tab', () => {
  const tabs = bar('a|b|c');
  const tap = (index: number) => {
    touches.down(0, index * 90 + 40, 30);
    touches.up(0, index * 90 + 40, 30);
    return tabs.selectedIndex;
  };
  // 0 is falsy too, so a plain truth test would refuse tab 2 as well.
  tabs.setCallback((index) => (index === 1 ? false : 0), {});
  expect([tap(1), tap(2)]).toEqual([0, 2]);
});

test('a pane is made once, and hears of each time that it is shown', () => {
  const log: string[] = [];
  class Pane extends BaseTabPane {
    constructor(readonly title: string) {
      super();
      log.push(`new ${title}`);
    }
    override onAdded(extra = '') {
      log.push(`${this.title}+${extra}`);
    }
    override onRemoved() {
      super.onRemoved();
      log.push(`${this.title}-`);
    }
  }
  const panes = new TabPaneStack();
  const group = stage.add(new Group());
  panes.setTabParent(group);
  panes.addTabPane(Pane, 'a');
  panes.addTabPane(Pane, ['b']);
  panes.showTabView(0, 'x');
  panes.showTabView(1);
  panes.showTabView(0);
  // There is no pane 5: the index moves on, but pane a stays in the group, so the log gets no last
  // 'a-' and the count is 1.
  panes.showTabView(5);
  expect(log).toEqual(['new a', 'a+x', 'new b', 'a-', 'b+', 'b-', 'a+']);
  expect([panes.getTabPaneIndex(), panes.getCurPanel(), group.count]).toEqual([5, undefined, 1]);
});

test('what a pane begins to move when it is left comes to an end', () => {
  class Pane extends BaseTabPane {
    private readonly hand = this.add(new Group());
    override onRemoved() {
      super.onRemoved();
      // A loop has no end of its own, so the load falls back only if the tween is ended after
      // `onRemoved` has run.
      Tween.of(this.hand, { loop: true }).to({ y: 9 }, 100);
    }
  }
  const panes = new TabPaneStack(), { load } = frames;
  panes.setTabParent(stage.add(new Group()));
  panes.addTabPane(Pane);
  panes.showTabView(0);
  panes.removeAllTabView();
  expect(frames.load).toBe(load);
});

test('a pane whose code cannot be had is told; that of an old version asks for a new start', async () => {
  vi.spyOn(trouble, 'report').mockImplementation(() => {});
  vi.spyOn(viewCode, 'knows').mockReturnValue(true);
  vi.spyOn(viewCode, 'load').mockRejectedValue(new TypeError('gone'));
  // The first failed load is told as trouble, the second, with an outdated client, as a call to
  // start anew.
  vi.spyOn(host, 'isOutdated').mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  const told: string[] = [];
  viewHooks.toast = () => told.push('trouble');
  viewHooks.outdated = () => told.push('start anew');
  const panes = new TabPaneStack();
  panes.setTabParent(stage.add(new Group()));
  panes.addTabPane('AwayPane');
  for (let i = 0; i < 2; i++) panes.showTabView(0);
  await vi.waitFor(() => expect(told).toEqual(['trouble', 'start anew']));
});
