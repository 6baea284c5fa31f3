import { expect, test } from 'vitest';
import { play } from '../../tests/kit/play';
import { FightCtrl } from '../../src/battle/flow/FightCtrl';

test('line-ups are kept by type and side; an empty one may be saved, a hero twice may not', async () => {
  const game = await play(), ctrl = FightCtrl.ins(), owarlist = [{ hero_id: 1, pos: 3 }, { hero_id: 2, pos: 1 }];
  const answers: unknown[] = [], refused: number[] = [];
  const save = async (battle_type: number, ad_type: number, lineup: typeof owarlist) => {
    ctrl.send(204, { battle_type, ad_type, owarlist: lineup }, undefined, (code) => refused.push(code));
    await game.settle();
  };
  const look = (battle_type: number, ad_type: number) => {
    ctrl.send(209, { battle_type, ad_type }, (saved) => answers.push(saved.owarlist ?? []));
  };
  await save(3, 2, owarlist);
  await save(3, 1, [{ hero_id: 1, pos: 3 }, { hero_id: 1, pos: 1 }]);
  await save(1, 1, []);
  for (const [type, side] of [[3, 2], [3, 1], [1, 1]] as const) look(type, side);
  await game.settle();
  expect([answers, refused, game.world.state.lineup.owarlist]).toEqual([[owarlist, [], []], [9005], []]);
});
