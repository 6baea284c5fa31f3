import { DAY, HOUR } from '../../../src/framework/util/seconds';
import { judgeNoMatch } from '../../../src/pvp/worldteam/matchDays';
import { nextDay, weekday } from '../../pve/days';
import type { World } from '../../World';

/** 1 nobody fights, 2 teams are formed, 3 matches. */
export const Stage = { REST: 1, FORMING: 2, MATCHES: 3 } as const;

/** After a day of matches the teams of all servers rest until noon; then those of one server meet. */
const REST = 7 * HOUR;
export const isWorldDay = ({ now }: Pick<World, 'now'>): boolean => !judgeNoMatch(now) || !judgeNoMatch(now - REST);

const TUESDAY = 2;

/** The teams of one server form on Tuesday, and fight on Thursday and Saturday. */
export function stageOf(world: World): { stat: number; endTime: number } {
  const tomorrow = nextDay(world), isOurs = !isWorldDay(world);
  if (isOurs && weekday(world) !== TUESDAY) return { stat: Stage.MATCHES, endTime: tomorrow };
  let noon = tomorrow - DAY + REST;
  while (noon <= world.now || isWorldDay({ now: noon })) noon += DAY;
  return { stat: isOurs ? Stage.FORMING : Stage.REST, endTime: noon };
}
