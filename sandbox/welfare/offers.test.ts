/*
 * Plays a client against a sandbox world and checks what it may take from the offers. The first
 * test sends requests that must each fail with their own code and change nothing. The second
 * delivers a paid order directly and checks that the running offer stays untouched.
 */
import { expect, test, vi } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

/** What a client asks for that has no right to it, and the refusal. */
const lies: readonly (readonly [what: string, id: 631 | 4341 | 4345 | 4346 | 4348, body: object, code: number])[] = [
  ['a paid step for nothing', 631, { ChongZhiId: 1401, extraData: 'limitact:1001' }, 203],
  ['a paid pack for nothing', 631, { ChongZhiId: 1421, extraData: '' }, 203],
  ['a paid step as a free one', 4341, { giftNo: 1, step: 2 }, 203],
  ['a free step that is not the next', 4341, { giftNo: 2, step: 2 }, 8151],
  ['a free step again', 4341, { giftNo: 1, step: 1 }, 8152],
  ['a gift that there is not', 4341, { giftNo: 9, step: 1 }, 8150],
  ['a hero who cannot be chosen', 4345, { type: 1, heroNo: 1001 }, 221],
  ['a tier without a hero', 4346, { type: 1, rare: 4 }, 8155],
  ['a goal that is not reached', 4348, { takeType: 1 }, 8153],
  ['a goal that there is not', 4348, { takeType: 9 }, 8153],
];

test('a client that lies gets nothing', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const world = await sandbox({ state: { offers: {}, role: { numbers: { Grade: 60 } } } }), line = enter(world);
  const ask = (id: (typeof lies)[number][1], body: object) => {
    // Stays 'nothing' if neither callback has run by the time `pass` returns, so a missing answer
    // fails the comparison too.
    let answer: number | string = 'nothing';
    line.sendMsg(id, body as never, () => (answer = 'given'), (code) => (answer = code));
    pass(60);
    return answer;
  };
  // This honest claim must come first: it is what makes the later "a free step again" a repeat,
  // refused with 8152.
  expect(ask(4341, { giftNo: 1, step: 1 })).toBe('given');
  const before = JSON.stringify([world.state.bag, world.state.offers]);
  // All run one after another in the same world. The description goes into both sides, so a
  // mismatch names its case.
  expect(lies.map(([what, id, body]) => [what, ask(id, body)])).toEqual(lies.map(([what, , , code]) => [what, code]));
  expect(JSON.stringify([world.state.bag, world.state.offers])).toBe(before);
});

test('an order from the last time that is paid now brings its step, and leaves the steps of this time as they are', async () => {
  const world = await sandbox({ state: { role: { numbers: { Grade: 24, RealYuanBao: 0 } } } }), line = enter(world);
  // Holds the array itself, not a copy: the last check sees step 1 only because the claim adds to
  // this same array.
  const { taken } = world.state.offers!['steps 1']!;
  world.world.change(() => world.world.rules.goods[1401]!.deliver(world.player, ''));
  // The order brought 60 `RealYuanBao` and marked no step, so free step 1 can still be claimed
  // below.
  expect([taken, world.state.role.numbers['RealYuanBao']]).toEqual([[], 60]);
  line.sendMsg(4341, { giftNo: 1, step: 1 });
  pass(60);
  expect(taken).toEqual([1]);
});
