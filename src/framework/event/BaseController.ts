import type { Messages, Pushes } from '../../../build/types/messages';
import { theLine } from '../net/line';
import type { BaseModel } from './BaseModel';
import { Singleton } from './Singleton';

type Question = { request: any; reply: any };

/** Asks the server and hears its pushes, for one feature; what it learns goes into its model. */
export class BaseController<M extends BaseModel | undefined = BaseModel | undefined> extends Singleton {
  constructor(protected readonly model: M) {
    super();
  }

  getModel(): M {
    return this.model;
  }

  resetModel(): void {
    this.model?.reset();
  }

  /**
   * Asks the server. A failure is told to the player, and `reply` is not called; a caller who must know of it, or that no
   * answer will come, gives `refused`, and then tells the player himself. What changes something is not asked again while the
   * same question waits for its answer: a second tap pays nothing.
   */
  send<K extends keyof Messages, Q extends Question = Messages[K]>(
    id: K,
    body?: Q['request'],
    reply?: (body: Q['reply']) => void,
    refused?: (code: number) => void,
  ): void {
    theLine().send(id, body, reply, refused);
  }

  /** Hears a push of the server. Each number has one listener. */
  listen<K extends keyof Pushes, B = Pushes[K]>(id: K, handler: (body: B) => void, owner: object = this): void {
    theLine().listen(id, handler, owner);
  }

  listenOnce<K extends keyof Pushes, B = Pushes[K]>(id: K, handler: (body: B) => void, owner: object = this): void {
    const once = (body: B) => {
      theLine().unlisten(id);
      handler.call(owner, body);
    };
    theLine().listen(id, once, owner);
  }

  /** The next `ins` makes a new controller with a new model. */
  destroy(): void {
    drop(this);
    if (!this.model) return;
    this.model.clear();
    drop(this.model);
  }
}

const drop = (one: Singleton) => (one.constructor as typeof Singleton).drop();
