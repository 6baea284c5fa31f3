import { expect, test } from 'vitest';
import { spend } from '../bag/spend';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';
import { lifting, strengthOf } from './heroes';
import { lifts } from './lifts';

test('what lifts heroes is told to those whom it lifts, with the new power', async () => {
  const world = await sandbox({ state: {} });
  const line = enter(world);
  const told: number[] = [];
  line.listen(1195, ({ iinfo }: any) => told.push(iinfo[0].id), {});
  const { player } = world;
  const hero = player.state.heroes.list[1]!;
  const { attr, score } = strengthOf(player, hero);
  let bonus = 0;
  const lifter = lifts((_, { Id }) => (Id === hero.Id ? { add: { MaxHp: bonus }, rate: { Ack: bonus } } : null));
  world.world.rules.lifters.push(lifter);
  try {
    lifting(player, () => (bonus = 5000));
    pass(60);
    const now = strengthOf(player, hero);
    expect([told, now.attr.MaxHp! - attr.MaxHp!, now.attr.Ack]).toEqual([[hero.Id], 5000, attr.Ack! + Math.round(attr.Ack! / 2)]);
    expect(now.score).toBeGreaterThan(score);
  } finally {
    world.world.rules.lifters.splice(world.world.rules.lifters.indexOf(lifter), 1);
  }
});

test('a price is paid whole or not at all, and never with what somebody wears', async () => {
  const { player } = await sandbox({
    state: {
      role: { numbers: { Cash: 10 } },
      bag: { items: [{ Id: 1, ItemNo: 10001, Amount: 3 }, { Id: 2, ItemNo: 10001, Amount: 5, WearId: '1' }], lastId: 2 },
    },
  });
  const price = (items: number, cash: number) => [{ tagtype: 'item', no: 10001, count: items }, { tagtype: 'cash', count: cash }];
  expect(() => spend(player, price(4, 1))).toThrow('211');
  expect(() => spend(player, price(1, 11))).toThrow('201');
  expect([player.state.bag.items[0]!.Amount, player.state.role.numbers.Cash]).toEqual([3, 10]);
  spend(player, price(3, 10));
  expect([player.state.bag.items.map(({ Id }) => Id), player.state.role.numbers.Cash]).toEqual([[2], 0]);
});
