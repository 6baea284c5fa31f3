/*
 * Plays three ways in which a hero goes back or goes away, and checks that what was spent on him
 * comes back once. Each test sets up its own world, sends the requests, lets time pass and then
 * reads bag and heroes from the state. Message 118 sets a hero back, 1123 asks beforehand what he
 * would bring, and 119 gives him away.
 */
import { expect, test } from 'vitest';
import { enter, pass } from '../enter';
import { sandbox } from '../sandbox';

const [DUST, RUNE, SAND, STONE] = [10117, 200201, 200300, 100005];

test('who goes back to his first rank brings back what his item has cost, and it sleeps again', async () => {
  const hero = { HeroNo: 1001, Grade: 1, Rare: 6, LockType: 2 };
  const list = [{ ...hero, Id: 1, ExclusiveGrade: 1 }, { ...hero, Id: 2 }];
  const world = await sandbox({ state: { heroes: { list, lastId: 2 }, lineup: { owarlist: [], assist_id: 0 } } });
  const line = enter(world);
  // Only hero 1 has a woken item. Hero 2 goes back as well, to show that nothing is added for an
  // item that never woke.
  for (const hero_id of [1, 2]) line.sendMsg(118, { hero_id }, () => {});
  pass(100);
  const { heroes, bag } = world.state;
  // Summed over all stacks, so the result does not depend on how the bag splits them.
  const dust = bag.items.reduce((sum, { ItemNo, Amount }) => sum + (ItemNo === DUST ? Amount : 0), 0);
  // 50 woke it, the first level took 10 and a copy.
  expect([heroes.list.map(({ Rare, ExclusiveGrade = -1 }) => [Rare, ExclusiveGrade]), dust]).toEqual([[[4, -1], [4, -1], [4, -1]], 60]);
});

test('a god who goes back brings back his runes and stars, once, and is seen as a god no more', async () => {
  const god = { Id: 1, HeroNo: 1001, Grade: 1, Rare: 20, LockType: 2, GodFashion: 1, GodMaxStarNo: 1, GodMaxAsteriskNo: 2 };
  const world = await sandbox({
    state: {
      heroes: { list: [god, { ...god, Id: 2 }], lastId: 2 }, lineup: { owarlist: [], assist_id: 0 },
      ascension: { runes: { 1: [{ id: 1, slots: [2] }] } }, bag: { items: [{ Id: 1, ItemNo: STONE, Amount: 1100 }], lastId: 1 },
    },
  });
  const line = enter(world), asked: unknown[] = [];
  const amounts = () => [RUNE, SAND].map((no) => world.state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0);
  // This must be asked before the reset, while the runes and stars are still there to be counted.
  line.sendMsg(1123, { hero_id: 1 }, ({ rinfo }: { rinfo: { no: number; count: number }[] }) => {
    asked.push(...[RUNE, SAND].map((no) => rinfo.find((one) => one.no === no)?.count));
  });
  line.sendMsg(118, { hero_id: 1 }, () => {});
  pass(100);
  // The bag had neither item before, so equal amounts mean that the reset gave what was announced,
  // and gave it once.
  expect(amounts()).toEqual(asked);
  expect(asked).toEqual([expect.any(Number), 8]);
  expect(world.state.heroes.list[0]).toMatchObject({ Rare: 4, GodFashion: 0, GodMaxStarNo: 0, GodMaxAsteriskNo: 0 });
  expect(world.state.ascension.runes).toEqual({});
});

test('the life rune of a hero who is gone has come back with him, and cannot be taken back again', async () => {
  const [DROP, RUNE_NO] = [10118, 10011], hero = { HeroNo: 1001, Grade: 1, Rare: 4, LockType: 2 };
  const world = await sandbox({
    state: {
      heroes: { list: [{ ...hero, Id: 1 }, { ...hero, Id: 2 }], lastId: 2 }, lineup: { owarlist: [], assist_id: 0 },
      lifeRunes: { 1: { no: RUNE_NO, level: 2 } },
    },
  });
  const line = enter(world);
  line.sendMsg(119, { hero_ids: [1] }, () => {});
  // Hero 1 has been given away by now. If his rune could come back a second time, the amount below
  // would be more than 15.
  line.sendMsg(1351, { hero_id: 1 }, () => {}, () => {});
  pass(100);
  expect(world.state.bag.items.find(({ ItemNo }) => ItemNo === DROP)?.Amount).toBe(15);
});
