import { DAY, HOUR } from '../../src/framework/util/seconds';
import type { World } from '../World';

/** China's clock, whose days turn at five here. */
const AHEAD = 3 * HOUR;
/** The first of all days was a Thursday. */
const FIRST = 3;

/** The day of the modes that begin anew at five in the morning. */
export const gameDay = (world: Pick<World, 'now'>): number => Math.floor((world.now + AHEAD) / DAY);

/** What a player has used of the day: with each new one it begins as `fresh` says. */
export function ofToday<S extends { day: number }>(own: S, world: World, fresh: Partial<S>): S {
  const day = gameDay(world);
  return own.day === day ? own : Object.assign(own, fresh, { day });
}

/** 1 for Monday to 7. */
export const weekday = (world: World): number => ((gameDay(world) + FIRST) % 7) + 1;

/** The week of those that begin anew on Mondays. */
export const gameWeek = (world: Pick<World, 'now'>): number => Math.floor((gameDay(world) + FIRST) / 7);

/** When the next day begins, or the next week. */
export const nextDay = (world: World): number => (gameDay(world) + 1) * DAY - AHEAD;
export const nextWeek = (world: World): number => (gameDay(world) + 8 - weekday(world)) * DAY - AHEAD;

/** When the next month begins. */
export function nextMonth(world: World): number {
  const today = new Date(1000 * (world.now + AHEAD));
  return Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + 1) / 1000 - AHEAD;
}
