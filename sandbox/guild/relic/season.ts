import { HOUR } from '../../../src/framework/util/seconds';
import { Calendar } from '../../activity/calendar';
import { dayOf, serverDay } from '../../login/calendar';
import { previews } from '../../rules';
import type { World } from '../../World';
import { guildOf } from '../guilds';

const DAYS = 7;
/** The first of all Mondays, in days since 1970. */
const MONDAY = 4;

const hours = (count: number) => count / 24;
const phase = (name: number | string, count: number) => [`${name}`, hours(count)] as const;

/**
 * A season takes a week, and its phases are called by the codes that the client knows. Strongholds are attacked (1) on
 * Mondays, Wednesdays and Fridays from noon to eight; at the weekend follows the knockout.
 */
export const season = new Calendar<string>('relic', [
  phase(0, 12), phase(1, 8), phase(0, 40), phase(1, 8), phase(0, 40), phase(1, 8), phase(0, 14),
  phase(2, 2), phase(3, 2), phase(4, 1), phase(5, 1), phase(6, 2), phase(7, 1), phase(8, 1), phase(9, 1), phase(10, 1), phase(11, 14),
  phase(12, 2), phase(13, 1), phase(14, 1), phase(15, 2), phase(16, 1), phase(17, 0.5), phase(18, 1), phase(19, 0.5), phase(20, 0.5),
  phase(21, 2.5),
], 'monday');

export const WAR = '1';
/** The phases of the knockout. */
const KNOCKOUT = Array.from({ length: 19 }, (_, i) => `${i + 2}`);

export const codeOf = (world: World): number => Number(season.at(world).name);

/** When a phase of that name begins next. */
export function nextOf(world: World, name: string): number {
  let after = 1;
  while (season.at(world, after).name !== name) after++;
  return season.at(world, after).start;
}

/** The season as players count it: from the week in which the server was opened. */
export const seasonNo = (world: World, round = season.at(world).round): number =>
  round - Math.floor((dayOf(world) - serverDay(world) + 1 - MONDAY) / DAYS) + 1;

/** The war that runs, or else the last one. Its number stays, however a developer turns the calendar. */
export function lastWar(world: World): { no: number; start: number; end: number; isOn: boolean } {
  let after = 0;
  while (season.at(world, after).name !== WAR) after--;
  const { start, end } = season.at(world, after), ahead = world.state.calendars[season.name] ?? 0;
  return { no: Math.round((start + ahead) / HOUR), start, end, isOn: after === 0 };
}

export const announced = previews({ 8: (player) => guildOf(player) && season.preview(player.world, ...KNOCKOUT) });
