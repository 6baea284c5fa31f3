/** How many stand side by side, so that all lines are of one length as far as can be. */
export function inLines(count: number, most: number): number {
  const lines = Math.max(1, Math.ceil(count / most));
  return Math.max(1, Math.ceil(count / lines));
}
