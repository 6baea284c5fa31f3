/*
 * Plays the hatching of eggs from the player's side, by taps and waits, and checks the window in
 * front, the messages, the bag and the server's pits. A test makes its own world with `play`,
 * opens the main window of the spirits and works on from there. Whatever a tap sets off is over
 * only after `settle`, so the helpers wait for it. `told` gathers messages, and `splice(0)`
 * empties it, so that the next check sees just the new ones.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose } from '../../framework/view/ViewMgr';
import { RewardView } from '../../ui/reward/RewardView';

const [EGG, EPIC_EGG, LEGENDARY_EGG, ESSENCE] = [110011, 110012, 110013, 110026];

/**
 * Numbers the stacks from 1 on and gives the last number as `lastId`. Object keys come back as
 * text, hence `Number(no)`.
 */
const owning = (amounts: Record<number, number>) => {
  const items = Object.entries(amounts).map(([no, Amount], i) => ({ Id: i + 1, ItemNo: Number(no), Amount }));
  return { items, lastId: items.length };
};
const pits = (game: Game) => [0, 1, 2, 3, 4, 5].map((i) => game.row('list', i).text('label'));
/**
 * Adds up the stacks, as one item may lie in several.
 */
const amountOf = ({ world }: Game, no: number) => world.state.bag.items.reduce((sum, one) => sum + (one.ItemNo === no ? one.Amount : 0), 0);

async function tap(game: Game, part: string) {
  game.tap(part);
  await game.settle();
}
/**
 * Takes the pit as the server counts it, from 1 on; rows count from 0, so pit 3 is row 2.
 */
async function tapPit(game: Game, no: number) {
  game.row('list', no - 1).tap();
  await game.settle();
}

test('an egg lies in a pit, counts down and bursts, and the new spirit presents itself', async () => {
  const game = await play({ bag: owning({ [EPIC_EGG]: 1 }) });
  await game.open('SpiritMainView');
  expect(pits(game)).toEqual(['放入灵宠蛋', '放入灵宠蛋', '树屋10级解锁', '树屋20级解锁', '孵化特权', '孵化特权']);
  await tapPit(game, 3);
  expect([game.told.splice(0), game.front]).toEqual([['树屋|C=0xf0282d&T=10级|解锁'], 'SpiritMainView']);
  await tapPit(game, 2);
  await tap(game, 'btnHatch');
  expect(game.told.splice(0)).toEqual(['请选择需要孵化的灵宠蛋']);
  // The choosing window is in front now, so this `list` holds the eggs and no longer the pits.
  game.row('list', 0).tap();
  await tap(game, 'btnHatch');
  expect([game.front, amountOf(game, EPIC_EGG)]).toEqual(['SpiritMainView', 0]);
  expect(pits(game)[1]).toMatch(/^00:00:5\d$/);
  await tapPit(game, 2);
  expect(game.told.splice(0)).toEqual(['灵宠蛋正在孵化中，请耐心等待']);
  // The label showed less than a minute, so 61 seconds outlast the countdown.
  await game.pass(61_000);
  expect(pits(game)[1]).toBe('可以破壳');
  await tapPit(game, 2);
  // The egg is used up, so besides the essence only the new spirit can be left in the bag.
  const born = game.world.state.bag.items.find(({ ItemNo }) => ItemNo !== ESSENCE)!;
  expect([game.front, game.text('labExtra'), amountOf(game, ESSENCE)]).toEqual(['HatchRewView', 'x5', 5]);
  expect(game.part('draw').data).toBe(born.ItemNo);
});

test('at one press the best eggs fill all free pits, and all that are done present themselves one by one', async () => {
  const game = await play({ bag: owning({ [EGG]: 5, [LEGENDARY_EGG]: 1 }), tree: { grade: 10 } });
  await game.open('SpiritMainView');
  const isRed = () => game.row('list', 0).shows('imgRed'), before = isRed();
  await tap(game, 'btnOneKey');
  // Grade 10 opens the third pit. The legendary egg goes first, and two of the five plain ones
  // fill the rest.
  expect(game.world.state.hatch.pits).toMatchObject({ 1: { egg: LEGENDARY_EGG }, 2: { egg: EGG }, 3: { egg: EGG } });
  expect([before, isRed()]).toEqual([true, false]);
  await tap(game, 'btnOneKey');
  expect(game.told.splice(0)).toEqual(['孵化蓓蕾数量不足']);
  // Long enough for the two plain eggs, but not for the legendary one, which therefore stays in
  // pit 1 at the end.
  await game.pass(31_000);
  await tap(game, 'btnAll');
  // Two windows, one for each spirit; closing the first brings the second, and after that the main
  // window is in front again.
  for (const expected of ['HatchRewView', 'HatchRewView', 'SpiritMainView']) {
    expect(game.front).toBe(expected);
    Vclose('HatchRewView');
    await game.settle();
  }
  expect(Object.keys(game.world.state.hatch.pits)).toEqual(['1']);
});

test('an egg is opened only when the spirit out of the last one has been seen; after a refusal at once', async () => {
  const game = await play({ hatch: { pits: { 1: { egg: EGG, done: 0 }, 2: { egg: EGG, done: 0 } } } });
  await game.open('SpiritMainView');
  const tapBoth = () => [0, 1].forEach((pit) => game.row('list', pit).tap());
  // The first tap covers the window at once, before any answer, so the second one throws. The
  // request of the first is out all the same and empties pit 1.
  expect(tapBoth).toThrow();
  await game.settle();
  expect([game.front, pits(game).slice(0, 2)]).toEqual(['HatchRewView', ['放入灵宠蛋', '可以破壳']]);
  Vclose('HatchRewView');
  await game.settle();
  // The refusal must take the cover away again, or the tap after it could not reach the pit.
  game.world.player.visit!.troubles.set(1513, 'no');
  await tapPit(game, 2);
  expect(game.front).toBe('SpiritMainView');
  await tapPit(game, 2);
  expect(game.front).toBe('HatchRewView');
});

test('a refused egg stays in the bag; pits outlast a lost line and a restart, and one that ended meanwhile can be opened', async () => {
  const game = await play({ bag: owning({ [EGG]: 2 }) });
  await game.open('SpiritMainView');
  const lay = async () => {
    await tapPit(game, 1);
    game.row('list', 0).tap();
    await tap(game, 'btnHatch');
  };
  game.world.player.visit!.troubles.set(1503, 'no');
  await lay();
  expect([game.front, amountOf(game, EGG)]).toEqual(['HatchChooseView', 2]);
  Vclose('HatchChooseView');
  await lay();
  game.world.restart();
  // Time enough both to connect again and for the egg to be done.
  await game.pass(40_000);
  expect([MainSocket.ins.isConnected, amountOf(game, EGG)]).toEqual([true, 1]);
  await game.open('SpiritMainView');
  expect(pits(game)[0]).toBe('可以破壳');
  await tapPit(game, 1);
  expect(game.front).toBe('HatchRewView');
});

test('five eggs become a better one, and which eggs may be hatched at one press is kept', async () => {
  const game = await play({ bag: owning({ [EGG]: 12 }) });
  await game.open('SpiritMainView');
  await tap(game, 'btnMerge');
  game.tap('maxBtn');
  // The eggs change before the answer comes. A tap meanwhile merges nothing more.
  game.world.player.visit!.troubles.set(1514, 100);
  game.tap('btnMerge');
  await tap(game, 'btnMerge');
  // Five eggs make one, so 12 give two better ones for 10 and leave 2.
  expect([game.front, amountOf(game, EGG), amountOf(game, EPIC_EGG)]).toEqual(['RewardView', 2, 2]);
  expect(RewardView.ins()!.ui.list.rows.items.map(({ Num }) => Num)).toEqual([2]);
  for (const window of ['RewardView', 'HatchMergeView'] as const) Vclose(window);
  await game.settle();
  await tap(game, 'btnSet');
  // These taps leave no rarity checked, and such a choice is not saved. One more tap on `check3`
  // makes it valid.
  for (const check of ['check1', 'check2', 'check3']) game.tap(check);
  await tap(game, 'btnSave');
  expect(game.told.splice(0)).toEqual(['至少勾选一种品质的灵宠蛋']);
  game.tap('check3');
  await tap(game, 'btnSave');
  await tap(game, 'btnOneKey');
  // Only rarity 6 is kept, and the bag holds just eggs of lower ones, so the press finds none.
  expect([game.told, game.world.state.hatch.oneKey]).toEqual([['灵宠蛋数量不足'], [6]]);
});
