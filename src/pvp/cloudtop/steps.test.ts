/*
 * Checks how players are grouped into steps, and which way the ladder points to a place out of
 * sight.
 */
import { expect, test } from 'vitest';
import type { Climber } from './CloudTopModel';
import { seenSteps, stepsOf, stepWith, wayTo } from './steps';

/**
 * Both ranks get the same number, because `stepsOf` sorts by `cloud_rank` while `stepWith` and
 * `wayTo` compare `rank`.
 */
const ladder = (...places: number[]) => stepsOf(places.map((rank) => ({ cloud_rank: rank, rank }) as Climber));

test.each([
  [[1, 2, 3, 4, 5], [[1], [2, 3], [4, 5]]],
  [[4, 1, 3, 2], [[1], [2, 3], [4]]],
  [[], []],
])('players %j stand %j', (places, steps) => {
  const found = ladder(...places);
  expect(found.map(({ plarers }) => plarers.map(({ rank }) => rank))).toEqual(steps);
  expect(found.map(({ isTopOne, isBottom }) => [isTopOne, isBottom])).toEqual(steps.map((_, i) => [!i, i === steps.length - 1]));
});

test('the way to a place leads up, down, or nowhere where it can be seen', () => {
  const all = ladder(1, 2, 3, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100), HEIGHT = 900;
  const way = (place: number, scroll: number) => {
    // Thirteen players make seven steps. At scroll 0 steps 0 to 2 are seen, down to place 20; at
    // 1400 steps 4 to 6, from place 50 on.
    const [first, last] = seenSteps(scroll, HEIGHT, all.length);
    return wayTo(place, all[first], all[last]);
  };
  expect([way(90, 0), way(90, 1400), way(10, 0), way(10, 1400)]).toEqual(['down', undefined, undefined, 'up']);
  expect([stepWith(all, 20), stepWith(all, 0), wayTo(5, undefined, undefined)]).toEqual([2, all.length - 1, undefined]);
});
