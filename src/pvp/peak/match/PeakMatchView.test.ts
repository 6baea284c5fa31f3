/*
 * Plays the match page in a game that is started anew for each test, with goToPeak setting the day
 * and the second. The first test walks through the auditions, their previews and the hidden
 * formations. The second follows a day of the bracket while the page stays open, and the third
 * checks what an account without a match gets to see.
 */
import { beforeEach, expect, test } from 'vitest';
import { goToPeak } from '../../../../tests/kit/goToPeak';
import { type Game, play } from '../../../../tests/kit/play';
import { RoleModel } from '../../../role/RoleModel';
import { PeakModel } from '../PeakModel';

/**
 * Twelve o'clock in seconds of the day, 12 * 3600; the tests go a little before or after it.
 */
const NOON = 43_200;
const MATCHES = 1;
let game: Game;

/**
 * Counts the lit cups of one card, from 0 to 3.
 */
const lit = (card: string) => {
  const { cup1, cup2, cup3 } = game.part(card).ui;
  return [cup1, cup2, cup3].filter(({ source }) => source === 'peak17_png').length;
};

// The void keeps the game from being the result of the hook.
beforeEach(async () => void (game = await play({}, { account: 'gods' })));

test('auditions: his sheet with the standings, other sheets and their pairs; on the first morning nobody sees the teams of others', async () => {
  await goToPeak(game, 1, NOON - 100);
  await game.open('PeakMainView', MATCHES);
  const players = game.part('list').rows.items, own = players.findIndex(({ uid }: any) => RoleModel.checkSelfUid(uid));
  expect(players.length).toBe(32);
  // Taps his own row and one other: row 0, or row 1 if he is himself in row 0.
  for (const place of [own, own ? 0 : 1]) {
    game.row('list', place).tap('comHead');
    await game.settle();
  }
  // Two taps but one message, since his own head does nothing. The splice empties the list of
  // messages on the way.
  expect([game.told.splice(0), game.front]).toEqual([['首日12:00前，选手阵容暂不公开'], 'PeakMainView']);
  await goToPeak(game, 3, NOON + 700);
  await game.open('PeakMainView', MATCHES);
  expect([game.row('list', 0).text('labWin'), game.row('list', 0).part('imgQualify').source]).toEqual(['5胜0负', 'peak11_png']);
  game.part('selectBar').selectIndex(1, true);
  await game.settle();
  // Index 1 of the bar has to go out as sheet 2.
  expect([game.sent(2716).at(-1), game.row('list', 0).text('labWin')]).toEqual([{ sheet: 2 }, '2胜0负']);
  game.tap('btnCheck');
  await game.settle();
  expect([game.front, game.part('list').rows.length, game.row('list', 0).text('labTitle')]).toEqual(['PeakMatchPreviewView', 2, '海选第二轮·全胜组']);
});

test('a day of the bracket, left open: cups light bout by bout, and the last one can be seen again', async () => {
  await goToPeak(game, 3, NOON + 1300);
  await game.open('PeakMainView', MATCHES);
  expect(game.shows('selectBar')).toBe(true);
  await goToPeak(game, 4, NOON + 590);
  await game.open('PeakMainView', MATCHES);
  expect([game.shows('selectBar'), game.shows('labVs'), lit('cardLeft') + lit('cardRight')]).toEqual([false, true, 0]);
  // Nothing is decided yet, so this tap must not fetch any battles; the empty list two lines below
  // proves it.
  game.tap('btnWatch');
  await game.pass(12_000);
  expect([game.sent(115), game.shows('gpScore'), lit('cardLeft') + lit('cardRight')]).toEqual([[], true, 3]);
  // The second tap adds nothing to what is seen.
  for (const _ of [1, 2]) game.tap('btnWatch');
  await game.pass(1500);
  // The score is the one before the first bout, hence 0 and 0, although cups are lit by then.
  expect([game.front, game.text('lblLeft'), game.text('lblRight'), PeakModel.ins().fids.length]).toEqual(['PeakFightView', '0', '0', 2]);
});

test('who has no match sees why: none of his own while others play, and else that it is to begin', async () => {
  // Replaces the account of beforeEach by one that is not in the bracket.
  game = await play();
  const shown: unknown[] = [];
  // Before, during and after the time of the matches, so only the middle one gets the other
  // picture.
  for (const second of [NOON - 10, NOON + 10, NOON + 1900]) {
    await goToPeak(game, 4, second);
    await game.open('PeakMainView', MATCHES);
    shown.push(game.part('imgNoMatch').source);
  }
  expect(shown).toEqual(['peak13_png', 'peak14_png', 'peak13_png']);
  game.tap('btnCheck');
  expect(game.told).toEqual(['暂无比赛数据']);
  await goToPeak(game, 7, NOON + 4300);
  await game.open('PeakMainView', MATCHES);
  expect([game.text('noData'), game.shows('btnCheck')]).toEqual(['本届巅峰赛尚未开始', false]);
});
