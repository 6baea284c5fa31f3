import { GoalState } from '../theme/GoalState';

const placeOf = (state: number) => (state === GoalState.READY ? 0 : state === GoalState.OPEN ? 1 : 2);

/** What can be taken comes first, what was taken last. */
export const readyFirst = <T extends { get_type: number }>(tasks: readonly T[]): T[] =>
  tasks.toSorted((a, b) => placeOf(a.get_type) - placeOf(b.get_type));
