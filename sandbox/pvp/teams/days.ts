import { DAY } from '../../../src/framework/util/seconds';
import { serverDay } from '../../login/calendar';
import { nextDay, weekday } from '../../pve/days';
import type { World } from '../../World';

/** 1 nobody fights, 2 teams are formed, 3 matches. */
export const Stage = { REST: 1, FORMING: 2, MATCHES: 3 } as const;

/** Teams of one server meet on its odd days, those of all servers on the even ones. */
export const isWorldDay = (world: World): boolean => serverDay(world) % 2 === 0;

/** The week of the teams of one server: they form on Monday and Tuesday, and rest on Sunday. */
const LAST = [[2, Stage.FORMING], [6, Stage.MATCHES], [7, Stage.REST]] as const;

export function stageOf(world: World): { stat: number; endTime: number } {
  const today = weekday(world), [last, stat] = LAST.find(([day]) => today <= day)!;
  return { stat, endTime: nextDay(world) + (last - today) * DAY };
}
