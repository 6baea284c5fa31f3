/*
 * Tests formations and saved plans of spirits by sending requests as a client does. `begin` makes
 * a fresh sandbox for each test, with a small bag and a tree of grade 10, and returns helpers that
 * send requests or read the bag back. Refusals come back as plain numbers, so one comparison can
 * cover answers and codes alike.
 */
import { expect, test } from 'vitest';
import { ownSide } from '../battle/own';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const CLOUD = 110001, TREE = { battleType: 1, adType: 1 }, TOWER = { battleType: 2, adType: 1 };

/** Three clouds in one stack, a marten and a carp; two places are open. */
async function begin() {
  const items = [{ Id: 1, ItemNo: CLOUD, Amount: 3 }, { Id: 2, ItemNo: 110002, Amount: 1 }, { Id: 3, ItemNo: 110003, Amount: 1 }];
  const world = await sandbox({ state: { bag: { items, lastId: 3 }, tree: { grade: 10 } } }), line = enter(world), { player } = world;
  const ask = (id: number, body: object = {}): any => {
    let answer: unknown;
    // Both callbacks fill the same variable: the caller gets either the reply or the code of the
    // refusal.
    line.sendMsg(id as 1505, body as never, (reply) => (answer = reply), (code) => (answer = code));
    pass(100);
    return answer;
  };
  // The order of the ids gives the places: `stand(TREE, 1, 2)` puts id 1 at place 1 and id 2 at
  // place 2.
  const stand = (side: object, ...ids: number[]) => ask(1505, { ...side, forms: ids.map((id, i) => ({ pos: i + 1, id })) });
  const onTree = () => player.state.bag.items.filter(({ IsWarElf }) => IsWarElf === 2).map(({ Id, Pos }) => [Pos, Id]);
  const amounts = () => player.state.bag.items.map(({ Id, Amount }) => [Id, Amount]);
  return { player, ask, stand, onTree, amounts };
}

test('one of a stack stands on the tree by itself, and goes back to the others', async () => {
  const { stand, onTree, amounts } = await begin();
  // Id 1 is a stack of three, so one is split off. It gets id 4, the next after `lastId` 3, and
  // two stay behind.
  expect(stand(TREE, 1, 2)).toMatchObject({ formations: [{ forms: [{ pos: 2, id: 2 }, { pos: 1, id: 4 }] }] });
  expect([onTree(), amounts()]).toEqual([[[2, 2], [1, 4]], [[1, 2], [2, 1], [3, 1], [4, 1]]]);
  // The new formation replaces the old one: entry 4 is gone and the stack is back at three.
  stand(TREE, 3);
  expect([onTree(), amounts()]).toEqual([[[1, 3]], [[1, 3], [2, 1], [3, 1]]]);
});

test('closed places, two of a kind and strangers are refused, and all stays as it was', async () => {
  const { stand, onTree } = await begin();
  stand(TREE, 2);
  // The entries run in order, so the tree is read after the three refusals and must still hold
  // what stood there before.
  expect([stand(TREE, 1, 2, 3), stand(TREE, 1, 1), stand(TREE, 9), onTree()]).toEqual([1295, 1296, 1290, [[1, 2]]]);
});

test('each fight type can have its own spirits; until then those of the tree fight', async () => {
  const { player, stand } = await begin(), { lineup } = player.state;
  stand(TREE, 2);
  const fighting = (type: number) => ownSide(player, lineup, [], type).oelflist.map(({ id }) => id);
  expect([fighting(1), fighting(2)]).toEqual([['2'], ['2']]);
  stand(TOWER, 3, 1);
  // The tower keeps the order of places, 3 before 1.
  expect([fighting(1), fighting(2)]).toEqual([['2'], ['3', '1']]);
  // Only what stands on the tree is marked 2. The tower's spirits keep their 1, and the stack is
  // not split for them.
  expect(player.state.bag.items.map(({ IsWarElf }) => IsWarElf)).toEqual([1, 2, 1]);
  // Where several teams fight, the answer has one list for each.
  const { formations } = stand({ battleType: 84, adType: 1 }, 1);
  // Only 84 was set, so 83 still answers with the spirit of the tree.
  expect(formations).toMatchObject([{ battleType: 83, forms: [{ id: 2 }] }, { battleType: 84, forms: [{ id: 1 }] }, { battleType: 85 }]);
});

test('plans are saved, named and used; a released spirit leaves them', async () => {
  const { ask, stand, onTree } = await begin();
  stand(TREE, 2, 3);
  const name = (text: string) => ask(1508, { seq: 1, name: text });
  // Saving into plan 1 gives 2 as long as there is no plan. Then one is made, seven characters are
  // refused, and two are accepted.
  expect([ask(1511, { ...TREE, seq: 1 }), ask(1510), name('一二三四五六七'), name('月下')]).toEqual([2, {}, 1298, {}]);
  ask(1511, { ...TREE, seq: 1 });
  stand(TREE);
  ask(1501, { elf_info: [{ item_id: 2, item_cnt: 1 }] });
  // Ids 2 and 3 were saved. After 2 is released, 3 is left and keeps its place 2 instead of moving
  // up.
  expect(ask(1507, TREE).presets).toEqual([{ seq: 1, name: '月下', forms: [{ pos: 2, id: 3 }] }]);
  ask(1509, { ...TREE, seq: 1 });
  expect(onTree()).toEqual([[2, 3]]);
  // Four more make five plans, the most there can be, so the next is refused.
  for (let i = 0; i < 4; i++) ask(1510);
  expect(ask(1510)).toBe(1297);
});
