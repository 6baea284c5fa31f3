/*
 * Plays whole rounds of the music game through its views, in a game world whose line, answers and
 * clock the tests steer. enter() fixes the settings of a round and opens the page, start() goes
 * through the count, and tap() hits a moving note by its kind. The checks then compare labels,
 * messages sent and the player's record in the world. The sums rest on a good note giving 4 and a
 * bad one taking 2.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { passFrame, until } from '../../../tests/kit/start';
import { type BitmapLabel, type Group, host } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { NativeJSBridge } from '../../login/host/NativeJSBridge';
import { LinkThemeActivityCtrl } from '../theme/LinkThemeActivityCtrl';
import { MusicGameCore } from './MusicGameCore';
import { type MusicGameNote, NoteType } from './MusicGameNote';

const { PLUS, MINUS, BOMB, DOUBLE } = NoteType;
const TAB = 1681;
const ALWAYS = 100;
/**
 * This is the player's record in the world, not what a view shows, so a check on it tells what has
 * really been counted.
 */
const own = (game: Game) => game.world.state.events[3]!.own[TAB] as Record<string, any>;
const isOpen = (name: 'MusicGamePlayView' | 'MusicGamePauseView' | 'MusicGamePrepareView' | 'MusicGameResultView') => !!Vmgr.getView(name);

/** On the page of the game. A round has two good notes, a bad one, a bomb and one that doubles, once. */
async function enter(more: object = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 60 } } });
  const rates = { BombRate: ALWAYS, DoubleRate: ALWAYS, AddWeight: 2, ReduceWeight: 1 };
  // Both ends of each scope are equal, so chance cannot move the sums: [4, 4] gives 4 for a good
  // note, and [2, 2] takes 2 for a bad one.
  const group = { RandomCnt: [5, 5], AddScope: [4, 4], ReduceScope: [2, 2], ...rates };
  const round = { GameTime: 5, GroupCd: 1e6, BombCnt: 1, DoubleCnt: 1, Bubble: 1, GroupNo: [group] };
  // Both rows hold the same round, so a test does not depend on whether playConf names 1 or 2.
  Object.assign(Conf.LinkActBubbleTapPlay, { 1: round, 2: round });
  await openPage(game);
  game.world.world.change(() => Object.assign(own(game), more));
  return game;
}

async function openPage(game: Game) {
  await Vmgr.openNamed('NuviThemeActMainView', [2068]);
  await game.settle();
}

async function start() {
  new Seen(Vmgr.getView('NuviThemeActMainView')!).tap('btnStart');
  await until(() => isOpen('MusicGamePrepareView'));
  await begin();
}
/**
 * Also used after a pause, where the same count runs again. The extra frame lets the round run
 * once before a test taps a note.
 */
async function begin() {
  await until(() => !isOpen('MusicGamePrepareView'));
  await passFrame(16);
}

async function confirm(game: Game) {
  new Seen(Vmgr.getView('ConfirmWin')!.btns[0]!).tap();
  await game.settle();
}

/**
 * Takes the first note of the kind that still moves. A second call for the same kind therefore
 * needs another note in motion; with none left, the lookup fails and so does the test.
 */
function tap(game: Game, type: number) {
  const notes = game.part<Group>('container').$children as MusicGameNote[];
  notes.find((note) => note.move && note.getType() === type)!.raise('tap');
}
const digits = (game: Game, name = 'labScore') => game.part<BitmapLabel>(name).text;

test('a round counts in, ends with its time, and its points open chests, each once', async () => {
  // Five points short of the chest at 300: the 6 of this round lift the sum to 301.
  const game = await enter({ points: 295 });
  await start();
  expect([digits(game, 'labTime'), digits(game)]).toEqual(['5', '0000']);
  // 4 + 4 - 2 makes the 6 that the label, the message and the best score must all show.
  for (const type of [PLUS, PLUS, MINUS]) tap(game, type);
  expect(digits(game)).toBe('0006');
  await until(() => isOpen('MusicGameResultView'));
  await game.settle();
  expect([game.text('labScore'), game.shows('labBomb'), game.sent(4746)]).toMatchObject(['获得积分: 6', false, [{ score: 6, is_bomb: false }]]);
  Vclose('MusicGameResultView');
  await game.settle();
  expect([game.front, game.text('labBest'), game.text('labLeft')]).toEqual(['NuviThemeActMainView', '6', '今日剩余次数：2　一局5秒']);
  const chest = game.part<any>('chests').at(1);
  // Both taps come before the world has answered; the chest must still be taken once and give one
  // item.
  chest.raise('tap');
  chest.raise('tap');
  await game.settle();
  expect([own(game).taken, game.held(10041)]).toEqual([[300], 1]);
});

test('a pause holds the score while it doubles; after the count it goes on, and shows the truth', async () => {
  const game = await enter();
  await start();
  tap(game, PLUS);
  tap(game, DOUBLE);
  // The roll lasts about 600 ms, so after 100 ms the label still shows a random number, not the
  // true 8.
  await game.pass(100);
  game.tap('btnPause');
  await game.settle();
  const rolling = digits(game), time = digits(game, 'labTime');
  expect(Number(rolling)).toBeGreaterThan(8);
  // Longer than the whole round of five seconds: a clock or a roll that ran on during the pause
  // would show here.
  await game.pass(8000);
  expect([digits(game), digits(game, 'labTime')]).toEqual([rolling, time]);
  game.tap('btnGoOn');
  await until(() => isOpen('MusicGamePrepareView'));
  await begin();
  // Enough for the rest of the roll, which ends by writing the true score: 4 doubled is 8.
  await game.pass(700);
  expect([digits(game), MusicGameCore.ins().score]).toEqual(['0008', 8]);
});

test('a bomb ends the round: with points they count, without any nothing is sent', async () => {
  const game = await enter();
  await start();
  tap(game, PLUS);
  // The bomb comes with 4 points in hand, so the score is sent and the result names the bomb.
  tap(game, BOMB);
  await until(() => isOpen('MusicGameResultView'));
  await game.settle();
  expect([game.shows('labBomb'), game.sent(4746).length, own(game).points]).toEqual([true, 1, 4]);
  Vclose('MusicGameResultView');
  await game.settle();
  await start();
  // With a score of 0 the result opens without a message to the server. The count of messages and
  // of rounds played stays at 1 from the round before, and the bomb is not named.
  tap(game, BOMB);
  await until(() => isOpen('MusicGameResultView'));
  await game.settle();
  expect([game.text('labScore'), game.shows('labBomb'), game.sent(4746).length, own(game).played]).toEqual(['获得积分: 0', false, 1, 1]);
});

test('who leaves the pause, or the game for another one, is back on the page, and nothing goes on', async () => {
  const game = await enter();
  await start();
  tap(game, PLUS);
  // Leaving the app pauses the round, and coming back does not resume it: the pause window has to
  // be in front afterwards.
  host.raise('pause');
  host.raise('resume');
  await game.settle();
  expect(game.front).toBe('MusicGamePauseView');
  const core = MusicGameCore.ins();
  game.tap('btnLeave');
  // Past the end of the five seconds, so a round still running unseen would have sent its 4 points
  // by now. The core must also be another one than before, so the next round starts fresh.
  await game.pass(7000);
  expect([game.front, game.sent(4746), MusicGameCore.ins() === core]).toEqual(['NuviThemeActMainView', [], false]);
});

test('the line drops during a round: it waits, and goes on when the player is back', async () => {
  const game = await enter();
  await start();
  tap(game, PLUS);
  game.world.cut();
  await game.pass(500);
  game.world.lineIs = 'up';
  // The wait outlasts the time of the round; the pause in front shows that the clock stood still
  // while the line was down.
  await game.pass(6000);
  expect(game.front).toBe('MusicGamePauseView');
  game.tap('btnGoOn');
  await until(() => isOpen('MusicGameResultView'));
  await game.settle();
  expect([own(game).points, game.text('labScore')]).toEqual([4, '获得积分: 4']);
});

test('the line drops with the last answer, or it is a refusal: he is told, and comes back to the page', async () => {
  const game = await enter();
  // The answer is held back for 3000 ms, which leaves a gap in which the line can be cut after the
  // score was sent.
  await game.order('late 3000 4746');
  await start();
  tap(game, PLUS);
  await until(() => game.sent(4746).length);
  game.world.cut();
  await game.pass(500);
  game.world.lineIs = 'up';
  await game.pass(6000);
  expect([game.front, isOpen('MusicGameResultView')]).toEqual(['ConfirmWin', false]);
  await confirm(game);
  // The world has counted the round although its answer never reached the player, hence played is
  // 1.
  expect([game.front, isOpen('MusicGamePlayView'), own(game).played]).toEqual(['NuviThemeActMainView', false, 1]);
  await game.order('refuse 4746');
  await start();
  tap(game, PLUS);
  // A refusal closes the game without a dialog of its own; the message of the server is what the
  // player is told.
  await until(() => !isOpen('MusicGamePlayView'));
  await game.settle();
  expect([game.front, game.told.at(-1)]).toEqual(['NuviThemeActMainView', '服务器繁忙，请稍后重试']);
});

test('the line drops while a bomb ends the round: the score waits for it and counts, and what he was told is taken back', async () => {
  const game = await enter();
  await start();
  tap(game, PLUS);
  tap(game, BOMB);
  // Cut right after the bomb, when the score is already on its way out.
  game.world.cut();
  await game.pass(3000);
  game.world.lineIs = 'up';
  await until(() => isOpen('MusicGameResultView'));
  await game.settle();
  // Once the late score counts, the dialog about the lost line must be gone and the result in
  // front, with the 4 points added.
  expect([game.front, Vmgr.getView('ConfirmWin'), own(game).points]).toEqual(['MusicGameResultView', undefined, 4]);
  Vclose('MusicGameResultView');
  await game.settle();
  expect(game.front).toBe('NuviThemeActMainView');
});

test('the key for "back" of a phone is a pause', async () => {
  const game = await enter();
  await start();
  // A shell that does nothing is enough here: the test calls the page function itself, as a phone
  // would for its "back" key.
  host.page['nativeShell'] = { call() {} };
  NativeJSBridge.init();
  host.pageFunction('onNativeShell')!('onBackPressed', '');
  await game.settle();
  expect(game.front).toBe('MusicGamePauseView');
});

test('the event ends during a round: its points count no more, and he is told', async () => {
  const game = await enter();
  await start();
  tap(game, PLUS);
  await game.order('event end 3');
  await until(() => game.front === 'ConfirmWin');
  await game.settle();
  // The page has closed with its event, and the 4 points were not sent, as the round checks the
  // event before it uploads.
  expect([Vmgr.getView('NuviThemeActMainView'), game.sent(4746)]).toEqual([undefined, []]);
  await confirm(game);
  expect([game.front, game.told]).toEqual(['AirShipView', []]);
});

test('so many rounds count a day, and no score that nobody can reach', async () => {
  // The scores go straight to the controller, without a round, to test the limits of the server
  // alone. Three rounds played is the limit of a day.
  const game = await enter({ played: 3 });
  const ask = async (score: number) => {
    LinkThemeActivityCtrl.ins().sendMusicGameScoreUp(score, false);
    await game.settle();
  };
  await ask(5);
  // One round is free again, so the next refusal can only be about the score itself.
  game.world.world.change(() => Object.assign(own(game), { played: 2 }));
  await ask(1e6);
  expect([game.told, own(game).points, isOpen('MusicGameResultView')]).toEqual([['今日挑战次数已用完', '这个分数无法达成'], 0, false]);
  await ask(5);
  Vclose('MusicGameResultView');
  await game.settle();
  // The accepted round raises played from 2 to 3, which switches the start button off.
  expect([own(game).points, game.part<any>('btnStart').enabled]).toEqual([5, false]);
  // The best of scores takes its time.
  game.world.world.change(() => Object.assign(own(game), { played: 1 }));
  await ask(2500);
  expect(own(game).points).toBe(5);
  // The same 2500 that brought nothing a moment ago counts an hour later: 5 + 2500 = 2505.
  await game.order('hour +1');
  await ask(2500);
  expect(own(game).points).toBe(2505);
});
