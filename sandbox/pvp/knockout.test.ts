/*
 * Tests the contests of `./knockout` as pure functions of seed and sides, then checks with
 * `./replays` that a watched match ends as it was decided. The contests run on made-up sides, the
 * replays on people of the sandbox. Where chance plays a part, many seeds are tried and the result
 * is held between bounds.
 */
import { expect, test } from 'vitest';
import type { BattleRecord } from '../../src/battle/sim/record/FightRecord';
import { inflate } from '../../src/engine/device/compress';
import type { Person } from '../people/Person';
import { some, strongest } from '../people/people';
import { sandbox } from '../sandbox';
import { columnsOf, knockout, type Match, meet, placed, select, winnersOf } from './knockout';
import { matchFid, matchFids, matchRecord } from './replays';

/**
 * The strongest come first, as `knockout` expects: `sides(8)` runs from power 1000 down to 930.
 */
const sides = (count: number) => Array.from({ length: count }, (_, i) => ({ id: i + 1, power: 1000 - 10 * i }));

test('a knockout has one champion, the same from the same seed; its places fill column by column', () => {
  const rounds = knockout(7, sides(8)), [champion] = winnersOf(rounds.at(-1)!);
  expect([rounds.map((matches) => matches.length), knockout(7, sides(8))]).toEqual([[4, 2, 1], rounds]);
  // Thirty seeds must bring more than three different champions, or the seed would hardly matter.
  expect(new Set(Array.from({ length: 30 }, (_, seed) => winnersOf(knockout(seed, sides(8)).at(-1)!)[0]!.id)).size).toBeGreaterThan(3);
  const filled = (over: number) => columnsOf(rounds, over).map((column) => column.filter(Boolean).length);
  expect([0, 1, 3].map(filled)).toEqual([[8, 0, 0, 0], [8, 4, 0, 0], [8, 4, 2, 1]]);
  expect(columnsOf(rounds, 3).at(-1)).toEqual([champion]);
  // Neighbours meet, so the pairs are 1-8, 4-5, 2-7 and 3-6. The two best stand in different
  // halves and can meet only in the final.
  expect(placed([1, 2, 3, 4, 5, 6, 7, 8])).toEqual([1, 8, 4, 5, 2, 7, 3, 6]);
});

test('the strong mostly win, a match of three ends when it is decided, and each battle can have teams of its own', () => {
  const [strong, weak] = [{ id: 1, power: 300 }, { id: 2, power: 100 }];
  const wins = Array.from({ length: 200 }, (_, seed) => meet(seed, [strong, weak]).winner).filter((winner) => winner === 0).length;
  // Powers count cubed, so 300 against 100 wins about 96 in 100, some 193 of 200. The upper bound
  // demands that the weaker one wins at least once.
  expect(wins).toBeGreaterThan(180);
  expect(wins).toBeLessThan(200);
  // A million against 1 leaves practically no chance, so the team powers fix each battle whatever
  // the seed.
  const uneven = meet(1, [{ ...strong, teams: [1e6, 1, 1e6] }, { ...weak, teams: [1, 1e6, 1] }], 3);
  expect([uneven.battles, uneven.winner]).toEqual([[0, 1, 0], 0]);
  // Two wins of three decide it, so the third battle is not fought.
  expect(meet(1, [{ ...strong, teams: [1e6, 1e6, 1] }, { ...weak, teams: [1, 1, 1e6] }], 3).battles).toEqual([0, 0]);
});

test('in a selection all fight in each round; who has won more stands before the others', () => {
  const all = sides(16), { rounds, standing } = select(3, all, 3);
  const wins = ({ id }: { id: number }) => rounds.flatMap(winnersOf).filter((side) => side.id === id).length;
  // A set of 16 ids in each round shows that nobody is left out or paired twice.
  expect(rounds.map((matches) => new Set(matches.flatMap(({ sides }) => sides.map(({ id }) => id))).size)).toEqual([16, 16, 16]);
  expect([standing.length, wins(standing[0]!), wins(standing.at(-1)!)]).toEqual([16, 3, 0]);
});

test('a match that somebody watches goes as it was decided, also where the weaker one has won', async () => {
  const { world } = await sandbox({ state: {} }), [first, , , last] = strongest(12) as [Person, Person, Person, Person];
  const read = (fid: string): BattleRecord => JSON.parse(new TextDecoder().decode(inflate(matchRecord(world, fid)!)));
  const pair = [{ id: first.uid, power: first.power }, { id: last.uid, power: last.power }] as const;
  // The winner is set by hand, whatever the powers say, so the replay has to follow it.
  const match = (winner: 0 | 1): Match => ({ sides: pair, battles: [winner], winner, seed: 5 });
  for (const winner of [0, 1] as const) {
    const { isWinA, nameA, nameB } = read(matchFid(8, match(winner)));
    expect([isWinA, nameA, nameB]).toEqual([winner === 0, first.name, last.name]);
  }
  expect(matchFids(8, { ...match(0), battles: [0, 1, 0] })).toHaveLength(3);
  expect([matchRecord(world, 'match_8_1_2_0_5'), matchRecord(world, `made_${some(1)[0]!.uid}`)]).toEqual([undefined, undefined]);
});
