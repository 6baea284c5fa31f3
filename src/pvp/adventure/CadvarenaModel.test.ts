import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';

test('who wins in the adventure arena takes the place of the other, and the panel shows both', async () => {
  const game = await play({ adventure: { rank: 40 } });
  FightCtrl.ins().send(3101, { text: 'fight 7 watch weak' });
  await game.pass(3000);
  const resultData = FightModel.ins().getFightResult(7);
  expect([resultData?.result, game.world.state.adventure.rank]).toEqual([1, 36]);
  await game.open('CadvArenaResultFloatPanel', { type: 7, resultData });
  expect(game.text()).toMatch(/排名：36 .*排名：40/);
});
