import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const [SPEAR, FAN, HAMMER, BOW, RING] = [32001, 32002, 32003, 32004, 30001];

test('a step is refused that is out of order, cannot be paid or is of another thing; nothing is taken then', async () => {
  const arms = [
    { Id: 1, ItemNo: SPEAR, Amount: 1, Streng: 2, Rare: 8 }, { Id: 2, ItemNo: FAN, Amount: 1, Streng: 5, RefineGrade: 3 },
  ];
  const stacks = [10099, 10114, 10115, 10116].map((ItemNo, i) => ({ Id: 11 + i, ItemNo, Amount: 19 }));
  const items = [...arms, { Id: 3, ItemNo: RING, Amount: 1 }, ...stacks];
  const state = { role: { numbers: { Grade: 34, RealYuanBao: 250 } }, bag: { items, lastId: 99 } };
  const world = await sandbox({ state: state as never }), line = enter(world);
  const ask = (id: 994 | 995 | 996 | 997 | 1997 | 2028, body: object) => {
    let code = 0;
    line.sendMsg(id, body as never, () => {}, (no: number) => (code = no));
    pass(60);
    return code;
  };
  const before = JSON.stringify(world.player.state.bag);
  expect([
    ask(997, { item_no: SPEAR }), ask(997, { item_no: RING }), ask(997, { item_no: BOW }),
    ask(995, { item_id: 1 }), ask(995, { item_id: 2 }), ask(995, { item_id: 3 }), ask(996, { item_id: 1 }),
    ask(1997, { item_id: 1 }), ask(1997, { item_id: 2 }), ask(994, { item_id: 1 }), ask(994, { item_id: 2 }), ask(2028, { item_id: 2 }),
    ask(2028, { item_id: 1 }),
  ]).toEqual([3507, 213, 211, 3514, 3503, 3500, 3503, 3515, 3503, 201, 3516, 201, 3516]);
  expect(JSON.stringify(world.player.state.bag)).toBe(before);
  expect(ask(997, { item_no: HAMMER })).toBe(0);
});
