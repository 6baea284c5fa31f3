/*
 * Plays the adventure arena from end to end in a simulated game: skipped and watched challenges,
 * refusals, buying, the time between seasons and a lost connection. The tests start a game with a
 * chosen state, mostly tap through the real windows, and then compare what the world holds, what
 * the model holds and which window is in front. Message 4842 is the skipped challenge, and 7 the
 * fight type of this arena.
 */
import { expect, test, vi } from 'vitest';
import { nextDay } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame, until } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { Conf } from '../../framework/config/Conf';
import { DAY } from '../../framework/util/seconds';
import { Vclose } from '../../framework/view/ViewMgr';
import { CadvarenaModel } from './CadvarenaModel';

/** Strong enough, and far enough in the arena of the server. */
const strong = { role: { numbers: { Grade: 60 }, texts: { Name: '我' } }, arena: { points: 1500 } };

/**
 * Starts at place 4000 with the arena window open, unless own says otherwise. What more brings
 * replaces whole top-level keys of strong, so a role given there has to repeat the Grade of 60.
 */
async function arena(own: object = {}, more: object = {}): Promise<Game> {
  const game = await play({ ...strong, cadvarena: { rank: 4000, ...own }, ...more } as never);
  await game.open('CadvarenaView');
  return game;
}

test('who wins in the adventure arena takes the place of the other, and the panel shows both', async () => {
  const game = await play({ cadvarena: { rank: 40 } } as never);
  FightCtrl.ins().send(3101, { text: 'fight 7 watch weak' });
  await game.pass(3000);
  const resultData = FightModel.ins().getFightResult(7);
  // The player climbs from 40 to 39, and the loser gets 40 in exchange; the panel must show both
  // numbers.
  expect([resultData?.result, game.world.state.cadvarena.rank]).toEqual([1, 39]);
  await game.open('CadvArenaResultFloatPanel', { type: 7, resultData });
  expect(game.text()).toMatch(/排名：39 .*排名：40/);
});

test('a skipped challenge ends in its result, and places change', async () => {
  const game = await arena({ skips: true });
  // A smaller number is a better place, so this picks the last one listed that a win would improve
  // on 4000.
  const last = CadvarenaModel.ins().places.findLast(({ rank }) => rank < 4000)!;
  game.row('list', CadvarenaModel.ins().places.indexOf(last)).tap();
  await game.pass(3000);
  const { rank, used } = game.world.state.cadvarena;
  expect([game.front, InBattleWin2.ins(), used, game.sent(4842)]).toEqual(['CadvArenaResultFloatPanel', undefined, 1, [{ t_uid: last.uid }]]);
  const { rank: shown, left_battlecnt } = CadvarenaModel.ins(), isWon = FightModel.ins().getFightResult(7)?.result;
  // The battle may go either way: a win brings the place of the other, anything else leaves 4000.
  // One of the five challenges is gone in both cases.
  expect([rank, shown, left_battlecnt]).toEqual([isWon ? last.rank : 4000, rank, 4]);
});

test('one that is watched counts as well', async () => {
  const game = await arena();
  game.row('list', 5).tap();
  await game.settle();
  // Without skipping, the tap leads to the choice of heroes first, and the battle starts only from
  // there.
  expect(game.front).toBe('ArrayView');
  game.tap('fight');
  await game.pass(1000);
  expect(game.front).toBe('CadvArenaFightView');
  await until(() => game.front === 'CadvArenaFightResult');
  await game.settle();
  expect([game.front, CadvarenaModel.ins().left_battlecnt]).toEqual(['CadvArenaFightResult', 4]);
});

test('whoever still chooses his heroes at midnight fights the one whom he has challenged', async () => {
  const game = await arena(), { world } = game.world;
  game.row('list', 0).tap();
  await game.settle();
  // Moves the world to the next day while the choice of heroes is still open; the 61 seconds after
  // it leave time for what midnight sets off.
  world.turnOn(nextDay(world) - world.now);
  await game.pass(61_000);
  game.tap('fight');
  await game.pass(1000);
  expect([game.told, game.front]).toEqual([[], 'CadvArenaFightView']);
});

test.each([
  ['who is too low in the arena', { arena: { points: 1000 } }, {}, '竞技场前3000名才可挑战'],
  ['who has no challenge left and can buy none', {}, { day: 1e9, used: 10, bought: 5 }, '挑战次数不足'],
])('%s is refused', async (_, more, own, words) => {
  const game = await arena(own, more);
  // The tap decides by the counts in the model, so these are set to zero here as well as in the
  // world's state.
  if ('used' in own) Object.assign(CadvarenaModel.ins(), { left_battlecnt: 0, left_buycnt: 0 });
  game.row('list', 0).tap();
  await game.settle();
  // A refusal ends in its words alone: neither message may have been sent.
  expect([game.told, game.sent(4842), game.sent(293)]).toEqual([[words], [], []]);
});

test('more challenges are bought for diamonds, up to the limit of the day', async () => {
  const game = await arena({}, { role: { numbers: { Grade: 60, RealYuanBao: 1000 } } });
  game.tap('btnAdd');
  await game.settle();
  game.tap('btnBuy');
  await game.settle();
  const { bought } = game.world.state.cadvarena, { RealYuanBao } = game.world.state.role.numbers;
  const { left_battlecnt } = CadvarenaModel.ins(), price = bought * Conf.CrossAdvArenaBaseData.BuyPrice;
  // What is missing from the 1000 diamonds must be the bought count times the price, and that
  // count comes on top of the five challenges of the day.
  expect([bought > 0, 1000 - RealYuanBao!, left_battlecnt]).toEqual([true, price, 5 + bought]);
});

test('between two seasons places are empty and tell when it opens; the last one is paid by mail', async () => {
  const game = await arena({ rank: 5 });
  const { world } = game.world, left = CadvarenaModel.ins()._data.left_time!;
  expect(left).toBeLessThan(7 * DAY);
  await game.pass(1000);
  // Puts the clock 60 seconds past the end of the season. left_time is in seconds and the clock in
  // milliseconds, hence the factor 1000. The real now is bound beforehand, since the mock takes
  // its place on the object and would otherwise call itself.
  const now = world.clock.now.bind(world.clock), clock = vi.spyOn(world.clock, 'now').mockImplementation(() => now() + 1000 * (left + 60));
  Vclose('CadvarenaView');
  await game.open('CadvarenaView');
  expect(game.row('list', 0).text()).toContain('每周一\n05:00开启');
  game.row('list', 0).tap();
  expect([game.told, game.world.state.cadvarena.rank]).toEqual([['赛季尚未开始，每周一05:00开启'], 0]);
  expect(game.world.state.mail.letters.map(({ title }) => title)).toContain('跨服冒险竞技场赛季奖励');
  clock.mockRestore();
});

test('everything in the adventure arena lets the player come back', async () => {
  const game = await play({ ...strong, cadvarena: { rank: 40 } } as never);
  expect(await tapAll(game, 'CadvarenaView')).toContain('btnReward');
});

test('the line drops while a skipped challenge is on its way: one challenge less, and no curtain left', async () => {
  const game = await arena({ skips: true });
  game.row('list', 5).tap();
  // Two frames pass between the tap and the cut. The 300 after it, at 16 ms each, give 4.8 seconds
  // for the line to recover.
  for (let i = 0; i < 2; i++) await passFrame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  for (let i = 0; i < 300; i++) await passFrame(16);
  await game.pass(5000);
  const { used } = game.world.state.cadvarena;
  await game.open('CadvarenaView');
  expect([used, InBattleWin2.ins(), CadvarenaModel.ins().left_battlecnt]).toEqual([1, undefined, 4]);
});
