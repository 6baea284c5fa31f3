/*
 * Plays through the line-up window of the championship against a simulated game: switching between
 * heroes and holy wares, then being refused for an empty team, then saving. The steps build on
 * each other, as the hero and the ware found first are used again to the end.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { until } from '../../../../tests/kit/start';
import { BagModel } from '../../../bag/BagModel';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { PeakModel } from '../PeakModel';

const MATCHES = 1;

test('the player sets his three teams, none of them empty, and sees which holy wares one wears', async () => {
  const game = await play({}, { account: 'rich' }), [ware] = BagModel.ins().getBagInfoByItemNo(32001);
  await game.open('PeakMainView', MATCHES);
  game.tap('btnArray');
  await until(() => game.front === 'PeakArrayView');
  await game.settle();
  const view = Vmgr.getView('PeakArrayView')!, wares = () => view['wareList'].ui.list.rows.items;
  const [first] = view._curArray;
  expect([!!ware, game.shows('listHero'), wares()]).toEqual([true, true, []]);
  // Puts the ware on the hero directly in the model; `changeTeam` then makes the view build its
  // list anew.
  PeakModel.ins().SQMap[first!.id] = ware!.Id;
  view.changeTeam();
  new Seen(view['types'].rowAt(1)!).tap();
  expect([game.shows('listHero'), wares()]).toMatchObject([false, [{ ItemNo: 32001, isChoose: true }]]);
  new Seen(view['types'].rowAt(0)!).tap();
  // Row 2 is the third team, which is why the message below speaks of team 3 once it has been
  // emptied.
  game.row('tabTeam', 2).tap();
  game.tap('btnOneDown');
  game.tap('fight');
  await game.pass(600);
  expect([game.told.splice(0), game.front]).toEqual([['3队至少上阵1个英雄'], 'PeakArrayView']);
  // One hero is enough for the third team to pass, and the saved line-up must then hold just him.
  view.onTouchChoosedHeor(first!.id);
  game.tap('fight');
  await game.pass(1000);
  expect([game.front, game.world.state.lineups['158_1']!.owarlist]).toEqual(['PeakMainView', [{ hero_id: first!.id, pos: expect.any(Number) }]]);
});
