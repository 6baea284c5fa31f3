import { frames, type List } from '../../engine';

/** Fills a list a few items at a time, so that a long one does not hold up a frame. */
export class CollectionDelayer {
  private static readonly all = new WeakMap<List, CollectionDelayer>();
  private newSource: readonly unknown[] = [];
  /** The next item to place; -1 when it rests. */
  private index = -1;
  private tick = 0;
  private intervalTick = 1;
  /** What it fills; when the list shows something else it is not needed any more. */
  private filled: readonly unknown[] = [];

  constructor(private readonly list: List) {}

  /** The one that serves a list. */
  static of(list: List): CollectionDelayer {
    let delayer = this.all.get(list);
    if (!delayer) this.all.set(list, (delayer = new CollectionDelayer(list)));
    return delayer;
  }

  /** Ends what is still being filled into a list. */
  static stop(list: List): void {
    this.all.get(list)?.stop();
  }

  /** Shows other items: so many at once, then one each time so many frames have passed. */
  start(items: readonly unknown[] = [], atOnce = 0, intervalTick = 1): void {
    const { rows } = this.list;
    Object.assign(this, { newSource: items, index: 0, tick: 0, intervalTick, filled: rows.items });
    while (rows.length > items.length) rows.drop(rows.length - 1);
    while (this.index < Math.min(atOnce, items.length)) this.place();
    frames.every(this.step, this);
  }

  stop(): void {
    this.index = -1;
    this.newSource = [];
    this.filled = [];
    frames.drop(this.step, this);
  }

  private step() {
    if (++this.tick < this.intervalTick) return;
    this.tick = 0;
    if (this.list.rows.items !== this.filled || this.index >= this.newSource.length) this.stop();
    else this.place();
  }

  private place() {
    const { index, newSource } = this;
    const { rows } = this.list;
    if (index < rows.length) rows.put(newSource[index], index);
    else rows.insert(newSource[index], index);
    this.index++;
  }
}
