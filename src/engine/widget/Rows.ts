import { clamp } from '../core/clamp';
import { Emitter, type Signal } from '../core/Emitter';

/** What changed in a collection: "all" in place, "swapped" for another array, or `count` items from `index` on. */
export interface RowsChange {
  what: 'all' | 'swapped' | 'inserted' | 'put' | 'dropped';
  index: number;
  count: number;
}

/** The items of a list. Tells its lists what changes: raises "change". */
export class Rows<T = any> extends Emitter {
  private list: T[];

  constructor(items: T[] = []) {
    super();
    this.list = items;
  }

  /** The array itself; after changing it by hand call `touched`. Another array starts the lists anew. */
  get items(): T[] {
    return this.list;
  }
  set items(value: T[]) {
    this.list = value;
    this.tell('swapped', 0, value.length);
  }

  get length(): number {
    return this.list.length;
  }

  at(index: number): T | undefined {
    return this.list[index];
  }

  indexOf(item: T): number {
    return this.list.indexOf(item);
  }

  /** Takes over other contents; lists keep their place and their rows. */
  replaceAll(items: readonly T[]): void {
    this.list = items.slice();
    this.tell('all', 0, items.length);
  }

  /** Puts an item in front of that index; at the end without one. */
  insert(item: T, index = this.length): void {
    const at = clamp(index, 0, this.length);
    this.list.splice(at, 0, item);
    this.tell('inserted', at, 1);
  }

  /** Puts an item in the place of another. */
  put(item: T, index: number): void {
    if (index < 0 || index >= this.length) throw new Error(`There is no item ${index}, only ${this.length}`);
    this.list[index] = item;
    this.tell('put', index, 1);
  }

  /** Takes an item out and answers it. */
  drop(index: number): T | undefined {
    if (index < 0 || index >= this.length) return undefined;
    const [item] = this.list.splice(index, 1);
    this.tell('dropped', index, 1);
    return item;
  }

  /** Says that an item changed inside; without one, that any may have. */
  touched(item?: T): void {
    if (item === undefined) this.tell('all', 0, this.length);
    else {
      const index = this.list.indexOf(item);
      if (index >= 0) this.tell('put', index, 1);
    }
  }

  private tell(what: RowsChange['what'], index: number, count: number) {
    if (this.hears('change')) this.raise('change', { what, index, count } satisfies RowsChange);
  }
}

export type RowsSignal = Signal<RowsChange>;
