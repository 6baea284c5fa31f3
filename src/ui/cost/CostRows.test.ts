import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { stage } from '../../engine';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { CostRows } from './CostRows';
import { price } from './price';

test('costs follow what the player has; what he lacks opens the ways to it', async () => {
  const game = await play({ role: { numbers: { Cash: 500, HeroExp: 100 } } });
  const costs = stage.add(new CostRows());
  costs.show([price('cash', 200), price(100005, 0), price('heroexp', 300)]);
  expect(new Seen(costs).text()).toBe('500/200 100/300');
  expect(costs.firstShort()?.key).toBe('heroexp');
  await game.settle();
  expect([game.front, game.told]).toEqual(['ItemGetWayView', ['修为不足']]);
  RoleModel.ins().setAttrValue(RoleAttr.HeroExp, 300);
  await game.settle();
  expect([new Seen(costs).text(), costs.firstShort()]).toEqual(['500/200 300/300', undefined]);
});
