import { DAY, HOUR } from '../../../src/framework/util/seconds';
import { judgeNoMatch } from '../../../src/pvp/worldteam/matchDays';
import { nextDay, weekday } from '../../pve/days';
import type { World } from '../../World';

/** 1 nobody fights, 2 teams are formed, 3 matches. */
export const Stage = { REST: 1, FORMING: 2, MATCHES: 3 } as const;

/** After a day of matches the teams of all servers rest until noon; then those of one server meet. */
const REST = 7 * HOUR;
export const isWorldDay = ({ now }: World): boolean => !judgeNoMatch(now) || !judgeNoMatch(now - REST);

/** The week of the teams of one server: they form on Monday and Tuesday, and rest on Sunday. */
const LAST = [[2, Stage.FORMING], [6, Stage.MATCHES], [7, Stage.REST]] as const;

export function stageOf(world: World): { stat: number; endTime: number } {
  const today = weekday(world), [last, stat] = LAST.find(([day]) => today <= day)!;
  return { stat, endTime: nextDay(world) + (last - today) * DAY };
}
