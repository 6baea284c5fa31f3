import { HOUR } from '../../../src/framework/util/seconds';
import { Stage } from '../../../src/pvp/peak/stageOf';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { arenaOf, current, followSeasons, isOpen, lastBest, uidOf } from './own';
import { lastSeason, seasonOf, stageNow } from './times';

const LIKED = 5115;
const TOP = 8;
const ON_PODIUM = 3;
/** What the day begins with, by the day of the season: so many are left then. */
const OPENS: Readonly<Record<number, number>> = { 1: 0, 4: 16, 5: 8, 6: 4 };
const OVER = 3;

/** Who has heard what there is to see, and comes in again so soon, has only lost the line. */
const QUIET = HOUR;

/** Who comes in hears what there is to see today. */
function greet(player: Player): void {
  const { world } = player, { stime, etime, lastStime } = seasonOf(world), { state1, day } = stageNow(world);
  player.push(2726, { stime, etime });
  if (!isOpen(player) || player.state.peak.quiet > world.now) return;
  player.state.peak.quiet = world.now + QUIET;
  if (lastStime) player.push(2717, { top: OVER, list: lastBest(player, ON_PODIUM), stime });
  else if (state1 === Stage.MATCHES) player.push(2739, {});
  else if (state1 === Stage.BEFORE && day in OPENS) player.push(2717, { top: OPENS[day]! });
}

export default handlers({
  enters(player) {
    followSeasons(player);
    greet(player);
  },
  everyMinute: followSeasons,

  2728(player) {
    const { peak } = player.state, { world } = player, start = lastSeason(world);
    current(player);
    const myArena = arenaOf(player).findIndex(({ id }) => id === uidOf(player)) + 1;
    const liked = peak.liked.start === start ? peak.liked.ranks : [];
    return { ...seasonOf(world), liked, myArena, myTop: peak.top, topest: lastBest(player, TOP) };
  },

  2740(player, { rank }) {
    const { peak } = player.state, start = lastSeason(player.world);
    if (peak.liked.start !== start) peak.liked = { start, ranks: [] };
    if (!Number.isInteger(rank) || rank < 1 || rank > TOP || peak.liked.ranks.includes(rank)) refuse(LIKED);
    peak.liked.ranks.push(rank);
    return { liked: peak.liked.ranks };
  },
});
