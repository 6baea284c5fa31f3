/*
 * Plays skipped challenges against a game world without opening the arena's window: one that
 * succeeds, one that is refused, and results that come early or twice. `arena` starts the game
 * with 1200 points, asks for the entry info and the opponents, and waits, so that the model is
 * filled before a test reads it.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { Vclose } from '../../framework/view/ViewMgr';
import { ArenaCtrl } from './ArenaCtrl';
import { ArenaModel } from './ArenaModel';

const grown = { role: { numbers: { Grade: 40 }, texts: { Name: '我' } } };

async function arena(own = {}, role = grown) {
  const game = await play({ ...role, arena: { points: 1200, ...own } } as never);
  const ctrl = ArenaCtrl.ins(), model = ArenaModel.ins();
  ctrl.sendEnter();
  ctrl.sendChallengeMsg();
  await game.settle();
  return { game, ctrl, model };
}

test('a skipped challenge costs one, and changes points, place and the count of the week', async () => {
  const { game, ctrl, model } = await arena({ count: 30, skips: true });
  const { FightRank = [], FreeTime } = model.arenaInfo;
  expect([FightRank.length, FreeTime]).toEqual([8, 5]);
  ctrl.sendSkipFightMsg(FightRank[0]!.uid);
  await game.pass(3000);
  const { arena: own } = game.world.state;
  // One challenge takes the free ones from 5 to 4 and the week's count from 30 to 31. The points
  // are compared with the world's own, as the battle may be won or lost.
  expect([model.arenaInfo.FreeTime, model.arenaInfo.BattleTime, model.arenaInfo.Score]).toEqual([4, 31, own.points]);
  expect([own.points === 1200, InBattleWin2.ins()]).toEqual([false, undefined]);
});

test('a refused one says why, and costs nothing', async () => {
  const { game, ctrl } = await arena({ count: 3, skips: true });
  ctrl.sendSkipFightMsg(ArenaModel.ins().arenaInfo.FightRank![0]!.uid);
  await game.pass(2000);
  expect([game.told, InBattleWin2.ins(), game.world.state.arena.used]).toEqual([['本周挑战次数不足，还不能跳过战斗'], undefined, 0]);
});

test('a result that had to wait is shown when it may be, and none twice', async () => {
  const { game, model } = await arena();
  const result = { player_info: [], reward: [], fid: 'f1', is_state: 0, win_uid: '', old_rank: 0, new_rank: 0 }, fronts: string[] = [];
  // State 0 parks the result and opens nothing, the first 1 opens it, and the second 1 is dropped
  // because its `fid` was shown already.
  for (const is_state of [0, 1, 1]) {
    model.skipFightSuc({ ...result, is_state });
    await game.settle();
    fronts.push(game.front);
    Vclose('ArenaResultView');
  }
  expect(fronts).toEqual(['AirShipView', 'ArenaResultView', 'AirShipView']);
});
