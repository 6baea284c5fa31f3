/*
 * Plays the contest through its windows against a simulated world that starts at noon on a
 * Wednesday. Each test moves the world's clock to a turn of the timetable, lets the game settle
 * and compares what is on the screen or in the model. Long jumps use turnOn, while game.pass lets
 * short stretches run, so that timers of the open panes can fire by themselves. The times add up
 * within a test, so a changed step shifts the steps after it.
 */
import { expect, test } from 'vitest';
import { nextWeek } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import type { FightRecordView } from '../../battle/view/replay/FightRecordView';
import { DAY, HOUR } from '../../framework/util/seconds';
import { layers } from '../../framework/view/layers';
import { SkyPeakCtrl } from './SkyPeakCtrl';
import { SkyPeakModel } from './SkyPeakModel';

/**
 * These are positions in the tab bar of SkyPeakMainView and have to follow its order.
 */
const GUESS = 2;
const MINE = 1;
const BRACKET = 0;
const RANKS = 3;

/**
 * The test of the player's own match expects the 40 under entered again as myTXRank.
 */
const own = {
  point: 1795, best: 1795, grades: [], count: 7, boxes: [], day: 0, used: 0, bought: 0, skip: false, records: [], entered: 40, week: 0,
};

/** It is noon on a Wednesday, the third day: players can guess until eight in the evening. */
const peak = (more = {}) => play({ role: { numbers: { Grade: 50 }, texts: { Name: '我' } }, choose: own, ...more } as never);

/**
 * Settling after the jump lets the game catch up before the next line looks at it.
 */
const turnOn = async (game: Game, seconds: number) => {
  game.world.world.turnOn(seconds);
  await game.settle();
};

/** The battle that has begun by itself is seen to its end. */
async function watch(game: Game) {
  // The view is noted before any fight is finished, so the caller can compare what opened with
  // what is left at the end.
  await game.pass(3000);
  const shown = game.front;
  // A match has at most three fights, and the loop stops earlier once the fight layer is empty.
  for (let fight = 0; fight < 3 && layers.LAYER_FIGHT.count; fight++) {
    const view = layers.LAYER_FIGHT.at(0) as FightRecordView;
    if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
    await game.pass(3000);
  }
  return [shown, game.front];
}

test('a guess marks its side and closes both; the match begins by itself, and ends without a result for who only watches', async () => {
  const game = await peak(), { skyPeak } = game.world.state;
  await game.open('SkyPeakMainView', GUESS);
  expect(game.text('labDate')).toBe('十六强赛');
  // The votes are read from the model at each call, because an update writes new numbers into
  // guessInfo; before keeps the plain number from the start.
  const votes = () => SkyPeakModel.ins().guessInfo!.leftVote, before = votes();
  await turnOn(game, HOUR);
  expect(votes()).toBeGreaterThan(before);
  game.tap('rBtn');
  await game.settle();
  const areOpen = ['lBtn', 'rBtn'].map((name) => game.part(name).touchable);
  // The guess is kept by day and side: day 3, and 2 for the right. Both buttons are locked, also
  // the one that was not tapped.
  expect([skyPeak.guesses, game.text('rBtn'), areOpen]).toEqual([{ 3: 2 }, '已竞猜', [false, false]]);
  // Noon plus one hour plus seven is eight in the evening, when guessing ends. The request after
  // it fetches the guess anew, and with that the match can start.
  await turnOn(game, 7 * HOUR);
  SkyPeakCtrl.ins().sendGetGuessInfo();
  expect(await watch(game)).toEqual(['SkyPeakFightView', 'SkyPeakMainView']);
  // It begins by itself once.
  SkyPeakCtrl.ins().sendGetGuessInfo();
  await game.pass(3000);
  expect([game.front, game.text('labTime')]).toEqual(['SkyPeakMainView', expect.stringContaining('比赛阶段')]);
});

// Five days after Wednesday is Monday, day 1; eight hours later its match begins at 20:00, and six
// more days lead to Sunday evening. One hour on, the settling is over and the date of the next
// contest is shown, the Monday after. The mail with the reward is looked for only a day later.
test('from Monday on the player has a match of his own, which is shown live with its result; after Sunday’s settling all is paid', async () => {
  const game = await peak();
  await turnOn(game, 5 * DAY);
  await game.open('SkyPeakMainView', MINE);
  expect([game.text('labDate'), SkyPeakModel.ins().gameInfo]).toMatchObject(['六十四强赛', { day: 1, myTXRank: 40, round: 1 }]);
  await turnOn(game, 8 * HOUR);
  SkyPeakCtrl.ins().sendGetGameInfo();
  expect(await watch(game)).toEqual(['SkyPeakFightView', 'BaseFightResult']);
  game.tap('okBtn');
  await turnOn(game, 6 * DAY);
  SkyPeakCtrl.ins().sendGetGuessInfo();
  await game.settle();
  expect(SkyPeakModel.ins().guessInfo).toMatchObject({ day: 7 });
  await turnOn(game, HOUR);
  await game.open('SkyPeakMainView', MINE);
  expect(game.text('labDate')).toBe('下届开赛：05月13日');
  await turnOn(game, DAY);
  const letters = game.world.state.mail.letters.map(({ title }: { title: string }) => title);
  expect(letters).toContain('天下巅峰排名奖励');
});

test('a match of several fights can be shown to others', async () => {
  const game = await peak();
  await turnOn(game, 7 * DAY);
  await game.open('SkyPeakRecordView');
  game.row('list', 0).tap('btnShare');
  await game.settle();
  game.tap('btnWorld');
  await game.settle();
  // Nothing may have been told to the player, and exactly one message may have gone out, with the
  // ids of the fights in its text.
  expect([game.told, game.sent(70)]).toEqual([[], [expect.objectContaining({ chat_msg: expect.stringContaining('&H=fids:match_69_') })]]);
});

test('who looks at the bracket as the contest begins sees who meets', async () => {
  const game = await peak(), { world } = game.world;
  // The pane opens five seconds before the new week. atTurns waits one second longer than the
  // turn, so it asks after about six seconds, within the eight that pass below.
  await turnOn(game, nextWeek(world) - world.now - 5);
  await game.open('SkyPeakMainView', BRACKET);
  const before = game.text();
  await game.pass(8000);
  expect([before, game.text()]).toEqual([expect.stringContaining('尚未公布'), expect.stringMatching(/第\d组 .*我/)]);
});

test.each([['bracket', BRACKET], ['ranking', RANKS]])('who looks at the %s as the matches of a day begin sees how they end', async (_, tab) => {
  const game = await peak();
  // This is 19:59:55, just before the matches begin.
  await turnOn(game, 8 * HOUR - 5);
  await game.open('SkyPeakMainView', tab);
  const before = game.text('grpPanel');
  await game.pass(8000);
  const left = game.text('grpPanel');
  // Leaving the tab and coming back shows the pane afresh. The same text then proves that the pane
  // had already brought itself up to date while it stayed open.
  await game.open('SkyPeakMainView', MINE);
  await game.open('SkyPeakMainView', tab);
  expect([left === before, left]).toEqual([false, game.text('grpPanel')]);
});

test('who looks at the match to guess on at midnight sees that of the new day, and not the last one with its result', async () => {
  const game = await peak();
  // Ten seconds before midnight; the fifteen seconds below reach five seconds into day 4, enough
  // for the request that follows a turn.
  await turnOn(game, 12 * HOUR - 10);
  await game.open('SkyPeakMainView', GUESS);
  expect([SkyPeakModel.ins().guessInfo!.day, game.shows('labVs')]).toEqual([3, false]);
  await game.pass(15_000);
  expect([SkyPeakModel.ins().guessInfo!.day, game.shows('labVs')]).toEqual([4, true]);
});

test('everything among the rewards lets the player come back', async () => {
  expect(await tapAll(await peak(), 'SkyPeakRewardView')).toContain('Tab');
});
