/*
 * Plays the rankings in a simulated world, where points are counted and the end of a ranking is
 * moved at will. The tests follow a step from out of reach to claimed, the settlement by letter,
 * refused claims, and how many requests an open page makes.
 */
import { beforeEach, expect, test } from 'vitest';
import { ranks as calendar } from '../../../sandbox/activity/limited';
import { nextDay } from '../../../sandbox/pve/days';
import { Board, countPoints } from '../../../sandbox/welfare/ranks';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { Vclose } from '../../framework/view/ViewMgr';

const quiet = { announced: 1e12, boards: {} };
const grown = { role: { numbers: { Grade: 40 } }, tower: { lv: { 5: 25 } }, ranks: quiet };

let game: Game;
const say = async (change: () => void) => {
  game.world.world.change(change);
  await game.settle();
};
const mails = () => game.world.state.mail.letters.map(({ title, rewards }) => [title, rewards.length > 0]);
const shown = () => [game.text('labName'), game.text('labScore'), game.text('btnGet')];

beforeEach(async () => {
  game = await play(grown);
});

test('the ranking that runs is chosen; a step is claimed once, and "go" leads to where points are made', async () => {
  await game.open('WelfareView', 7, 56);
  expect(shown()).toEqual(['高级召唤榜', '召唤次数：0', '前 往']);
  // Without points the button reads "go" and opens the tavern, where summons are made; with 7 of
  // them the same button claims.
  game.tap('btnGet');
  await game.settle();
  expect([game.front, game.shows('btnGo')]).toEqual(['TavernView', true]);
  Vclose('TavernView');
  await say(() => countPoints(game.world.player, Board.SUMMON, 7));
  await game.open('WelfareView', 7, 56);
  expect([...shown(), game.redDot('btnGet')]).toEqual(['高级召唤榜', '召唤次数：7', '领 取', true]);
  // Both taps come before the answer to the first, yet just one request may go out.
  for (let i = 0; i < 2; i++) game.tap('btnGet');
  await game.settle();
  expect([game.world.state.ranks.boards[1]!.taken, game.sent(4367).length]).toEqual([[2801], 1]);
});

test('when the time ends winners stand in the rows; the place, and what was not taken, are paid by letter, once', async () => {
  await say(() => countPoints(game.world.player, Board.SUMMON, 200));
  await game.open('WelfareView', 7, 56, 0);
  expect([game.row('list', 0).shows('btnGo'), game.row('list', 0).shows('grpWinner')]).toEqual([true, false]);
  // The ranking ends 5 seconds from now, so the first wait takes the page past the end: winners
  // replace the "go" buttons and the step panel is gone.
  await say(() => calendar.endIn(game.world.world, 5));
  await game.pass(70_000);
  expect([game.row('list', 0).shows('btnGo'), game.row('list', 0).shows('grpWinner'), game.shows('grpStep')]).toEqual([false, true, false]);
  // The second wait would bring the letters again if they were paid more than once. They are
  // sorted because their order doesn't matter.
  await game.pass(70_000);
  expect(mails().sort()).toEqual([['高级召唤榜奖励补发', true], ['高级召唤榜排名奖励', true]]);
});

test('a step that is out of reach, taken, or of a ranking that does not run brings nothing', async () => {
  const { world: { player } } = game, ask = async (board: number, task: number) => {
    await game.open('WelfareView', 7, 56);
    const { LimitRankCtrl } = await import('./LimitRankCtrl');
    LimitRankCtrl.ins().limitRankReward(board, task);
    await game.settle();
    // Emptying the list as it is read keeps the messages of one attempt out of the next.
    return game.told.splice(0);
  };
  // In turn: a step whose points are missing, a ranking that isn't running, and a step that board
  // 1 doesn't grant, which is refused in the same words as the first.
  expect([await ask(1, 2801), await ask(3, 2701), await ask(1, 2701)]).toEqual([['尚未达到目标，或奖励已经领取'], ['榜单尚未开始或已经结算'], ['尚未达到目标，或奖励已经领取']]);
  expect(player.state.ranks.boards[1]!.taken).toEqual([]);
});

test('who stands there for an hour, over the change of the day and the end of a ranking, asks a handful of questions', async () => {
  const { world } = game.world, asked = () => [4365, 4366].reduce((sum, id) => sum + game.sent(id).length, 0);
  await game.open('WelfareView', 7, 56);
  // The clock stands 1200 seconds before the next day and the ranking ends after 2400, so the end
  // falls 1200 seconds into that day. Twelve rounds of 270 and 31 seconds make 3612, which covers
  // both.
  world.turnOn(nextDay(world) - world.now - 1200);
  await say(() => calendar.endIn(world, 2400));
  for (let i = 0; i < 12; i++) {
    world.turnOn(270);
    await game.pass(31_000);
  }
  // The four requests include those made on opening, so the page may not ask again at each tick of
  // its clock.
  expect([game.text('labTime'), asked()]).toEqual(['活动已结算', 4]);
});

test('everything in the page can be tapped', async () => {
  expect(await tapAll(game, 'WelfareView', 7, 56)).toEqual(expect.arrayContaining(['btnRank', 'btnRule', 'btnShow', 'btnGet']));
});
