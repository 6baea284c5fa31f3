import type { ServerPushes } from '../build/types/messages';
import type { Kept } from './Kept';
import type { State } from './slice';
import type { Visit } from './Visit';
import type { World } from './World';

/** An account, as the handlers know it. */
export class Player {
  /** The connection through which it plays; null while it is away. */
  visit: Visit | null = null;

  constructor(
    readonly account: string,
    readonly world: World,
    readonly kept: Kept<State>,
  ) {}

  get state(): State {
    return this.kept.value;
  }

  /** Tells the client something unasked; nothing happens while the player is away. */
  push<K extends keyof ServerPushes, B = ServerPushes[K]>(id: K, body: B): void {
    this.visit?.push(id, body as object);
  }
}
