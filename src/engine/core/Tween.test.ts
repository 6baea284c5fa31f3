/*
 * Steps a `Clock` by hand under chains of `Tween`, so the expected positions follow from plain
 * arithmetic and not from real time. A chain begins as soon as it is built but moves only in
 * `clock.step`, so what a test changes between the two still counts. A `clock.load` of 0 shows
 * that ended chains have left the clock.
 */
import { expect, test } from 'vitest';
import { Clock } from './Clock';
import { ease } from './ease';
import { Tween } from './Tween';

const fresh = () => ({ clock: new Clock(), dot: { x: 0, y: 0 } });

test.each(Object.entries(ease))('%s begins at 0, ends at 1 and stays a number', (_, how) => {
  expect(how(0)).toBeCloseTo(0, 2);
  expect(how(1)).toBeCloseTo(1, 9);
  // Some curves swing beyond 1, hence the wider bound; NaN fails this comparison too.
  for (let t = 0; t <= 1; t += 0.05) expect(Math.abs(how(t))).toBeLessThan(1.5);
});

test('a chain sets, moves, waits and calls, and carries time over from step to step', () => {
  const { clock, dot } = fresh();
  const calls: number[] = [];
  Tween.of(dot, { clock })
    .set({ x: 10 })
    .to({ x: 20 }, 100)
    .call(() => calls.push(dot.x))
    .wait(50)
    .to({ x: 0 }, 100);
  expect(dot.x).toBe(10);
  clock.step(50);
  expect(dot.x).toBe(15);
  // 50 + 60 is 10 past the end of the move: the call sees 20, and the wait begins with 10 already
  // gone. The next 90 leave 50 for the last move, halfway from 20 to 0.
  clock.step(60);
  expect([dot.x, calls]).toEqual([20, [20]]);
  clock.step(90);
  expect(dot.x).toBe(10);
  clock.step(1000);
  expect([dot.x, clock.load]).toEqual([0, 0]);
});

test('the start is read when the step begins, and through the property', () => {
  const { clock, dot } = fresh();
  const moves: number[] = [];
  const shift = {
    get by() {
      return 0;
    },
    set by(value: number) {
      moves.push(value);
    },
  };
  Tween.of(dot, { clock }).wait(10).to({ x: 10 }, 10);
  Tween.of(shift, { clock }).to({ by: 8 }, 20);
  dot.x = 4;
  clock.step(10);
  clock.step(5);
  clock.step(5);
  expect(dot.x).toBe(10);
  expect(moves).toEqual([4, 6, 8]);
});

test('a number that is not set goes straight to its end', () => {
  const { clock } = fresh();
  const box = { bottom: NaN };
  Tween.of(box, { clock }).to({ bottom: 5 }, 10);
  // NaN gives no place to start from, so the step takes its end as its start and writes 5 after 1
  // of 10 ms.
  clock.step(1);
  expect(box.bottom).toBe(5);
});

test('chains of one object are held, let go and stopped together; a chain can stop itself', () => {
  const { clock, dot } = fresh();
  let steps = 0;
  Tween.of(dot, { clock }).to({ x: 100 }, 100);
  Tween.of(dot, { clock, onStep: () => steps++ }).to({ y: 100 }, 100);
  clock.step(10);
  Tween.hold(dot);
  clock.step(10);
  Tween.go(dot);
  clock.step(10);
  // Only the first and third 10 ms count: a held chain neither moves nor calls `onStep`.
  expect([dot.x, dot.y, steps]).toEqual([20, 20, 2]);
  Tween.stop(dot);
  clock.step(10);
  expect([dot.x, steps, clock.load]).toEqual([20, 2, 0]);

  // The call ends the chain from inside, so neither the move after it nor `onStep` follows.
  Tween.of(dot, { clock, onStep: () => steps++ })
    .call(() => Tween.stop(dot))
    .to({ x: 0 }, 0);
  clock.step(10);
  expect([dot.x, steps, clock.load]).toEqual([20, 2, 0]);
});

test('loops go round, also without any length and when the clock runs far ahead', () => {
  const { clock, dot } = fresh();
  let rounds = 0;
  Tween.of(dot, { clock, loop: true }).set({ x: 0 }).to({ x: 10 }, 10);
  Tween.of({}, { clock, loop: true }).call(() => rounds++);
  clock.step(25);
  expect([dot.x, rounds]).toEqual([5, 1]);
  // From 5, this ends 7 into a round. Whole rounds beyond a hundred are dropped, or the loop would
  // turn 1e11 times.
  clock.step(1e12 + 2);
  expect(dot.x).toBeCloseTo(7, 3);
  expect(rounds).toBe(2);
});

test('only numbers of the object can be moved', () => {
  const thing = { x: 0, name: '' };
  const types = () => {
    // @ts-expect-error a text
    Tween.of(thing).to({ name: 1 }, 1);
    // @ts-expect-error not there
    Tween.of(thing).to({ z: 1 }, 1);
    // @ts-expect-error not a number
    Tween.of(thing).set({ x: '1' });
  };
  expect(types).toBeTypeOf('function');
  class Own {
    x = 0;
    go = () => Tween.of(this, { clock: new Clock() }).to({ x: 1 }, 1);
  }
  expect(new Own().go().target).toBeInstanceOf(Own);
});
