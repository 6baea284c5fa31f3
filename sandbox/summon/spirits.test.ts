/*
 * Tests how spirits gain stars (1499), are released (1501 and 2526) and are reset (2050), by what
 * the bag holds afterwards. Each test starts from the same four stacks, sends messages through
 * `ask`, and compares `owned`, which reads id, item and amount anew at each call.
 */
import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const CLOUD = 110001, ESSENCE = 110026;

/** Two loose clouds, one on the tree, and one with three stars. */
async function begin() {
  const items = [
    { Id: 1, ItemNo: CLOUD, Amount: 2 }, { Id: 2, ItemNo: CLOUD, Amount: 1, IsWarElf: 2, Pos: 1 },
    { Id: 3, ItemNo: 110201, Amount: 1 }, { Id: 4, ItemNo: ESSENCE, Amount: 15 },
  ];
  // `lastId` matches the highest id above, so the next new stack gets id 5.
  const world = await sandbox({ state: { bag: { items, lastId: 4 } } }), line = enter(world);
  const ask = (id: number, body: object) => {
    let answer: unknown;
    line.sendMsg(id as 1499, body as never, (reply) => (answer = reply), (code) => (answer = code));
    pass(100);
    return answer;
  };
  const owned = () => world.player.state.bag.items.map(({ Id, ItemNo, Amount }) => [Id, ItemNo, Amount]);
  return { world, ask, owned };
}

test('another star eats copies, never the spirit itself nor one on the tree', async () => {
  const { ask, owned } = await begin(), before = owned();
  const eat = (item_id: number, ...list: [number, number][]) =>
    ask(1499, { item_id, elf_info: list.map(([id, item_cnt]) => ({ item_id: id, item_cnt })) });
  // In turn: the stack would eat its last one, the copy stands on the tree, the copy has three
  // stars instead of one, nothing is offered, a count is negative, and there is no stack 9.
  const refused = [eat(1, [1, 2]), eat(1, [2, 1]), eat(1, [3, 1]), eat(1), eat(1, [1, 1], [1, -1]), eat(9, [1, 1])];
  expect(refused).toEqual([1293, 1291, 1293, 1293, 211, 1290]);
  expect(owned()).toEqual(before);
  // The one on the tree keeps its place and its number.
  expect(eat(2, [1, 1])).toMatchObject({ item_id: 2 });
  expect(owned()).toEqual([[1, CLOUD, 1], [2, 110101, 1], [3, 110201, 1], [4, ESSENCE, 5]]);
});

test('of a stack in a line-up only one rises', async () => {
  const { world, ask, owned } = await begin();
  // One of the five is eaten and one rises into a new stack, which leaves three in the line-up. A
  // single spirit in a line-up would have kept its id.
  Object.assign(world.player.state.bag.items[0]!, { Amount: 5, IsWarElf: 1 });
  expect(ask(1499, { item_id: 1, elf_info: [{ item_id: 1, item_cnt: 1 }] })).toMatchObject({ item_id: 5 });
  expect(owned()).toEqual([[1, CLOUD, 3], [2, CLOUD, 1], [3, 110201, 1], [4, ESSENCE, 5], [5, 110101, 1]]);
});

test('released spirits leave essence; a reset gives back all that the stars have cost', async () => {
  const { world, ask, owned } = await begin();
  const onTree = ask(1501, { elf_info: [{ item_id: 2, item_cnt: 1 }] });
  // The tree is checked before the stars, so stack 2 gets 1291 although it has one star like stack
  // 1, which gets 1290.
  expect([onTree, ask(2050, { item_id: 2 }), ask(2050, { item_id: 1 })]).toEqual([1291, 1291, 1290]);
  ask(1501, { elf_info: [{ item_id: 1, item_cnt: 1 }] });
  expect(owned()).toEqual([[1, CLOUD, 1], [2, CLOUD, 1], [3, 110201, 1], [4, ESSENCE, 25]]);
  const { RealYuanBao } = world.player.state.role.numbers;
  ask(2050, { item_id: 3 });
  // Itself, one copy for the second star, two for the third, and the essence of both.
  expect(owned()).toEqual([[1, CLOUD, 5], [2, CLOUD, 1], [4, ESSENCE, 55]]);
  expect(world.player.state.role.numbers.RealYuanBao).toBe(RealYuanBao! - 200);
  // Five loose clouds leave 10 essence each, 55 + 50 = 105; the one on the tree is passed over.
  ask(2526, { rare: 2, star: 6 });
  expect(owned()).toEqual([[2, CLOUD, 1], [4, ESSENCE, 105]]);
});
