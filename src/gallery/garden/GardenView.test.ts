/*
 * Plays the garden window through with a single dry bed: the first tap waters it and clears the
 * dot, the second meets a wet bed and brings the refusal.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';

test('watering the dry bed takes the red dot away; a wet one is refused', async () => {
  const game = await play({ garden: { beds: [{ id: 1, dry: true }] } });
  await game.open('GardenView');
  expect(game.redDot('btnWater')).toBe(true);
  game.tap('btnWater');
  await game.settle();
  expect([game.row('list', 0).text(), game.redDot('btnWater')]).toEqual(['第1畦　湿润', false]);
  game.tap('btnWater');
  await game.settle();
  expect(game.told).toEqual(['这畦地还是湿的']);
});
