import type { Slice } from './slice';
import type { Store } from './Store';

/** A record that outlives the server. Its changes count once they are committed. */
export class Kept<T extends object> {
  value: T;
  /** By part, as it was committed. */
  private texts: Record<string, string> = {};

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
    const changed = records.flatMap((one) => {
      const parts = one.changes();
      return parts.length ? { one, texts: { ...one.texts, ...Object.fromEntries(parts) } } : [];
    });
    if (!changed.length) return;
    store.write(new Map(changed.map(({ one, texts }) => [one.name, wholeOf(texts)])));
    for (const { one, texts } of changed) one.texts = texts;
  }

  /** All records stay the same objects, also those within others: a battle that has been opened may hold them. */
  rollback(): void {
    for (const [part] of this.changes()) putBack(this.value, { [part]: JSON.parse(this.texts[part]!) });
  }

  /** The parts that differ from what was committed, and their texts. */
  private changes() {
    const texts = Object.entries(this.value).map(([part, value]) => [part, textOf(value)] as const);
    return texts.filter(([part, text]) => text !== this.texts[part]);
  }
}

/** Added piece by piece: so the long texts aren't copied. */
function wholeOf(texts: Record<string, string>): string {
  let whole = '';
  for (const [part, text] of Object.entries(texts)) whole += `${whole ? ',' : '{'}"${part}":${text}`;
  return `${whole}}`;
}

const frozen = new WeakMap<object, string>();

/** A large part that changes seldom is frozen, and replaced when it does: so it isn't written anew for each question. */
function textOf(value: unknown): string {
  if (!(value instanceof Object && Object.isFrozen(value))) return JSON.stringify(value);
  const text = frozen.get(value) ?? JSON.stringify(value);
  frozen.set(value, text);
  return text;
}

function putBack(now: any, before: any) {
  for (const [key, value] of Object.entries<any>(before)) {
    if (!isRecord(value) || !isRecord(now[key])) {
      now[key] = value;
      continue;
    }
    for (const gone of Object.keys(now[key])) if (!Object.hasOwn(value, gone)) delete now[key][gone];
    putBack(now[key], value);
  }
}

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);
