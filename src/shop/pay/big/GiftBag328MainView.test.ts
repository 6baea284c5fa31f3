/*
 * Plays the event from start to end in a sandbox world, with a new game for each test. The tests
 * move the event's times and charge the player through `change`, let time pass, and then look at
 * the window, the model and the world's state. What they guard is that a reward comes once,
 * outlives the end of the event, and is not lost when the next event begins.
 */
import { beforeEach, expect, test } from 'vitest';
import { bigPayDays } from '../../../../sandbox/shop/bigPay';
import { charge } from '../../../../sandbox/shop/orders';
import { type Game, play } from '../../../../tests/kit/play';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { GiftBag328Model } from './GiftBag328Model';

const WINDOW = 'GiftBag328MainView';
/**
 * One second over a minute, so that a full minute has surely gone by.
 */
const MINUTE = 61_000;

let game: Game;
beforeEach(async () => {
  game = await play({ role: { numbers: { Grade: 60 } }, bigPay: { isTold: true } });
});

/**
 * Waits for the game to settle, so that the checks after it see the result of the change.
 */
const change = async (work: () => void) => {
  game.world.world.change(work);
  await game.settle();
};

test('while the event runs whoever pays enough gets the hero, once; one who does not is led to the diamonds', async () => {
  const { world, player } = game.world, model = GiftBag328Model.ins();
  expect(model.isOpen).toBe(false);
  await change(() => bigPayDays.jump(world, 'open'));
  await game.pass(MINUTE);
  await game.open(WINDOW);
  // Nothing is paid yet, so the button must close this window and lead to the shop.
  game.tap('btnGo');
  await game.settle();
  expect([Vmgr.getView(WINDOW), game.front]).toEqual([undefined, 'WelfareView']);
  await change(() => void charge(player, 6));
  await game.open(WINDOW);
  expect([game.text('labPaid'), game.text('btnGo')]).toEqual(['328元', '领 取']);
  // The part is fetched once and raised twice with no wait between, because the first tap closes
  // the window. Two quick taps must still bring only one hero.
  const button = game.part('btnGo');
  button.raise('tap');
  button.raise('tap');
  await game.settle();
  expect([game.world.state.heroes.list.filter(({ HeroNo }) => HeroNo === 1012).length, model.canGetReward]).toEqual([1, false]);
});

test('the end closes the window, but not before a reward is taken; who forgets it finds it in his mail', async () => {
  const { world, player } = game.world;
  await change(() => bigPayDays.jump(world, 'open'));
  await game.pass(MINUTE);
  await game.open(WINDOW);
  await change(() => bigPayDays.endIn(world, 100));
  await game.pass(2 * MINUTE);
  expect(Vmgr.getView(WINDOW)).toBeUndefined();
  await change(() => bigPayDays.jump(world, 'open'));
  await change(() => void charge(player, 6));
  await change(() => bigPayDays.endIn(world, -1));
  await game.pass(MINUTE);
  // The event is over, yet the unclaimed reward can still be taken.
  expect(GiftBag328Model.ins().canGetReward).toBe(true);
  const before = game.world.state.mail.letters.length;
  await change(() => bigPayDays.jump(world, 'open'));
  await game.pass(MINUTE);
  // The new event clears the old claim, and exactly one letter more has arrived.
  expect([GiftBag328Model.ins().canGetReward, game.world.state.mail.letters.length - before]).toEqual([false, 1]);
});
