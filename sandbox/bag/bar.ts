import { refuse } from '../Refusal';

/** A bar that draws fill: at each of its goals waits a chest. With the last one it begins anew, and keeps what is beyond. */
export interface Bar {
  progress: number;
  /** The goals whose chests were taken on this round. */
  taken: number[];
}

/** Takes the chest at a goal, or refuses with that code. */
export function takeFromBar(bar: Bar, goals: readonly number[], at: number, code: number): void {
  if (!goals.includes(at) || bar.progress < at || bar.taken.includes(at)) refuse(code);
  bar.taken.push(at);
  if (bar.taken.length < goals.length) return;
  bar.progress -= Math.max(...goals);
  bar.taken = [];
}

/** Does a chest wait? */
export const hasChest = ({ progress, taken }: Bar, goals: readonly number[]): boolean =>
  goals.some((at) => progress >= at && !taken.includes(at));

/** The chests as messages tell of them. */
export const chestsOf = ({ taken }: Bar, goals: readonly number[]) =>
  goals.map((progress) => ({ progress, is_get: taken.includes(progress) ? 1 : 0 }));
