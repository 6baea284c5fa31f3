/*
 * Puts a small subclass of DayCell into a list with five days of different status, then checks the
 * words, the countdown and what a tap leads to. The subclass writes its claims and make-ups into
 * one array instead of calling a controller, so the end of the test can read what happened and in
 * which order.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { List, stage } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { Vmgr } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { price } from '../../ui/cost/price';
import { DayCell } from './DayCell';

test('a tap claims a day that has come, asks the price of a missed one, and only the next one counts down', async () => {
  const game = await play({ role: { numbers: { RealYuanBao: 50 } } }), done: string[] = [];
  class Cell extends DayCell {
    protected reward = () => PropItemInfo.createVirtualdItem('cash', 100);
    /**
     * The role owns 50: day 1 can just be paid, day 2 is one short.
     */
    protected price = () => price('realyuanbao', this.data.day_no === 1 ? 50 : 51);
    protected claim = () => void done.push(`claim ${this.data.day_no}`);
    protected makeUp = () => void done.push(`make up ${this.data.day_no}`);
  }
  const list = stage.add(new List());
  list.rowClass = Cell;
  list.rows.replaceAll([-1, -1, 1, 0, 0].map((status, i) => ({ day_no: i + 1, status })));
  await game.settle();
  const cells = Array.from({ length: 5 }, (_, i) => list.at(i) as Cell);
  // Day 4 has no words but a clock; day 5 has neither, so its entry is false.
  expect(cells.map(({ ui }) => ui.labState.text || (ui.labTime.visible && ui.labTime.text)))
    .toEqual([Lang.SEVEN_GIFT_CBS, Lang.SEVEN_GIFT_CBS, Lang.CANRECEIVE, expect.stringMatching(/^1[12]:\d\d:\d\d$/), false]);
  // Day 2 comes last because its failed payment leaves ItemGetWayView in front.
  for (const i of [2, 3, 0, 1]) {
    new Seen(cells[i]!).tap();
    await game.settle();
    if (game.front !== 'ConfirmBuyUseMonWin1') continue;
    Vmgr.getView('ConfirmBuyUseMonWin1')!.btns[1]!.raise('tap');
    await game.settle();
  }
  expect([done, game.told, game.front]).toEqual([['claim 3', 'make up 1'], [Lang.SIGNDAY_SIGN_TIP], 'ItemGetWayView']);
});
