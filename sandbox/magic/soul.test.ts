/*
 * Sends requests for soul disks to a sandbox world. One test goes through refusals and compares
 * the bag before and after; the other sets a hero back and looks at what returns to the bag. Both
 * build their state with world, whose ask lets time pass after sending so that the answer is in
 * codes.
 */
import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const [CRYSTAL, PLATE_JADE, MARROW, FIRE, BREAK_STONE] = [201001, 201002, 201003, 160009, 100005];
const hero = (Id: number, Rare: number, more = {}) => ({ Id, HeroNo: 1001, Grade: 1, Rare, LockType: 2, ...more });

/**
 * The heroes differ by test, the bag does not: one piece of level 10 with Id 1, and 600 each of
 * two goods with Ids 2 and 3.
 */
async function world(...list: ReturnType<typeof hero>[]) {
  const goods = [CRYSTAL, BREAK_STONE].map((ItemNo, i) => ({ Id: i + 2, ItemNo, Amount: 600 }));
  const items = [{ Id: 1, ItemNo: FIRE, Amount: 1, Streng: 10 }, ...goods];
  const made = await sandbox({ state: { heroes: { list, lastId: 9 }, lineup: { owarlist: [], assist_id: 0 }, bag: { items, lastId: 9 } } });
  const line = enter(made), codes: number[] = [];
  const ask = (id: number, body: object) => {
    line.sendMsg(id as 2122, body as { equip_id: number }, () => codes.push(0), (code: number) => codes.push(code));
    pass(50);
  };
  const held = (no: number) => made.state.bag.items.reduce((sum, { ItemNo, Amount }) => sum + (ItemNo === no ? Amount : 0), 0);
  return { state: made.state, ask, codes, held };
}

test('what a disk does not allow is refused, and changes nothing', async () => {
  // Hero 2 differs just in Rare, which is too low for a disk, hence 3800.
  const { ask, codes, state } = await world(hero(1, 20), hero(2, 6));
  const before = structuredClone(state.bag);
  // The piece is at level 10 and has no level 11, so even cnt 1 gives 3802. Four locks are too
  // many before their places are looked at; 1011 is no place of the core.
  const cases: [id: number, body: object, code: number][] = [
    [2123, { heroId: 2, equip_id: 1, pos: 1011 }, 3800], [2123, { heroId: 1, equip_id: 1, pos: 1021 }, 3801],
    [2123, { heroId: 1, equip_id: 1, pos: 1051 }, 3801], [2123, { heroId: 1, equip_id: 2, pos: 1011 }, 3500],
    [2122, { equip_id: 1 }, 211], [2124, { equip_id: 1, cnt: 1 }, 3802], [2124, { equip_id: 1, cnt: -1 }, 213],
    [2145, { heroId: 1 }, 3804], [2146, { heroId: 1 }, 3806], [2148, { heroId: 1 }, 211],
    [2149, { heroId: 1, locks: [1051, 1052, 1053, 1054] }, 3807], [2149, { heroId: 1, locks: [1011] }, 213],
  ];
  for (const [id, body] of cases) ask(id, body);
  // Codes are compared by position, so a request must be answered exactly once.
  expect(codes).toEqual(cases.map(([, , code]) => code));
  expect(state.bag).toEqual(before);
});

test('a hero who is set back brings back what his disk has cost', async () => {
  const core = { rare: 6, pinfo: [{ pos: 1051, kind: 1601, lock: 0 }] };
  const { ask, state, held } = await world(hero(1, 20, { GodPlateGrade: 3, core_godsoul_info: core }));
  ask(118, { hero_id: 1 });
  const [{ GodPlateGrade, core_godsoul_info }] = state.heroes.list as [ReturnType<typeof hero> & Record<string, unknown>];
  // The last two are undefined because the fields are removed from the hero; coreOf makes up the
  // first core again when asked.
  expect([held(PLATE_JADE), held(MARROW), GodPlateGrade, core_godsoul_info]).toEqual([70, 10, undefined, undefined]);
});
