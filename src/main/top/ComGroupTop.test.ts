/*
 * Checks the bar at the top through a played game: how amounts are shortened, how pushed
 * attributes reach their labels, whether long amounts keep clear of their buttons, and what stays
 * shut while the audit flag is set.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { AppVars } from '../../framework/util/AppVars';
import { Vmgr } from '../../framework/view/ViewMgr';

test('who the player is and what he has stands above, and follows', async () => {
  const game = await play({ role: { numbers: { Cash: 99_999, RealYuanBao: 100_000, Grade: 37, Vip: 2 } } });
  const shown = () => ['lblGold', 'lblDiamond', 'lblFightNum', 'lblLevel', 'lblVipLv'].map((name) => game.text(name));
  const push = async (power: number) => {
    game.world.player.push(3, { info: [{ key: 'Cash', value: 362_000 }, { key: 'CamAttackScore', value: power }] });
    await game.settle();
  };
  // 99999 is still written out, while 100000 is the first amount to be shortened.
  expect(shown().slice(0, 2)).toEqual(['99999', '10万']);
  await push(999_999);
  expect(shown()).toEqual(['36万', '10万', '999999', '37级', '2']);
  // Power is shortened later than money: 999999 stays whole and 1000000 becomes 100万.
  await push(1_000_000);
  expect(shown()[2]).toBe('100万');
});

test('a fortune stays beside its button', async () => {
  await play({ role: { numbers: { Cash: 99_999_999_999, RealYuanBao: 1e15 } } });
  const { lblGold, btnDotMore, lblDiamond, btnAddDiamond } = Vmgr.getView('ComGroupTop')!.ui;
  for (const [label, button] of [[lblGold, btnDotMore], [lblDiamond, btnAddDiamond]] as const) {
    expect(label.x + label.width).toBeLessThanOrEqual(button.x);
  }
});

test('under review nothing can be bought and no settings open; what a money is can still be read', async () => {
  const game = await play();
  AppVars.isAuditing = 1;
  // The buttons get their visibility in `open`, so it must run again after the flag has changed.
  Vmgr.getView('ComGroupTop')!.open();
  for (const part of ['groupAvatar', 'fightGroup', 'lblGold', 'lblDiamond']) game.tap(part);
  await game.settle();
  expect([game.told, game.shows('btnDotMore'), game.shows('btnAddDiamond')]).toEqual([[], false, false]);
  game.tap('currencyIcon');
  await game.settle();
  // The flag is shared, so it goes back before the last check can fail.
  AppVars.isAuditing = 0;
  expect(game.front).not.toBe('AirShipView');
});
