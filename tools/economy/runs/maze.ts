/*
 * Fetches the map anew after each move, because one success changes what can be done next.
 */
import type { sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const MAZE = 5;
const HARD = 2;

/** From room to room, until somebody is too strong for him. */
export default function maze(life: Life): void {
  if (!life.has(Func.MAZE)) return;
  const ask = (id: number, body = {}): any => life.ask('maze', id, body);
  // A waiting choice of buffs is settled first, with the first one offered. Otherwise the moves
  // are tried in order, the hard room before the other, and the fight comes last.
  for (let map: sent.maze.S2c_maze_Chapter = ask(3201); map; map = ask(3201)) {
    if (map.buffPool) ask(3204, { passId: map.buffPool.passId, buff: map.buffPool.buff![0] });
    else if (!ask(3203) && !ask(3202, { next: HARD }) && !ask(3202, { next: 1 }) && !life.fight('maze', MAZE, {})) {
      // With no move left, only a finished chapter leads on to the next.
      if (!map.isFinish || !ask(3201, { chapterId: map.chapterId + 1 })) break;
    }
  }
  ask(3209, { chapterId: ask(3201)?.chapterId });
}
