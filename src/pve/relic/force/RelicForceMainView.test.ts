/*
 * Plays the window of the relic force: the spirit's growth, fires in their slots, a slot that
 * waits for a day, and the price of a star. force builds each game from a bag, the state of the
 * spirit and the grade of the player. The tests then tap through the windows and compare the
 * screen with the messages, the models and the state of the sandbox world.
 */
import { expect, test } from 'vitest';
import { nextDay } from '../../../../sandbox/pve/days';
import { play } from '../../../../tests/kit/play';
import { tapAll } from '../../../../tests/kit/tapAll';
import { BagModel } from '../../../bag/BagModel';
import { Vclose } from '../../../framework/view/ViewMgr';
import { HeroModel } from '../../../hero/HeroModel';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

const [FLAME, PHOENIX, LOTUS, ESSENCE] = [400210, 400211, 400212, 201400];

/**
 * Ids follow the order of the list from 1 on, and the tests look items up by them. Extra fields
 * are spread last, so they can replace the Amount of 1.
 */
const force = (items: [no: number, more?: object][], relicForce = { grade: 1, progress: 5, skills: [] as number[] }, Grade = 47) => play({
  campaign: { won: 40, last: 0, taken: [] }, relicForce,
  bag: { items: items.map(([ItemNo, more], i) => ({ Id: i + 1, ItemNo, Amount: 1, ...more })), lastId: 20 },
  role: { numbers: { Grade, Cash: 1_000_000, jetpower: 250 } },
});

test('the spirit wakes by steps, rises for relic coins, and each level gives a point', async () => {
  const game = await force([], { grade: 0, progress: 3, skills: [] });
  await game.open('RelicForceMainView');
  for (let i = 0; i < 3; i++) {
    game.tap('btnGrow');
    await game.settle();
  }
  // Three taps bring two messages 2340 and level 2.
  expect([game.sent(2340).length, RelicModel.ins().jetPowerLv, RelicModel.ins().blessPoint]).toEqual([2, 2, 2]);
  // 250 - 80 - 20 leaves 150 relic coins.
  expect(game.world.state.role.numbers.jetpower).toBe(250 - 2 * 40 - 20);
  expect(game.text('plate')).toBe('器灵 2级');
});

test('fires are worn in their own slots, lift all heroes, and three of them make a suit', async () => {
  const game = await force([[FLAME], [PHOENIX, { Streng: 2 }], [LOTUS, { Streng: 1 }]]), power = () => HeroModel.ins().heroes[0]!.Score!;
  // Read before anything is worn, since the check below only asks that the power has risen.
  const before = power();
  await game.open('RelicForceMainView');
  // One slot comes in after the other.
  await game.pass(1000);
  // One slot is shut by its level, the other by the day of the server.
  expect([game.row('listSlots2', 0).text('unLockTxt'), game.row('listSlots2', 2).text('unLockTxt')]).toEqual(['50级解锁', '开服2天解锁']);
  // The bag holds one fire for each of the three slots, so the first row is the right one each
  // time.
  for (let i = 0; i < 3; i++) {
    game.row('listSlots1', i).tap();
    await game.settle();
    game.row('list', 0).tap('putOnBtn');
    await game.settle();
  }
  expect([RelicModel.ins().magicEquip.length, power() > before, RelicHelp.getStarSuitAttr()]).toEqual([3, true, { HeroAckRate: 200 }]);
  // The same tap that offered a list before leads to the tips, now that the slot is filled.
  game.row('listSlots1', 1).tap();
  await game.settle();
  expect(game.front).toBe('TipMagicElfEquip');
});

test('a slot that opens with the next day of the server opens for who looks at it', async () => {
  // Grade 70 meets the level of this slot, so the day alone keeps it shut. undefined takes the
  // default spirit.
  const game = await force([], undefined, 70), { world } = game.world, slot = () => game.row('listSlots2', 2);
  await game.open('RelicForceMainView');
  await game.pass(1000);
  const before = slot().text('unLockTxt');
  // The clock moves on by just what is left until the next day; the two seconds after it let the
  // open window notice.
  world.turnOn(nextDay(world) - world.now);
  await game.pass(2000);
  expect([before, slot().shows('unLockTxt'), slot().shows('imgAdd')]).toEqual(['开服2天解锁', false, true]);
});

test('a star costs copies, of which the fire itself is none', async () => {
  // Item 1 is the fire to raise and item 3 a copy that is being worn. So the first try finds no
  // copy to spend, sends nothing and opens the ways to get one, in spite of the 30 essences.
  const game = await force([[FLAME], [ESSENCE, { Amount: 30 }], [FLAME, { WearId: '9' }]]), fire = () => BagModel.ins().getBagInfoById(1)!;
  await game.open('RelicForceStrengView', fire());
  game.tap('btnSure');
  await game.settle();
  expect([game.front, game.sent(2339)]).toEqual(['ItemGetWayView', []]);
  Vclose('ItemGetWayView');
  // The copy is freed in the world's state and in the client's bag alike, as the two would
  // disagree otherwise. The second try then uses it up for the first star.
  game.world.player.state.bag.items[2]!.WearId = '';
  BagModel.ins().changeString({ id: 3, key: 'WearId', value: '', pos: -1 });
  await game.settle();
  game.tap('btnSure');
  await game.settle();
  expect([fire().Streng, BagModel.ins().getBagInfoById(3), game.shows('btnSure')]).toEqual([1, undefined, false]);
});

test('whatever is tapped, the player comes back', async () => {
  const game = await force([[FLAME, { WearId: 'relic' }], [FLAME], [PHOENIX]], { grade: 30, progress: 5, skills: [1] }, 80);
  // Asking for btnGrow among the tapped parts keeps a walk that has tapped nothing from passing.
  expect(await tapAll(game, 'RelicForceMainView')).toContain('btnGrow');
});
