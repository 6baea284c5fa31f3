import { expect, test } from 'vitest';
import { personOf, some, strongest } from './people';

test('made-up players are the same for everybody, all different, and from weak to very strong', () => {
  const people = strongest(100, 7);
  expect(some(100, 7).map(({ uid }) => uid).sort()).toEqual(people.map(({ uid }) => uid).sort());
  expect(new Set(people.map(({ uid }) => uid)).size).toBe(100);
  const [first, last] = [people[0]!, people.at(-1)!];
  expect(first.power).toBeGreaterThan(50 * last.power);
  expect(personOf(first.uid).lineup.fighters).toHaveLength(5);
});
