import { expect, test } from 'vitest';
import { monsters } from './foes';
import { powerOfAll } from './Lineup';

test('monsters grow with each win, beyond the highest level that there is too', () => {
  const powers = [50, 100, 200, 400, 800, 3000].map((wins) => powerOfAll(monsters(5 * wins).lineup));
  expect(powers).toEqual([...new Set(powers)].sort((a, b) => a - b));
});
