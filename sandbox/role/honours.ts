/*
 * Gives titles and frames to players who meet a condition, looking at the whole list each time the
 * player grows and every minute. It writes into the lists and ends of looks.ts, where tidy later
 * takes off what has run out.
 */
import { DAY } from '../../src/framework/util/seconds';
import { amountOf } from '../bag/bag';
import { lifting } from '../hero/heroes';
import type { Player } from '../Player';
import { lastWon } from '../pve/levels';
import { rankOf } from '../pvp/arena/ladder';
import { handlers } from '../rules';

/** A title or a frame that is earned, as its row says; some are the player's for a while. */
interface Honour {
  readonly what: 'title' | 'frame';
  readonly id: number;
  readonly days?: number;
  isEarned(player: Player): boolean;
}

const KEY = 10019;
/** The last levels of the first chapters. */
const CHAPTERS = [1010010, 1020010, 1030010] as const;

/**
 * Who has won no level counts as 0 and passes none of these.
 */
const hasPassed = (level: number) => (player: Player) => (lastWon(player)?.id ?? 0) >= level;
const isAmong = (best: number) => ({ state }: Player) => rankOf(state.arena.points) <= best;

const honours: readonly Honour[] = [
  { what: 'title', id: 1, isEarned: hasPassed(CHAPTERS[0]) },
  { what: 'title', id: 2, isEarned: hasPassed(CHAPTERS[1]) },
  { what: 'title', id: 3, days: 7, isEarned: isAmong(10) },
  { what: 'title', id: 4, isEarned: ({ state }) => state.peak.top === 1 },
  { what: 'title', id: 6, isEarned: (player) => amountOf(player, KEY) >= 100 },
  { what: 'frame', id: 2, isEarned: hasPassed(CHAPTERS[2]) },
  { what: 'frame', id: 3, isEarned: isAmong(100) },
];

function award(player: Player) {
  const { state: { looks, worn: { ends } }, world } = player;
  for (const { what, id, days, isEarned } of honours) {
    // The key has the form that tidy in looks.ts takes apart, such as "title3".
    const list = what === 'title' ? looks.titles : looks.headFrames, key = `${what}${id}`, isNew = !list.includes(id);
    // What he has for good gets no end.
    if (!(isNew || ends[key]) || !isEarned(player)) continue;
    // While it is still earned the end moves along: who stays among the best 10 keeps 7 days ahead
    // of him, and they run down once he drops out.
    if (days) ends[key] = world.now + days * DAY;
    // A renewal must not add the id a second time.
    if (isNew) lifting(player, () => list.push(id));
  }
}

export default handlers({ grows: award, everyMinute: award });
