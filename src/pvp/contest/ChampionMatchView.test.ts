/*
 * Plays the contest windows against a simulated world and reads back the front window, its texts,
 * the notices and the messages sent. Tests that need a running round go through `contest`, which
 * puts the world's calendar in a phase and moves its clock on; `open` then opens a window and
 * waits for the traffic to settle. Time moves only when a test moves it, so the seconds given to
 * `contest` and to `pass` decide which part of a round a check sees.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { KINDS } from '../../../sandbox/pvp/contest/kinds';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionModel } from './ChampionModel';

const { calendar } = KINDS[1]!;
/**
 * Has to equal the guess page's index in ChampionMatchView, whose own table of pages is not
 * exported.
 */
const GUESS = 2;
/**
 * Written in the form of colour markup, so a name that got parsed or cut on its way would no
 * longer compare equal.
 */
const NAME = '|C=0xff0000&T=云|';

const grown = { role: { numbers: { Grade: 60, CamAttackScore: 500_000 }, texts: { Name: NAME, AdventureImage: '1001' } } };

/** The contest of the server, so many seconds after a round of it has begun. */
async function contest(phase: string, seconds = 1, own = {}): Promise<Game> {
  // `own` is spread last and only one level deep: a `role` in it would replace the whole grown
  // one.
  const game = await play({ ...grown, ...own } as never), { world } = game.world;
  // The jump comes first, because the seconds count from the start of the phase.
  calendar.jump(world, phase);
  world.turnOn(seconds);
  return game;
}

/**
 * The cast lets one helper pass the arguments of whichever window is named. Settling afterwards
 * lets the answers arrive before anything is read.
 */
const open = async (game: Game, name: Parameters<typeof Vopen>[0], ...args: unknown[]) => {
  (Vopen as (name: unknown, ...args: unknown[]) => void)(name, ...args);
  await game.settle();
};

test('what is typed as a stake is a whole number, bounded by what the player has; the most for a match is refused with words', async () => {
  const game = await play(grown as never);
  await open(game, 'ChampionBetView', 1, { roleUid: '5', roleName: '云', serName: '', coinNum: 300, maxNum: 200, rate: 1.35 });
  const type = (text: string) => {
    // The window reacts to the change event, so the text is set first and the event raised by
    // hand.
    const { input } = game.part('input').ui;
    input.text = text;
    input.raise('change');
    return [game.part('input').text, game.text('lblGain')];
  };
  // At a rate of 1.35, 250 gives 337.5 and shows 338. 500 is cut to the 300 coins he has, 1.5 to
  // 1, and what is no number becomes 0. The limit of 200 for a match does not cut the text; it
  // only counts on confirming.
  expect(['250', '500', '1.5', 'x', '100', '0'].map(type)).toEqual([['250', '338'], ['300', '405'], ['1', '2'], ['0', '0'], ['100', '135'], ['0', '0']]);
  // A stake of 0 gets the first notice and 250, above the 200 allowed, the second. Neither sends a
  // message nor closes the window.
  game.tap('btnConfirm');
  type('250');
  game.tap('btnConfirm');
  expect([game.told, game.sent(4817), game.front]).toEqual([['请选择竞猜币数量', '竞猜币不足'], [], 'ChampionBetView']);
  // In floating point 100 times 1.1 is slightly more than 110, so plain rounding up would show
  // 111. 7 gives 7.7 and still has to show 8.
  await open(game, 'ChampionBetView', 1, { roleUid: '5', roleName: '云', serName: '', coinNum: 300, maxNum: 200, rate: 1.1 });
  expect([type('100'), type('7')]).toEqual([['100', '110'], ['7', '8']]);
});

test('a stake that is not confirmed in time goes on no other match', async () => {
  const game = await contest('to16', 110);
  await open(game, 'ChampionMatchView', 1, GUESS);
  game.part('guess').ui.panel.ui.lBtn.raise('tap');
  await game.settle();
  const before = game.front;
  // Takes the clock from 110 to 121 seconds of the phase, past the end that the bet window was
  // given, and it has to close by itself.
  await game.pass(11_000);
  expect([before, game.front]).toEqual(['ChampionBetView', 'ChampionMatchView']);
});

test('a stake closes both sides; after the match it is paid, and the window says so; only then the next one is open', async () => {
  const game = await contest('to16', 61);
  await open(game, 'ChampionMatchView', 1, GUESS);
  // A function, so that each check reads the panel as it stands at that moment.
  const pane = () => game.part('guess').ui.panel.ui;
  pane().lBtn.raise('tap');
  await game.settle();
  game.part('input').ui.input.text = '100';
  game.part('input').ui.input.raise('change');
  game.tap('btnConfirm');
  await game.settle();
  // 100 of the 300 coins are staked, and neither side can be tapped again.
  expect([game.front, pane().lblNum.text, pane().lBtn.touchable, pane().rBtn.touchable]).toEqual(['ChampionMatchView', '200', false, false]);
  // The countdowns ask for what follows.
  await game.pass(121_000);
  // The stake left the purse when it was placed. A loss therefore takes nothing more and leaves
  // 200, while a win adds its whole `winlost_coin` to the 200.
  const { coins, guesses: [past] } = game.world.state.contests.own[1]!;
  expect([game.front, coins]).toEqual(['ChampionGuessRewardView', past!.winlost_coin > 0 ? 200 + past!.winlost_coin : 200]);
  game.tap('btnCancel');
  await game.settle();
  // The watch button needs a winner and a fight record, so its showing proves that the page drew
  // the finished match.
  expect([pane().lblNum.text, game.part('guess').ui.btnWatch.visible]).toEqual([`${coins}`, true]);
});

test('the own match shows live to who has its window open, and a name stays as it was typed', async () => {
  const game = await contest('select1', 121);
  await open(game, 'ChampionMatchView', 1, 0);
  expect([game.front, game.text('labDes0')]).toEqual(['ArenaPaiweiFightView', '冠军争霸赛']);
  // The fight runs live and its length is not fixed, hence waiting for the result window instead
  // of passing a set time.
  await until(() => game.front === 'ChampionBattleResultWin');
  await game.pass(1000);
  expect([game.front, game.text('lblFightName')]).toEqual(['ChampionBattleResultWin', '海选第1轮']);
  // The heroes that it praises are the player's, on whichever side he has fought.
  const isFirst = ChampionModel.ins().battle!.Vs1!.Name === NAME;
  expect(Vmgr.getView('ChampionBattleResultWin')!['ownTeam']).toBe(isFirst ? 'teamA' : 'teamB');
  game.tap('okBtn');
  await game.settle();
  const { one, other } = game.part('mine').ui, names = [one, other].map((side) => side.ui.lblName.text);
  expect([game.front, names.includes(NAME)]).toEqual(['ChampionMatchView', true]);
});

test('the end of a contest that came while the player was away shows once, over the city', async () => {
  // A first game is played only to learn the current round from the calendar; the saved state of
  // the second one is built around it.
  const { world } = (await play(grown as never)).world, { round } = calendar.at(world);
  const seen = { coins: 300, entries: [], bets: [], worshipped: { contest: 0, ranks: [] }, guesses: [], battles: [], notices: [] };
  // `told` is one round behind `contest` and `seen`, which leaves the end of that contest still to
  // be announced.
  const own = { 1: { ...seen, over: 8, live: -1, contest: round - 2, seen: round - 2, told: round - 3, paidDay: 0, openDay: 0 } };
  const game = await play({ ...grown, contests: { own, grade: 1, exp: 0, taken: [], guessed: 0, right: 0, worships: 0, day: 0 } } as never);
  await game.pass(5000);
  // The model drops the kept result once it has handed the window on, so nothing is left to show
  // it a second time.
  expect([game.front, ChampionModel.ins().endRankRes]).toEqual(['ChampionWinEndRankView', undefined]);
  Vclose('ChampionWinEndRankView');
  // Another minute of play must not bring the closed window back.
  await game.pass(61_000);
  expect(game.front).not.toBe('ChampionWinEndRankView');
});

test('the first three stay those of the contest that shows, whatever the hub behind it asks for', async () => {
  const game = await contest('rest');
  await game.open('ChampionMainView', 1);
  const { main } = ChampionModel.ins();
  // Asks for the other contest while the window of contest 1 is open, as the hub would.
  ChampionCtrl.ins().sendChampionMain(2);
  await game.settle();
  // The answer lands in the raw record of contest 2 and leaves `main`, which the open window draws
  // from, as it was.
  expect([ChampionModel.ins().main, ChampionModel.ins().championMainInfo?.c_type]).toEqual([main, 2]);
});

test.each([[1, false], [2, true]])('the first of contest %i wears the medal of his place: %s', async (type, isShown) => {
  const game = await contest('rest');
  await game.open('ChampionMainView', type);
  expect(game.row('listTop', 0).shows('imgTitle')).toBe(isShown);
});

test('devices in Los Angeles and in Shanghai show the same next contest', async () => {
  const game = await play(grown as never), { TZ } = process.env;
  // Kept as functions because the time zone belongs to the whole process: the two runs must follow
  // each other, never overlap.
  const shown = ['America/Los_Angeles', 'Asia/Shanghai'].map((zone) => async () => {
    process.env.TZ = zone;
    // This moment is 01:00 UTC on 3 June 2024, so 09:00 in Shanghai but still 18:00 on 2 June in
    // Los Angeles. A text made with the device's zone would differ even in its day.
    await open(game, 'ChampionWinEndRankView', 1, { Time: 1_717_376_400, List: [] });
    return game.text('lblTime');
  });
  const [there, here] = [await shown[0]!(), await shown[1]!()];
  process.env.TZ = TZ;
  expect([there, here]).toEqual(['下届开赛时间：2024-6-3 09:00:00', '下届开赛时间：2024-6-3 09:00:00']);
});

test('whatever the player taps, he comes back', async () => {
  const game = await contest('to8', 61);
  expect(await tapAll(game, 'ChampionMainView', 1)).toContain('btnMatch');
  // The lower bounds make sure that there was something to tap; an empty walk would prove nothing.
  expect((await tapAll(game, 'ChampionMatchView', 1, 1)).length).toBeGreaterThan(5);
  expect((await tapAll(game, 'ChampionRewardView', 1)).length).toBeGreaterThan(5);
  expect((await tapAll(game, 'ChampionRankView', 1)).length).toBeGreaterThan(1);
});
