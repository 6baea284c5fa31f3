/*
 * Plays the whole way from a hidden icon through a refused and a granted subscription to the
 * reward, against a game world and a host object made for the test. The steps build on each other,
 * so their order matters.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { host } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { platform } from '../../login/host/WebPlatform';
import { CommonIconsHelp } from '../../main/icons/CommonIconsHelp';
import { iconsIn } from '../../main/icons/fillIcons';

const icon = () => iconsIn(Vmgr.getView('MainUIView')!.ui.uiIcons.ui.groupTopBtn).find(({ data }) => data.id === 95);

test('who subscribes on such a host takes the reward once; from then on the icon leads to the list', async () => {
  const game = await play({ role: { numbers: { RealYuanBao: 0 } } }), { numbers } = game.world.state.role;
  expect([icon(), CommonIconsHelp.getIconIsOpen(CommonIconsHelp.getCnf(95)!)]).toEqual([undefined, false]);
  const asked: number[] = [];
  // push returns the new length: the first request gives 1 and is refused, the second gives 2 and
  // is granted.
  host.page['platform'] = { openId: 'me', subscribeMessage: (no: number, yes: () => void, no_: () => void) => (asked.push(no) > 1 ? yes() : no_()) };
  expect(platform().isIos()).toBe(false);
  Vmgr.getView('MainUIView')!.onlyUpdateIcons();
  icon()!.raise('tap');
  await game.settle();
  const press = async (name: string, times = 1) => {
    for (let i = 0; i < times; i++) game.part(name).raise('tap');
    await game.settle();
  };
  await press('btnTake');
  expect([game.front, game.told]).toEqual(['WxSubscribeMainView', ['订阅功能后方可领取奖励']]);
  await press('btnSubscribe');
  expect([game.front, game.part('list').rows.length]).toEqual(['WxSubscribeListView', 3]);
  for (let i = 0; i < 2; i++) game.row('list', 0).part('btnSubscribe').raise('tap');
  await game.settle();
  // The host was asked twice about message 1, but the server heard only of the granted request.
  expect([asked, game.sent(1793)]).toEqual([[1, 1], [{ no: 1 }]]);
  Vmgr.getView('WxSubscribeListView')!.closeSelf();
  await game.settle();
  expect(game.redDot('btnTake')).toBe(true);
  // Three taps before one settle: 30 and not 90 shows that the reward is paid once.
  await press('btnTake', 3);
  expect([numbers['RealYuanBao'], game.text('btnTake')]).toEqual([30, '已领取']);
  Vmgr.getView('WxSubscribeMainView')!.closeSelf();
  await game.settle();
  icon()!.raise('tap');
  await game.settle();
  expect(game.front).toBe('WxSubscribeListView');
});
