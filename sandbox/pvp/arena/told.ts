import type { sent } from '../../../build/types/messages';
import { personOf } from '../../people/people';
import type { Player } from '../../Player';
import { nextWeek } from '../../pve/days';
import { rankOf, toldWith } from './ladder';
import { boxesOf, FREE, readyBoxes, seasonOf } from './season';

const Box = { CLOSED: 0, READY: 1, TAKEN: 2 } as const;

export function boxInfo(player: Player): sent.arena.BoxInfo[] {
  const { taken } = player.state.arena, ready = readyBoxes(player).map(({ no }) => no);
  return boxesOf(player.world).map(({ no }) => {
    return { box_no: no, box_state: taken.includes(no) ? Box.TAKEN : ready.includes(no) ? Box.READY : Box.CLOSED };
  });
}

/** Whom the player can challenge, and how he stands. */
export function matchOf(player: Player): sent.arena.S2c_arena_match {
  const { state: { arena }, world } = player, { points, used, count, skips, wins, rivals } = arena;
  return {
    arena_rank: rivals.map((one) => toldWith(personOf(one.uid), one.points)), free_cnt: FREE - used, self_rank: rankOf(points),
    integral: points, box_info: boxInfo(player), box_battle_cnt: count, time: nextWeek(world) - world.now, is_skip: skips ? 0 : 1,
    round_cnt: seasonOf(world) > 1 ? 2 : 1, win_battle_cnt: wins,
  };
}
