import { clamp, type ProgressBar } from '../../engine';

/** How much of the way is done when each stretch is equally long. */
export function shareOf(points: number, goals: readonly number[]): number {
  const done = goals.filter((at) => at <= points).length;
  if (done === goals.length) return Math.min(1, done);
  const from = goals[done - 1] ?? 0;
  return (done + clamp((points - from) / (goals[done]! - from), 0, 1)) / goals.length;
}

/** Fills a bar whose goals lie equally far apart, however many points are between them. */
export function calcVal(bar: ProgressBar, points: number, goals: readonly number[]): void {
  bar.max = 100;
  bar.value = 100 * shareOf(points, goals);
}
