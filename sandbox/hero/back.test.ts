import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const DUST = 10117;

test('who goes back to his first rank brings back what his item has cost, and it sleeps again', async () => {
  const hero = { HeroNo: 1001, Grade: 1, Rare: 6, LockType: 2 };
  const list = [{ ...hero, Id: 1, ExclusiveGrade: 1 }, { ...hero, Id: 2 }];
  const world = await sandbox({ state: { heroes: { list, lastId: 2 }, lineup: { owarlist: [], assist_id: 0 } } });
  const line = enter(world);
  for (const hero_id of [1, 2]) line.sendMsg(118, { hero_id }, () => {});
  pass(100);
  const { heroes, bag } = world.state;
  const dust = bag.items.reduce((sum, { ItemNo, Amount }) => sum + (ItemNo === DUST ? Amount : 0), 0);
  // 50 woke it, the first level took 10 and a copy.
  expect([heroes.list.map(({ Rare, ExclusiveGrade = -1 }) => [Rare, ExclusiveGrade]), dust]).toEqual([[[4, -1], [4, -1], [4, -1]], 60]);
});
