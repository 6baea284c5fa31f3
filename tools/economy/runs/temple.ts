/*
 * Goes through the temples, tries the unlocked levels of each from the end of the list until one
 * is settled, then collects the boxes of the levels with a result.
 */
import { bestIn, isUnlocked, LEVELS, TEMPLES } from '../../../sandbox/pve/fatetemple/levels';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const TEMPLE = 40;

/** The highest level of each open temple that he can win, and all its boxes. */
export default function temple(life: Life): void {
  if (!life.has(Func.FATE_TEMPLE)) return;
  const ask = (id: number, body = {}): any => life.ask('temple of fate', id, body);
  for (const temple of TEMPLES) {
    for (const level of LEVELS.toReversed().filter((one) => isUnlocked(life.player, temple, one))) {
      // The fight takes place only if 3622 gives nothing; undefined moves on to the next level,
      // while any other result ends the search.
      if (!ask(3622, { temple, level }) && life.fight('temple of fate', TEMPLE, { temple, level }) === undefined) continue;
      break;
    }
    ask(3628, { temple });
    for (const level of LEVELS.filter((one) => bestIn(life.player, temple, one))) for (const id of [3624, 3625]) ask(id, { temple, level });
  }
}
