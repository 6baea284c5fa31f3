/*
 * Drives the smelting pane and the material picker by taps in a played game, and compares what is
 * shown, told or handed to the callback. `settle` is awaited between taps and checks, so that the
 * views have caught up before they are read.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { SampleSmeltView } from '../../gallery/pieces/SampleSmeltView';
import { MaterialPickView } from '../../hero/pick/MaterialPickView';
import { HeroModel } from '../../hero/HeroModel';

test('a rarity chooses all its pieces, a tap one; what they melt down to is shown with what their levels have cost', async () => {
  const game = await play({});
  await game.open(SampleSmeltView);
  const back = () => game.part('back').rows.items.map(({ ItemNo, Num }: any) => [ItemNo, Num]);
  expect([game.part('btnSmelt').enabled, back()]).toEqual([false, []]);
  game.row('rarities', 1).tap();
  await game.settle();
  expect(back()).toEqual([[10111, 300]]);
  // The whole rarity is chosen, so a second tap drops all of it, and the tap on the list then
  // chooses one piece alone.
  game.row('rarities', 1).tap();
  game.row('list', 0).tap();
  await game.settle();
  // The piece itself gives 30 and its levels 4 + 8 + 12 = 24 of the same item, merged into one
  // entry of 54; cash stays an entry of its own.
  expect(back()).toEqual([[10111, 30 + 4 + 8 + 12], ['cash', 12000]]);
  game.tap('btnSmelt');
  await game.settle();
  new Seen(game.part('grpBtns').at(1)).tap();
  await game.settle();
  expect([game.told, game.part('btnSmelt').enabled]).toEqual([['熔炼了1件'], false]);
});

test('who picks material is held to the number; closing without a choice says no', async () => {
  const game = await play({});
  const { heroes } = HeroModel.ins();
  const heard: unknown[] = [];
  const open = (needed: number) =>
    game.open(MaterialPickView, heroes, heroes.slice(0, 1), needed, (isSaved, chosen) => heard.push([isSaved, chosen.map(({ Id }) => Id)]));
  heroes[3]!.LockType = 1;
  await open(2);
  // Row 3 is locked and refused, row 1 fills the second place beside the hero chosen at the start,
  // and row 2 is one too many.
  for (const at of [3, 1, 2]) game.row('list', at).tap();
  await game.settle();
  expect([game.text('labCount'), game.told]).toEqual(['已选择：2/2', ['英雄已被锁定，无法被选中', '所选材料已经足够']]);
  game.tap('btnPutIn');
  await game.settle();
  await open(1);
  game.row('list', 2).tap();
  game.tap('btnClose');
  await game.settle();
  // Closing passes false together with the choice of that moment: with one needed, hero 2 has
  // replaced hero 0.
  expect(heard).toEqual([[true, [heroes[0]!.Id, heroes[1]!.Id]], [false, [heroes[2]!.Id]]]);
});

test('who has no material is led to where it comes from, and has chosen nobody', async () => {
  const game = await play({}), heard: unknown[] = [];
  await game.open(MaterialPickView, [], [], 1, (isSaved) => heard.push(isSaved));
  game.tap('btnPutIn');
  await game.settle();
  expect([game.front, heard]).toEqual(['HeroUpRareGetWayView', [false]]);
});
