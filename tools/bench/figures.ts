export interface Figure {
  unit: 'ms' | 's' | 'B' | 'kB' | 'x' | 'calls' | 'MB' | 'steps/s' | 'battles/s' | 'loads' | '%';
  /** More than this is a fault. */
  reach: number;
  aim?: number;
  /** Less than the reach is the fault. */
  isLeast?: boolean;
}

/**
 * What a file of this folder exports. `NAME.page.ts` runs in the browser, `NAME.bench.ts` in Node.
 * `measure` answers one number for each of its figures.
 */
export interface Bench<Names extends string = string, Tools = void> {
  figures: Record<Names, Figure>;
  /** Measured in so many pages, each of them new as for a player who comes: the median counts. Only for `NAME.page.ts`. */
  pages?: number;
  measure(tools: Tools): Promise<Record<Names, number>>;
}

/**
 * How long the scripts of the page have run so far, in milliseconds: the processor's time, so that other programs do
 * not count. Only for `NAME.page.ts`; the call itself takes about one millisecond.
 */
export const scriptTime = () => (globalThis as unknown as { scriptTime(): Promise<number> }).scriptTime();

/** Answers what tells the script time of one call, without that of the asking. Only for `NAME.page.ts`. */
export async function stopwatch() {
  const take = async (call = () => {}) => {
    const began = await scriptTime();
    call();
    return (await scriptTime()) - began;
  };
  const asking: number[] = [];
  for (let i = 0; i < 5; i++) asking.push(await take());
  return async (call: () => void) => (await take(call)) - Math.min(...asking);
}

export function median(values: number[]) {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)]!;
}

/** The script time of one call in milliseconds: the median of many, after some to get warm. */
export function timeOf(call: () => void, times = 200, warm = 50) {
  for (let i = 0; i < warm; i++) call();
  return median(
    Array.from({ length: times }, () => {
      const began = performance.now();
      call();
      return performance.now() - began;
    }),
  );
}
