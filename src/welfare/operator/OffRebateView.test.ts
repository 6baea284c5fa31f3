/*
 * Checks first the rule by which the rebate event is open, by setting the event and the server's
 * age directly, then the way from the city into its window, with pushes from the server and a
 * replaced picture loader.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { assets, ImageTexture } from '../../engine';
import { AppVars } from '../../framework/util/AppVars';
import { DAY } from '../../framework/util/seconds';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { OffRebateHelper } from './OffRebateHelper';

test('the event runs for who has bought enough, on a server that was old enough at its start', async () => {
  await play({ role: { numbers: { TotalRealYBAmount: 1000 } } });
  // Rounded to a whole second, so that an event opening at now has already begun.
  const scene = GameSceneModel.ins(), now = Math.floor((scene.serverTime = Math.ceil(scene.serverTime)));
  const isOpen = (event: object, day = 1) => {
    scene.serverOpenDay = day;
    AppVars.offRebateData = { total: 1000, openTime: now, closeTime: now + 9, ...event };
    return OffRebateHelper.isActOpen();
  };
  // Begun two days ago: on server day 8 the server was 6 days old at the start, too young for 7,
  // and on day 9 it was 7.
  const old = { openTime: now - 2 * DAY, serverDay: 7 };
  // The amount bought must reach the total, which may come as text; the closing second itself no
  // longer counts, and an event without an end is shut.
  expect([isOpen({}), isOpen({ total: '1001' }), isOpen({ total: '1000' }), isOpen({ closeTime: now }), isOpen({ closeTime: undefined })])
    .toEqual([true, false, true, false, false]);
  expect([isOpen(old, 8), isOpen(old, 9)]).toEqual([false, true]);
  AppVars.offRebateData = {};
  expect(OffRebateHelper.hasAppVars()).toBe(false);
});

test('the city leads to it, the operator paints it, a later end is heard, and with the end both go', async () => {
  const game = await play(), { player, world } = game.world, main = Vmgr.getView('MainUIView')!;
  const bgUrl = 'https://pictures.example/rebate.png', event = { total: 0, openTime: world.now, serverDay: 0 };
  const { read } = assets;
  // One address yields a local picture, other web addresses fail, and the rest still goes to the
  // real loader.
  assets.read = async (address) => {
    if (address === bgUrl) return read('ui2/bg/tower.jpg');
    if (address.startsWith('https:')) throw new Error('404');
    return read(address);
  };
  player.push(1691, { ...event, closeTime: world.now + 60, bgUrl: 'https://pictures.example/gone.png' });
  await game.settle();
  expect(main.ui.btnOffRebate.visible).toBe(true);
  main.ui.btnOffRebate.raise('tap');
  await game.settle();
  const picture = () => game.part('imgBg').source;
  expect([game.front, picture()]).toEqual(['OffRebateView', 'ui2/bg/off_rebate_harbour.jpg']);
  // The later end replaces the first: after 61 seconds the window is still open, after 121 it is
  // gone.
  player.push(1691, { ...event, closeTime: world.now + 120, bgUrl });
  await game.pass(61_000);
  expect([game.front, picture()]).toEqual(['OffRebateView', expect.any(ImageTexture)]);
  await game.pass(60_000);
  expect([game.front, main.ui.btnOffRebate.visible]).toEqual(['AirShipView', false]);
});
