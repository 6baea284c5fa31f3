/*
 * Puts together what the client hears of the player's arena: his rivals, boxes and standing, and
 * the points of people he looks at. The functions only read the state and do not call turn, so
 * their answers are as current as its last run.
 */
import type { sent } from '../../../build/types/messages';
import type { Person } from '../../people/Person';
import { personOf, strongest } from '../../people/people';
import type { Player } from '../../Player';
import { nextWeek } from '../../pve/days';
import { SEED } from './fights';
import { pointsAt, rankOf, START, toldWith } from './ladder';
import { boxesOf, FREE, readyBoxes, seasonOf } from './season';

/**
 * The ranking and pointsOf share this limit, so both give a listed person the same points.
 */
export const LISTED = 100;
const Box = { CLOSED: 0, READY: 1, TAKEN: 2 } as const;

export function boxInfo(player: Player): sent.arena.BoxInfo[] {
  const { taken } = player.state.arena, ready = readyBoxes(player).map(({ no }) => no);
  return boxesOf(player.world).map(({ no }) => {
    // A box with BattleCnt 5 is closed at 4 challenges, ready at 5, and taken once its number is
    // in taken.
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

/** The points of somebody whom the player looks at: as the ranking has them, or the list of rivals. */
export function pointsOf({ state: { arena: { rivals } } }: Player, { uid, grade }: Person): number {
  // Adding one turns "not found" into 0, which is falsy, and the first place into 1.
  const isHe = (one: { uid: number }) => one.uid === uid, place = strongest(LISTED, SEED).findIndex(isHe) + 1;
  return place ? pointsAt(place) : (rivals.find(isHe)?.points ?? START + 2 * grade);
}
