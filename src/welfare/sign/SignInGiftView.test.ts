/*
 * Plays the gifts of the first days against a simulated server, from the first claim until the
 * window closes after the last. A second test sets the start time in the model by hand, to check
 * on which second a day begins and that the server has the last word.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { DAY } from '../../framework/util/seconds';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { SignInGiftCtrl } from './SignInGiftCtrl';
import type { GiftDay } from './SignInGiftDayItem';
import { SignInGiftModel } from './SignInGiftModel';

test('the hero of the next gift stands in front; a double tap takes it once, and a week later the others wait', async () => {
  const game = await play(), { world, state } = game.world, isOpen = () => ActivateUtils.checkIsOpen(Func.SIGN_IN_GIFT);
  // Counted before and after, because the role may own this hero already.
  const heroes = () => state.heroes.list.filter(({ HeroNo }) => HeroNo === 1010).length, before = heroes();
  expect(isOpen()).toBe(true);
  const view = new Seen(await game.open('SignInGiftView')), { rows } = view.part('listDay');
  const ready = () => rows.items.filter((day: GiftDay) => day.bCanGet).length;
  const take = async () => {
    for (let i = 0; i < 2; i++) view.part('btnTake').raise('tap');
    await game.settle();
  };
  expect([view.text('labHero'), ready()]).toEqual(['丹心药师', 1]);
  // Row 7 is day 8: a day far ahead can be looked at, though not taken.
  view.row('listDay', 7).tap();
  await game.settle();
  expect([view.text('labHero'), game.front]).toEqual(['磐石僧', 'SignInGiftView']);
  view.row('listDay', 0).tap();
  await game.settle();
  await take();
  expect([state.signInGift.taken, game.told, ready()]).toEqual([[1], [], 0]);
  expect([view.text('labHero'), view.shows('btnTake'), view.text('labTime')]).toEqual(['追风箭手', false, expect.stringMatching(/^1[12]:\d\d:\d\d后可领取$/)]);
  // Days 2 to 8 have come by then, which makes seven.
  world.turnOn(7 * DAY);
  await game.pass(61_000);
  expect(ready()).toBe(7);
  // No row is tapped between claims, since each reply moves the choice to the next gift. After the
  // eighth the window closes.
  for (let day = 2; day <= 8; day++) await take();
  expect([state.signInGift.taken.length, heroes() - before, isOpen(), Vmgr.getView('SignInGiftView'), game.told]).toEqual([8, 1, false, undefined, []]);
});

test('a day begins one second after its time, and is claimed by the server\'s clock', async () => {
  const game = await play(), model = SignInGiftModel.ins(), { nowTime } = model.getSignedInfo();
  const days = (since: number) => {
    // Moves the start back by so many seconds: 0 gives no day, 1 gives day 1, and a day and a half
    // gives two.
    model.setGiftInfo({ signinTime: nowTime - since, takeList: [] });
    return [1, 2, 3].filter((day) => model.getSignStates(day).bCanGet);
  };
  expect([days(0), days(1), days(1.5 * DAY)]).toEqual([[], [1], [1, 2]]);
  // The model now believes day 2 is ready, but the server keeps its own start and refuses.
  SignInGiftCtrl.ins().C2sTakeReward(2);
  await game.settle();
  expect([game.world.state.signInGift.taken, game.told]).toEqual([[], ['该奖励尚不可领取']]);
});
