/*
 * Plays the arena through its window as a player would: taps on rows and buttons, then looks at
 * the front view, the messages sent, the toasts and the state of the world behind it. `arena`
 * opens the window with 1200 points unless told otherwise, and `challenge` taps the fight button
 * of a row. Several tests change the world and the model apart from each other, because the model
 * learns of a change in the world when a message brings it.
 */
import { expect, test } from 'vitest';
import { nextDay, nextWeek } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { passFrame } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import type { Group } from '../../engine';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightModel } from '../../battle/flow/FightModel';
import { HeroModel } from '../../hero/HeroModel';
import { ArenaCtrl } from './ArenaCtrl';
import { ArenaModel } from './ArenaModel';

const grown = { role: { numbers: { Grade: 40 }, texts: { Name: '我' } } };
const RIVAL = 2;

/**
 * `own` changes the arena's state and `more` the rest of the world. The `arena` key stands last,
 * so one inside `more` would be overwritten.
 */
async function arena(own = {}, more = {}): Promise<Game> {
  const game = await play({ ...grown, ...more, arena: { points: 1200, ...own } } as never);
  await game.open('ArenaSimpleView');
  return game;
}

const challenge = async (game: Game, row = RIVAL) => {
  game.row('list', row).tap('btnFight');
  await game.settle();
};

test('a skipped challenge ends in its result; back in the list the tapped row is where it was', async () => {
  const game = await arena({ count: 20, skips: true });
  const scroll = game.part('scroll');
  // Not at the top, so that a list which jumped back to 0 would fail the test.
  scroll.scrollY = 130;
  await challenge(game);
  await game.pass(3000);
  expect([game.front, InBattleWin2.ins(), scroll.scrollY]).toEqual(['ArenaResultView', undefined, 130]);
  // Read after the battle, since its outcome decides the points; the result window and the model
  // must both show this number.
  const { points, used } = game.world.state.arena;
  expect(game.text()).toContain(`${points}`);
  game.tap('btnOk');
  await game.settle();
  expect([game.front, used, ArenaModel.ins().arenaInfo.FreeTime, ArenaModel.ins().arenaInfo.Score]).toEqual(['ArenaSimpleView', 1, 4, points]);
});

test('before enough challenges of the week battles cannot be skipped; with four heroes it asks first', async () => {
  const game = await arena({ count: 3 });
  game.tap('btnSkip');
  await game.settle();
  // `splice(0)` empties the toasts while reading them. The refusal comes from the client itself:
  // the box stays off and no 627 goes out.
  expect([game.told.splice(0), game.part('btnSkip').selected, game.sent(627)]).toEqual([['本周累计挑战15次后可跳过战斗'], false, []]);
  game.world.state.arena.count = 15;
  // No new list of opponents is fetched here, so the model's own count has to be raised along with
  // the world's.
  ArenaModel.ins().arenaInfo.BattleTime = 15;
  game.tap('btnSkip');
  await game.settle();
  expect(game.sent(627)).toEqual([{ type: 0 }]);
  const team = FightModel.ins().getArrayData(3);
  // Four are one short of the whole team, so the row asks first and 626 is not sent yet.
  Object.assign(team, { owarlist: team.owarlist.slice(0, 4) });
  await challenge(game);
  expect([game.front, game.sent(626)]).toEqual(['ConfirmWin', []]);
});

test('a refused choice is taken back: the box says what the server keeps', async () => {
  const game = await arena({ count: 20 });
  // Makes the world refuse 627, so the box has to go back to what it was.
  game.world.player.visit!.troubles.set(627, 'no');
  game.tap('btnSkip');
  await game.settle();
  expect([game.part('btnSkip').selected, game.told.length]).toEqual([false, 1]);
  // Another question is refused while the choice is still on its way.
  game.world.player.visit!.troubles.set(627, 1000).set(185, 'no');
  game.tap('btnSkip');
  ArenaCtrl.ins().sendRankMsg();
  await game.pass(3000);
  // The refusal of 185 adds the second toast but must not undo the choice, which arrives later and
  // is kept by the world.
  expect([game.part('btnSkip').selected, game.told.length, game.world.state.arena.skips]).toEqual([true, 2, true]);
});

test('without tickets a challenge says so, and nothing is sent', async () => {
  const game = await arena({ used: 5, day: 1e9 });
  // With no free challenge left the row looks for tickets, finds too few and returns before it
  // sends anything.
  ArenaModel.ins().arenaInfo.FreeTime = 0;
  await challenge(game);
  expect([game.told, game.sent(187), game.sent(626)]).toEqual([['挑战次数不足，可购买竞技帖继续挑战'], [], []]);
});

test('the fifth challenge of the week lights box, tab and bottom bar; taking the box puts all out', async () => {
  const game = await play({ ...grown, arena: { points: 1200, count: 5 }, lineups: { '3_2': { owarlist: [], assist_id: 0 } } } as never);
  await game.pass(5000);
  expect(game.redDot('btnAdVebture')).toBe(true);
  await game.open('ArenaSimpleView');
  // Child 0 of `grpBox` is the bar from the skin, so child 1 is the first box.
  const tab = game.row('tabs', 0), box = new Seen(game.part<Group>('grpBox').at(1)!);
  expect([tab.shows('imgRed'), box.part('imgRed').visible]).toEqual([true, true]);
  box.tap('item');
  await game.pass(1000);
  // The taken box is number 1, and with it gone the arena has no red point of its own left.
  expect([game.world.state.arena.taken, ArenaModel.ins().getRedPoint()]).toEqual([[1], false]);
});

test('a battle that is watched brings the same result, once its end was seen', async () => {
  const game = await arena();
  await challenge(game, 0);
  // Skipping is off here, so the tap leads to the line-up first and the battle starts from there.
  expect(game.front).toBe('ArrayView');
  game.tap('fight');
  await game.pass(1000);
  expect(game.front).toBe('ArenaFightView');
  // The battle has to run to its end, as the result window is expected after it and not before.
  await game.fight(60);
  await game.pass(3000);
  expect([game.front, ArenaModel.ins().arenaInfo.FreeTime]).toEqual(['ArenaResultView', 4]);
});

test('who goes along for the first time stands in a line-up from then on', async () => {
  const list = [1001, 1002].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 40, Rare: 4, LockType: 2, ShowItemRed: 1 }));
  // Hero 1 alone stands in the line-up, so hero 2 begins with `IsWar` 0.
  const game = await arena({}, { heroes: { list, lastId: 2 }, lineup: { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 } });
  const fights = () => [1, 2].map((id) => HeroModel.ins().heroInfo[id]!.IsWar);
  expect(fights()).toEqual([1, 0]);
  await challenge(game, 0);
  // Rows count from 0: this taps hero 2, whose `IsWar` must then turn to 1 without a new start of
  // the game.
  game.row('listHero', 1).tap();
  game.tap('fight');
  await game.pass(1000);
  expect([game.front, fights()]).toEqual(['ArenaFightView', [1, 1]]);
});

test('the line drops while a skipped challenge is on its way: one result, one challenge less, no curtain left', async () => {
  const game = await arena({ count: 20, skips: true });
  game.row('list', 0).tap('btnFight');
  // Two frames let the challenge get under way before the line is cut.
  for (let i = 0; i < 2; i++) await passFrame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  // 300 frames of 16 make 4800, time for the line to come back and the result to be told.
  for (let i = 0; i < 300; i++) await passFrame(16);
  await game.pass(5000);
  const { used, count, unseen } = game.world.state.arena;
  // One used and a count of 21 instead of 20 show that the challenge was not fought again after
  // the line came back.
  expect([used, count, unseen, game.front, InBattleWin2.ins()]).toEqual([1, 21, undefined, 'ArenaResultView', undefined]);
});

test('the records have a battle of each kind, which can be seen again', async () => {
  const game = await arena({ hasPast: true });
  game.tap('btnRecord');
  await game.settle();
  const said = [0, 1, 2, 3].map((i) => game.row('list', i).text('lblState'));
  // Sorted, because the test asks for one record of each kind and not for an order.
  expect([game.front, said.sort()]).toEqual(['ArenaRecordView', ['挑战失败', '挑战成功', '防守失败', '防守成功']]);
  game.row('list', 0).tap('btnWatch');
  await game.settle();
  const names = ['lblNameLeft', 'lblNameRight'].map((part) => game.text(part)), { Name } = game.world.state.role.texts;
  // The player may stand on either side, so both names are searched; the general word for an
  // opponent must not stand in for a real name.
  expect([game.front, game.told, names.includes(Name!), names.includes('对手')]).toEqual(['StatisticsResult', [], true, false]);
});

test('five in the morning brings new challenges to who has the arena open', async () => {
  const game = await arena({ used: 5, day: 1e9 }), { world } = game.world;
  // Stops the clock 3 short of the new day, so that the time passed below carries the open window
  // across it.
  world.turnOn(nextDay(world) - world.now - 3);
  game.world.state.arena.used = 5;
  // With the model at 0 as well, the 5 at the end must have come with a new list from the server.
  ArenaModel.ins().arenaInfo.FreeTime = 0;
  await game.pass(8000);
  expect([ArenaModel.ins().arenaInfo.FreeTime, game.row('list', 0).text()]).toEqual([5, expect.stringContaining('免费挑战')]);
});

test('a ranking that is open goes on to the new season', async () => {
  const game = await arena({ points: 1400, count: 3 }), { world, state } = game.world;
  game.row('tabs', 1).tap();
  world.turnOn(nextWeek(world) - world.now - 3);
  await game.pass(8000);
  // The new season pulls 1400 points below 1300, and the open ranking must show the same new
  // number without a tap.
  expect([state.arena.points < 1300, ArenaModel.ins().arenaInfo.SelfRank?.integral]).toEqual([true, state.arena.points]);
});

test('a defence that is set puts the red point out at once', async () => {
  const game = await arena();
  expect(game.redDot('btnDefence')).toBe(true);
  game.tap('btnDefence');
  await game.settle();
  game.tap('fight');
  await game.settle();
  expect([game.front, game.redDot('btnDefence')]).toEqual(['ArenaSimpleView', false]);
});

test('everything in the arena lets the player come back', async () => {
  const game = await play({ ...grown, arena: { points: 1200, hasPast: true } } as never);
  // Looking for `btnRecord` makes sure that the round of taps really got to the arena's buttons.
  expect(await tapAll(game, 'ArenaSimpleView')).toContain('btnRecord');
});
