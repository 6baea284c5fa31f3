/*
 * Checks how line-ups are fetched and saved, by what is sent, what the model keeps and what the
 * player is told. The last test sets the server's clock to choose the tip.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { GameSceneModel } from '../../role/GameSceneModel';
import { FightCtrl } from './FightCtrl';
import { FightModel } from './FightModel';

test('a line-up is asked for once for each side, and saved ones take the place of the old', async () => {
  const game = await play();
  const fight = FightCtrl.ins(), model = FightModel.ins(), heard: unknown[] = [];
  model.onEv('ARRAYDATAEVENT', (types: unknown) => heard.push(types), {});
  for (const side of [1, 1, 2, 1]) {
    fight.arraySystemRequest(1, side);
    await game.settle();
  }
  // The second request for side 1 is answered from the model, with [1, 1] as its event; changing
  // sides asks again. So four calls send three requests.
  expect([game.sent(209).map(({ ad_type }) => ad_type), heard]).toEqual([[1, 2, 1], [[1], [1, 1], [1], [1]]]);
  const owarlist = [{ hero_id: 2, pos: 1 }];
  fight.arraySetFormation(1, owarlist);
  await game.settle();
  expect([model.getArrayData(1).owarlist, model.formationIds, game.world.state.lineup.owarlist]).toEqual([owarlist, [2], owarlist]);
  game.world.player.visit!.troubles.set(846, 'no');
  fight.arraySetMoreFormation([{ battle_type: 24, owarlist }]);
  await game.settle();
  // The trouble was spent on the first try. This one is saved, and type 24 gets the tip for later.
  fight.arraySetMoreFormation([{ battle_type: 24, owarlist }]);
  await game.settle();
  expect(game.told).toEqual(['服务器繁忙，请稍后重试', '保存布阵成功，1小时后生效']);
});

test('a new defence in the guild war: on its days it counts later', async () => {
  const game = await play();
  const at = vi.spyOn(GameSceneModel.ins(), 'serverTime', 'get');
  // Day 1 is a Wednesday, day 2 a Thursday; 11 o'clock is before the match time.
  for (const [day, hour] of [[1, 13], [1, 11], [2, 13]]) {
    at.mockReturnValue(new Date(2024, 4, day, hour).getTime() / 1000);
    FightCtrl.ins().showCclubTips();
  }
  expect(game.told).toEqual(['成功修改布阵，据点防守布阵在下一个掠夺战开启日生效', '保存布阵成功', '保存布阵成功']);
});
