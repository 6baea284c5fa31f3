/*
 * Plays hiring and lending from the player's side, by tapping through the real windows against a
 * sandbox world. The helpers open the lobby, confirm a dialog, read the three places and open a
 * realm line-up. The tests then compare what the screen shows, what MercenaryModel holds and what
 * the world has stored. Time is moved by hand, so that answers, new days and the end of the week
 * come when a test wants them.
 */
import { expect, test } from 'vitest';
import { nextDay, nextWeek } from '../../../sandbox/pve/days';
import { hireNow } from '../../../sandbox/pve/mercenary';
import { personOf } from '../../../sandbox/people/people';
import { type Game, play } from '../../../tests/kit/play';
import { leave } from '../../../tests/kit/tapAll';
import type { ArrayView } from '../../hero/formation/ArrayView';
import { Vmgr } from '../../framework/view/ViewMgr';
import { MercenaryModel } from './MercenaryModel';

/**
 * Ids 1 to 4 give the hero numbers 1007 to 1010.
 */
const hero = (Id: number) => ({ Id, HeroNo: 1006 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
const heroes = { list: Array.from({ length: 4 }, (_, i) => hero(i + 1)), lastId: 4 };
const REALM = 19;

/** Somebody who can hire heroes, with the lobby on his screen. */
async function lobby() {
  // Four of the player's own heroes already stand in the line-up, which the counts of 5 and 4
  // below rely on.
  const lineup = { owarlist: [1, 2, 3, 4].map((id) => ({ hero_id: id, pos: id })), assist_id: 0 };
  const campaign = { won: 45, last: 0, taken: [1, 2, 3] }, role = { numbers: { Grade: 60, RealYuanBao: 500, CamMaxScore: 100_000 } };
  const game = await play({ heroes, lineup, campaign, role, tower: { lv: { 5: 12 } } });
  await game.open('MercenaryView');
  return game;
}

async function confirm(game: Game) {
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
}

/**
 * An occupied place reads as the owner's name, a free one as the fixed text.
 */
const names = (game: Game) => ['hero1', 'hero2', 'hero3'].map((place) => game.text(place));

/** Opens the next battle of the realm, up to its line-up; answers how the hired heroes stand in the list. */
async function realmLineup(game: Game, level: number) {
  // The row index is the level counted from 0: the test below passes 0 first, and 1 once the first
  // battle is won.
  await game.open('RealmView');
  game.row('view_list', level).tap('btn_battle');
  await game.pass(1000);
  const view = Vmgr.getView(game.front as 'ArrayView') as ArrayView;
  return { view, hired: view._heroList.filter(({ isMercenary }) => isMercenary) };
}

test('heroes are applied for, come after a minute, fight as often as they may and go home', async () => {
  const game = await lobby(), { world, state } = game.world, free = '空闲中';
  expect(names(game)).toEqual([free, free, free]);
  game.row('list', 0).tap();
  await game.settle();
  for (let i = 0; i < 3; i++) {
    game.row('list', i).tap('btnApply');
    await game.settle();
  }
  expect([game.front, game.text('labCount'), game.told]).toEqual(['ApplyBorrowHeroView', '3/3', []]);
  game.row('list', 3).tap('btnApply');
  await game.settle();
  // Taking the tips out with splice leaves the list empty, so the next check sees only those that
  // came since.
  expect(game.told.splice(0)).toEqual(['同时只能发起3个雇佣申请，可取消其他申请后发起新的申请']);
  game.row('list', 0).tap('btnCancel');
  await game.settle();
  await confirm(game);
  // Three applications were sent although four were tapped: the fourth was stopped before it
  // reached the server. Cancelling one of the three leaves 2/3.
  expect([game.text('labCount'), game.row('list', 0).shows('btnApply'), game.sent(681).length]).toEqual(['2/3', true, 3]);
  await leave(game);
  expect(game.row('list', 0).shows('imgChoose')).toBe(false);

  await game.pass(61_000);
  const hired = MercenaryModel.ins().getHiredList(), [first, second] = hired.map(({ Id }) => Id);
  // The two applications that were left have both been granted, which makes two owners' names and
  // one free place.
  expect([names(game), hired.length]).toEqual([[...hired.map(({ owner }) => owner), free], 2]);

  // Twice he has been in the realm already: the third time is the last.
  world.change(() => (state.mercenary.fights = { [REALM]: { [first!]: 2 } }));
  const { view, hired: offered } = await realmLineup(game, 0);
  // Both can still be chosen, even the one with two fights. Each side is sorted because the order
  // in the list does not matter here.
  expect(offered.map(({ Id, isLock }) => [Id, !!isLock]).sort()).toEqual([first, second].map((id) => [id, false]).sort());
  view.onTouchHeroList(offered.find(({ Id }) => Id === first)!);
  view.onTouchHeroList(view._heroList.find(({ Id }) => Id === second)!);
  // Four own heroes and the first hired one make 5. The second hired one is turned away, as a
  // line-up takes only one.
  expect([view._curArray.length, game.told.splice(0)]).toEqual([5, ['只能上阵一个佣兵']]);
  game.tap('fight');
  await game.pass(3000);
  expect(game.front).toBe('RealmFightView');
  await game.fight(60);
  await game.pass(3000);
  await leave(game);
  // The two fights set above and the one just fought make 3.
  expect([state.realm.won, MercenaryModel.ins().getMercenaryTotalNumByType(REALM)]).toEqual([{ 1: 1 }, 3]);

  const { view: next, hired: left } = await realmLineup(game, 1), byId = (id?: number) => left.find(({ Id }) => Id === id)!;
  next.onTouchHeroList(byId(first));
  // With his third fight the first hero is locked, so touching him leaves the four own heroes as
  // they are and only brings a tip.
  expect([byId(first).isLock, next._curArray.length, game.told.splice(0)]).toEqual([true, 4, ['该雇佣英雄的上阵次数已用完']]);
  // The limit was his alone: the second hired hero goes into this line-up, and it is he who is
  // missing when the week is over.
  next.onTouchHeroList(byId(second));

  // In the campaign nothing limits him. At the end of the week his place is free again, and a start says so.
  const both = { battle_type: 1, ad_type: 1, owarlist: [first, 1].map((id, i) => ({ hero_id: id!, pos: i + 1 })) };
  world.change(() => void world.rules.inside[204]!(game.world.player, both));
  expect(state.lineup.owarlist.length).toBe(2);
  world.turnOn(nextWeek(world) - world.now);
  game.tap('fight');
  await game.settle();
  expect(game.told.splice(0)).toEqual(['有雇佣英雄已经离开，请重新布阵']);
  await game.open('MercenaryView');
  // The stored campaign line-up has lost the hired hero at place 1, while the player's own hero
  // keeps place 2 and does not move up.
  expect([state.lineup.owarlist, names(game)]).toEqual([[{ hero_id: 1, pos: 2 }], [free, free, free]]);
  expect([MercenaryModel.ins().getFightList(), MercenaryModel.ins().getMercenaryTotalNumByType(REALM)]).toEqual([[], 0]);
});

test('whoever looks at the offers of a hero sees only his, and that an owner has agreed', async () => {
  const game = await lobby(), { world, player } = game.world;
  const [first, last] = [0, -1].map((i) => MercenaryModel.ins().getMercenary().at(i)!.HeroNo);
  player.visit!.troubles.set(688, 2000);
  // Not awaited yet, so that another hero is asked for before this opening has finished. The
  // controller must then drop offers that are not for the hero asked for last.
  const leaving = game.open('ApplyBorrowHeroView', last!);
  await game.open('ApplyBorrowHeroView', first!);
  // Awaited before the model is read, so that the earlier opening has had its chance to spoil the
  // list.
  await leaving;
  expect(new Set(MercenaryModel.ins().getBrokerHeroList().map(({ HeroNo }) => HeroNo))).toEqual(new Set([first]));
  game.row('list', 0).tap('btnApply');
  await game.settle();
  const [asked] = MercenaryModel.ins().getBrokerHeroList();
  expect([game.text('labCount'), asked!.apply]).toEqual(['1/3', 1]);
  world.change(() => hireNow(player, 0));
  await game.settle();
  // An application that has been granted no longer waits for an answer, so 1/3 falls back to 0/3.
  expect([game.text('labCount'), MercenaryModel.ins().getBrokerHeroList().includes(asked!)]).toEqual(['0/3', false]);
});

test('others want the heroes of the player: one is refused, one is lent, then all; their names stay as typed', async () => {
  const game = await lobby(), { mercenary } = game.world.state, [, second, third] = mercenary.wishes;
  // A name that looks like text markup, to show that the rows print it letter by letter.
  const odd = '|C=0xff0000&T=红|';
  Object.assign(personOf(second!.hirer), { name: odd });
  expect(game.redDot('btnMessage')).toBe(true);
  game.tap('btnMessage');
  await game.settle();
  expect(game.row('list', 1).text('labName')).toBe(odd);
  game.row('list', 0).tap('btnRefuse');
  await game.settle();
  // The refused row is gone, so row 0 is now the second wish, which stood in row 1 before.
  game.row('list', 0).tap('btnAgree');
  await game.settle();
  // The refused first wish is in neither list: it was not lent, and it no longer waits.
  expect([mercenary.lent, mercenary.wishes]).toEqual([[second], [third]]);
  game.tap('btnAgreeAll');
  await game.settle();
  expect([mercenary.lent, game.told]).toEqual([[second, third], ['已拒绝该玩家的申请', '已同意该玩家的申请', '已优先同意最早玩家的申请']]);
  game.row('tabs', 1).tap();
  await game.settle();
  expect(game.row('list', 0).text('labName')).toBe(`正在协助${odd}作战`);
  await leave(game);
  expect(game.redDot('btnMessage')).toBe(false);
});

test.each([true, false])('who looks at the applications sees the next one come, whether he has refused the others or not: %s', async (refuses) => {
  const game = await lobby(), { world } = game.world;
  game.tap('btnMessage');
  await game.settle();
  if (refuses) game.tap('btnRefuseAll');
  await game.settle();
  const rows = () => game.part('list').rows.items.length, before = rows();
  // Stops just short of the new day, so that the day changes during the next wait, with the window
  // still open.
  world.turnOn(nextDay(world) - world.now - 5);
  await game.pass(70_000);
  // The first value checks the start: no rows if all were refused, some if not. Either way there
  // must be more afterwards.
  expect([before === 0, rows() > before]).toEqual([refuses, true]);
});

test('who looks at those whom he has hired sees them leave at the end of the week', async () => {
  const game = await lobby(), { world, player } = game.world, free = '空闲中';
  world.change(() => hireNow(player, MercenaryModel.ins().getMercenary()[0]!.HeroNo));
  await game.settle();
  const before = names(game);
  world.turnOn(nextWeek(world) - world.now - 5);
  await game.pass(70_000);
  // The first place was taken before the week ended, otherwise three free places at the end would
  // prove nothing.
  expect([before[0] === free, names(game)]).toEqual([false, [free, free, free]]);
});

test('once an owner has agreed the lobby no longer says that his hero is applied for', async () => {
  const game = await lobby(), { world, player } = game.world, isMarked = () => game.row('list', 0).shows('imgChoose');
  game.row('list', 0).tap();
  await game.settle();
  game.row('list', game.part('list').rows.length - 1).tap('btnApply');
  await game.settle();
  await leave(game);
  // Read now, because isMarked looks at the screen at the moment of the call.
  const before = isMarked();
  world.change(() => hireNow(player, 0));
  await game.settle();
  expect([before, isMarked(), names(game)[0] === '空闲中']).toEqual([true, false, false]);
});
