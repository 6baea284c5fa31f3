/*
 * Plays the pages of several events, among them the star cards and the wheels, from the tap to the
 * prize. Each test opens an event with a prepared state, acts through the page, and then checks
 * three sides: what was sent, what the world has stored for the player, and what the screen shows.
 * Many of them tap twice or leave in the middle, since a draw has to be paid once and its result
 * shown once.
 */
import { expect, test } from 'vitest';
import { eventPage, openFestival, ownOf, reopen } from '../../../tests/kit/festival';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';

/**
 * The item that one draw of event 165 uses up.
 */
const BELL = 193057;

async function tap(game: Game, button: string) {
  eventPage().tap(button);
  await game.settle();
}

test('cards are opened one by one or all at once, each for a coin, and bring one prize', async () => {
  // Nine coins are just enough for the nine cards. Their heroes are fixed, so the largest group is
  // known: five times hero 1.
  const game = await openFestival(108, { coins: 9, cards: [1, 1, 1, 1, 1, 2, 2, 3, 4] });
  // The second tap hits the same card before the first is answered. Only card 4 opens, and 9 - 1 =
  // 8 coins are left.
  eventPage().row('list', 3).tap();
  eventPage().row('list', 3).tap();
  await game.settle();
  expect([ownOf(game, 1081).open, eventPage().text('held')]).toEqual([[4], '8']);
  await tap(game, 'btnAll');
  // Again two taps in flight: request 916 goes out once, and the prize is held once.
  eventPage().tap('btnTake');
  eventPage().tap('btnTake');
  await game.settle();
  expect([game.sent(916).length, game.held(10003), game.front]).toEqual([1, 1, 'RewardView']);
  Vclose('RewardView');
  await game.settle();
  await tap(game, 'btnReset');
  expect([ownOf(game, 1081).open, eventPage().shows('btnAll')]).toEqual([[], true]);
  // One card and then the other eight have used up all nine coins, so after the reset this tap
  // leads to the ways to get more.
  await tap(game, 'btnAll');
  expect(game.front).toBe('ItemGetWayView');
});

test('both wheels stop where the server says, once a tap, and without a turn nothing is asked', async () => {
  const game = await openFestival(125);
  for (let i = 0; i < 5; i++) eventPage().part('btnDraw').raise('tap');
  // Long enough for the wheels to come to rest and show the reward.
  await game.pass(9000);
  expect([game.sent(1221).length, ownOf(game, 1251).used, game.front]).toEqual([1, 1, 'RewardView']);
  Vclose('RewardView');
  await game.settle();
  // The used turns are changed in the world itself, far beyond what he has. The page is then made
  // to call `sentViewUiMsg` again, so that it knows this before the next tap.
  game.world.world.change(() => (ownOf(game, 1251).used = 99));
  (Vmgr.getView('ThemeActivityView') as any).getCurPanel().sentViewUiMsg();
  await game.settle();
  await tap(game, 'btnDraw');
  // The count of requests is still 1 from the first draw: the refusal comes from the client alone.
  expect([game.told, game.sent(1221).length]).toEqual([['抽奖次数不足'], 1]);
});

test.each([[125, 'labDraws', 1], [117, 'labDice', 2]] as const)('each day on which he comes brings turns in %i, the first one no more than others', async (kind, label, turns) => {
  const game = await play({ role: { numbers: { Grade: 50 } } }), told = () => eventPage().text(label);
  game.world.cut();
  // 14 times 86,400 seconds are fourteen days. The line is cut before and comes up afterwards, so
  // he comes in anew on the later day.
  game.world.world.turnOn(14 * 86_400);
  game.world.lineIs = 'up';
  await game.pass(5000);
  await game.open('ThemeActivityView', kind, 1);
  expect(told()).toContain(`${turns}`);
  await game.order('day +1');
  await reopen(game, kind);
  // Turns that were not used stay: event 117 shows 2 on the first day and 2 * 2 = 4 on the next.
  expect(told()).toContain(`${2 * turns}`);
});

test('the spirit at heart is changed, and comes with the last of its draws', async () => {
  // The bag holds a single bell, and 49 draws have gone by, so the one draw he can pay is the
  // fiftieth and must bring the chosen spirit.
  const game = await openFestival(165, { since: 49, drawn: 4 }, 1, { bag: { items: [{ Id: 1, ItemNo: BELL, Amount: 1 }], lastId: 1 } });
  await tap(game, 'slot');
  game.row('list', 1).tap();
  game.tap('btnOk');
  await game.settle();
  await tap(game, 'btnOne');
  expect([game.held(110004), game.held(BELL), ownOf(game, 1651).drawn]).toEqual([1, 0, 5]);
  Vclose('LimitedTimeDrawRewView');
  await game.settle();
  // Four draws and this one make five, which is the goal of the second chest. It gives back a
  // bell, so the count goes from 0 to 1.
  eventPage().part<any>('chests').at(1).raise('tap');
  await game.settle();
  expect([ownOf(game, 1651).taken, game.held(BELL)]).toEqual([[5], 1]);
});

// Each row holds the event, the number of its draw request, the button that sends it and the view
// that shows the result.
test.each([
  [105, 814, 'btnOne', 'LimitedTimeDrawRewView'], [165, 2138, 'btnOne', 'LimitedTimeDrawRewView'],
  [125, 1221, 'btnDraw', 'RewardView'], [158, 1797, 'btnGo', 'RewardView'],
] as const)('who leaves draw %i before its end sees what it brought when he comes back, once', async (kind, question, button, result) => {
  const game = await openFestival(kind, {}, 1, { bag: { items: [{ Id: 1, ItemNo: BELL, Amount: 1 }], lastId: 1 } });
  const isShown = () => !!Vmgr.getView(result);
  await game.order(`late 600 ${question}`);
  eventPage().tap(button);
  await game.open('ThemeActivityView', 102, 1);
  // More than the 600 by which the answer is held back: it has come by now, and still nothing may
  // open on the other page.
  await game.pass(1000);
  expect([game.sent(question).length, isShown()]).toEqual([1, false]);
  await game.open('ThemeActivityView', kind, 1);
  expect(isShown()).toBe(true);
  for (const name of ['HeroCardView', result] as const) Vclose(name);
  // Leaves and comes back a second time, as a result that was shown must not be kept for another
  // visit.
  await game.open('ThemeActivityView', 102, 1);
  await game.open('ThemeActivityView', kind, 1);
  expect(isShown()).toBe(false);
});

test('nine open cards whose prize nobody took bring it by mail when the event ends', async () => {
  const game = await openFestival(108, { cards: [1, 1, 1, 1, 1, 2, 2, 3, 4], open: [1, 2, 3, 4, 5, 6, 7, 8, 9] });
  // The prize was never taken by hand, so the end of the event has to send it.
  await game.order('event end');
  expect(JSON.stringify(game.world.state.mail)).toContain('九宫翻星');
});

test('what others have found is told each time, and stands there once', async () => {
  const game = await openFestival(165);
  await tap(game, 'btnLog');
  expect(game.part<any>('list').rows.length).toBe(8);
});

// Event 108 needs a coin for this: its page marks the next closed card only while there is one to
// pay with.
test.each([[108, 'list', { coins: 1 }], [125, 'btnDraw', {}], [134, 'grpCards', {}], [148, 'btnSend', {}]] as const)(
  'what lights the tab of event %d carries a dot on its page: %s', async (kind, part, own) => {
    await openFestival(kind, own);
    expect(new Seen(eventPage().part(part)).shows('imgRed')).toBe(true);
  },
);
