/*
 * Drives the hall of inheritance through its own windows and compares what the player sees with
 * what the models hold. Apart from the check of the factor table, every test builds a fresh game
 * with hall(), taps parts by name and lets the game settle before it looks. Heroes 1 to 5 set the
 * level of the hall, and hero 6, at level 1, is the one who gets seated. Message numbers such as
 * 747, 751 and 779 serve to count requests or to disturb their answers.
 */
import { expect, test } from 'vitest';
import { tables } from '../../../sandbox/data';
import { giveHero, removeHero } from '../../../sandbox/hero/heroes';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { BagModel } from '../../bag/BagModel';
import { RoleModel } from '../../role/RoleModel';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneModel } from './JadeThroneModel';

/**
 * `more` is spread last, so a test can override any default, as two of them do with Rare: 9.
 * HeroNo follows from Id: hero 6 is 1006, which leaves 1007 free for the newcomer in the last
 * test.
 */
const hero = (Id: number, Grade: number, more = {}) => ({ Id, HeroNo: 1000 + Id, Grade, Rare: 4, LockType: 2, ShowItemRed: 1, ...more });
const STONE = 120101, CRYSTAL = 120102;
const RESONANCE = 2;
const rich = { Cash: 5e6, HeroExp: 5e6, RealYuanBao: 500, Grade: 60, HeroGridCnt: 100 };

/** A hall at level 30, with one who could sit in it. */
async function hall(more: Parameters<typeof play>[0] = {}) {
  // The weakest of the first five, at 30, gives the hall its level. Hero 6 is far below, so each
  // change of his level shows that the hall caused it.
  const list = [hero(1, 40), hero(2, 35), hero(3, 32), hero(4, 31), hero(5, 30), hero(6, 1)];
  // `more` replaces whole keys and does not merge into them: a test that passes `role` must bring
  // all the numbers it needs, as `rich` does.
  const game = await play({
    campaign: { won: 41, last: 0, taken: [] }, heroes: { list, lastId: 9 }, lineup: { owarlist: [{ hero_id: 6, pos: 1 }], assist_id: 0 },
    bag: { items: [{ Id: 1, ItemNo: STONE, Amount: 1 }, { Id: 2, ItemNo: CRYSTAL, Amount: 30 }], lastId: 2 },
    role: { numbers: { Cash: 1e6, HeroExp: 50_000, RealYuanBao: 500, Grade: 60, HeroGridCnt: 100 }, texts: { Name: '守殿人' } },
    ...more,
  });
  await game.open('HeroRareView', RESONANCE);
  return game;
}

/**
 * Slots count from 1, rows from 0.
 */
const slot = (game: Game, seq: number) => game.row('slotsList', seq - 1);
const levels = (...ids: number[]) => ids.map((id) => HeroModel.ins().heroInfo[id]!.Grade);

async function press(game: Game, button: string) {
  game.tap(button);
  await game.settle();
}
/**
 * The second button of the dialog is the one that agrees.
 */
async function confirm(game: Game) {
  game.part('grpBtns').at(1).raise('tap');
  await game.settle();
}
/**
 * Every hall starts with 500 of these, so the amounts below are what is left of 500.
 */
const diamonds = () => RoleModel.ins().getMoneyValue(2);

/** Puts the sixth hero into the first slot. */
async function seat(game: Game) {
  // Tapping a free slot opens the choice with btnPutIn. Success leaves its own window in front, so
  // callers press backRect before they go on.
  slot(game, 1).tap();
  await game.settle();
  await press(game, 'btnPutIn');
}

test('a hero in a slot has the level of the weakest of the five, and rises with him', async () => {
  const game = await hall();
  // Taken before the seating, because the comparison below needs the old number.
  const { Score } = HeroModel.ins().heroInfo[6]!;
  expect([game.text('labGrade'), game.text('labSlotsCount')]).toEqual(['30级', '0/2']);
  await seat(game);
  const [seated] = [HeroModel.ins().heroInfo[6]!];
  expect([game.front, seated.Grade, seated.BackupGrade, seated.Score > Score]).toEqual(['JadeThroneVibratePutInSucView', 30, 1, true]);
  await press(game, 'backRect');
  expect([game.text('labSlotsCount'), slot(game, 1).text()]).toEqual(['1/2', expect.stringContaining('30级')]);
  // Hero 5 goes from 30 to 31. The lowest of 40, 35, 32, 31 and 31 is now 31, and hero 6 follows
  // without a request of his own.
  HeroCtrl.ins().sendHeroUpStageMsg(5, 1);
  await game.settle();
  expect([game.text('labGrade'), levels(5, 6)]).toEqual(['31级', [31, 31]]);
  // He cannot rise by himself, and what he would bring is that of his own level.
  HeroCtrl.ins().sendHeroUpStageMsg(6, 1);
  await game.settle();
  expect([game.told, HeroModel.ins().layoffBreakRew([6])]).toEqual([['该英雄正在传承大厅共鸣中'], []]);
});

test('who leaves has his old level; his slot cools down, or diamonds end that', async () => {
  const game = await hall();
  await seat(game);
  await press(game, 'backRect');
  const leave = async () => {
    slot(game, 1).tap();
    await game.settle();
    await confirm(game);
  };
  await leave();
  // The pattern takes 00:01: as well as 00:00:, since the countdown may already have run a little.
  expect([levels(6), slot(game, 1).text(), game.text('labSlotsCount')]).toEqual([[1], expect.stringMatching(/^00:0[01]:/), '0/2']);
  slot(game, 1).tap();
  await game.settle();
  // Tapped while it cools down, the slot offers to end the wait; agreeing costs 20, from 500 to
  // 480.
  await confirm(game);
  expect([slot(game, 1).text(), diamonds()]).toEqual(['空闲', 480]);
  await seat(game);
  await press(game, 'backRect');
  await leave();
  // 61 seconds outlast the cooldown, so the slot is free again and the diamonds stay at 480.
  await game.pass(61_000);
  expect([slot(game, 1).text(), diamonds()]).toEqual(['空闲', 480]);
});

test('slots cost the item, then diamonds; the last tap says that all are there', async () => {
  const game = await hall();
  const buy = async () => {
    await press(game, 'btnAddSlot');
    await confirm(game);
  };
  await buy();
  // The bag holds a single STONE, which pays for the third slot and leaves the diamonds alone.
  expect([game.text('labSlotsCount'), game.told, diamonds()]).toEqual(['0/3', ['解锁成功'], 500]);
  await buy();
  expect([game.text('labSlotsCount'), diamonds()]).toEqual(['0/4', 300]);
  // The server refuses the next 747. Neither the count nor the diamonds may move, and the purchase
  // after it goes through at the price that was refused.
  game.world.player.visit!.troubles.set(747, 'no');
  await buy();
  expect([game.text('labSlotsCount'), diamonds()]).toEqual(['0/4', 300]);
  await buy();
  // The next one costs more than he has: he learns where to get it, and nothing is asked.
  await buy();
  // Four requests went out: one paid with the stone, one for 200, the refused one, and one for 300
  // that emptied the purse. The fifth attempt sent none.
  expect([game.sent(747).length, diamonds(), game.front]).toEqual([4, 0, 'ItemGetWayView']);
  // Posting the answer by hand spares the test eight more purchases: with 12 slots the hall is
  // complete.
  JadeThroneModel.ins().postAddSlot({ slotCount: 12 });
  game.told.length = 0;
  JadeThroneCtrl.ins().onAddSlotClick();
  expect(game.told).toEqual(['已解锁所有槽位']);
});

test('behind the break the hall has a level of its own, and the five sit in its first slots', async () => {
  // Hero 5 is one level short of the 160 that the break asks of all five.
  const grades = [170, 166, 164, 162, 159, 1], list = grades.map((grade, i) => hero(i + 1, grade, { Rare: 9 }));
  const game = await hall({ heroes: { list, lastId: 9 }, role: { numbers: rich, texts: { Name: '守殿人' } } });
  await seat(game);
  await press(game, 'backRect');
  await press(game, 'btnRise');
  await press(game, 'btnRise');
  // The first press opens the window and the second asks for the break inside it. With hero 5 at
  // 159 the player gets a message and no 779 leaves the client.
  expect([game.told, game.sent(779)]).toEqual([['需5个160级供奉英雄'], []]);
  HeroCtrl.ins().sendHeroUpStageMsg(5, 1);
  await game.settle();
  await press(game, 'btnRise');
  // The break itself lifts nobody: hero 6 has 160 because the weakest of the five has.
  expect([game.front, levels(1, 2, 3, 4, 5, 6)]).toEqual(['JadeThroneTuPoView', [170, 166, 164, 162, 160, 160]]);
  await press(game, 'backRect');
  await press(game, 'btnRise');
  // The hall goes from 160 to 161 and carries only those below it; 170, 166, 164 and 162 stay as
  // they are.
  expect(levels(1, 2, 3, 4, 5, 6)).toEqual([170, 166, 164, 162, 161, 161]);
  await press(game, 'btnClose');
  // The two open slots and five more make 7, of which the five and hero 6 use 6. The list has a
  // row for closed slots too: 12 + 5 = 17.
  expect([game.text('labGrade'), game.text('labSlotsCount'), game.part('slotsList').rows.length]).toEqual(['161级', '6/7', 17]);
  // The price goes on where it was.
  await press(game, 'btnAddSlot');
  await confirm(game);
  expect([game.text('labSlotsCount'), diamonds()]).toEqual(['6/8', 500]);
  // Who leaves stands among the five no more.
  slot(game, 2).tap();
  await game.settle();
  await confirm(game);
  expect(game.shows('topItem4')).toBe(false);
});

test('with each star rank of a hero the hall can rise further, up to the last one', () => {
  // Integer keys come out in ascending order, so the factors below stand in the order of the
  // ranks.
  const ranks = Object.keys(tables.HeroBack).map(Number).filter((rank) => rank > 5);
  const factors = ranks.map((rank) => tables.JadeThroneFactorCnf[rank]?.Factor ?? 0);
  // Holds only if the factors strictly rise: a repeated one would make the set shorter, a falling
  // one would change the order. A rank without an entry counts as 0 and so fails anywhere but in
  // first place.
  expect(factors).toEqual([...new Set(factors)].sort((a, b) => a - b));
});

test('experience becomes crystals, and these make all heroes stronger', async () => {
  // Two heroes with Rare 9 open the increase, which the next test finds closed without them.
  const list = [hero(1, 40, { Rare: 9 }), hero(2, 35, { Rare: 9 }), hero(3, 32), hero(4, 31), hero(5, 30), hero(6, 1)];
  const game = await hall({ heroes: { list, lastId: 9 } });
  const { Ack = 0 } = HeroModel.ins().heroInfo[6]!.attr;
  game.row('tabs', 3).tap();
  await game.settle();
  await press(game, 'btnInject');
  await press(game, 'btnPutIn');
  expect([game.told, game.text('labBottle')]).toEqual([['放入成功'], '100']);
  // Six seconds are enough for the 100 in the bottle to become one crystal; taking it makes 31 out
  // of the 30 in the bag.
  await game.pass(6000);
  expect([game.text('labBottle'), JadeThroneModel.ins().mainInfo.crystalls]).toEqual(['0', 1]);
  await press(game, 'btnTake');
  expect([game.front, BagModel.ins().getGoodsNumByNo(CRYSTAL)]).toEqual(['RewardView', 31]);
  await press(game, 'backRect');
  await press(game, 'btnClose');
  await press(game, 'btnUpGrade');
  // 30 star ranks give 15 percent more.
  expect(game.row('attList', 1).text()).toContain('115(+15)');
  // Ack was read when the hall already gave 58, so the gain to expect is 115 - 58 = 57 and not the
  // full 115.
  expect(HeroModel.ins().heroInfo[6]!.attr.Ack! - Ack).toBe(115 - 58);
});

test('the increase stays closed until heroes have come far enough, and says so', async () => {
  const game = await hall();
  JadeThroneCtrl.ins().requeseUpEnhance();
  game.row('tabs', 3).tap();
  await game.settle();
  // Two attempts, one through the controller and one through the tab, give two messages, and the
  // slots stay on screen.
  expect([game.told.length, game.shows('btnInject'), game.shows('slotsList')]).toEqual([2, false, true]);
  expect(game.told[0]).toMatch(/^拥有2个.+品阶英雄开启$/);
});

test('an answer that the line has swallowed is made up for, and a restarted server knows it all', async () => {
  const game = await hall(), { visit } = game.world.player;
  visit!.troubles.set(751, 3000);
  slot(game, 1).tap();
  await game.settle();
  // Tapped without settling, because the player has to leave between the request and its answer.
  game.tap('btnPutIn');
  await until(() => game.sent(751).length);
  visit!.leave();
  await game.pass(6000);
  await game.open('HeroRareView', RESONANCE);
  expect([game.text('labSlotsCount'), levels(6)]).toEqual(['1/2', [30]]);
  // After the restart the seat must still be there on the server's side, not just in the client's
  // models.
  game.world.restart();
  await game.pass(6000);
  await game.open('HeroRareView', RESONANCE);
  expect([game.text('labSlotsCount'), levels(6), game.world.state.throne.slots[0]!.heroId]).toEqual(['1/2', [30], 6]);
});

test('the hall falls with one of the five who goes, and rises with who takes his place', async () => {
  const game = await hall(), { player } = game.world;
  await seat(game);
  // Hero 5 was one of the five who carried the hall; without him hero 6 is back at his own level
  // 1.
  removeHero(player, 5);
  await game.settle();
  expect(levels(6)).toEqual([1]);
  // The newcomer completes the five again and is the weakest of them, so hero 6 gets 28 and not
  // the earlier 30.
  giveHero(player, 1007, { Grade: 28 });
  await game.settle();
  expect(levels(6)).toEqual([28]);
});
