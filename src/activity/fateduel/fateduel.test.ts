/*
 * Plays the duel through a simulated game and checks both what the screen says and what the
 * world's state holds. The first tests start from a prepared duel and go through the column,
 * fights, a sweep and the end of the event. The later ones build a result view by hand and call
 * its protected steps, or call a helper directly, to reach cases that are hard to bring about by
 * playing.
 */
import { expect, test, vi } from 'vitest';
import type { sent } from '../../../build/types/messages';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { leave } from '../../../tests/kit/tapAll';
import { FightModel } from '../../battle/flow/FightModel';
import { layers } from '../../framework/view/layers';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RewardModel } from '../../ui/reward/RewardModel';
import { FateDuelFightResultView } from './fight/FateDuelFightResultView';
import { FateDuelHelper } from './FateDuelHelper';
import { FateDuelModel } from './FateDuelModel';

const list = [1001, 1004, 1015, 1009, 1008].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 }));
const team = { heroes: { list, lastId: 5 }, role: { numbers: { Grade: 999 } } };
const duel = { won: 0, points: 0, best: 0, day: 0, fought: 0, reports: [] };
/**
 * The changes are spread last, so a test names only what differs from an untouched duel.
 */
const at = (type: number, more: object) => ({ ...team, fateduel: { event: 1, duels: { [type]: { ...duel, ...more } } } });

/**
 * Expects the choice of heroes to be opening, and starts the fight from there.
 */
async function begin(game: Game) {
  await game.pass(1500);
  game.tap('fight');
  await game.settle();
}

test('the column stands at the open chapter; it is fought for, comes back from behind other screens, and is swept', async () => {
  const game = await play(at(137, { won: 3 })), own = () => game.world.state.fateduel.duels[137]!;
  await game.open('ThemeActivityView', 137);
  const column = game.part('list'), chapters = column.rows.items.map(({ chapter_no }: { chapter_no: number }) => chapter_no);
  // With three chapters won the fourth is open. It is the third row from the top, so the column
  // must have scrolled.
  expect([chapters, column.scrollY > 0, game.text('labCount')]).toEqual([[0, 5, 4, 3, 2, 1], true, '剩余挑战次数：5']);
  const tapChapter = (no: number) => game.row('list', chapters.indexOf(no)).tap('btnGo');
  tapChapter(4);
  await begin(game);
  FightModel.ins().cutOutFight();
  await game.open('ThemeActivityView', 137);
  await game.pass(1500);
  // The same chapter again leads back into the fight that was cut out: there is still one fight,
  // it is no longer cut out, and message 1473 has gone out only once.
  tapChapter(4);
  await game.settle();
  expect([layers.LAYER_FIGHT.count, Vmgr.getView('FateDuelFightView')!.isCutOut, game.sent(1473).length]).toEqual([1, false, 1]);
  Vmgr.getView('FateDuelFightView')!.skipFight();
  await game.pass(3000);
  // Winning chapter 4 takes won from 3 to 4 and brings 400 points.
  expect([game.front, own().won, own().points]).toEqual(['FateDuelFightResultView1', 4, 400]);
  expect(game.text('rewardGroup')).toContain('积分增加：400');
  await leave(game);
  // The points have raised the blessing.
  expect(game.front).toBe('FateDuelBuffUpView');
  await leave(game);
  await game.open('ThemeActivityView', 137);
  // Taps that come before the answer change nothing.
  for (let i = 0; i < 3; i++) tapChapter(4);
  await game.settle();
  // Three taps made one sweep: with the fight before it that is 2 challenges of 5, and 80 points
  // on top of the 400.
  expect([own().fought, own().points]).toEqual([2, 480]);
  await leave(game);
  expect([game.text('labCount'), game.text('labScore')]).toEqual(['剩余挑战次数：3', '我的积分：480']);
});

test('the score and the rank are those of the chapters, whichever answer comes first', async () => {
  const game = await play(at(137, { points: 300 }));
  // Upsets the order of the answers by way of message 1466, so the score must not depend on which
  // one comes last.
  game.world.player.visit!.troubles.set(1466, 500);
  await game.open('ThemeActivityView', 137);
  expect(game.text('labScore')).toBe('我的积分：300');
});

test('against the boss the better fight counts; without a challenge none does', async () => {
  // All five chapters are won, which leaves the boss in row 0 to be fought.
  const game = await play(at(150, { won: 5 })), own = () => game.world.state.fateduel.duels[150]!;
  await game.open('ThemeActivityView', 150);
  await game.pass(200);
  const fight = async () => {
    game.row('list', 0).tap('btnGo');
    await game.settle();
    game.tap('btnFight');
    await begin(game);
    // The fight counts damage in fractions, while the best that is kept is a whole number.
    const hurt = Math.floor((await game.fight(60))._bossAllHurt);
    await game.pass(3000);
    expect(game.front).toBe('FateDuelFightResultView');
    return hurt;
  };
  const first = await fight();
  expect([first > 0, own().best, own().fought, game.text('rewardGroup').includes('新纪录')]).toEqual([true, first, 1, true]);
  while (game.front !== 'ThemeActivityView') await leave(game);
  // No fight here comes near 1e12, and 5 used challenges leave none. The next fight must therefore
  // change neither number and say that it brings no points.
  own().best = 1e12;
  own().fought = 5;
  await fight();
  expect([own().best, own().fought, game.text('rewardGroup').includes('不计入积分')]).toEqual([1e12, 5, true]);
});

test('who still chooses his heroes when the event ends does not fight for it any more', async () => {
  const game = await play(at(137, { won: 3 }));
  await game.open('ThemeActivityView', 137);
  game.row('list', 2).tap('btnGo');
  await game.pass(1500);
  // The event ends while the heroes are still being chosen, so the start that follows must open no
  // fight, leave the screen and tell the player once.
  await game.order('event end');
  await begin(game);
  expect([layers.LAYER_FIGHT.count, game.front, game.told]).toEqual([0, 'AirShipView', ['活动已结束']]);
});

test('the place that a player has at the end of the event is paid by letter, once', async () => {
  const game = await play(at(137, { points: 1e6 })), { state, world } = game.world;
  world.turnOn(14 * 24 * 3600);
  // The second minute shows that the letter is not sent again.
  for (let i = 0; i < 2; i++) await game.pass(60_000);
  const letters = state.mail.letters.filter(({ title }) => title === '命运对决排名奖励');
  // The next event has begun and the old duels are gone, so nothing is left to be paid twice.
  expect([letters.length, state.fateduel]).toEqual([1, { event: 2, duels: {} }]);
  expect(letters[0]!.rewards).not.toEqual([]);
});

const gold = [{ tagtype: 'cash', count: 5 }];

// The columns after the name are the outcome, the number of lines, words that must appear and
// whether the list of rewards is seen. An unused challenge gives 4 lines: damage, this score, top
// score and the note. A used one gives damage and best, plus one line each for added points and a
// next step, hence 2, 4 and 3.
test.each<[string, sent.battle.DuelOutcome, number, string, boolean]>([
  ['no challenge used', { is_consumecnt: 0, now_hurt: 7, max_hurt: 9, this_score: 3, max_score: 8, next_hurt: 50 }, 4, '历史最高积分：8', false],
  ['nothing gained', { is_consumecnt: 1, now_hurt: 0, max_hurt: 0, addscore: 0 }, 2, '本期最高伤害：0', false],
  ['a next reward', { is_consumecnt: 1, now_hurt: 9, max_hurt: 9, addscore: 5, next_hurt: 200_000 }, 4, '达到20万伤害', true],
  ['a reward reached', { is_consumecnt: 1, now_hurt: 9, max_hurt: 9, addscore: 5, rinfo: gold }, 3, '积分增加：5', true],
])('the report of a fight for damage: %s', async (_, fatefulResult, lines, words, hasRewards) => {
  const game = await play(), view = new FateDuelFightResultView(), model = FateDuelModel.ins();
  model.keepRewards(gold);
  // Set by hand, because no battle has been fought that could supply the result.
  Object.assign(view, { fightType: 81, fightResult: { result: 0, rinfo: [], fatefulResult } });
  view.initUI();
  view['doInitUI']();
  view['initRewardList']();
  const { scroller, lines: shown } = view.ui.rewardGroup.ui, text = new Seen(view.ui.rewardGroup).text();
  expect([view['initIsWin'](), shown.count, text.includes(words), scroller.visible]).toEqual([true, lines, true, hasRewards]);
  // Of these cases only 9 against 9 is a record. The rewards that wait are dropped only where the
  // outcome lists its own.
  expect([text.includes('新纪录'), model.hasRes]).toEqual([fatefulResult.now_hurt === 9, !fatefulResult.rinfo]);
  await game.settle();
});

test('rewards wait until the better blessing has been seen', async () => {
  const game = await play(), view = new FateDuelFightResultView(), model = FateDuelModel.ins();
  // Replaced by an empty function, so that the calls can be counted without opening a window.
  const show = vi.spyOn(RewardModel.ins(), 'showRewardInfo').mockImplementation(() => {});
  model.keepRewards(gold);
  Object.assign(view, { fightResult: { fatefulResult: { buff_lv: 2 } } });
  view['onClose']();
  await game.settle();
  // The better blessing is in front and the rewards have not been shown yet; they follow once it
  // is closed.
  expect([game.front, show.mock.calls]).toEqual(['FateDuelBuffUpView', []]);
  await leave(game);
  expect([show.mock.calls, model.hasRes]).toEqual([[[gold]], false]);
});

test('a rank brings what the row that holds it says', () => {
  const rows = [{ rankl: 1, rankr: 1, rinfo: gold }, { rankl: 2, rankr: 10, rinfo: [] }];
  // Rank 10 still belongs to the row from 2 to 10, whose rewards are empty; 11 and 0 lie in no row
  // and give undefined.
  expect([1, 10, 11, 0].map((rank) => FateDuelHelper.getMyRanReward(rows, rank))).toEqual([gold, [], undefined, undefined]);
});
