/*
 * Sends rune and rank requests through a sandboxed world and compares the codes that come back
 * with the expected ones. A single state serves all the cases: its heroes, cards and one lit slot
 * supply the obstacles. The cases can share it because a refused request must change nothing,
 * which is checked at the end by comparing the state as text.
 */
import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const [SWORD, WAVE, RUNE, CARD, WATER_CARD] = [1001, 1002, 200201, 10078, 10071];
const hero = (Id: number, HeroNo: number, Rare: number, more = {}) => ({ Id, HeroNo, Rare, Grade: 1, LockType: 2, ...more });
const stack = (Id: number, ItemNo: number, Amount: number) => ({ Id, ItemNo, Amount });

test('what cannot be is refused, and leaves everything as it was', async () => {
  const world = await sandbox({
    state: {
      heroes: {
        list: [
          hero(1, SWORD, 20), hero(2, SWORD, 19),
          hero(11, SWORD, 4), hero(12, SWORD, 4, { LockType: 1 }), hero(13, SWORD, 6), hero(14, WAVE, 4),
        ],
        lastId: 20,
      },
      bag: { items: [stack(1, RUNE, 99), stack(2, CARD, 9), stack(3, WATER_CARD, 9)], lastId: 9 },
      ascension: { runes: { 1: [{ id: 1, slots: [2] }] }, taken: {}, seen: {}, won: 0 },
      lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 },
    },
  });
  const line = enter(world), { player } = world;
  // The code stays 0 unless the error callback sets it, so 0 means that the request went through.
  // Time has to pass before the code is read.
  const ask = (id: number, body: object) => {
    let code = 0;
    line.sendMsg(id as never, body as never, () => {}, (no: number) => (code = no));
    pass(60);
    return code;
  };
  const light = (heroId: number, rid: number, slot: number, costHeros: number[] = [], heroItems: object[] = []) =>
    ask(1683, { heroId, rid, slot, costHeros, heroItems });
  // This must be taken before the list of cases, because the requests run while that array is
  // being built.
  const before = JSON.stringify(player.state);
  const cases: [what: string, code: number, got: number][] = [
    ['a rune of a hero whose spirit sleeps', 3640, light(2, 1, 2)],
    ['a page before the last one is full', 3641, light(1, 2, 2)],
    ['a slot that is lit', 3642, light(1, 1, 2)],
    ['a slot that is not there', 3643, light(1, 1, 8)],
    ['a rune without heroes', 3643, light(1, 1, 1)],
    ['one hero too many', 3643, light(1, 1, 3, [11])],
    ['the same one as another hero and a card', 3643, light(1, 1, 1, [11], [{ itemNo: CARD, cost: 1 }])],
    ['a hero of another rank', 3643, light(1, 1, 1, [13])],
    ['another hero', 3643, light(1, 1, 1, [14])],
    ['a locked one', 230, light(1, 1, 1, [12])],
    ['the hero himself', 229, light(1, 1, 1, [1])],
    ['a card for others', 3643, light(1, 1, 1, [], [{ itemNo: WATER_CARD, cost: 1 }])],
    ['less than no cards', 3643, light(1, 1, 1, [11], [{ itemNo: CARD, cost: -1 }])],
    ['the last step before the tasks are done', 3644, ask(1689, { id: 1 })],
    ['the reward of such a task', 3644, ask(1684, { heroId: 1, tid: 1 })],
    ['runes back from who has none', 3646, ask(1681, { heroId: 2 })],
    ['a god who is none', 3640, ask(2432, { hero_id: 11, operate: 1 })],
  ];
  const wrong = cases.filter(([, code, got]) => got !== code);
  expect(wrong).toEqual([]);
  expect(JSON.stringify(player.state)).toBe(before);
  // The same rune with one fitting hero goes through, and hero 11 is used up. So the refusals
  // above came from what was offered, not from the rune.
  expect([light(1, 1, 1, [11]), player.state.heroes.list.some(({ Id }) => Id === 11)]).toEqual([0, false]);
});
