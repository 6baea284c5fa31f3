/*
 * Feeds server replies straight into the spirit model and checks the state it derives: pits and
 * their red points, the spirits owned before and after a draw, and the summed attributes of the
 * atlas. One test goes through the controller instead and counts the messages sent.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { SpiritCtrl } from './SpiritCtrl';
import { SpiritModel } from './SpiritModel';

const EGG = 110011;

test('the server lists the open pits; all others are locked, but for those of a privilege', async () => {
  const game = await play({ bag: { items: [{ Id: 1, ItemNo: EGG, Amount: 1 }], lastId: 1 }, privileges: { 7: { count: 1, end: 4e9 } } });
  const model = SpiritModel.ins();
  const pits = model.postHatch({ pit_info: [2, 5].map((pos) => ({ pos, item_no: EGG, lefttime: 900, is_first: 1 })) });
  const state = () => pits.map(({ State }) => State);
  expect(state().slice(0, 5)).toEqual([1, 3, 1, 1, 3]);
  expect(pits[1]).toMatchObject({ ItemNo: EGG, Time: 900, IsFirst: true, sameLefeTime: false });
  // Pits 2 and 5 both end at 900. The model walks them in order, so only the later one is marked
  // as sharing its time.
  expect(pits[4]!.sameLefeTime).toBe(true);
  await game.pass(200);
  // Only pits in the server's list can get a red point: pit 2 has one because the bag holds an
  // egg, pit 1 is not listed.
  expect([model.getRedPoint(1, 2), model.getRedPoint(1, 1), model.getRedPoint()]).toEqual([true, false, true]);
});

test('what the first view after a login tells was there before any draw', async () => {
  await play({});
  const model = SpiritModel.ins();
  // The first reply sets `have` too, here to nothing; the second changes only `newHave`.
  model.postLottery({});
  model.postLottery({ obtain_elf: [110001] });
  expect([model.have, model.newHave]).toEqual([[], [110001]]);
  model.settleHave();
  expect(model.have).toEqual([110001]);
  // A draw whose view has not come yet.
  model.have.push(110002);
  // `newHave` was emptied by the first settling, so this one keeps the pushed number instead of
  // overwriting it.
  model.settleHave();
  expect(model.have).toEqual([110001, 110002]);
});

test('a series of eggs asks for the pits once, after its last answer, also when some are refused', async () => {
  const game = await play({});
  // Pits may have been asked for before the series, so only the difference counts.
  const ctrl = SpiritCtrl.ins(), asked = () => game.sent(1504).length, before = asked();
  SpiritModel.ins().oneCnt = 3;
  for (const pos of [1, 2, 3]) ctrl.sendHatchOneMsg(pos, 5);
  await game.settle();
  expect([game.sent(1503).length, asked() - before]).toEqual([3, 1]);
});

test('cards and fetters add up; what can be activated comes first', async () => {
  await play({});
  // No atlas entry has this `subKind`, so the card is skipped and adds nothing.
  const model = SpiritModel.ins(), unknown = { subKind: 5, actStar: 1, topStar: 1 };
  const [first] = model.postAtlasUI({ cards: [{ subKind: 1101, actStar: 1, topStar: 3 }, unknown] });
  const { MaxHp = 0 } = model.actAttr;
  // A top star of 3 above the active 1 makes the entry red and lifts its `Sort` by 10000.
  expect([first!.Star, first!.IsRed, first!.Sort > 10000, MaxHp]).toEqual([1, true, true, 120]);
  model.postFetterActive({ fetter: { id: 1 } });
  // The fetter adds 500 to the card's 120.
  expect(model.actAttr.MaxHp).toBe(620);
  // A reply without cards builds a fresh list, with stars back at -1, but returns before the sum
  // is reset, so 620 stays.
  expect(model.postAtlasUI({})[0]!.Star).toBe(-1);
  expect(model.actAttr.MaxHp).toBe(620);
});
