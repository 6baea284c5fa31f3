import { clamp } from '../core/clamp';

/** Where the lines of a list lie along the way that it grows. */
export class Lines {
  private usual = NaN;
  private count = 0;
  private gap = 0;
  private first = 0;
  private sizes: number[] = [];
  private starts: number[] = [];
  /** Starts up to this one are right. */
  private sound = 0;
  /** Is every line as large as the typical one? Then nothing needs to be added up. */
  private even = true;

  /** The size of a line that was not measured yet. */
  get typical() {
    return this.usual;
  }
  set typical(value: number) {
    if (Object.is(this.usual, value)) return;
    this.usual = value;
    this.sound = 0;
  }

  /** How many lines there are, what lies between two, and where the first begins. */
  shape(count: number, gap: number, first: number): void {
    if (count === this.count && gap === this.gap && first === this.first) return;
    if (gap !== this.gap || first !== this.first) this.sound = 0;
    this.count = count;
    this.gap = gap;
    this.first = first;
    this.sizes.length = Math.min(this.sizes.length, count);
    this.sound = Math.min(this.sound, count);
  }

  sizeOf(line: number): number {
    const size = this.sizes[line];
    return size === undefined || size !== size ? this.usual || 0 : size;
  }

  /** Notes the size of a line; NaN forgets it. */
  setSize(line: number, size: number): void {
    if (this.even && (size === this.usual || size !== size)) return;
    this.even = false;
    const before = this.sizeOf(line);
    while (this.sizes.length < line) this.sizes.push(NaN);
    this.sizes[line] = size;
    if (this.sizeOf(line) !== before) this.sound = Math.min(this.sound, line);
  }

  insert(line: number, count: number): void {
    if (line < this.sizes.length) this.sizes.splice(line, 0, ...Array<number>(count).fill(NaN));
    this.sound = Math.min(this.sound, line);
  }

  drop(line: number, count: number): void {
    this.sizes.splice(line, count);
    this.sound = Math.min(this.sound, line);
  }

  /** Forgets all sizes, but not the typical one. */
  clear(): void {
    this.sizes.length = 0;
    this.sound = 0;
    this.even = true;
  }

  startOf(line: number): number {
    const { starts } = this;
    if (this.even) return this.first + line * ((this.usual || 0) + this.gap);
    if (this.sound === 0) starts[0] = this.first;
    for (; this.sound < line; this.sound++) starts[this.sound + 1] = starts[this.sound]! + this.sizeOf(this.sound) + this.gap;
    return starts[line]!;
  }

  /** Where the last line ends. */
  get end(): number {
    return this.count ? this.startOf(this.count) - this.gap : this.first;
  }

  /** The last line that begins at or before a place. */
  at(place: number): number {
    if (this.even) {
      const step = (this.usual || 0) + this.gap;
      return clamp(step > 0 ? Math.floor((place - this.first) / step) : this.count - 1, 0, this.count - 1);
    }
    this.startOf(this.count);
    let low = 0;
    let high = this.count - 1;
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if (this.starts[middle]! <= place) low = middle;
      else high = middle - 1;
    }
    return low;
  }
}
