/*
 * Opens a fight of type 1 only to borrow its start record, pushes that record back as message 104,
 * and checks the front window, its list, the sent messages and the fight layer.
 */
import { expect, test } from 'vitest';
import { openFight } from '../../../tests/kit/openFight';
import { play } from '../../../tests/kit/play';
import { layers } from '../../framework/view/layers';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
/** Strong, and at the highest level: nothing else opens when he wins. */
const strong = { heroes: { list: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(hero), lastId: 9 }, role: { numbers: { Grade: 999 } } };

test('developers have a challenge fought many times, and the server hears nothing of it', async () => {
  const game = await play(strong);
  await openFight(game, 1);
  const { startRecord } = FightCtrl.ins().getFightViewByType(1) as never as { startRecord: object };
  Object.assign(FightModel.ins(), { _pressureCnt: 5, _pressurePassiveSkill: [] });
  // The two fields stand after the spread, so they replace those of the borrowed record and leave
  // the rest as it was.
  game.world.player.push(104, { ...startRecord, battle_type: 49, time: 90 } as never);
  await game.pass(500);
  expect([game.front, game.part('list').count, game.sent(102), layers.LAYER_FIGHT.count]).toEqual(['FightSkipResult', 6, [], 1]);
  // The layer is imported, not made by this game, so a view left on it would outlive the test.
  layers.LAYER_FIGHT.clear();
});
