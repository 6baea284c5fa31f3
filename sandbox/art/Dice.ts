/** Throws that repeat from their seed. */
export class Dice {
  private state: number;

  constructor(seed: string | number) {
    // `>>> 0` brings a number into unsigned 32 bits, so -1 starts at 4294967295 and 2.7 at 2.
    this.state = typeof seed === 'number' ? seed >>> 0 : hash(seed);
  }

  /** 0 up to 1. */
  next() {
    this.state = (this.state + 0x6d2b79f5) >>> 0;
    let t = this.state;
    t = Math.imul(t ^ (t >>> 15), t | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    // Back to unsigned before dividing by 2 to the 32nd, so that the result is never negative and
    // stays below 1.
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  }

  between(low: number, high: number) {
    return low + (high - low) * this.next();
  }

  /** 0 to `count` - 1. */
  upTo(count: number) {
    return Math.floor(this.next() * count);
  }

  chance(part: number) {
    return this.next() < part;
  }

  pick<T>(list: readonly T[]): T {
    // The list needs at least one entry: an empty one yields undefined in spite of the cast.
    return list[this.upTo(list.length)] as T;
  }
}

export function hash(text: string) {
  let h = 0x811c9dc5;
  for (let i = 0; i < text.length; i++) h = Math.imul(h ^ text.charCodeAt(i), 0x01000193);
  h ^= h >>> 15;
  h = Math.imul(h, 0x2c1b3c6d);
  return (h ^ (h >>> 13)) >>> 0;
}
