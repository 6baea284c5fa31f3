/*
 * Plays rewards through a whole game: they enter by `RewardModel` or as messages pushed by the
 * player's side, and the tests read the rows of the open `RewardView` or what the model announces.
 * Time moves only as the tests pass it, so a list can be caught half filled. A tap beside the
 * window stands for the player's wish to go on: it first completes the list, then closes the
 * window.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { frames, touches } from '../../engine';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardModel } from './RewardModel';
import { RewardView } from './RewardView';

let game: Game;

beforeEach(async () => {
  game = await play();
});

const SWORD = 30001;
const BETTER = 30011;

/**
 * Item numbers repeat after ten, but every count is different, so the counts alone tell whether an
 * entry was lost. Entries of one call stay separate rows even when their items are equal.
 */
const entries = (count: number) => Array.from({ length: count }, (_, i) => ({ tagtype: 'item', no: 10001 + (i % 10), count: i + 1 }));

/**
 * The corner of the stage, away from the window's content.
 */
function tapBeside() {
  touches.down(0, 20, 20);
  touches.up(0, 20, 20);
}

test.each([1, 5, 30])('%i rewards are all seen, at once when the player is in a hurry', async (count) => {
  const counts = () => RewardView.ins()!.ui.list.rows.items.map((one) => one.Num).sort((a, b) => a! - b!);
  const all = entries(count).map((one) => one.count);
  RewardModel.ins().showRewardInfo(entries(count));
  await game.settle();
  await game.pass(3000);
  expect(counts()).toEqual(all);
  tapBeside();
  expect(RewardView.ins()).toBeUndefined();
  if (count === 1) return;
  RewardModel.ins().showRewardInfo(entries(count));
  // Five frames are 80 ms, too short for all rows to have come in. The first tap must then fill
  // the list without closing it; the second closes. A single reward has no such half-way state,
  // hence the return above.
  for (let i = 0; i < 5; i++) frames.frame(16);
  expect(counts().length).toBeLessThan(count);
  tapBeside();
  expect(counts()).toEqual(all);
  tapBeside();
  expect(RewardView.ins()).toBeUndefined();
});

// Frames of 2500 ms make just three steps in the 6 s, so the list must also cope with many rows
// falling due in one frame. A `scrollY` of 0 means it came back to the top.
test.each([16, 2500])('with a frame each %i ms the list ends at the best rewards', async (ms) => {
  RewardModel.ins().showRewardInfo(entries(30));
  await game.settle();
  for (let t = 0; t < 6000; t += ms) frames.frame(ms);
  const { list } = RewardView.ins()!.ui;
  expect([list.rows.length, list.scrollY]).toEqual([30, 0]);
});

test('payouts of one moment are all seen, equal things as one sum: what comes while others are shown follows in one window', async () => {
  const { player } = game.world, counts = () => RewardView.ins()?.ui.list.rows.items.map((one) => one.Num);
  // Each count goes out as a message of its own, and the item number follows from the count, so
  // equal counts are equal things.
  const pay = (...all: number[]) => {
    for (const count of all) player.push(24, { show_type: 1, rinfo: [{ tagtype: 'item', no: 10000 + count, count }] });
  };
  const seen = [];
  pay(3, 4, 4);
  for (let i = 0; i < 3; i++) {
    await game.settle();
    // Paid while the first window is open. Round one shows 3 and 4 + 4 = 8, round two shows 5 and
    // 6 together, and round three finds no window.
    if (!i) pay(5, 6);
    await game.pass(3000);
    seen.push(counts()?.sort());
    tapBeside();
  }
  expect(seen).toEqual([[3, 8], [5, 6], undefined]);
});

test('a hero whom this client does not know holds nobody up', async () => {
  // The unknown hero is marked as new, yet the reward window must come to the front and keep a row
  // for it: 1 + 2 = 3.
  RewardModel.ins().showRewardInfo([{ tagtype: 'hero', no: 99999, count: 1, is_new: 1 }, ...entries(2)]);
  await game.settle();
  await game.pass(3000);
  expect([game.front, RewardView.ins()!.ui.list.rows.length]).toEqual(['RewardView', 3]);
  tapBeside();
  expect(RewardView.ins()).toBeUndefined();
});

test('a way to show rewards that only a feature knows is announced to it', () => {
  const model = RewardModel.ins();
  const heard: unknown[] = [];
  MessageCenter.ins().addListener(model.postRewardShow, (value) => heard.push(value), heard);
  // 7 has no entry in `rewardShows`, so the model posts the rewards instead of opening a window.
  // The empty list after it must post nothing.
  model.showRewardInfo(entries(1), 7);
  model.showRewardInfo([]);
  expect(heard).toEqual([{ show_type: 7, rewardList: [expect.objectContaining({ ItemNo: 10001 })] }]);
  expect([model.rewardList, RewardView.ins()]).toEqual([[], undefined]);
});

test('the results of a battle are sorted by what matters', () => {
  const info = (PropType: string, ItemNo = 0) => Object.assign(new PropItemInfo(), { PropType, ItemNo });
  const infos = [info('cash'), info('hero'), info('exp'), info('item', SWORD), info('item', BETTER)];
  // Taken off the model and handed to `sort`, which calls it without `this`, so the comparison
  // must not rely on the model.
  const { sortFReward } = RewardModel.ins();
  expect(infos.sort(sortFReward).map((one) => one.ItemNo || one.PropType)).toEqual(['exp', 'cash', BETTER, SWORD, 'hero']);
});
