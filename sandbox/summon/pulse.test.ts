/*
 * Runs the lighting and taking back of points (2116 and 2117) and the wash of a career's rows
 * (1515) in a sandbox world, as a client would ask for them. `begin` enters with a given state and
 * hands back `ask` beside the live state. An answer is either the reply or the number of the
 * refusal, so both can be compared in one list.
 */
import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const CORE = 110024;

async function begin(state: object) {
  const world = await sandbox({ state }), line = enter(world);
  const ask = (id: number, body: object) => {
    let answer: unknown;
    line.sendMsg(id as 2116, body as never, (reply) => (answer = reply), (code) => (answer = code));
    pass(100);
    return answer;
  };
  return { ask, state: world.player.state };
}

test('points light in any order, with the root, but only what something leads to, and once', async () => {
  const items = [{ Id: 1, ItemNo: CORE, Amount: 1 }], numbers = { SoulPower: 74, RealYuanBao: 200 };
  const { ask, state } = await begin({ bag: { items, lastId: 1 }, role: { numbers } });
  const light = (map_no: number, ...points: number[]) => ask(2116, { map_no, points });
  // In turn: nothing active leads to 1004, 2002 is not on map 1, map 2 is still closed, there is
  // no map 9, and the five points together cost more than the player has.
  const refused = [light(1, 1004), light(1, 2002), light(2, 2002), light(9), light(1, 1002, 1003, 1004, 1005, 1006)];
  expect(refused).toEqual([1310, 1310, 1309, 213, 201]);
  expect([state.role.numbers.SoulPower, state.pulse.points, ask(2117, {})]).toEqual([74, [], 1319]);
  // The second round finds the three points and the root active, so it costs nothing: 74 - 55 = 19
  // is paid once.
  for (let i = 0; i < 2; i++) expect(light(1, 1003, 1004, 1002)).toMatchObject({ map_no: 1 });
  expect([state.role.numbers, state.bag.items]).toMatchObject([{ SoulPower: 19, EatSoulPower: 55 }, []]);
  ask(2117, {});
  expect(state.role.numbers).toMatchObject({ SoulPower: 74, EatSoulPower: 0, RealYuanBao: 0 });
  expect(state.bag.items).toMatchObject([{ ItemNo: CORE, Amount: 1 }]);
});

test('a wash keeps the rows that it names, and takes no more locks than the career has', async () => {
  const rows = ['Ack', 'Def', 'MaxHp', 'Crit', 'AckRate'].map((name) => ({ name, value: 50, lock: false }));
  const items = [{ Id: 1, ItemNo: 110022, Amount: 10 }], numbers = { Cash: 5000 };
  const { ask, state } = await begin({ bag: { items, lastId: 1 }, role: { numbers }, blessings: { 1: { rows, senior: 0 } } });
  const wash = (career: number, ...locks: number[]) => ask(1515, { career, locks });
  // Three locks, the same lock twice and a sixth row are all refused with 1308; two locks pass
  // that check and fail at the price.
  expect([wash(1, 1, 2, 3), wash(1, 2, 2), wash(1, 6), wash(1, 1, 2), wash(2), wash(9)]).toEqual([1308, 1308, 1308, 201, 1307, 1307]);
  expect(wash(1, 3)).toMatchObject({ binfo: [{}, {}, { name: 'MaxHp', value: 50, lock: true }, {}, {}] });
  expect([state.role.numbers.Cash, state.bag.items, new Set(state.blessings[1]!.rows.map(({ name }) => name)).size]).toEqual([0, [], 5]);
});
