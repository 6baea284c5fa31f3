import { expect, test, vi } from 'vitest';
import { openFight } from '../../../tests/kit/openFight';
import { play } from '../../../tests/kit/play';
import { layers } from '../../framework/view/layers';
import { arrived } from '../flow/arrived';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import type { Start } from '../flow/Mode';
import { skipTeams } from '../flow/skipTeams';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
/** Strong, and at the highest level: nothing else opens when he wins. */
const strong = { heroes: { list: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(hero), lastId: 9 }, role: { numbers: { Grade: 999 } } };

test('developers have a challenge fought many times, and the server hears nothing of it', async () => {
  const game = await play(strong);
  await openFight(game, 1);
  const { startRecord } = FightCtrl.ins().getFightViewByType(1) as never as { startRecord: object };
  Object.assign(FightModel.ins(), { _pressureCnt: 5, _pressurePassiveSkill: [] });
  game.world.player.push(104, { ...startRecord, battle_type: 49, time: 90 } as never);
  await game.pass(500);
  expect([game.front, game.part('list').count, game.sent(102), layers.LAYER_FIGHT.count]).toEqual(['FightSkipResult', 6, [], 1]);
  layers.LAYER_FIGHT.clear();
});

test('teams for the throne that are skipped fight unseen, and one result tells of them', async () => {
  const game = await play(strong);
  let starts: Start[] = [];
  vi.spyOn(FightCtrl.ins(), 'onQueueFightStart').mockImplementation(({ sinfo = [] }) => void (starts = sinfo.map(arrived)));
  await openFight(game, 83, 0, 1, 1);
  await skipTeams(starts);
  await game.settle();
  const told = game.sent(102), lost = told.findIndex(({ result }) => result !== 1);
  expect([game.front, layers.LAYER_FIGHT.count]).toEqual(['ResultFloatPanel', 0]);
  expect([told.length, FightModel.ins().getFightResult(83)!.fid]).toEqual([lost < 0 ? starts.length : lost + 1, told.at(-1).fid]);
});
