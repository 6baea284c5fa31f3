/*
 * Tries how pieces are worn, exchanged, awakened and melted, in a small world whose bag holds just
 * the pieces that a test names. Orders go in either as numbered messages or straight to the
 * functions of gear, and both change the same player. The tests then read his bag directly, so an
 * expected list follows the order in which the pieces were laid in.
 */
import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';
import { strengthOf } from './heroes';
import { putOn, smelt, strengthen } from './gear';

const RING = 90001, DUST = 10111;
const piece = (Id: number, ItemNo: number, more = {}) => ({ Id, ItemNo, Amount: 1, ...more });

async function wardrobe(...items: object[]) {
  const world = await sandbox({ state: { role: { numbers: { Cash: 1e6 } }, bag: { items, lastId: 99 } } as never });
  const { player } = world, line = enter(world);
  const power = (id: number) => strengthOf(player, player.state.heroes.list[id - 1]!).score;
  // The code stays 0 unless the last callback hands over a number, so 0 stands for an order that
  // was not refused.
  const ask = (id: 49 | 50 | 1815, body: object) => {
    let code = 0;
    line.sendMsg(id, body as never, () => {}, (no: number) => (code = no));
    pass(60);
    return code;
  };
  return { player, power, ask, bag: player.state.bag };
}

test('a piece goes from hero to hero, and what lay there comes off; only equipment is worn so', async () => {
  const { ask, bag, power } = await wardrobe(piece(1, 30001, { WearId: '1' }), piece(2, 30011, { WearId: '2' }), piece(3, RING));
  const before = [power(1), power(2)];
  // The ring exists but is no dress, hence 3500; no piece has the id 99, hence 211.
  expect([ask(50, { id: 1, equip_id: 2 }), ask(50, { id: 1, equip_id: 3 }), ask(49, { equip_id: 99 })]).toEqual([0, 3500, 211]);
  expect(bag.items.map(({ WearId }) => WearId || '')).toEqual(['', '1', '']);
  expect([power(1) > before[0]!, power(2) < before[1]!]).toEqual([true, true]);
});

test('what lies at the same position of another kind stays', async () => {
  const { player, bag } = await wardrobe(piece(1, 60001), piece(2, 70001), piece(3, 60002));
  // A place is kind and position together: at 601 piece 3 drives out piece 1, but not piece 2.
  for (const id of [1, 2, 3]) putOn(player, 1, [id], 601);
  expect(bag.items.map(({ WearId }) => WearId)).toEqual(['', '1', '1']);
});

test('an awakening moves to the piece that is worn now', async () => {
  const { ask, bag } = await wardrobe(piece(1, 30001, { AwakeLv: 3 }), piece(2, 30011, { WearId: '1', AwakeLv: 1 }), piece(3, 30012));
  const inherit = (takeoff_equip_id: number) => ask(1815, { hero_id: 1, takeoff_equip_id, wear_equip_id: 2 });
  // Hero 1 wears piece 2 in both orders, so the first is refused for the differing place of piece
  // 3.
  expect([inherit(3), inherit(1)]).toEqual([3500, 0]);
  expect(bag.items.map(({ AwakeLv = 0 }) => AwakeLv)).toEqual([1, 3, 0]);
});

test('all that levels have cost comes back when a piece melts; what is worn does not melt', async () => {
  const { player, bag } = await wardrobe(piece(1, RING), piece(2, RING), piece(3, DUST, { Amount: 100 }));
  const [first] = bag.items, cash = player.state.role.numbers.Cash!;
  strengthen(player, first!);
  strengthen(player, first!);
  expect([first!.Streng, bag.items[2]!.Amount, player.state.role.numbers.Cash]).toEqual([2, 88, cash - 6000]);
  putOn(player, 1, [2]);
  // All pieces are checked before one is taken, so piece 1 is still there to melt next.
  expect(() => smelt(player, [1, 2], 9)).toThrow('3505');
  smelt(player, [1, 1], 9);
  // Melting brings 88 dust to 130: 12 for two levels and 30 for the ring, which counts once though
  // named twice.
  expect([bag.items.map(({ Id, Amount }) => [Id, Amount]), player.state.role.numbers.Cash]).toEqual([[[2, 1], [3, 130]], cash]);
});
