/** Counts by key, so that nobody has to look through a list. */
export class Tally {
  private readonly counts = new Map<number, number>();

  get(key: number): number {
    return this.counts.get(key) ?? 0;
  }

  add(key: number, by: number): void {
    this.counts.set(key, this.get(key) + by);
  }
}
