/*
 * Taps through the festival pages as a player would and checks three things: which requests went
 * out, which window is in front and what the player's record holds. openFestival brings up the
 * page of a kind, with changed record values if given, and eventPage looks the page up anew at
 * each call, so it also works after a reopening. Several taps before one settle stand for an
 * impatient player; RewardView has to be closed before the page below goes on.
 */
import { expect, test } from 'vitest';
import { did } from '../../../sandbox/welfare/tasks';
import { eventPage, openFestival, ownOf, reopen } from '../../../tests/kit/festival';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { tellSetback } from '../../framework/net/setback';
import { Vclose } from '../../framework/view/ViewMgr';
import type { WishLantern } from './WishLantern';


test('a gift on the shelf is opened once, however often it is tapped, and seen after its show', async () => {
  const game = await openFestival(144);
  // All five taps fall before the reply, so the row must hold back the later four by itself.
  for (let i = 0; i < 5; i++) eventPage().row('list', 0).tap();
  await game.settle();
  expect([game.sent(1578).length, game.front, game.held(10019)]).toEqual([1, 'RewardView', 1]);
  Vclose('RewardView');
  eventPage().row('list', 0).tap();
  await game.settle();
  expect([game.sent(1578).length, game.front]).toEqual([1, 'ChestTipView']);
});

test('a wish with a forbidden word stays in its box; one that looks like markup reads as typed, for others too', async () => {
  const game = await openFestival(148);
  // The box is fetched at each use, because the page may have been built anew in between.
  const typed = '|C=0&T=x|', input = () => eventPage().part<any>('input');
  const write = async (text: string) => {
    input().text = text;
    eventPage().tap('btnSend');
    await game.settle();
  };
  await write('代练找我');
  // No 1601 has gone out: the word is caught before sending, and the text stays for correction.
  expect([game.told, input().text, game.sent(1601)]).toEqual([['您输入的文字含有敏感词'], '代练找我', []]);
  await write(typed);
  expect([ownOf(game, 1481).wish, eventPage().text('labWish')]).toEqual([typed, typed]);
  // Put at the front of the wishes, so that the first lantern in the sky carries it. The name
  // looks like markup too, since it is shown beside the wish.
  game.world.world.change(() => game.world.world.state.wishes.unshift({ uid: 7, name: typed, wish_str: typed }));
  await reopen(game, 148);
  const lantern = eventPage().part<any>('grpSky').at(0) as WishLantern;
  expect(new Seen(lantern).text('labWish')).toBe(typed);
  lantern.raise('tap');
  expect([eventPage().text('labRead'), eventPage().text('labBy')]).toEqual([typed, `—— ${typed}`]);
});

test('a field is uncovered once the player has seen what it brings', async () => {
  const game = await openFestival(149);
  const covered = () => (eventPage().part<any>('list').rows.items as { isCovered: boolean }[]).map(({ isCovered }) => isCovered);
  const hook = 2;
  game.world.world.change(() => did(game.world.player, 'hook'));
  await game.settle();
  for (let i = 0; i < 3; i++) eventPage().row('list', hook).visual.raise('tap');
  await game.settle();
  // The goods are there but the field is still covered as long as RewardView stands in front of
  // it.
  expect([game.sent(1643).length, game.front, covered()[hook]]).toEqual([1, 'RewardView', true]);
  Vclose('RewardView');
  await game.settle();
  // indexOf finds the first uncovered field, so this also proves that the fields before it are
  // still covered; with none uncovered it would give -1.
  expect(covered().indexOf(false)).toBe(hook);
  // Nothing was done for field 0, so a tap leads to the tasks instead of sending.
  eventPage().row('list', 0).tap();
  await game.settle();
  expect([game.front, game.part<any>('list').rows.length]).toEqual(['NyPictureTaskView', 9]);
});

test('a picture that is not hung up yet says when, and asks for nothing', async () => {
  const game = await openFestival(149);
  // Rows count from 0 and pictures from 1: row 2 is picture 3. Other pictures may be asked for,
  // this one not.
  eventPage().row('tabPictures', 2).tap();
  await game.settle();
  expect([eventPage().text('labCount'), game.sent(1644).some(({ picture_no }) => picture_no === 3), game.told]).toEqual(['活动第7天揭幕', false, []]);
});

test('a step drives the beast further, and the last one out of the village', async () => {
  const game = await openFestival(147, { points: 440 });
  game.world.world.change(() => did(game.world.player, 'hook'));
  await game.settle();
  eventPage().part('grpBeast').raise('tap');
  await game.settle();
  // The task's 10 points lift 440 to 450, where the beast is gone.
  eventPage().row('list', 0).tap('btnTake');
  await game.settle();
  Vclose('RewardView');
  await game.settle();
  expect([ownOf(game, 1471).points, eventPage().shows('grpBeast')]).toEqual([450, false]);
  eventPage().part<any>('chests').at(5).raise('tap');
  await game.settle();
  // Chest 5 is the step at 450. It is recorded alone: the lower steps are not taken along with it.
  expect(ownOf(game, 1471).steps).toEqual([450]);
});

test('a packet on the tree tells who has found what; the one that the player sends lies open for him too', async () => {
  const game = await openFestival(154);
  game.world.world.change(() => did(game.world.player, 'bounty'));
  const tree = () => eventPage().part<any>('grpTree');
  for (let i = 0; i < 5; i++) tree().at(0).raise('tap');
  await game.settle();
  expect([game.sent(1663).length, game.front, game.part<any>('list').rows.length]).toEqual([1, 'NyRedPackDetailsView', 1]);
  Vclose('NyRedPackDetailsView');
  await game.settle();
  eventPage().row('list', 1).tap('btnSend');
  await game.settle();
  game.tap('btnLight');
  await game.settle();
  // Row 1 is task 2, so what was sent is recorded under 2. The send window has closed by itself.
  expect([game.front, ownOf(game, 1541).sent]).toEqual(['ThemeActivityView', { 2: 4 }]);
  eventPage().row('list', 1).tap('btnOpen');
  await game.settle();
  // The count is 2: the packet from the tree and the player's own.
  expect([game.front, ownOf(game, 1541).opened]).toEqual(['RewardView', 2]);
});

test('after a refusal, a lost line and a panel that was left, fields and packets open once and their goods are there', async () => {
  const game = await openFestival(149);
  game.world.world.change(() => did(game.world.player, 'hook'));
  await game.settle();
  const field = () => eventPage().row('list', 2);
  // The first tap is refused, and the second follows a setback. Neither may leave the field
  // locked, or the later tap would send nothing.
  await game.order('refuse 1643');
  field().tap();
  await game.settle();
  tellSetback();
  field().tap();
  // The page is left before the reply to the tap is awaited; the reply must still be booked.
  await game.open('ThemeActivityView', 154, 1);
  // Field 3 stands there once and its goods came once, in spite of two taps.
  expect([ownOf(game, 1491).fields[0], game.held(120011)]).toEqual([[3], 5]);
  Vclose('RewardView');
  await game.open('ThemeActivityView', 149, 1);
  expect(field().visual.data.isCovered).toBe(false);
  await game.open('ThemeActivityView', 154, 1);
  eventPage().part<any>('grpTree').at(0).raise('tap');
  // Left and entered again at once, the packet must count as one of five.
  await game.open('ThemeActivityView', 149, 1);
  await game.open('ThemeActivityView', 154, 1);
  expect([ownOf(game, 1541).opened, eventPage().text('labCount')]).toEqual([1, '今日已拆1/5']);
});

test('what was not taken comes by mail when the event ends', async () => {
  const game = await openFestival(144, { days: 7, taken: [1, 2, 3, 4, 5, 6] });
  await game.order('event end');
  const letter = game.world.state.mail.letters.find(({ title }) => title === '七日贺礼');
  // The seventh gift and the great one were still open, and both travel in a single letter.
  expect(letter?.rewards).toMatchObject([{ no: 10043 }, { no: 10020 }, { no: 10054 }]);
});

/**
 * Each kind is paired with a class or button that must turn up among what was tapped; without it a
 * page that shows nothing could pass.
 */
const parts = [[144, 'SevenGiftBox'], [147, 'btnTake'], [148, 'btnSend'], [149, 'PictureField'], [154, 'RedPackItem']] as const;

test.each(parts)('all of %d can be tapped, and leads back', async (kind, part) => {
  const game = await play({}, { account: 'rich' });
  await game.order('event next');
  expect(await tapAll(game, 'ThemeActivityView', kind, 1, true)).toContain(part);
});
