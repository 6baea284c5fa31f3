import type { SoulwarUpgrade } from '../../../build/types/tables';

type Levels = Readonly<Record<number, SoulwarUpgrade>>;

/** The sums of fractions are cleaned to so many parts before they are rounded up. */
const PARTS = 10_000;
const clean = (value: number) => Math.round(value * PARTS) / PARTS;

/** What so many levels cost from here on, and the points that they are. `exp` are those of the first that are there already. */
export function priceOfLevels(levels: Levels, from: number, exp: number, count: number): { diamonds: number; points: number } {
  let diamonds = 0, points = 0;
  for (let level = from; level < from + count; level++) {
    const { MaxExp = 0, NeedYuanBao = 0 } = levels[level] ?? {}, missing = MaxExp - (level === from ? exp : 0);
    points += missing;
    if (MaxExp) diamonds += (missing * NeedYuanBao) / MaxExp;
  }
  return { diamonds: Math.ceil(clean(diamonds)), points };
}

/** How many levels a player can pay for, one after the other. */
export function affordable(levels: Levels, from: number, exp: number, last: number, money: number): number {
  let count = 0;
  while (from + count < last && priceOfLevels(levels, from, exp, count + 1).diamonds <= money) count++;
  return count;
}

/** The levels of an order that names the points at which each one is reached; all cost the same. */
export const levelsUpTo = (goals: readonly number[], diamonds: number): Levels =>
  Object.fromEntries(goals.map((goal, lv) => [lv, { MaxExp: goal - (goals[lv - 1] ?? 0), NeedYuanBao: diamonds }]));
