/*
 * Plays the entrance to the contests as a whole game in a sandbox: each test sets up a player,
 * opens the window, taps parts or moves the season on, and reads what is shown, told or sent. The
 * cases cover where each part leads, which marks and red dots are lit in which phase, and how the
 * unread count is written.
 */
import { expect, test } from 'vitest';
import { season } from '../../../sandbox/pvp/platform/season';
import { type Game, play } from '../../../tests/kit/play';
import { setRedTip } from '../../../sandbox/main/redTips';
import { time } from '../../engine';
import { Vclose } from '../../framework/view/ViewMgr';
import { ChatModel } from '../../social/chat/ChatModel';
import type { PlatformEnterNameItem } from './PlatformEnterNameItem';

const LIKES = 40503;

const state = { role: { numbers: { Uid: 7, Grade: 80 } } };

/**
 * `more` is spread over the top level of the state, so passing a `role` would replace the whole
 * default role, not add to it.
 */
async function enter(more: object = {}): Promise<Game> {
  const game = await play({ ...state, ...more } as never);
  await game.open('PlatformEnterView');
  return game;
}

/**
 * Reads the marks as a pair, the ladder first and the league second; the expectations below rely
 * on that order.
 */
const marks = (game: Game) => ['name102', 'name104'].map((name) => game.part<PlatformEnterNameItem>(name).ui.imgTip.visible);

// The picture and the name of a contest lead to the same window, and the empty `told` proves that
// no tip came up on the way.
test.each([
  ['name101', 'PeakMainView'], ['gp101', 'PeakMainView'], ['name102', 'CloudTopMainView'], ['gp102', 'CloudTopMainView'],
  ['name103', 'PfLuxuryGiftMainView'], ['gp103', 'PfLuxuryGiftMainView'], ['btnAppoint', 'AppointFightMainView'], ['btnGift', 'PfLuxuryOrderPanel'],
  ['name104', 'AbattoirMainView'], ['gp104', 'AbattoirMainView'], ['btnShop', 'CloudTopShopView'], ['btnChat', 'PlatformChatView'],
])('%s leads to %s', async (part, window) => {
  const game = await enter();
  game.tap(part);
  await game.settle();
  expect([game.front, game.told]).toEqual([window, []]);
});

test('the season counts to its end, and what runs is marked; in its last hour the league is not, and then neither is', async () => {
  // Nobody abroad sees other hours.
  time.setZone(420);
  // The countdown is read before the phase changes, since the same label later announces the next
  // season.
  const game = await enter(), end = game.text('labCountDown');
  const seen = [marks(game)];
  for (const away of ['settles', 'rest']) {
    await game.order(`phase platforms ${away}`);
    await game.pass(1500);
    seen.push(marks(game));
  }
  // The pairs stand for the running season, then 'settles', where only the ladder is still marked,
  // then 'rest', where neither is.
  expect([end, seen]).toEqual([expect.stringMatching(/^赛季剩余：\d+/), [[true, true], [true, false], [false, false]]]);
  expect(game.text('labCountDown')).toMatch(/^下赛季将于\d\d月\d\d日\d\d:\d\d开启$/);
});

test('while groups are formed every tap says so, and nobody has come or left', async () => {
  const game = await play(state as never);
  await game.order('phase platforms groups');
  await game.open('PlatformEnterView');
  for (const part of ['gp101', 'gp102', 'gp103', 'gp104', 'btnAppoint', 'name101', 'name104']) game.tap(part);
  await game.settle();
  const forming = '赛季分组准备中，请稍候', closed = '功能未开启';
  // The tips come in the order of the taps: five for the groups, from the four pictures and the
  // appointment button, then two from the names. The front window has not changed.
  expect([game.front, game.told]).toEqual(['PlatformEnterView', [forming, forming, forming, forming, forming, closed, closed]]);
  expect(game.text('labCountDown')).toMatch(/开启$/);
  Vclose('PlatformEnterView');
  await game.settle();
  // Neither opening nor closing the window in this phase has sent either of these two messages.
  expect([2751, 2752].flatMap((id) => game.sent(id))).toEqual([]);
});

test('the way to the order opens with the season', async () => {
  const game = await play(state as never), { world } = game.world;
  await game.order('phase platforms groups');
  await game.open('PlatformEnterView');
  // Stops 5 short of the `end` that the season gives, so the first look finds no button and the
  // 9000 that pass afterwards lead across it.
  world.turnOn(season.at(world).end - world.now - 5);
  await game.settle();
  const before = game.shows('btnGift');
  await game.pass(9000);
  expect([before, game.shows('btnGift')]).toEqual([false, true]);
});

// Place 0 stands for no place, so the dot belongs to the league; with place 70 it moves to the
// ladder.
test.each([[0, 'name104'], [70, 'name102']])('likes wait where the player stands: with place %i at %s', async (rank, name) => {
  const game = await play({ ...state, cloudLadder: { rank, moved: {} } } as never);
  game.world.world.change(() => {
    // The other red tips are switched off first, so that a lit dot can only come from the likes.
    for (const no of [41201, 41301, 41401, 41402, 40501, 40502, 40504]) setRedTip(game.world.player, no, false);
    setRedTip(game.world.player, LIKES, true);
  });
  await game.open('PlatformEnterView');
  // All four names are read, so a second dot in the wrong place fails the test as well.
  const reds = ['name101', 'name102', 'name103', 'name104'].filter((one) => game.part<PlatformEnterNameItem>(one).ui.imgRed.visible);
  expect(reds).toEqual([name]);
});

test('whoever is invited to a fight sees that at its button', async () => {
  const isLit = (game: Game) => game.redDot('btnAppoint'), seen = isLit(await enter());
  // The same button is read in two games: the default player has no dot, the one on place 70 has.
  expect([seen, isLit(await enter({ cloudLadder: { rank: 70, moved: {} } }))]).toEqual([false, true]);
});

test('the chat counts what was not read there', async () => {
  const game = await enter(), count = () => game.shows('groupChatNum') && game.text('lblChatNum');
  const seen = [count()];
  for (const unread of [9, 100]) {
    // The count is replaced in the shared model, and the event then makes the button read it
    // again.
    ChatModel.ins().getChatNum = () => unread;
    ChatModel.ins().dispatch('CHAT_NUM_UPDATE', { type: 27 });
    await game.settle();
    seen.push(count());
  }
  // At first the group is hidden, so `count` gives false and no text. 9 is written as it is, 100
  // as "99+".
  expect(seen).toEqual([false, '9', '99+']);
});
