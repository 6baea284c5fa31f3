/*
 * Tests the kit itself on a small window made up here: tapping, reading, scrolling to a row and
 * looking up sent messages. A second test opens and closes a real window many times and compares
 * counters and heap size before and after.
 */
import { getHeapStatistics, setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { BagModel } from '../../src/bag/BagModel';
import { frames, type Group, type Parts, stage, type Visual } from '../../src/engine';
import { MessageCenter } from '../../src/framework/event/MessageCenter';
import { TimerMgr } from '../../src/framework/event/TimerMgr';
import { BaseItemRender } from '../../src/framework/view/BaseItemRender';
import { BaseWin } from '../../src/framework/view/BaseWin';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { viewCode } from '../../src/framework/view/ViewCode';
import { Vclose, Vopen } from '../../src/framework/view/ViewMgr';
import type { WindowName } from '../../src/framework/view/windows';
import { play } from './play';

const rowSkin = {
  self: { is: 'Self', width: 300, height: 100 },
  lblName: { is: 'Label' },
  btnPick: { is: 'Button', x: 150, width: 100, height: 80 },
} satisfies Parts;

/**
 * Each row shows its string, so the text of a row tells which index was really drawn.
 */
class NameItem extends BaseItemRender<string, typeof rowSkin> {
  static override skin: object = rowSkin;
  override dataChanged() {
    this.ui.lblName.text = this.data;
  }
}

/**
 * The plate comes after btnUnder and covers the same place from y 200 on, which is what makes a
 * tap on that button fail below.
 */
const skin = {
  lblDay: { is: 'Label', text: 'Day ?' },
  btnAsk: { is: 'Button', y: 100, label: 'Ask' },
  btnUnder: { is: 'Button', y: 200 },
  plate: { is: 'Plate', y: 200, width: 300, height: 100 },
  scroller: { is: 'Scroller', y: 400, width: 300, height: 200, parts: { list: { is: 'List' } } },
} satisfies Parts;

/** Asks the server for the day when its button is tapped. */
class DayView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  override initUI() {
    super.initUI();
    this.ui.list.rowClass = NameItem;
    this.ui.list.rows.replaceAll(Array.from({ length: 50 }, (_, i) => `row ${i}`));
    this.addTouchEvent(this.ui.btnAsk, () => {
      // The label changes only when the answer arrives, so a test has to settle between the tap
      // and the reading.
      MainSocket.ins.sendMsg(411, undefined, ({ engine_day }) => (this.ui.lblDay.text = `Day ${engine_day}`));
    });
    this.addTouchList(this.ui.list, ({ item }) => (this.ui.lblDay.text = item));
  }
}
// Runs when the module loads, before any test opens the window by this name.
viewCode.add('/src/day/DayView.ts', () => Promise.resolve({ DayView }));

test('a test opens a window, taps, reads, and sees what was sent', async () => {
  const game = await play();
  await game.open('DayView' as WindowName);
  expect([game.front, game.text('lblDay')]).toEqual(['DayView', 'Day ?']);
  game.tap('btnAsk');
  await game.settle();
  expect([game.text('lblDay'), game.sent(411).length]).toEqual(['Day 1', 1]);
  // Rows are 100 high and the scroller 200, so row 40 starts at 4000, far outside the visible
  // part, and has to be brought into view first.
  game.row('list', 40).tap('lblName');
  expect([game.text('lblDay'), game.row('list', 2).text()]).toEqual(['row 40', 'row 2']);
  expect(() => game.tap('btnUnder')).toThrow('btnUnder lies under plate');
  expect(() => game.tap('btnNone')).toThrow('btnNone');
});

test('a heavy window opened two hundred times leaves nothing behind', async () => {
  const game = await play();
  await game.open('BagView');
  const settle = async () => {
    for (let i = 0; i < 30; i++) frames.frame(16);
    // Frames alone do not let promises go on; this gives them a turn of the event loop.
    await new Promise(setImmediate);
  };
  const cycle = async (times: number) => {
    for (let i = 0; i < times; i++) {
      Vopen('BagView');
      await settle();
      Vclose('BagView');
      await settle();
    }
  };
  // Counts the part itself and everything below it: a group with two leaves gives 3.
  const parts = (group: Visual): number => ((group as Group).$children ?? []).reduce((sum, part) => sum + parts(part), 1);
  const load = () => [TimerMgr.ins().count, frames.load, MessageCenter.ins().size, BagModel.ins()['events'].size, parts(stage)];
  // The flag affects only contexts created after it, which is why gc is fetched from a new one.
  setFlagsFromString('--expose-gc');
  const megabytes = () => {
    runInNewContext('gc')();
    return getHeapStatistics().used_heap_size / 1e6;
  };
  // The first cycles may fill caches that stay, so the baseline is taken after them.
  await cycle(20);
  const before = load();
  const from = megabytes();
  await cycle(200);
  expect(load()).toEqual(before);
  // Five megabytes over 200 cycles allow about 25 kilobytes for each, room for noise but not for a
  // window that is kept.
  expect(megabytes() - from).toBeLessThan(5);
});
