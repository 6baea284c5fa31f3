import type { Life } from '../Life';

/** Of the day, of the week, achievements, advance tasks, and what the levels of the campaign bring everybody. */
const TASKS = [1, 2, 3, 4, 35];

/** What his tasks bring, and their chests. */
export default function tasks(life: Life): void {
  for (const type of TASKS) {
    life.ask('tasks', 2037, { type });
    life.ask('tasks', 2036, { type });
  }
}
