/*
 * Tests the handlers of the wares as a client would use them: a world is set up with given state,
 * a line enters it, and requests go out by number. The first test gathers the codes of requests
 * that must fail and compares the whole state before and after. The second lets a hero carry a
 * copy, dissolves it and looks at what is left.
 */
import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const SWORD = 101, SHIELD = 102, FAN = 103, LUTE = 105, COPY = 131;
/**
 * An original's kind is its own number less 100, so 101 is of kind 1. A copy must be given its
 * kind, as 131 is.
 */
const ware = (s_source_no: number, ware_state: number, source_no = s_source_no - 100, is_copy = 0) =>
  ({ s_source_no, source_no, ware_state, is_copy });
/**
 * Six chips with numbers in a row: chips(11, 130001, LUTE) makes the Ids 11 to 16 in ware 105.
 * With 0 they lie in no ware.
 */
const chips = (from: number, first: number, WearSourceNo = 0) =>
  [0, 1, 2, 3, 4, 5].map((i) => ({ Id: from + i, ItemNo: first + i, Amount: 1, WearSourceNo }));

test('what cannot be is refused, and leaves everything as it was', async () => {
  const world = await sandbox({
    state: {
      wares: { list: [ware(SWORD, 2), ware(SHIELD, 0), ware(FAN, 2), ware(104, 2), ware(LUTE, 1), ware(COPY, 2, 1, 1)], isOpen: true },
      bag: { items: [...chips(1, 130011, SWORD), ...chips(11, 130001, LUTE), ...chips(21, 130011)], lastId: 99 },
      role: { numbers: { MaxSourceCnt: 5, SourceCubeGrade: 1 } },
    },
  });
  const line = enter(world), { state } = world.player;
  const ask = (id: number, body: object) => {
    // Stays 0 unless the refusal callback is called, so 0 means that the request went through.
    let code = 0;
    line.sendMsg(id as never, body as never, () => {}, (no: number) => (code = no));
    pass(60);
    return code;
  };
  const carry = (s_source_no: number, hero_id: number, pos_no = 1) => ask(1825, { s_source_no, hero_id, pos_no });
  // These two must succeed before the state is noted, as the cases of a third ware and of a second
  // one of the same kind build on them.
  expect([carry(SWORD, 1), carry(FAN, 1)]).toEqual([0, 0]);
  const before = JSON.stringify(state);
  // The requests run while this array is being built, in its order, before the first result is
  // checked.
  const cases: [what: string, code: number, got: number][] = [
    ['a third ware', 1467, carry(104, 1)],
    ['a copy of the one that he carries', 1467, carry(COPY, 1)],
    ['a seventh place', 1466, carry(SWORD, 2, 7)],
    ['a ware that is not in use', 1475, carry(LUTE, 2)],
    ['somebody else', 221, carry(SWORD, 999)],
    ['a ware without chips', 1461, ask(1821, { s_source_no: SHIELD })],
    ['one that is awake', 1476, ask(1821, { s_source_no: LUTE })],
    ['a fifth in use', 1463, ask(1822, { s_source_no: LUTE, state: 2 })],
    ['the chip of another ware', 1464, ask(1823, { s_source_no: SHIELD, item_ids: [1] })],
    ['two chips of a kind', 1464, ask(1823, { s_source_no: SHIELD, item_ids: [21, 21, 22, 11] })],
    ['a chip below the least rarity', 1464, ask(1823, { s_source_no: LUTE, item_ids: [21] })],
    ['the chip of a ware that is awake', 1465, ask(1824, { s_source_no: SWORD, item_id: 1 })],
    ['chips that do not suit the other ware', 1468, ask(1990, { s_source_no: LUTE, old: SWORD })],
    ['the copy of a copy', 1475, ask(2593, { s_source_no: COPY })],
    ['to dissolve what is no copy', 1460, ask(2594, { s_source_no: SWORD })],
  ];
  // The description stands on both sides so that a failure names its case.
  for (const [what, code, got] of cases) expect([what, got]).toEqual([what, code]);
  // Finds a refusal that comes only after something was already changed.
  expect(JSON.stringify(state)).toBe(before);
});

test('a dissolved copy leaves its chips, its hero and its price', async () => {
  const world = await sandbox({
    state: { wares: { list: [ware(LUTE, 2), ware(COPY, 2, 5, 1)], isOpen: true }, bag: { items: chips(1, 130001, COPY), lastId: 9 } },
  });
  const line = enter(world), { state } = world.player;
  const ask = (id: number, body: object) => {
    line.sendMsg(id as never, body as never, () => {});
    pass(60);
  };
  ask(1825, { s_source_no: COPY, hero_id: 1, pos_no: 2 });
  expect(state.heroes.list[0]!.source_info).toHaveLength(1);
  ask(2594, { s_source_no: COPY });
  const { wares, heroes, bag } = state, held = bag.items.filter(({ WearSourceNo }) => WearSourceNo);
  expect([wares.list.length, heroes.list[0]!.source_info, held]).toEqual([1, [], []]);
  // The price comes back though nothing was paid here, since the copy was there from the start.
  expect(bag.items.find(({ ItemNo }) => ItemNo === 120303)?.Amount).toBe(5);
});
