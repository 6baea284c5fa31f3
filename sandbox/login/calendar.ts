import { dayAt } from '../../src/framework/util/seconds';
import type { Player } from '../Player';
import { handlers } from '../rules';
import { shared, slice } from '../slice';
import type { World } from '../World';

declare module '../slice' {
  interface State {
    /** Times in seconds; `day` is the one that `today` belongs to. */
    online: { since: number; day: number; today: number; total: number; days: number };
  }
  interface Shared {
    openedOn: { day: number };
    /** How many seconds the world is ahead of the real time. */
    clock: { ahead: number };
  }
}

export const online = slice('online', () => ({ since: 0, day: 0, today: 0, total: 0, days: 0 }));
export const openedOn = shared('openedOn', () => ({ day: 0 }));

export const clock = shared('clock', () => ({ ahead: 0 }));

/** Time is counted every minute. */
const MOST = 120;

/** The server's days turn at midnight in China. */
export const dayOf = (world: Pick<World, 'now'>) => dayAt(world.now);

/** The first day of the server is 1. */
export function serverDay(world: World): number {
  const { openedOn } = world.state;
  openedOn.day ||= dayOf(world);
  return dayOf(world) - openedOn.day + 1;
}

export const tellTime = (player: Player) => player.push(181, { time: player.world.now });

/** Counts the time until now. */
function count({ state: { online }, world }: Player) {
  const day = dayOf(world);
  if (online.day !== day) Object.assign(online, { day, today: 0, days: online.days + 1 });
  // A leap of the clock is no time that was played.
  const passed = Math.min(MOST, Math.max(0, world.now - online.since));
  online.today += passed;
  online.total += passed;
  online.since = world.now;
  return online;
}

/** The role comes in; its time away does not count. */
export function beginOnline(player: Player): void {
  player.state.online.since = player.world.now;
  count(player);
}

export default handlers({
  everyMinute(player) {
    tellTime(player);
    count(player);
  },

  410: () => ({}),

  411: ({ world }) => ({ engine_day: serverDay(world) }),

  1352: (player) => {
    const { today, total, days } = count(player);
    return { onlinetime: today, tonlinetime: total, tlogindays: days };
  },
});
