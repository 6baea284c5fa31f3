/** The camps that a universal card stands for. */
export function campsOf(marks: Readonly<Record<string, number>> = {}): number[] {
  return Object.keys(marks).filter((camp) => marks[camp]).map(Number);
}
