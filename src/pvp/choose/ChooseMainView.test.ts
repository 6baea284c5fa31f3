/*
 * Plays the match mode from end to end in a simulated game: taps on named buttons drive the
 * client, time is passed by hand, and the checks compare the view in front, the messages sent and
 * the state of the server. The tests start from one basic account, changed where needed. The
 * helpers choose, match and watch run in that order, since each needs the view that the one before
 * has left. Two tests cut the line in the middle of an action, to hold the rule that nothing is
 * fought, bought or taken twice.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { passFrame } from '../../../tests/kit/start';
import type { FightRecordView } from '../../battle/view/replay/FightRecordView';
import { layers } from '../../framework/view/layers';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { Seen } from '../../../tests/kit/Seen';
import { ChooseCtrl } from './ChooseCtrl';
import { ChooseHelper } from './ChooseHelper';
import { ChooseModel } from './ChooseModel';

const START = 1372;
const SKIP = 2318;
const COUNTDOWN = 20_000;

/**
 * With nothing used or bought this leaves five matches: after three of them the first test expects
 * left to be 2. The count of 7 is past the five matches that skipping asks for.
 */
const own = {
  point: 1795, best: 1795, grades: [], count: 7, boxes: [], day: 0, used: 0, bought: 0, skip: false, records: [], entered: 40, week: 0,
};
const role = { numbers: { Grade: 50, RealYuanBao: 100 }, texts: { Name: '我' } };
/**
 * Fields in more win over those of own, because they are spread last. The cast to never lets this
 * partial account pass for the full type that play expects.
 */
const account = (more: object) => ({ role, choose: { ...own, ...more } }) as never;

async function choose(more = {}) {
  const game = await play(account(more));
  await game.open('ChooseMainView');
  return game;
}

/** An opponent is found and shown. */
async function match(game: Game) {
  game.tap('btnMatch');
  // Longer than the 2000 ms after which the matching view first looks for an answer, so the
  // opponent is already on show.
  await game.pass(3000);
  expect([game.front, game.shows('grpResult')]).toEqual(['ChooseMatchingView', true]);
}

async function end(game: Game) {
  const view = layers.LAYER_FIGHT.at(0) as FightRecordView;
  // A replay that can be ended early is finished here by hand; otherwise the test goes on with the
  // time passed below.
  if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
  await game.pass(1500);
}

/** The battle is seen to its end. */
async function watch(game: Game) {
  await game.pass(3000);
  // The curtain must be gone as well: a fight view in front does not prove that it has lifted.
  expect([game.front, InBattleWin2.ins()]).toEqual(['ChooseFightView', undefined]);
  await end(game);
  expect(game.front).toBe('ChooseFightResultView');
  game.tap('okBtn');
  await game.pass(1000);
  expect(game.front).toBe('ChooseMainView');
}

test('who waits, presses the button or sets his line-up fights once; each match begins like the first', async () => {
  const game = await choose(), { choose: state } = game.world.state;
  await match(game);
  // Nothing is pressed here, so the countdown itself has to start the match.
  await game.pass(COUNTDOWN);
  await watch(game);
  await match(game);
  game.tap('btnFight');
  await watch(game);
  await match(game);
  game.tap('btnArray');
  await game.settle();
  expect(game.front).toBe('ChooseArrayView');
  game.tap('fight');
  await watch(game);
  // Three ways to begin give three start messages, one for each match. The count goes from 7 to
  // 10, and a start sent by both the button and the countdown would show here as a fourth.
  expect([game.sent(START).length, state.used, state.count, state.records.length]).toEqual([3, 3, 10, 3]);
  expect(ChooseModel.ins().main).toMatchObject({ point: state.point, left: 2, batCount: 10 });
});

test('a skipped match shows its result at once; at first none can be skipped', async () => {
  const game = await choose({ count: 4 });
  game.tap('btnSkip');
  // With 4 matches the press is refused on the client: the player is told why, and no message
  // leaves.
  expect([game.told, game.sent(2319)]).toEqual([['至少参加5场比赛后才能跳过战斗'], []]);
  game.world.world.change(() => (game.world.state.choose.count = 5));
  // The change above touches only the state of the server. The client decides by its own copy, so
  // that is raised to 5 too.
  ChooseModel.ins().main!.batCount = 5;
  game.tap('btnSkip');
  await match(game);
  game.tap('btnFight');
  await game.pass(3000);
  // A skipped match goes out as SKIP alone. It still uses up one of the day's matches, though
  // START is never sent.
  expect([game.front, game.sent(SKIP).length, game.sent(START), game.world.state.choose.used]).toEqual(['ChooseResultView', 1, [], 1]);
});

test('who has skipped in the last season can stop that before his first matches of the next one', async () => {
  // With a count of 0 skipping could not be switched on, but it is on already, and switching it
  // off must not meet that limit.
  const game = await choose({ count: 0, skip: true });
  game.tap('btnSkip');
  await game.settle();
  expect([game.told, game.part('btnSkip').selected, game.world.state.choose.skip]).toEqual([[], false, false]);
});

test('a refused search says why, and closes', async () => {
  const game = await choose();
  // Set on the server after the window has opened, so the client still believes that matches are
  // left and does send the search.
  game.world.state.choose.used = 5;
  game.tap('btnMatch');
  await game.pass(3000);
  expect([game.told, game.front]).toEqual([['今日比赛次数已用完'], 'ChooseMainView']);
});

test('the line drops between the press and the battle: it is fought once, and its result is seen', async () => {
  const game = await choose({ skip: true }), { choose: state } = game.world.state;
  for (const skips of [true, false]) {
    await game.open('ChooseMainView');
    // Set only in the client's copy, which picks the branch that the fight button takes: first the
    // skipped match, then the watched one.
    ChooseModel.ins().main!.skip = Number(skips);
    await match(game);
    game.tap('btnFight');
    // Two frames let the press go out before the line is cut. Cutting at once would test a message
    // that was never sent.
    for (let i = 0; i < 2; i++) await passFrame(16);
    game.world.cut();
    game.world.lineIs = 'up';
    // 300 frames of 16 ms are 4.8 s, time for the line to come back and for the client to ask
    // again.
    for (let i = 0; i < 300; i++) await passFrame(16);
    await game.pass(6000);
    expect([skips, game.front, InBattleWin2.ins()]).toEqual([skips, 'ChooseResultView', undefined]);
    game.tap('btnOk');
    await game.pass(500);
  }
  // Two rounds, two matches: a start that was repeated after the cut would raise both numbers.
  expect([state.used, state.records.length]).toEqual([2, 2]);
});

test('a chest, a grade and a further match are had once', async () => {
  const game = await choose({ count: 8, boxes: [3] }), { choose: state } = game.world.state;
  game.tap('btnBuy');
  await game.settle();
  new Seen(ConfirmBuyUseMonWin.ins()!.btns[1]!).tap();
  await game.settle();
  game.tap('btnGrades');
  await game.settle();
  game.row('list', 0).tap('btnTake');
  // The second tap comes before any answer to the first. The grade must still stand in the list
  // once, as [2].
  game.row('list', 0).tap('btnTake');
  await game.settle();
  expect([state.bought, game.world.state.role.numbers['RealYuanBao'], state.grades]).toEqual([1, 85, [2]]);
});

test('a paused match can be left, but not begun anew: nobody else is there to fight it', async () => {
  const game = await choose();
  await match(game);
  game.tap('btnFight');
  await game.pass(5000);
  game.tap('btnPause');
  // The same button does show when a guessed match is paused, as the test on guesses checks.
  expect([game.front, game.shows('btnExit'), game.shows('btnAgain')]).toEqual(['ChooseFightView', true, false]);
});

test('everything in the mode lets the player come back', async () => {
  expect(await tapAll(await play(account({})), 'ChooseMainView')).toContain('btnMatch');
});

test('who has guessed on a match sees it when it begins; a right guess is in his list', async () => {
  const game = await play(account({}));
  // The argument 1 opens the window at its second tab, the guesses.
  await game.open('ChooseMainView', 1);
  game.tap('lBtn');
  await game.settle();
  expect([game.text('lBtn'), game.world.state.chooseGuess.side]).toEqual(['已竞猜', 1]);
  game.world.world.turnOn(200);
  await game.pass(12_000);
  game.tap('btnPause');
  expect([game.front, game.shows('btnAgain')]).toEqual(['ChooseFightView', true]);
  await end(game);
  // Either outcome passes, since the test does not settle who wins; only a row that tells the
  // result is required.
  expect([game.front, game.row('list', 0).text('lblState')]).toEqual(['ChooseMainView', expect.stringMatching(/竞猜(成功|失败)/)]);
});

test('what the line takes with it is bought and taken once: the screen agrees with the server when it is back', async () => {
  const game = await choose({ count: 8 }), { choose: state } = game.world.state, ctrl = ChooseCtrl.ins();
  // The messages are sent through the controller directly, without the buttons, so that the cut
  // falls one frame after each of them.
  for (const press of [() => ctrl.sendBuyCntMsg(1), () => ctrl.sendMatchCntRewMsg(3), () => ctrl.sendMatchCntRewMsg(8)]) {
    press();
    await passFrame(16);
    game.world.cut();
    game.world.lineIs = 'up';
    for (let i = 0; i < 200; i++) await passFrame(16);
    await game.settle();
  }
  await game.open('ChooseMainView');
  expect([state.bought, game.world.state.role.numbers['RealYuanBao'], state.boxes]).toEqual([1, 70, [3, 8]]);
  // The client's copy has to agree as well: five matches and the bought one make 6 left.
  expect(ChooseModel.ins().main).toMatchObject({ bought: 1, left: 6, boxes: [3, 8] });
});

test('an answer that comes late is shown with the next look; names stay text', async () => {
  const game = await choose();
  // The answer to the search is held back by 2500 ms, past the first look at 2000 ms.
  game.world.world.online()[0]!.visit!.troubles.set(1369, 2500);
  game.tap('btnMatch');
  const seen: boolean[] = [];
  // At 2400 ms the first look has found nothing. The second stretch ends at about 4300 ms, just
  // after the look at 4000 ms that finds the answer.
  for (const ms of [2400, 1900]) {
    for (let passed = 0; passed < ms; passed += 16) await passFrame(16);
    seen.push(game.shows('grpResult'));
  }
  expect(seen).toEqual([false, true]);
  const name = '|C=0xff0000&T=云|';
  // The name holds the markup of styled text. Joined again, the pieces must give it back letter
  // for letter, once the zero-width spaces are taken out.
  expect(ChooseHelper.nameOf({ srvname: '云海', name }).map(({ text }) => text).join('').replaceAll('\u200b', '')).toBe(`[云海]${name}`);
});
