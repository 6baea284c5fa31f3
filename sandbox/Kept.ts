import type { Slice } from './slice';
import type { Store } from './Store';

/** A record that outlives the server. Its changes count once they are committed. */
export class Kept<T extends object> {
  value: T;
  private text = '';

  /** Parts that were not there when it was saved begin now. */
  constructor(
    store: Store,
    private readonly name: string,
    slices: Slice[],
    account?: string,
  ) {
    const saved = store.read(name) ?? {};
    this.value = Object.fromEntries(slices.map((slice) => [slice.name, saved[slice.name] ?? slice.start(account)])) as T;
    Kept.commit(store, [this]);
  }

  /** Saves those that have changed: all, or none. */
  static commit(store: Store, records: readonly Kept<object>[]): void {
    const changed = records.map((one) => ({ one, text: JSON.stringify(one.value) })).filter(({ one, text }) => text !== one.text);
    if (!changed.length) return;
    store.write(new Map(changed.map(({ one, text }) => [one.name, text])));
    for (const { one, text } of changed) one.text = text;
  }

  /** All records stay the same objects, also those within others: a battle that has been opened may hold them. */
  rollback(): void {
    if (JSON.stringify(this.value) !== this.text) putBack(this.value, JSON.parse(this.text));
  }
}

function putBack(now: any, before: any) {
  for (const key of Object.keys(now)) if (!Object.hasOwn(before, key)) delete now[key];
  for (const [key, value] of Object.entries(before)) {
    if (isRecord(value) && isRecord(now[key])) putBack(now[key], value);
    else now[key] = value;
  }
}

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);
