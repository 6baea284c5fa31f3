import type { Id } from '../kinds';

/** The tasks that fill the order of all platforms: those of a day, and those that go on from round to round. */
export interface PfOrderTask {
  DailyTasks: Id<'TaskInfo'>[];
  RoundTasks: Id<'TaskInfo'>[];
}
