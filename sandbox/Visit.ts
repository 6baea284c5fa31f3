import { errorText } from './data';
import type { Player } from './Player';
import { Refusal } from './Refusal';
import type { World } from './World';

const BUSY = 2;
const NOT_OPEN = 3;
/** Words for the player, and how they are shown. */
const SAID = 2;
const NOTICE = 2;

/** The way back to a client. */
export interface Line {
  /** The server's name as the client called it. */
  host: string;
  send(frame: Uint8Array): void;
  close(): void;
}

/** One connection of a client: first at the door, then with a player. */
export class Visit {
  /** Known at the door. */
  account = '';
  /** Known inside. */
  player: Player | null = null;
  /** By the number of a question: its next answer is no, or comes so many milliseconds late. */
  readonly troubles = new Map<number, 'no' | number>();
  private sequence = -1;
  /**
   * What is told while a question is handled, and not at all if the answer is no. Inside it goes out before the answer:
   * who hears that one finds everything changed. At the door the answer comes first, since it lets the client in.
   */
  private outbox: Uint8Array[] | null = null;

  constructor(
    readonly world: World,
    readonly line: Line,
  ) {}

  receive(frame: Uint8Array): void {
    let message;
    try {
      message = this.world.protocol.read(frame);
      if (message.sequence <= this.sequence) throw new Error(`message ${message.id} came twice`);
    } catch (error) {
      // Who sends it is out of step: the client comes back and asks anew.
      this.world.onTrouble(new Error('The sandbox ends a connection', { cause: error }));
      return this.leave();
    }
    this.sequence = message.sequence;
    this.world.onMessage?.(message.id, message.body);
    this.answer(message.id, message.body);
  }

  push(id: number, body: object): void {
    const frame = this.world.protocol.write(id, null, body);
    if (this.outbox) this.outbox.push(frame);
    else this.world.tell(() => this.line.send(frame));
  }

  /** What is told while it works goes out when it is done, and not at all if it fails. */
  together(work: () => void): void {
    const { outbox } = this;
    const told = (this.outbox = [] as Uint8Array[]);
    try {
      work();
    } finally {
      this.outbox = outbox;
    }
    if (outbox) outbox.push(...told);
    else this.world.tell(() => this.send(told));
  }

  /** Ends the connection from this side. */
  leave(): void {
    this.gone();
    this.world.tell(() => this.line.close());
  }

  /** The client has hung up. */
  gone(): void {
    if (this.player?.visit === this) this.player.visit = null;
    this.player = null;
  }

  private answer(id: number, body: unknown) {
    const { world } = this;
    const isAsked = !!world.protocol.map[id]!.response;
    const isInside = !!this.player;
    const outbox = (this.outbox = [] as Uint8Array[]);
    const trouble = this.troubles.get(id);
    this.troubles.delete(id);
    let reply: Uint8Array;
    try {
      if (trouble === 'no') throw new Refusal(BUSY);
      reply = world.change(() => this.handle(id, body));
    } catch (error) {
      world.rollback();
      outbox.length = 0;
      if (!isInside) this.gone();
      if (!(error instanceof Refusal)) this.world.onTrouble(error);
      const code = error instanceof Refusal ? error.code : BUSY;
      reply = world.protocol.write(id, code, null);
      // Nobody waits for an answer, but the player must hear of it.
      if (!isAsked && isInside && world.rules.inside[id]) this.push(SAID, { type: NOTICE, msg: errorText(code) ?? '' });
    }
    this.outbox = null;
    const answer = isAsked ? [reply] : [];
    // Only the answer is late: what has changed must not be overtaken by what changes next.
    if (isInside) this.send(outbox);
    const rest = isInside ? answer : [...answer, ...outbox];
    if (typeof trouble === 'number') world.clock.after(trouble, () => this.send(rest));
    else this.send(rest);
  }

  private send(frames: readonly Uint8Array[]) {
    for (const frame of frames) this.line.send(frame);
  }

  private handle(id: number, body: any): Uint8Array {
    const { rules, protocol } = this.world;
    const handler = this.player ? rules.inside[id] : rules.door[id];
    if (handler) return protocol.write(id, 0, handler((this.player ?? this) as never, body));
    if (rules.inside[id] || rules.door[id]) throw new Refusal(NOT_OPEN);
    throw new Error(`the sandbox has no handler for ${id}, ${protocol.map[id]!.request}`);
  }
}
