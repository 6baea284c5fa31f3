/*
 * Tests the draws of heroes (247) with their prices, free draws, daily limit, boxes and gifts, and
 * the heroes that go by themselves. `begin` builds a world with chosen numbers and tickets; `draw`
 * and `ask` send messages and give back the reply or the number of a refusal. Where the outcome
 * matters, `random.next` is mocked so that a chance picks a known hero.
 */
import { expect, test, vi } from 'vitest';
import { random } from '../../src/engine/core/random';
import { amountOf } from '../bag/bag';
import { enter, pass } from '../enter';
import { nextDay } from '../pve/days';
import { sandbox } from '../sandbox';

const TICKET = 10003;

async function begin(numbers: Record<string, number>, tickets = 0) {
  const items = tickets ? [{ Id: 1, ItemNo: TICKET, Amount: tickets }] : [];
  const world = await sandbox({ state: { role: { numbers: { HeroGridCnt: 400, ...numbers } }, bag: { items, lastId: 1 } } });
  const line = enter(world);
  const ask = (id: number, body: object): any => {
    let answer: unknown;
    line.sendMsg(id as 247, body as never, (reply) => (answer = reply), (code) => (answer = code));
    pass(100);
    return answer;
  };
  const draw = (lotteryId: number, num: number) => ask(247, { lotteryId, num });
  return { world, ask, draw, owns: () => [world.state.role.numbers.RealYuanBao, world.state.heroes.list.length] };
}

test('a draw is paid with the free one, then with tickets, then with diamonds, or refused before anything has changed', async () => {
  // The player starts with five heroes. The first draw is free, the next ten take the ten tickets,
  // and ten more cost 2999 - 299 = 2700 diamonds.
  const { world, draw, owns } = await begin({ RealYuanBao: 2999, FriendShip: 9 }, 10);
  const tickets = () => world.state.bag.items.find(({ ItemNo }) => ItemNo === TICKET)?.Amount ?? 0;
  expect([draw(13, 1).heroList.length, tickets(), ...owns()]).toEqual([1, 10, 2999, 6]);
  draw(13, 10);
  expect([tickets(), ...owns()]).toEqual([0, 2999, 16]);
  draw(13, 10);
  expect(owns()).toEqual([299, 26]);
  // A deep copy, since the state changes in place and a mere reference would equal itself whatever
  // a refused draw did.
  const before = structuredClone(world.state);
  expect([draw(13, 1), draw(12, 1), draw(14, 1), draw(13, 3), draw(99, 1)]).toEqual([201, 201, 1312, 213, 213]);
  expect(world.state).toEqual(before);
});

test('the free draw comes back, and a day has its limit', async () => {
  const { world, draw, ask } = await begin({ FriendShip: 99999 });
  // Reads 1 while the free draw is used up and 0 once it can be had again.
  const free = () => ask(291, {}).lotteryInfo.find((info: { lotteryId: number }) => info.lotteryId === 11).free;
  draw(11, 1);
  expect(free()).toBe(1);
  world.world.turnOn(181);
  expect(free()).toBe(0);
  for (let i = 0; i < 20; i++) draw(12, 10);
  expect(draw(12, 1)).toBe(1302);
  // Measured from the present clock, which has already moved on. One step before the new day the
  // limit still holds, and at its very start a draw goes through.
  const { world: clock } = world, morning = nextDay(clock) - clock.now;
  clock.turnOn(morning - 1);
  expect(draw(12, 1)).toBe(1302);
  clock.turnOn(1);
  expect(draw(12, 1).heroList.length).toBe(1);
});

test('each box and each gift once; a draw for points brings what is left in the boxes, and they come back', async () => {
  const { world, ask, draw } = await begin({ Vip: 3 });
  Object.assign(world.state.tavern, { points: 500, advanced: 30 });
  const box = (rewardId: number) => ask(346, { lotteryId: 14, rewardId });
  expect(box(1).integralRewardInfo[0]).toMatchObject({ rewardId: 1, is_get: 1 });
  expect([box(1), box(3), box(9), ask(1064, {}).adv_exchange_cnt, ask(1064, {})]).toEqual([1304, 1304, 1304, 1, 1304]);
  // Enough points for the draw, which also hands out the boxes not yet taken. Afterwards box 1 can
  // be opened a second time, so the draw has reset what was taken.
  world.state.tavern.points = 1200;
  const tickets = () => [10001, TICKET].map((no) => amountOf(world.player, no)), [basic = 0, advanced = 0] = tickets();
  expect([draw(14, 1).heroList.length, ...tickets()]).toEqual([1, basic + 2, advanced + 1]);
  expect([box(1).integralRewardInfo[0].is_get, box(2)]).toEqual([1, 1304]);
});

test('the first advanced draw brings one of the heroes that it shows, whom the player lacks', async () => {
  const [SWORDSMAN, NYMPH, STEERSMAN] = [1001, 1002, 1016];
  // The first of the list, who is common.
  vi.spyOn(random, 'next').mockReturnValue(0);
  // The 300 diamonds pay for the second draw, as the first is free. The chance is 0 both times,
  // yet the first draw passes over the swordsman, whom the player owns, and brings the nymph.
  const { world, draw } = await begin({ RealYuanBao: 300 });
  expect(world.state.heroes.list.map(({ HeroNo }) => HeroNo)).toContain(SWORDSMAN);
  expect([draw(13, 1), draw(13, 1)].map(({ heroList }) => heroList[0].heroNo)).toEqual([NYMPH, STEERSMAN]);
});

test('where the player wants it, drawn heroes up to the rare rank go by themselves, but for five rare ones of a camp', async () => {
  const { draw, owns } = await begin({ AutoDisband: 1, RealYuanBao: 0, FriendShip: 99 });
  const next = vi.spyOn(random, 'next');
  // Each entry holds the rank, the number of rewards for a hero who went, and the heroes owned.
  // Chance 0 brings rank 1, who goes at once, so the count stays at 5. Of six heroes of rank 2
  // five stay, up to 10, and the sixth goes; rank 4 stays as the eleventh.
  const left = [0, 0.9, 0.9, 0.9, 0.9, 0.9, 0.9, 0.9999].map((chance) => {
    next.mockReturnValue(chance);
    const { heroList: [hero], rinfo } = draw(12, 1);
    return [hero.rare, rinfo.length, owns()[1]];
  });
  expect(left).toEqual([[1, 2, 5], ...[6, 7, 8, 9, 10].map((count) => [2, 0, count]), [2, 2, 10], [4, 0, 11]]);
});
