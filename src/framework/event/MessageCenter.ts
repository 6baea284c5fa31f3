import { EventTable, type Handler } from './EventTable';
import { eventOf, type Marked } from './marks';
import { Singleton } from './Singleton';

/** The bus that models announce values on: events are named by class and method. */
export class MessageCenter extends Singleton {
  readonly separator = '.';
  private readonly table = new EventTable();

  /** `now` calls the handler at once, without a value, when it was not listed yet. */
  addListener(event: string | Marked, handler: Handler, owner: object, now = false): void {
    const name = eventOf(event);
    if (name && this.table.add(name, handler, owner) && now) handler.call(owner);
  }

  removeListener(event: string | Marked, handler: Handler, owner: object): void {
    const name = eventOf(event);
    if (name) this.table.remove(name, handler, owner);
  }

  removeAll(owner: object, names?: Iterable<string>): void {
    this.table.removeAll(owner, names);
  }

  dispatch(name: string, ...args: unknown[]): void {
    if (this.table.has(name)) this.table.callListed(name, args);
  }

  clear(): void {
    this.table.clear();
  }

  get size(): number {
    return this.table.size;
  }
}
