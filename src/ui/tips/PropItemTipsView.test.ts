/*
 * Taps at three points and checks that the card lies wholly on the stage.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';

test.each([[40, 800], [600, 800], [700, 1270]])('the words for a tap at %i, %i stand there, on the screen', async (x, y) => {
  const game = await play();
  const { ui: { card } } = await game.open('PropItemTipsView', 0, { x, y }, '生命上限');
  const { x: left, y: top } = card.toStage(0, 0);
  expect(Math.min(left, top, stage.width - left - card.width, stage.height - top - card.height)).toBeGreaterThanOrEqual(0);
  // This gap is negative where the finger is within the card's width, so only sideways distance
  // counts.
  expect(Math.max(left - x, x - left - card.width)).toBeLessThan(100);
});
