import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';

test('the rates of a reward stand two in a row', async () => {
  const game = await play();
  const { ui } = await game.open('RewardPreView', 1);
  expect(ui.listRate.rows.length).toBe(3);
  expect([0, 1, 2].map((i) => game.row('listRate', i).text())).toEqual([
    '聚贤令 12.5% 灵气露*10 30%', '友情令*5 25% 高级聚贤令 2.5%', '金币*5000 30%',
  ]);
});
