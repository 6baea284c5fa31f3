import { guard } from '../../engine';
import { tellHeard } from './renew';

export type Handler = (...args: any[]) => void;

interface Entry {
  readonly fn: Handler;
  readonly owner: object;
  gone: boolean;
}

/** Handlers by event name: each pair of handler and owner once a name, called in the order of adding. */
export class EventTable {
  private readonly lists = new Map<string, Entry[]>();
  private readonly emptied = new Set<string>();
  private calling = 0;

  /** False where the pair is there already. */
  add(name: string, fn: Handler, owner: object): boolean {
    const list = this.lists.get(name), isNew = !list?.some((e) => !e.gone && e.fn === fn && e.owner === owner);
    tellHeard(owner, { source: this, name, handler: fn, end: () => this.remove(name, fn, owner) }, isNew);
    if (!isNew) return false;
    if (list) list.push({ fn, owner, gone: false });
    else this.lists.set(name, [{ fn, owner, gone: false }]);
    return true;
  }

  remove(name: string, fn: Handler, owner: object): void {
    this.drop(name, (e) => e.fn === fn && e.owner === owner);
  }

  removeAll(owner: object, names: Iterable<string> = [...this.lists.keys()]): void {
    for (const name of names) this.drop(name, (e) => e.owner === owner);
  }

  has(name: string): boolean {
    return this.lists.has(name);
  }

  clear(): void {
    for (const name of [...this.lists.keys()]) this.drop(name, () => true);
  }

  /** How many handlers are listed. */
  get size(): number {
    let size = 0;
    for (const list of this.lists.values()) size += list.length;
    return size;
  }

  /** Calls those listed now, whatever happens to the list meanwhile. One that fails is reported and stops no other. */
  callListed(name: string, args: unknown[]): void {
    for (const entry of this.lists.get(name)?.slice() ?? []) guard(entry.fn, entry.owner, ...args);
  }

  /** As `callListed`, but those added meanwhile are called too and those removed are not. */
  callLive(name: string, args: unknown[]): void {
    const list = this.lists.get(name);
    if (!list) return;
    this.calling++;
    for (let i = 0; i < list.length; i++) {
      const entry = list[i]!;
      if (!entry.gone) guard(entry.fn, entry.owner, ...args);
    }
    if (--this.calling > 0) return;
    for (const emptied of this.emptied) this.sweep(emptied);
    this.emptied.clear();
  }

  private drop(name: string, which: (entry: Entry) => boolean) {
    const gone = this.lists.get(name)?.filter(which) ?? [];
    if (!gone.length) return;
    for (const entry of gone) entry.gone = true;
    if (this.calling) this.emptied.add(name);
    else this.sweep(name);
  }

  private sweep(name: string) {
    const rest = this.lists.get(name)?.filter((e) => !e.gone);
    if (rest?.length) this.lists.set(name, rest);
    else this.lists.delete(name);
  }
}
