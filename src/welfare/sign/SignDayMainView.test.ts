/*
 * Plays the daily sign against a simulated server, from the tap in the window to the state that
 * the server keeps. It covers claiming and making up, the window that comes by itself, and the red
 * point on the icon. The tests start from the same waiting days, built anew for each so that none
 * sees what another has taken.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { Lang } from '../../framework/config/Lang';
import { DAY } from '../../framework/util/seconds';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { iconsIn } from '../../main/icons/fillIcons';
import { RedPointModel } from '../../role/RedPointModel';
import type { SignDay } from './DayCell';
import { SIGN_DAY_RED, SignDayCtrl } from './SignDayCtrl';

/** The second day was missed, the first, third and fourth wait. */
const waiting = () => ({ act: 1, place: 4, seen: 0, came: [1, 3], taken: [] });

test('one press takes all that waits; a missed day costs its price, and nothing is sent to who cannot pay', async () => {
  // The price is 15, so 14 is one short. The claimed rewards bring 19, and paying then leaves 4.
  const game = await play({ signDay: waiting(), role: { numbers: { RealYuanBao: 14 } } }), { state, world } = game.world;
  const view = new Seen(await game.open('SignDayMainView')), list = view.part('list'), btnTake = view.part('btnTake');
  const makeUp = async () => {
    view.row('list', 1).tap();
    await game.settle();
    Vmgr.getView('ConfirmBuyUseMonWin1')!.btns[1]!.raise('tap');
    await game.settle();
  };
  expect(list.rows.items.map(({ status }: SignDay) => status)).toEqual([1, -1, 1, 1, 0, 0, 0]);
  await makeUp();
  expect([game.sent(1444), game.told, game.front]).toEqual([[], [Lang.SIGNDAY_SIGN_TIP], 'ItemGetWayView']);
  // Both taps come before the reply is awaited, yet a single 1442 may go out.
  for (let i = 0; i < 2; i++) btnTake.raise('tap');
  await game.settle();
  expect([game.sent(1442).length, state.signDay.taken, state.role.numbers['RealYuanBao']]).toEqual([1, [1, 3, 4], 19]);
  // The first attempt left ItemGetWayView in front, so the window is opened again.
  await game.open('SignDayMainView');
  await makeUp();
  expect([state.signDay.taken, state.role.numbers['RealYuanBao'], btnTake.enabled]).toEqual([[1, 3, 4, 2], 4, false]);
  // A new day has to reach the open window without a tap: it asks for the days again, and the
  // button wakes.
  world.turnOn(DAY);
  await game.pass(61_000);
  expect([btnTake.enabled, btnTake.red]).toEqual([true, true]);
});

test('it comes by itself once a day, and only while a day can be taken', async () => {
  const game = await play({ signDay: waiting() });
  await game.pass(3000);
  expect(game.front).toBe('SignDayMainView');
  Vclose('SignDayMainView');
  // Opening the window has noted this day as seen, so the second call queues nothing.
  SignDayCtrl.ins().loginShowMainView();
  await game.settle();
  expect(game.front).toBe('AirShipView');
  game.world.world.turnOn(DAY);
  await game.pass(61_000);
  // With the bag in front the window can be queued but not shown yet.
  await game.open('BagView');
  SignDayCtrl.ins().loginShowMainView();
  // It waits for the city, and he takes the day himself meanwhile.
  RedPointModel.ins().updateInfo([{ redtips_no: SIGN_DAY_RED, isshow: 0 }]);
  // Back in the city isDue is asked once more, and the red point is off by now.
  await game.open('AirShipView');
  expect(game.front).toBe('AirShipView');
});

test('its icon calls until the day is taken, not only until somebody has looked', async () => {
  const game = await play({ signDay: waiting(), role: { numbers: { Grade: 10 } } });
  const icon = iconsIn(Vmgr.getView('MainUIView')!.ui.uiIcons.ui.groupTopBtn).find(({ data }) => data.ViewName === 'SignDayMainView')!;
  icon.raise('tap');
  await game.settle();
  // Read before anything is taken: noting the day as seen must not put the icon out.
  const seen = icon.isShowRP;
  game.tap('btnTake');
  await game.settle();
  expect([seen, icon.isShowRP]).toEqual([true, false]);
});
