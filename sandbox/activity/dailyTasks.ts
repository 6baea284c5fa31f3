import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { tasksOf } from '../welfare/tasks';

/** The day on which so many daily tasks have brought something. */
export interface PaidTasks {
  day: number;
  paid: number;
}

export const DAILY = 1;
const TAKEN = 1;

/** So many daily tasks were taken since the last time. On each day the first ones count. */
export function newTasks(player: Player, own: PaidTasks, most = Infinity): number {
  const day = gameDay(player.world), taken = (tasksOf(player, DAILY).tasks ?? []).filter(({ status }) => status === TAKEN).length;
  if (own.day !== day) Object.assign(own, { day, paid: 0 });
  const count = Math.max(0, Math.min(taken, most) - own.paid);
  own.paid += count;
  return count;
}
