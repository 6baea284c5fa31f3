/*
 * Answers which servers are grouped for each mode asked about, how high each stands and how many
 * seconds remain until they are grouped anew.
 */
import { DAY, WEEK } from '../../src/framework/util/seconds';
import { serverOf } from '../login/servers';
import { strongest } from '../people/people';
import { nextMonth, nextWeek } from '../pve/days';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import type { World } from '../World';

const OWN = 1;
/** From Friday to Monday. */
const WEEKEND = 3 * DAY;

/** Three servers play a mode together; not the same ones in each. */
const groups: Readonly<Record<number, readonly number[]>> = {
  1: [1, 2, 3], 2: [1, 101, 102], 3: [1, 2, 101], 4: [1, 3, 102], 5: [1, 2, 101],
};

/** When they are grouped anew. */
function resetOf(world: World, mode: number): number {
  const monday = nextWeek(world), friday = monday - WEEKEND;
  // From Friday on, this week's Friday is past or just reached, so the next one counts and the
  // time left stays above zero: on Saturday at noon it is five and a half days.
  if (mode === 3) return friday > world.now ? friday : friday + WEEK;
  return mode === 2 || mode === 5 ? nextMonth(world) : monday;
}

export default handlers({
  4831(player, { act_type = [] }) {
    // The servers of a group are listed 0, 2 and 4 grades below this one: 80 gives 80, 78 and 76.
    const { world } = player, grade = Math.max(numberOf(player, 'Grade'), ...strongest(1).map((person) => person.grade));
    const ainfo = act_type.filter((mode) => mode in groups).map((mode) => ({
      act_type: mode,
      left_time: resetOf(world, mode) - world.now,
      cinfo: groups[mode]!.map((server_id, i) =>
        ({ server_id, servername: serverOf(server_id).name, world_grade: grade - 2 * i, is_self: Number(server_id === OWN) })),
    }));
    return { ainfo };
  },
});
