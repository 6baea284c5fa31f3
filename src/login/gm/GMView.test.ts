import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { touches } from '../../engine';

test('what a developer has the server change shows at once, and the command is at hand again', async () => {
  const game = await play({ role: { numbers: { Grade: 7 } } });
  expect(game.text('lblLevel')).toContain('7');
  game.tap('btnOpen');
  await game.settle();
  game.part('box').text = 'set Grade 12';
  game.tap('btnSend');
  await game.settle();
  expect([game.text('lblLevel').includes('12'), game.row('list', 0).text()]).toEqual([true, 'set Grade 12']);
});

test('the button can be pushed out of the way, and does not open then', async () => {
  const game = await play({ role: { numbers: { Grade: 7 } } });
  const button = game.part('btnOpen');
  const { x, y } = button.toStage(8, 20);
  touches.down(0, x, y);
  for (const far of [100, 200, 300]) touches.move(0, x + far, y - far);
  touches.up(0, x + 300, y - 300);
  await game.settle();
  expect([button.x > 250, button.toStage(0, 0).y < y - 250, game.shows('btnSend')]).toEqual([true, true, false]);
});
