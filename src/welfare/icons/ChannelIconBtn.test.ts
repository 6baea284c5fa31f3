/*
 * Follows the two channel icons from the call of the host to the last reward, reading the icons
 * shown and the diamonds held after each step.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { host } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { iconsIn } from '../../main/icons/fillIcons';

const FOLLOW = 96;
const SHARE = 97;

test('the host brings an icon for following its channel and one for sharing; each goes with its reward, the second for a day', async () => {
  const game = await play({ role: { numbers: { RealYuanBao: 0 } } }), { role } = game.world.state;
  const icons = () => iconsIn(Vmgr.getView('MainUIView')!.ui.uiIcons.ui.groupTopBtn).filter(({ data: { id } }) => id === FOLLOW || id === SHARE);
  // Taps twice before settling: the reward must still come once, as 50 for following and not 100.
  const tap = async (id: number) => {
    for (let i = 0; i < 2; i++) icons().find(({ data }) => data.id === id)!.raise('tap');
    await game.settle();
    return [icons().map(({ data }) => data.id), role.numbers['RealYuanBao']];
  };
  const tell = async (name: string, ...what: unknown[]) => {
    host.pageFunction(name)!(...what);
    await game.settle();
  };
  expect(icons()).toEqual([]);
  await tell('setChannelFocusIcon', false);
  await tell('setChannelShareIcon');
  // Taking the messages out here lets the last check prove that none came later.
  expect([await tap(FOLLOW), game.told.splice(0)]).toEqual([[[FOLLOW, SHARE], 0], Array(2).fill('关注频道后即可领取奖励')]);
  await tell('setChannelFocusIcon', true);
  expect([await tap(FOLLOW), await tap(SHARE)]).toEqual([[[SHARE], 50], [[], 60]]);
  // A day later the icon for sharing is back and pays 10 again, from 60 to 70.
  game.world.world.turnOn(86_400);
  GameSceneModel.ins().dispatch('EVENT_ZERO_HOUR');
  await game.settle();
  expect([await tap(SHARE), game.told]).toEqual([[[], 70], []]);
});
