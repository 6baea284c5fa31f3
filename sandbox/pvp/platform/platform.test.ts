/*
 * Plays a season and the ladder through in a simulated game, then compares what the client's model
 * and the player's state hold. The first case turns the clock from part to part and lets the game
 * settle after each turn before it reads the model again. The second calls the ladder functions
 * directly and needs no clock.
 */
import { expect, test } from 'vitest';
import { HOUR } from '../../../src/framework/util/seconds';
import { play } from '../../../tests/kit/play';
import { AbattoirCtrl } from '../../../src/pvp/platform/AbattoirCtrl';
import { AbattoirModel } from '../../../src/pvp/platform/AbattoirModel';
import { holderOf, standAt, takePlace } from './field';

const role = { numbers: { Uid: 7, Grade: 80, CamAttackScore: 100_000 }, texts: { Name: '我' } };

test('each part of the season is told; tier and place are paid at its end, and the next one begins with half the cups', async () => {
  const game = await play({ role, league: { cups: 430, best: 430, fought: 3 } } as never), { player, world, state } = game.world;
  const model = AbattoirModel.ins(), parts: number[][] = [];
  AbattoirCtrl.ins().sendMainInfo();
  await game.settle();
  standAt(player, 70);
  for (let i = 0; i < 4; i++) {
    const { is_open, dis_state, s_star_time, s_end_time, end_time } = model.mainInfo!;
    parts.push([is_open, dis_state, (s_end_time - s_star_time) / HOUR]);
    // Goes to the end of the part just told, but in part 3 stops an hour short, so that the two
    // hours turned on later cross into the next season.
    world.turnOn(end_time - world.now + (is_open === 3 ? -HOUR : 0));
    await game.settle();
  }
  const letters = state.mail.letters.map(({ title }) => title).filter((title) => /神武|诸神/.test(title));
  expect(parts).toEqual([[1, 0, 330], [2, 0, 330], [3, 0, 330], [3, 3, 330]]);
  expect(letters.toSorted()).toEqual(['神武竞技场段位奖励', '神武竞技场赛季奖励', '诸神之巅赛季奖励']);
  expect([state.league.cups, state.cloudLadder.rank]).toEqual([430, 70]);
  world.turnOn(2 * HOUR);
  await game.settle();
  expect([model.mainInfo!.is_open, state.league.cups, state.cloudLadder.rank, state.role.numbers['CloudTopArenaRank']]).toEqual([1, 215, 0, 0]);
});

test('on the ladder the player and whom he beats change places', async () => {
  const { world: { player, state: { cloudLadder: own } } } = await play({ role } as never);
  const [third, seventh] = [3, 7].map((rank) => holderOf(player, rank)!.uid);
  takePlace(player, 7);
  takePlace(player, 3);
  // Taking 7 from outside the ladder leaves no place to give in return; taking 3 from there moves
  // the former third to 7.
  expect([own.rank, holderOf(player, 3), holderOf(player, 7)?.uid]).toEqual([3, undefined, third]);
  standAt(player, 0);
  expect([own.rank, holderOf(player, 7)?.uid]).toEqual([0, seventh]);
});
