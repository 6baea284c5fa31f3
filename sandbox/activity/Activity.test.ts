import { expect, test } from 'vitest';
import { charge } from '../shop/orders';
import { sandbox } from '../sandbox';
import { eventOf, tabNoOf } from './theme';

const [RECHARGE, CONSUME] = [102, 103];

test('what an event pays is paid once, whatever tab the question names', async () => {
  const { world, player } = await sandbox({ state: {} }), themeact_no = eventOf(world, 1).no;
  const ask = (id: number, kind: number) => world.rules.inside[id]!(player, { themeact_no, tab_no: tabNoOf(kind, 1), accu_no: 1 });
  ask(803, RECHARGE);
  charge(player, 2);
  expect(ask(804, RECHARGE)).toMatchObject({ act_type: RECHARGE });
  expect(() => ask(804, CONSUME)).toThrow('8150');
});
