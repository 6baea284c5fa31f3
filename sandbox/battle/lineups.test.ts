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

test('of two of a kind one fights: what the server proposes holds no other, and who sends both is refused', async () => {
  const game = await play(), ctrl = FightCtrl.ins(), { heroes, lineup } = game.world.state;
  const owarlist = [...lineup.owarlist], refused: number[] = [], shown: unknown[] = [];
  const [first, second] = owarlist.map(({ hero_id }) => heroes.list.find(({ Id }) => Id === hero_id));
  second!.HeroNo = first!.HeroNo;
  const rest = owarlist.filter(({ hero_id }) => hero_id !== second!.Id), note = (code: number) => refused.push(code);
  ctrl.send(209, { battle_type: 1, ad_type: 1 }, (saved) => shown.push(saved.owarlist));
  ctrl.send(173, {}, ({ fid = '', owarlist: proposed }) => {
    shown.push(proposed);
    ctrl.send(103, { fid, owarlist }, undefined, note);
  });
  ctrl.send(204, { battle_type: 1, ad_type: 1, owarlist }, undefined, note);
  await game.settle();
  expect([shown, refused]).toEqual([[rest, rest], [9005, 9005]]);
});
