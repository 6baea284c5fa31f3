import type { Slice } from './slice';
import type { Store } from './Store';

/** A record that outlives the server. Its changes count once they are committed. */
export class Kept<T extends object> {
  value: T;
  private text = '';

  /** Parts that were not there when it was saved begin now. */
  constructor(
    private readonly store: Store,
    private readonly name: string,
    slices: Slice[],
    account?: string,
  ) {
    const saved = store.read(name) ?? {};
    this.value = Object.fromEntries(slices.map((slice) => [slice.name, saved[slice.name] ?? slice.start(account)])) as T;
    this.commit();
  }

  commit(): void {
    const text = JSON.stringify(this.value);
    if (text === this.text) return;
    this.store.write(this.name, text);
    this.text = text;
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
