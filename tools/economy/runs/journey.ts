/*
 * Fetches the map each round, visits its places, then fights, and turns to the stage itself only
 * when no fight is won.
 */
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const BATTLE = 10;

/** Goes on through the map adventure, and empties its chests. */
export default function journey(life: Life): void {
  if (!life.has(Func.MAP_ADVENTURE)) return;
  const ask = (id: number, body = {}): any => life.ask('map adventure', id, body);
  for (let map = ask(3221); map; map = ask(3221)) {
    for (const { id } of map.places) ask(3222, { id });
    if (life.fight('map adventure', BATTLE)) continue;
    const { stage } = life.state.journey;
    // The stage must have risen, or the same map would come back without end.
    if (!ask(390, { ectype_tpye: 1, ectype_no: stage }) || life.state.journey.stage <= stage) break;
  }
}
