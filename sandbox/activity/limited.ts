import type { sent } from '../../build/types/messages';
import { WEEK } from '../../src/framework/util/seconds';
import { tables } from '../data';
import type { Player } from '../Player';
import { nextWeek } from '../pve/days';
import { handlers } from '../rules';
import type { World } from '../World';
import { Calendar } from './calendar';

type Activity = sent.limitact.Activity;

export const Status = { OVER: 0, ANNOUNCED: 1, RUNNING: 2 } as const;

/** They begin anew with each week. */
const WEEKLY: readonly number[] = [12, 23];
/** A weekend in which the hook brings more. */
export const hookDays = new Calendar('hook', { rest: 12, runs: 2 });
const HOOK = 30;
/** A weekend in which bounties cost fewer points. */
const bountyDays = new Calendar('bounty', { rest: 5, runs: 2 });
const BOUNTY = 6;
/** Three rankings in turn: one runs, the next is announced, and the last one shows who has won. */
export const ranks = new Calendar('ranks', { summon: 3, wish: 3, tower: 3 });
/** Guilds hold a feast, first each alone and then with those of other servers. */
export const feasts = new Calendar('feast', { rest: 2, guild: 5, pause: 2, servers: 5 });
/** A hero for two weeks, then the next one: his number is the name of the phase. */
export const heroWeeks = new Calendar('heroes', { 1006: 14, 1012: 14, 1023: 14 });
const HERO = 20;
export const FEASTS = { guild: 33, servers: 34 } as const;
const RANKS = { summon: 28, wish: 29, tower: 27 } as const;

const make = (id: number, status: number, { start, end }: { start: number; end: number }): Activity => {
  const { Type: type, ThemeId: theme_id } = tables.LimitActivateData[id]!;
  return { id, theme_id, type, status, start_time: start, end_time: end };
};

/** The last feast of that name that has begun. */
export function feastOf(world: World, name: keyof typeof FEASTS) {
  let after = 0;
  while (feasts.at(world, after).name !== name) after--;
  return feasts.at(world, after);
}

/** All limited activities as they stand now. */
export function activities(world: World): Activity[] {
  const end = nextWeek(world), rank = (after: number, status: number) => {
    const phase = ranks.at(world, after);
    return make(RANKS[phase.name], status, phase);
  };
  const weekend = (id: number, days: Calendar<'rest' | 'runs'>) => {
    const isOn = days.at(world).name === 'runs';
    return make(id, isOn ? Status.RUNNING : Status.ANNOUNCED, days.at(world, isOn ? 0 : 1));
  };
  const feast = (name: keyof typeof FEASTS) => {
    const phase = feastOf(world, name);
    return make(FEASTS[name], phase.end > world.now ? Status.RUNNING : Status.OVER, phase);
  };
  return [
    feast('guild'), feast('servers'), make(HERO, Status.RUNNING, heroWeeks.at(world)),
    weekend(HOOK, hookDays), weekend(BOUNTY, bountyDays),
    ...WEEKLY.map((id) => make(id, Status.RUNNING, { start: end - WEEK, end })),
    rank(-1, Status.OVER), rank(0, Status.RUNNING), rank(1, Status.ANNOUNCED),
  ];
}

const activityOf = (world: World, type: number): Activity | undefined => activities(world).find((one) => one.type === type);
export const runs = (world: World, type: number): boolean => activityOf(world, type)?.status === Status.RUNNING;

const told = new WeakMap<Player, Activity[]>();

/** Tells those that stand otherwise than the player knows. */
function tellChanges(player: Player) {
  const known = told.get(player), now = activities(player.world);
  if (!known || !player.visit) return;
  told.set(player, now);
  const acts = now.filter((one) => !known.some((old) => JSON.stringify(old) === JSON.stringify(one)));
  if (acts.length) player.push(4301, { acts });
}

export default handlers({
  /** A change within the next minute comes in time. */
  everyMinute(player) {
    tellChanges(player);
    const { world } = player, ends = activities(world).map(({ end_time }) => end_time).filter((end) => end > world.now);
    const wait = Math.min(...ends) - world.now;
    if (wait < 60) world.clock.after(wait * 1000, () => tellChanges(player));
  },

  4300: (player) => {
    const acts = activities(player.world);
    told.set(player, acts);
    return { acts };
  },
});
