import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Label, stage, touches } from '../../engine';
import * as features from '../../framework/event/features';
import { BaseHeadView } from './BaseHeadView';
import { showPlayer } from './showPlayer';

test.each([
  [{ uid: 7, name: '青衣', server_id: 3, photo: 1001, fight: 120 }, '[s3]青衣', '战力:120', [7, 3]],
  [{ Uid: 8, Name: '小满', srvname: '云海', Photo: 1002, all_score: 50 }, '[云海]小满', '战力:50', [8]],
  [null, '虚位以待', '', null],
])('a player of any server is shown, and a tap tells more of him', async (player, name, power, told) => {
  await play();
  const call = vi.spyOn(features, 'call').mockReturnValue(undefined as never);
  const parts = { comHead: stage.add(new BaseHeadView()), labName: new Label(), labPower: new Label() };
  showPlayer(parts, player);
  stage.settle();
  touches.down(0, 40, 40);
  touches.up(0, 40, 40);
  expect([parts.labName.text, parts.labPower.text]).toEqual([name, power]);
  const [asked] = call.mock.calls.filter(([what]) => `${what}`.startsWith('InformationCtrl'));
  expect(asked?.slice(1, 1 + (told?.length ?? 0)) ?? null).toEqual(told);
  call.mockRestore();
});
