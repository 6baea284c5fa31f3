import { frames, http, time, trouble, type Wire, wires } from '../src/engine';
import { type Given, give } from './give';
import type { Player } from './Player';
import { Rules } from './rules';
import type { State } from './slice';
import { Store } from './Store';
import type { Visit } from './Visit';
import { askWeb } from './web';
import { type Clock, World } from './World';

const OPEN = 1;
const CLOSED = 3;

export interface SandboxOptions {
  /** The account that the test plays; its name chooses what it begins with, as in "rich". */
  account?: string;
  /** What it begins with instead. */
  state?: Given;
  /** A folder keeps the accounts; without one they end with the test. */
  saves?: string | false;
}

/** The world in the process of a test, on the test's clock and without ports. */
export class Sandbox {
  /** Down: nothing can connect. Silent: everything is lost on the way, and nobody is told. */
  lineIs: 'up' | 'silent' | 'down' = 'up';
  /** What the client sent, oldest first. */
  readonly sent: { id: number; body: any }[] = [];
  world!: World;
  private readonly wires = new Set<TestWire>();

  constructor(
    readonly account: string,
    private readonly store: Store,
    private readonly rules: Rules,
  ) {
    this.start();
  }

  get player(): Player {
    return this.world.player(this.account);
  }

  get state(): State {
    return this.player.state;
  }

  /** The bodies of what the client sent under that number. */
  asked(id: number): any[] {
    return this.sent.filter((message) => message.id === id).map((message) => message.body);
  }

  /** Ends every connection, as a network does that goes away. */
  cut(): void {
    this.lineIs = 'down';
    for (const wire of this.wires) wire.end();
  }

  /** The server dies and comes back; only what it saved is left. */
  restart(): void {
    this.cut();
    this.world.close();
    this.start();
  }

  private start() {
    this.world = new World({ clock, store: this.store, rules: this.rules });
    // Any will do, but who has none is not there.
    this.world.port = 1;
    this.world.onMessage = (id, body) => this.sent.push({ id, body });
    this.world.onTrouble = (error) => trouble.report(error);
    this.lineIs = 'up';
  }

  connect(url: string): Wire {
    const wire = new TestWire(this, new URL(url).hostname);
    this.wires.add(wire);
    return wire;
  }

  drop(wire: TestWire): void {
    this.wires.delete(wire);
  }
}

const clock: Clock = {
  now: () => time.now(),
  after: (ms, call) => void frames.after(ms, call),
  everyMinute(call) {
    let timer = 0;
    const wait = () => {
      timer = frames.after(60000, () => {
        wait();
        call();
      });
    };
    wait();
    return () => frames.cancel(timer);
  },
};

/** A connection whose other end is in the same process. Each way takes a frame. */
class TestWire implements Wire {
  binaryType = '';
  readyState = 0;
  onopen: Wire['onopen'] = null;
  onmessage: Wire['onmessage'] = null;
  onerror: Wire['onerror'] = null;
  onclose: Wire['onclose'] = null;
  private visit: Visit | null = null;

  constructor(
    private readonly sandbox: Sandbox,
    host: string,
  ) {
    frames.nextFrame(() => {
      if (this.readyState === CLOSED || sandbox.lineIs === 'silent') return;
      if (sandbox.lineIs === 'down') {
        this.onerror?.();
        this.end();
        return;
      }
      this.readyState = OPEN;
      this.visit = sandbox.world.connect({
        host,
        send: (frame) => this.arrive(frame),
        close: () => frames.nextFrame(() => this.end()),
      });
      this.onopen?.();
    });
  }

  send(bytes: Uint8Array): void {
    if (this.sandbox.lineIs !== 'up') return;
    const frame = bytes.slice();
    frames.nextFrame(() => this.sandbox.lineIs === 'up' && this.visit?.receive(frame));
  }

  close(): void {
    this.onclose = null;
    this.end();
  }

  end(): void {
    if (this.readyState === CLOSED) return;
    this.readyState = CLOSED;
    this.sandbox.drop(this);
    if (this.visit) this.sandbox.world.leave(this.visit);
    this.visit = null;
    this.onclose?.({ code: 1006, reason: '' });
  }

  private arrive(data: Uint8Array) {
    if (this.sandbox.lineIs !== 'up') return;
    frames.nextFrame(() => this.readyState === OPEN && this.onmessage?.({ data }));
  }
}

let rules: Promise<Rules> | undefined;

/** Puts a server behind the client's sockets and web requests. With a `state` the account has a role already. */
export async function sandbox({ account = 'tester', state, saves = false }: SandboxOptions = {}): Promise<Sandbox> {
  const made = new Sandbox(account, new Store(saves || null), await (rules ??= Rules.load()));
  if (state) give(made.player, state);
  wires.connect = (url) => made.connect(url);
  http.send = async (url, { body }) => {
    const reply = made.lineIs === 'up' ? askWeb(made.world, url, String(body ?? '')) : null;
    return reply ? new Response(reply.body, { headers: { 'Content-Type': reply.type } }) : new Response('', { status: 404 });
  };
  return made;
}
