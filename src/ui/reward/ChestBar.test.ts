/*
 * Shows three chests at 75 points, one taken, one ready and one still closed, and taps the last
 * two to see which of them calls `take` and which opens a window.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { stage } from '../../engine';
import { ChestBar } from './ChestBar';

test('a ready chest is taken, and another shows what it holds', async () => {
  const game = await play();
  const bar = Object.assign(stage.add(new ChestBar()), { y: 300 });
  const taken: number[] = [];
  const chests = [{ at: 20, rewId: 1, isTaken: true }, { at: 50, rewId: 1 }, { at: 100, rewId: 1 }];
  bar.show(75, chests, ({ at }) => taken.push(at));
  await game.settle();
  // 75 is halfway from 50 to 100, and each chest has a third of the bar: 2.5 / 3 is 83.3 percent.
  expect(bar.ui.bar.value).toBeCloseTo(250 / 3);
  const boxes = [1, 2, 3].map((i) => new Seen(bar.at(i)!));
  expect(boxes.map((box) => box.shows('imgRed'))).toEqual([false, true, false]);
  boxes[1]!.tap();
  await game.settle();
  expect([taken, game.front]).toEqual([[50], 'AirShipView']);
  boxes[2]!.tap();
  // 75 points don't reach 100, so nothing more is taken.
  await game.settle();
  expect([taken, game.front]).toEqual([[50], 'ChestTipView']);
});
