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

  /** The records of the features stay the same objects: a battle that has been opened may hold them. */
  rollback(): void {
    if (JSON.stringify(this.value) === this.text) return;
    const { value } = this, before: T = JSON.parse(this.text);
    for (const name of Object.keys(before) as (keyof T)[]) {
      const now = value[name], old = before[name];
      if (isRecord(now) && isRecord(old)) refill(now, old);
      else value[name] = old;
    }
  }
}

const isRecord = (part: unknown): part is Record<string, unknown> => !!part && typeof part === 'object' && !Array.isArray(part);

function refill(record: Record<string, unknown>, fields: Record<string, unknown>) {
  for (const key of Object.keys(record)) delete record[key];
  Object.assign(record, fields);
}
