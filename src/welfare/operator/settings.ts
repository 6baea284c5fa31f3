/** From the first number to the second, both included. */
export type Range = readonly [low: number, high: number];

type Settings = Readonly<Record<string, unknown>>;

/** A number, also one that is written as text; what is none compares with nothing. */
export const numberOf = (value: unknown): number =>
  typeof value === 'number' ? value : typeof value === 'string' && value.trim() ? Number(value) : NaN;

/** A record that holds something. The web service writes an empty one as an empty list. */
export const isFilled = (value: unknown): value is Settings =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && Object.keys(value).length > 0;

/** Nothing for what is no two numbers. */
export function rangeOf(value: unknown): Range | undefined {
  if (!Array.isArray(value)) return undefined;
  const low = numberOf(value[0]), high = numberOf(value[1]);
  return Number.isNaN(low + high) ? undefined : [low, high];
}

/** The ranges under those keys; null for an empty record, and for what is none. */
export function rangesOf<K extends string>(value: unknown, ...keys: K[]): { [key in K]?: Range } | null {
  if (!isFilled(value)) return null;
  return Object.fromEntries(keys.map((key) => [key, rangeOf(value[key])])) as { [key in K]?: Range };
}

/** Is there a range, and does it hold the value? */
export const isIn = (range: Range | undefined, value: number): boolean => !!range && value >= range[0] && value <= range[1];

/** Is there a range, and does it leave the value out? */
export const isOut = (range: Range | undefined, value: number): boolean => !!range && !isIn(range, value);
