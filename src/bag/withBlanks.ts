import { BagItemInfo } from '../records/BagItemInfo';

/** Stacks with empty cells behind them: to the end of what is seen, or of the line. */
export function withBlanks(stacks: readonly BagItemInfo[], columns: number, lines: number): BagItemInfo[] {
  const { length } = stacks, seen = columns * lines;
  const blank = length > seen ? columns - (length % columns) : seen - length;
  return [...stacks, ...Array.from({ length: blank }, () => new BagItemInfo())];
}
