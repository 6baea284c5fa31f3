import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const hero = (Id: number, HeroNo: number, more = {}) => ({ Id, HeroNo, Grade: 1, Rare: 4, LockType: 2, ShowItemRed: 1, ...more });
const GIRL = 1002, DRAGON = 1023, SWORD = 1001;

const stacks = () =>
  [[10071, 1], [10076, 3], [100005, 60], [10078, 1]].map(([ItemNo, Amount], i) => ({ Id: i + 1, ItemNo: ItemNo!, Amount: Amount! }));

/** Who is locked, and who fights. */
const begin = async (locked: number, fighting: number, inArena = 0) => {
  const world = await sandbox({
    state: {
      heroes: {
        list: [
          hero(1, GIRL, { Grade: 30 }), hero(2, GIRL), hero(3, GIRL), hero(4, DRAGON), hero(5, SWORD), hero(6, GIRL),
          hero(7, GIRL), hero(8, DRAGON), hero(9, DRAGON),
        ].map((one) => (one.Id === locked ? { ...one, LockType: 1 } : one)),
        lastId: 9,
      },
      lineup: { owarlist: [{ hero_id: fighting, pos: 1 }], assist_id: 0 },
      lineups: { '3_1': { owarlist: [{ hero_id: inArena, pos: 1 }], assist_id: 0 } },
      bag: { items: stacks(), lastId: 4 },
    },
  });
  return { world, line: enter(world) };
};

test('a raise takes exactly what the rank wants, or nothing at all', async () => {
  const { world, line } = await begin(3, 6, 9);
  const ask = (...list: object[]) => {
    let code = 0;
    line.sendMsg(52, { list }, () => {}, (why) => (code = why));
    pass(100);
    return code;
  };
  const card = (cost: number, itemNo = 10071) => ({ ilist: [{ itemNo, cost }] });
  const wrong: [object, number][] = [
    [{ id: 1, hlist: [2] }, 229],
    [{ id: 1, hlist: [2, 2] }, 229],
    [{ id: 1, hlist: [1, 4] }, 229],
    [{ id: 1, hlist: [2, 5] }, 229],
    [{ id: 1, hlist: [2, 4], ...card(1) }, 229],
    [{ id: 1, hlist: [3, 4] }, 230],
    [{ id: 1, hlist: [6, 4] }, 231],
    [{ id: 1, hlist: [2, 9] }, 231],
    [{ id: 1, hlist: [2], ...card(2) }, 211],
    [{ id: 77, hlist: [2, 4] }, 221],
    // No card stands for a copy of the hero himself.
    [{ id: 1, hlist: [4], ...card(1, 10078) }, 229],
  ];
  expect(wrong.map(([raise]) => ask(raise))).toEqual(wrong.map(([, code]) => code));
  // One of two raises is wrong: neither is done.
  expect(ask({ id: 1, hlist: [2, 4] }, { id: 7, hlist: [2, 8] })).toBe(229);
  expect([world.state.heroes.list.length, world.state.bag.items[0]!.Amount]).toEqual([9, 1]);
  expect(ask({ id: 1, hlist: [2], ...card(1) })).toBe(0);
  // What a hero brings who is set back raises another one.
  world.world.change(() => (world.state.heroes.list[1]!.LockType = 2));
  expect(ask({ id: 7, hlist: [3], ...card(1, 10078) })).toBe(0);
  const { heroes, bag } = world.state;
  expect([heroes.list.length, heroes.list[0]!.Rare, bag.items.map(({ ItemNo }) => ItemNo)]).toEqual([7, 6, [10076, 100005]]);
});

test('a hero is lifted at one press with copies, a group, others and cards, also when he is locked', async () => {
  const { world, line } = await begin(1, 1);
  world.world.change(() => (world.state.bag.items[1]!.Amount = 9));
  const ask = (body: object) => {
    let risen: unknown;
    const others = { otherHeros: [9], otherItems: [{ itemNo: 10076, cost: 8 }] };
    const all = { heroId: 1, rare: 9, selfHeros: [2, 3, 6], sameHeros: [{ list: [4, 8] }], ...others, ...body };
    line.sendMsg(2112, all, (reply: any) => (risen = reply.heroList), () => (risen = 'no'));
    pass(100);
    return risen;
  };
  const wrong = [{ otherItems: [] }, { sameHeros: [{ list: [4, 7] }], otherHeros: [8] }, { rare: 10 }];
  expect(wrong.map(ask)).toEqual(['no', 'no', 'no']);
  expect(ask({})).toEqual([{ id: 1, rare: 9 }]);
  const { heroes, bag } = world.state;
  expect([heroes.list.map(({ Id }) => Id), bag.items.map(({ Amount }) => Amount)]).toEqual([[1, 5, 7], [1, 1, 10, 1]]);
});

test('nobody is told what a hero would be at a rank that there is not', async () => {
  const { line } = await begin(0, 0), codes: number[] = [];
  const ask = (next_rare: number) => line.sendMsg(2257, { hero_id: 1, next_rare }, () => codes.push(0), (code) => codes.push(code));
  for (const rank of [9, 1e9]) ask(rank);
  pass(100);
  expect(codes).toEqual([0, 222]);
});
