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

  rollback(): void {
    if (JSON.stringify(this.value) !== this.text) this.value = JSON.parse(this.text);
  }
}
