/*
 * Plays peak seasons through the real client controllers against the sandbox server and checks
 * what the models announce, what lands in the mail and what the state keeps. `goToPeak` moves the
 * clock to a day and second of a season, a `send...` call asks, `settle` lets the answer arrive,
 * and the arrays from `hear` collect it. Listeners therefore have to be in place before the call
 * whose answer they should catch. Times are given relative to noon, because matches and the
 * lifting of secrecy are bound to it.
 */
import { expect, test, vi } from 'vitest';
import { DAY } from '../../../src/framework/util/seconds';
import { goToPeak } from '../../../tests/kit/goToPeak';
import { play } from '../../../tests/kit/play';
import { MessageCenter } from '../../../src/framework/event/MessageCenter';
import { PeakCtrl } from '../../../src/pvp/peak/PeakCtrl';
import { PeakModel } from '../../../src/pvp/peak/PeakModel';
import { RoleAttr } from '../../../src/role/RoleAttr';
import { RoleModel } from '../../../src/role/RoleModel';
import { addUp, drawReward } from '../../bag/rewards';
import { come } from '../../enter';
import { tables } from '../../data';
import { current } from './own';

const NOON = DAY / 2;
/**
 * The `task_state` of a heat task that is reached but whose reward has not been taken.
 */
const READY = 3;

/** What the model announces last under that name. */
function hear<K extends keyof PeakModel & string>(name: K) {
  // The array is filled later by the listener, so a test reads it after `settle`; it also serves
  // as the listener's owner.
  const heard: any[] = [];
  MessageCenter.ins().addListener(`PeakModel.${name}`, (value: unknown) => void heard.push(value), heard);
  return heard;
}

test('a strong player goes through a season: auditions, his matches, the maps, his place and its reward', async () => {
  const game = await play({}, { account: 'rich' }), ctrl = PeakCtrl.ins(), own = RoleModel.ins().getAttrValue(RoleAttr.Uid);
  const ask = async (name: keyof PeakModel & string, call: () => void) => {
    const heard = hear(name);
    call();
    await game.settle();
    return heard.at(-1);
  };
  // Just before noon of the first day no audition has been told: sheet 1 lists all 32 with no
  // wins, and the line-ups of others are still locked.
  await goToPeak(game, 1, NOON - 100);
  const first = await ask('postMatch', () => ctrl.sendMatch());
  expect([first.sheet, first.preList.length, first.preList.filter(({ win }: any) => win).length]).toEqual([1, 32, 0]);
  const other = first.preList.find(({ uid }: any) => uid !== own);
  await ask('postPlayerInfo', () => ctrl.sendPlayerInfo(other.uid));
  expect(game.told.splice(0)).toEqual(['首日12:00前，选手阵容暂不公开']);
  // By now all five sheets are over, so wins and losses add up to 5 and `qualify` is filled in: 8
  // go to the upper side, and a value below 3 means that the player is still in.
  await goToPeak(game, 3, NOON + 700);
  const info = await ask('postPlayerInfo', () => ctrl.sendPlayerInfo(other.uid));
  expect([info.formation.length, info.formation[2].heros.length > 0, info.model]).toEqual([3, true, other.model]);
  const { preList } = await ask('postSwitchAudition', () => ctrl.sendSwitchAudition(5)), me = preList.find(({ uid }: any) => uid === own);
  expect([preList.filter(({ qualify }: any) => qualify === 1).length, me.win + me.lose, me.qualify < 3]).toEqual([8, 5, true]);
  await goToPeak(game, 4, NOON + 600);
  const { versus } = await ask('postMatch', () => ctrl.sendMatch());
  const decided = versus.bList.map(({ result }: any) => !!result);
  // Three battles make one bout, so three wins in all decide the first bout while the match itself
  // still has result 0.
  expect([versus.lWins + versus.rWins, decided, versus.result]).toEqual([3, [true, false, false], 0]);
  const map = await ask('postMap', () => ctrl.sendMap(1));
  // The upper map holds matches 1 to 7 and the final, number 15. Only the first four have known
  // sides yet, as the others wait for winners.
  expect(map.list.map(({ no, left, result }: any) => [no, !!left, result])).toEqual(
    [1, 2, 3, 4, 5, 6, 7, 15].map((no) => [no, no < 5, 0]),
  );
  await goToPeak(game, 7, NOON + 4300);
  const main = await ask('postTop', () => ctrl.sendTop()), ranks = await ask('postRank', () => ctrl.sendRank(1));
  // The season is over but the next has not begun, so `lastStime` lies seven days before `stime`.
  // With one season played, the best place so far equals the place in this ranking.
  expect([main.lastStime, main.topest[0].uid, main.myTop]).toEqual([main.stime - 7 * DAY, ranks.list[0].uid, ranks.myRank.rank]);
  expect(game.world.state.mail.letters.map(({ title }) => title)).toContain('巅峰赛名次奖励');
  // More than the five auditions alone: at least two matches after them must be in the record.
  expect((await ask('postRecord', () => ctrl.sendRecord())).length).toBeGreaterThan(6);
});

test('who stands high enough takes part by himself, and gets his reward', async () => {
  const game = await play({}, { account: 'rich' });
  await goToPeak(game, 1, NOON);
  // Nothing is asked of the controller between the two days, so the letter shows that entry and
  // payment work without the player opening the peak.
  await goToPeak(game, 7, NOON + 4300);
  expect(game.world.state.mail.letters.map(({ title }) => title)).toContain('巅峰赛名次奖励');
});

test('who grows while a season runs is not in it: what was fought stays as it was', async () => {
  const game = await play({ role: { numbers: { Grade: 70 } } }), { player, state } = game.world;
  await goToPeak(game, 4, NOON);
  // This look settles that the player is outside the season.
  const { course } = current(player);
  for (const hero of state.heroes.list) Object.assign(hero, { Grade: 240, Rare: 15 });
  // Far stronger heroes must change nothing: `looked` bars a late entry, and the cache key holds
  // no powers for an outsider, so even the same course object comes back.
  expect([current(player).course === course, state.peak.seasons]).toEqual([true, []]);
});

test('who does not look any more at the end of a season gets by mail what he has won, and what he was right about', async () => {
  const game = await play({}, { account: 'gods' }), ctrl = PeakCtrl.ins(), { state } = game.world;
  await goToPeak(game, 4, NOON);
  // One side of the last match in the course, the final, is made the favourite.
  const { sides: [{ id: popular }] } = current(game.world.player).course.matches.at(-1)!;
  ctrl.sendPlayerHot([popular]);
  ctrl.sendRatingChoosePlayer(5, `${RoleModel.ins().getAttrValue(RoleAttr.Uid)}`);
  ctrl.sendRatingChoosePlayer(6, `${popular}`);
  await game.settle();
  // So much heat makes the choice for topic 6, the most popular player, right; topic 5 is right if
  // the player himself wins the final.
  game.world.world.state.peakHeat.players[popular] = 1e6;
  await goToPeak(game, 1, 60);
  // Two minutes of the new season let the work of every minute run, which sends what is still
  // owed.
  await game.pass(121_000);
  const titles = state.mail.letters.map(({ title }) => title).filter((title) => title.startsWith('巅峰赛'));
  expect([titles.sort(), state.peakPredictions[0]!.taken]).toEqual([['巅峰赛名次奖励', '巅峰赛预测奖励'], [5, 6]]);
});

test('who has won a lucky bag stands among the winners', async () => {
  const game = await play({}, { account: 'rich' }), ctrl = PeakCtrl.ins(), bags = hear('postPackage');
  await goToPeak(game, 6, NOON + 700);
  ctrl.sendGuess();
  await game.settle();
  // The key is a second of the season: day 6 at 12:10 is 5 * 86400 + 43200 + 600 = 475800, a
  // hundred seconds before the moment at which the list is asked for.
  game.world.state.peakGuess.lucky = { [5 * DAY + NOON + 600]: 11330 };
  ctrl.sendPackage();
  await game.settle();
  expect(bags[0].supList).toEqual([`[云海]${game.world.state.role.texts.Name}`]);
});

test('what turns out to be right could be chosen', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } }), ctrl = PeakCtrl.ins();
  await goToPeak(game, 7, NOON + 3650);
  const topics = hear('postPrediction'), ratings = hear('postRating');
  ctrl.sendPrediction();
  for (const topic of [1, 2, 3]) ctrl.sendRating(topic);
  await game.settle();
  const answers = topics[0].heros.map(({ answer }: any) => answer);
  // Answers come from those who met on later days, choices from everybody left after the
  // auditions. Topics 1 to 3 ask for heroes, and the answers stand in the same order as the
  // requests.
  expect(ratings.map(({ heros }, i) => heros.some(({ heroNo }: any) => heroNo === answers[i]))).toEqual([true, true, true]);
});

test('what the heat of a season has brought comes by mail to who has not taken it, once', async () => {
  const game = await play({}, { account: 'rich' }), { mail } = game.world.state, tasks = hear('postHot');
  await goToPeak(game, 7, DAY - 60);
  PeakCtrl.ins().sendHot();
  await game.settle();
  const reached = tasks[0].filter(({ task_state }: any) => task_state === READY);
  const owed = reached.flatMap(({ task_no }: any) => drawReward(tables.PlatformWarHeatTask[task_no]!.RewardNo));
  // Each round passes a full minute at the start of a season, so a second letter would have its
  // chance to appear; the comparison below allows just one.
  for (const second of [60, 30]) {
    await goToPeak(game, 1, second);
    await game.pass(61_000);
  }
  const letters = mail.letters.filter(({ title }) => title === '巅峰赛热度奖励');
  expect(letters.map(({ rewards }) => rewards)).toEqual([addUp(owed)]);
});

test('what gifts have added to the heat counts also for who comes back seasons later', async () => {
  const game = await play({}, { account: 'rich' }), { world } = game.world;
  await goToPeak(game, 7, 60);
  const { player, line, ask } = come(game.world, 'late', 'late');
  ask(2777);
  // Enough heat to reach the whole table of tasks, added while the late player is known but before
  // his line closes.
  world.change(() => (world.state.peakHeat.heat = 1e6));
  line.close();
  // Two season starts pass while only the other player is there, so the late one has to be paid
  // for a season that is not the last one.
  for (let season = 0; season < 2; season++) {
    await goToPeak(game, 1, 60);
    PeakCtrl.ins().sendHot();
    await game.settle();
  }
  come(game.world, 'late');
  const all = Object.values(tables.PlatformWarHeatTask).flatMap(({ RewardNo }) => drawReward(RewardNo));
  expect(player.state.mail.letters.find(({ title }) => title === '巅峰赛热度奖励')?.rewards).toEqual(addUp(all));
});

test('who comes back after a lost line is not invited again', async () => {
  const game = await play({ peak: { quiet: 0 } }, { account: 'rich' }), invited = vi.spyOn(PeakModel.ins(), 'pushLoginGuess');
  await goToPeak(game, 6, NOON + 70);
  // Two lost and restored lines must not add to the single invitation.
  for (let i = 0; i < 2; i++) {
    game.world.cut();
    game.world.lineIs = 'up';
    await game.pass(8000);
  }
  expect(invited).toHaveBeenCalledOnce();
});

test('who guesses sees the battles of a match as they are told, and is paid at its end', async () => {
  const game = await play({}, { account: 'rich' }), ctrl = PeakCtrl.ins(), fights = hear('pushFight'), ends = hear('pushGuessEnd'), coins = hear('pushCoin');
  await goToPeak(game, 6, NOON + 70);
  const guesses = hear('postGuess'), bets = hear('postGuessBet');
  ctrl.sendGuess();
  await game.settle();
  const { versus: { versus }, leftBet } = guesses.at(-1);
  // 0 and 9999 are refused for their amount, the first 50 is accepted and leaves 1950 coins, and
  // the second 50 is refused because this match already has a guess.
  for (const bet of [0, 9999, 50, 50]) {
    ctrl.sendGuessBet(1, bet);
    await game.settle();
  }
  expect([game.told.splice(0), bets, versus.result, leftBet > 0]).toEqual(
    [['竞猜数量不正确', '竞猜数量不正确', '你已经竞猜过这场比赛'], [{ coins: 1950, vote: 1 }], 0, true],
  );
  // The battles are told one by one: one after about seven minutes past noon, all three of the
  // first bout after about ten.
  await game.pass(345_000);
  expect([fights.length, PeakModel.ins().fids.length]).toEqual([1, 1]);
  await game.pass(200_000);
  expect(fights.length).toBe(3);
  await goToPeak(game, 6, NOON + 1795);
  await game.pass(10_000);
  // A lost guess brings no `winbet`, so the default 0 leaves the coins at 1950; the record then
  // shows the stake as -50.
  const { winbet = 0 } = ends.at(-1);
  expect([ends.length, coins.at(-1)]).toEqual([1, 1950 + winbet]);
  const records = hear('postMyGuess');
  ctrl.sendMyGues();
  await game.settle();
  expect(records.at(-1)).toMatchObject([{ vote: 1, wins: winbet || -50, versus: { no: versus.no, day: 6 } }]);
});
