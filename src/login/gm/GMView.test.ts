import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';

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
