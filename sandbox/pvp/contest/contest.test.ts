/*
 * Runs whole contests on a moved clock and reads the results where the client keeps them, in
 * ChampionModel. The calendar jumps to a named phase, a few seconds more pick the part of that
 * phase, and ChampionCtrl sends a request whose answer is awaited before the model is read. The
 * first test walks one contest through in order, so each step builds on the coins and guesses left
 * by the one before; the others start their own game.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { ChampionCtrl } from '../../../src/pvp/contest/ChampionCtrl';
import { ChampionModel } from '../../../src/pvp/contest/ChampionModel';
import { KINDS } from './kinds';

const grown = { role: { numbers: { Grade: 60 }, texts: { Name: '我' } } };
const { calendar } = KINDS[1]!;

test('a contest from selection to final: the bracket fills, stakes are taken while players guess, and paid after the match', async () => {
  const game = await play(grown as never), { world } = game.world, ctrl = ChampionCtrl.ins(), model = ChampionModel.ins();
  // Waits for the game to settle after the call, so that the model is read with the answer already
  // in it.
  const ask = async (call: () => void) => {
    call();
    await game.settle();
  };
  const goTo = (phase: string, seconds = 0) => {
    calendar.jump(world, phase);
    world.turnOn(seconds);
  };
  const bet = (uid: string, coins: number) => ask(() => ctrl.sendBetMsg(1, uid, coins));
  // Ten seconds in, the stage is still in its first third, when guessing is closed and no earlier
  // round exists to show: hence no Vs1 below, and an empty map until the selection is over.
  goTo('select1', 10);
  await ask(() => ctrl.sendMyBattleMsg(1));
  await ask(() => ctrl.sendMapMsg(1, 1, 1));
  const { battle } = model;
  expect([battle?.HasBattle, battle?.IsFinish, battle?.State, battle?.Round, model.map?.Ginfo]).toEqual([true, false, 32, 1, []]);
  await ask(() => ctrl.sendGuessMsg(1));
  expect([model.guess?.Vs1, model.guess?.Coin]).toEqual([undefined, 300]);
  world.turnOn(60);
  await ask(() => ctrl.sendGuessMsg(1));
  const { Vs1, LeftRate } = model.guess!;
  // Both stakes are turned away with the same message, and neither may take coins: the balance is
  // still 300 when the first 100 is staked.
  for (const coins of [500, 0]) await bet(Vs1!.Uid, coins);
  await bet(Vs1!.Uid, 100);
  // The second stake on the same match must be refused, which leaves 200 coins and not 100.
  await bet(Vs1!.Uid, 100);
  expect([game.told.splice(0), model.guess?.Coin, model.guess?.IsGuess]).toEqual([
    ['竞猜数量不正确', '竞猜数量不正确', '这场比赛已经竞猜过了'], 200, 1,
  ]);
  world.turnOn(60);
  await bet(Vs1!.Uid, 100);
  expect(game.told.splice(0)).toEqual(['现在不是竞猜时间']);
  // This minute leads into the next stage. While all prepare there, the guess screen shows the
  // match of the round before, now with its winner.
  world.turnOn(60);
  await ask(() => ctrl.sendGuessMsg(1));
  await ask(() => ctrl.sendMyGuessMsg(1));
  // LeftRate was read before the stake was made, and that is the rate the stake keeps. Rounding to
  // four digits comes before Math.ceil because 100 * 1.1 is 110.00000000000001 in floating point,
  // which would give 111.
  const { WinUid, Coin, Fid } = model.guess!, hasWon = WinUid === Vs1!.Uid, gain = Math.ceil(Number((100 * LeftRate).toFixed(4)));
  expect([Coin, model.myGuess.map((one) => [one.Coin, one.Guess])]).toEqual([hasWon ? 200 + gain : 200, [[hasWon ? gain : -100, 1]]]);
  expect(Fid).toMatch(/^match_8_/);
  // The task of the first guess is done.
  expect(game.world.state.redTips).toContain(22401);
  goTo('to8', 1);
  await ask(() => ctrl.sendMapMsg(1, 1, 2));
  // One round of the bracket is over: the second quarter of 32 has its 8 players and the 4
  // winners, while later places have empty names.
  expect(model.map?.Ginfo.map(({ Rinfo }) => Rinfo.filter(({ Name }) => Name).length)).toEqual([8, 4, 0, 0]);
  goTo('settle', 1);
  await ask(() => ctrl.sendMapMsg(1, 2, 5));
  expect([model.map?.Ginfo.map(({ Rinfo }) => Rinfo.length), model.map?.Both.at(-1)?.IsLast]).toEqual([[4, 2, 1], true]);
  await ask(() => ctrl.sendChampionMain(1));
  const [first] = model.main!.Top3;
  expect([first!.Name, model.main!.LeftCnt]).toEqual([model.map?.Both.at(-1)?.LeftData.Name, 3]);
  game.told.splice(0);
  // Only the first request counts: the second repeats a rank, and rank 4 is beyond the three who
  // can be worshipped.
  for (const rank of [1, 1, 4]) await ask(() => ctrl.sendMobai1Msg(rank));
  expect([model.main!.LeftCnt, model.main!.Top3[0]!.IsMobai, game.told]).toEqual([2, true, ['已经膜拜过了', '已经膜拜过了']]);
});

test('who is away finds what his stake has brought, and hears of the end of a contest once', async () => {
  const game = await play(grown as never), { world, state: { contests } } = game.world;
  calendar.jump(world, 'final');
  world.turnOn(61);
  ChampionCtrl.ins().sendGuessMsg(1);
  await game.settle();
  ChampionCtrl.ins().sendBetMsg(1, ChampionModel.ins().guess!.Vs2!.Uid, 50);
  await game.settle();
  expect(contests.own[1]!.coins).toBe(250);
  world.turnOn(3600);
  await game.settle();
  const { coins, guesses, told } = contests.own[1]!;
  // A lost stake leaves 250; a won one must bring back more than the 50 staked, so more than 300.
  expect([guesses.length, coins === 250 || coins > 300]).toEqual([1, true]);
  world.turnOn(60);
  expect(contests.own[1]!.told).toBe(told);
});

test('the first contest of a day is rewarded, and only what is paid is promised', async () => {
  const game = await play(grown as never), { world, state } = game.world, told: unknown[] = [];
  // Bound before the spy is set, since the mock passes each message on through it and would
  // otherwise call itself without end.
  const push = game.world.player.push.bind(game.world.player);
  vi.spyOn(game.world.player, 'push').mockImplementation((...news: Parameters<typeof push>) => {
    const [id, body] = news as [number, { rank?: number; rinfo?: unknown[] }];
    if (id === 4824 && body.rank) told.push(!!body.rinfo?.length);
    push(...news);
  });
  for (let i = 0; i < 2; i++) {
    calendar.jump(world, 'select1');
    ChampionCtrl.ins().sendMyBattleMsg(1);
    await game.settle();
    calendar.jump(world, 'settle');
    world.turnOn(1);
  }
  // Both contests tell him his rank, but only the first comes with a list of rewards, and one
  // letter is all that arrives.
  expect(told).toEqual([true, false]);
  expect(state.mail.letters.filter(({ title }) => title === '冠军争霸赛奖励')).toHaveLength(1);
});

test('whoever becomes stronger while a contest runs is so from his next match on', async () => {
  const game = await play(grown as never), { world, state } = game.world, [, ...later] = calendar.names;
  const strength = (power: number) => world.change(() => (state.role.numbers.CamAttackScore = power));
  const look = async (phase: string) => {
    calendar.jump(world, phase);
    ChampionCtrl.ins().sendMyBattleMsg(1);
    await game.settle();
  };
  strength(1);
  await look('select1');
  strength(1e12);
  // Nine looks, the first at select1, give eight battles, as a round is entered once it is over.
  // The first was fought with power 1 and stays lost although the power rose before it ended.
  for (const phase of later.slice(0, 8)) await look(phase);
  expect(state.contests.own[1]!.battles.map(({ win_no, self_no }) => win_no === self_no)).toEqual([false, ...Array(7).fill(true)]);
});
