/*
 * Checks how ranks are cut into bands, and what the line-up window says and does after a save. The
 * second test plays a game: `save` moves the contest to a phase, opens the line-up from the
 * contest window and taps the save button. It returns whether the window is still open, with the
 * messages shown.
 */
import { expect, test } from 'vitest';
import { KINDS } from '../../../sandbox/pvp/contest/kinds';
import { play } from '../../../tests/kit/play';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { bandsOf } from '../contest/bandsOf';
import { TopTeamCtrl } from './TopTeamCtrl';

const TOP_TEAM = 5;
const SAVE = 204;
const ASK = 209;

/**
 * A band without an end is written as its start alone, so ranks 5 and 8 give 5 and [6, 8].
 */
const bands = (...ranks: number[]) =>
  bandsOf(ranks.map((Rank) => ({ Rank, RewardNo: 1 }))).map(({ start, end }) => (end ? [start, end] : start));

test('places lie in bands, and the first one is for its rank alone', () => {
  expect([bands(1, 2, 3, 10, 50), bands(5, 8)]).toEqual([[1, 2, 3, [4, 10], [11, 50]], [5, [6, 8]]]);
});

test('only a line-up that the server has taken is said to be saved; while matches run it counts from the next one on', async () => {
  const game = await play({ role: { numbers: { Grade: 60 } } } as never), { world } = game.world, { calendar } = KINDS[TOP_TEAM]!;
  const save = async (phase: string) => {
    calendar.jump(world, phase);
    world.turnOn(1);
    TopTeamCtrl.ins().sendEnterMsg();
    await game.open('TopTeamView', 0);
    game.part('mine').ui.head.ui.way0.raise('tap');
    await game.settle();
    game.tap('fight');
    await game.pass(600);
    // `splice(0)` empties the messages, so the next call returns only its own.
    return [!!Vmgr.getView('TopTeamArray'), game.told.splice(0)];
  };
  const troubles = game.world.player.visit!.troubles;
  troubles.set(SAVE, 'no');
  expect(await save('select2')).toEqual([true, ['服务器繁忙，请稍后重试']]);
  const asked = game.sent(ASK).length;
  Vclose('TopTeamArray');
  await game.settle();
  expect(game.sent(ASK).length).toBe(asked + 1);
  expect(await save('to8')).toEqual([false, ['阵容已保存，从下一场比赛起生效']]);
  expect(await save('settle')).toEqual([false, ['阵容已保存']]);
});
