/** Draws numbers: by chance, or from a seed the same ones again. A battle keeps streams of its own. */
export class Random {
  /** Where a seeded stream stands: a number to begin or go on from there; null draws by chance. */
  state: number | null;

  constructor(seed: number | null = null) {
    this.state = seed;
  }

  /** A number from 0 up to, but never, 1. */
  next(): number {
    if (this.state === null) return Math.random();
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mix = this.state;
    mix = Math.imul(mix ^ (mix >>> 15), mix | 1);
    mix ^= mix + Math.imul(mix ^ (mix >>> 7), mix | 61);
    return ((mix ^ (mix >>> 14)) >>> 0) / 0x100000000;
  }

  /** A number from the first up to, but never, the second. */
  between(from: number, to: number): number {
    return from + this.next() * (to - from);
  }

  /** A whole number between the two, both included. */
  whole(from: number, to: number): number {
    return from + Math.floor(this.next() * (to - from + 1));
  }

  /** One of the list; undefined when it is empty. */
  pick<T>(list: readonly T[]): T | undefined {
    return list[Math.floor(this.next() * list.length)];
  }

  /** One of the list, each as often as its rate says beside the others'; undefined when it is empty. */
  pickByRate<T>(list: readonly T[], rateOf: (one: T) => number): T | undefined {
    let at = this.next() * list.reduce((sum, one) => sum + rateOf(one), 0);
    return list.find((one) => (at -= rateOf(one)) < 0) ?? list[0];
  }
}

/** Chance for play. What must repeat draws from a stream of its own. */
export const random = new Random();
