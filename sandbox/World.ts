import { Kept } from './Kept';
import { Player } from './Player';
import { Protocol } from './protocol';
import type { Rules } from './rules';
import type { Shared, State } from './slice';
import type { Store } from './Store';
import { type Line, Visit } from './Visit';

export interface Clock {
  /** Milliseconds since 1970. */
  now(): number;
  after(ms: number, call: () => void): void;
  /** Answers what ends it. */
  everyMinute(call: () => void): () => void;
}

interface Options {
  clock: Clock;
  store: Store;
  rules: Rules;
  /** Do new players have a guide? */
  teaches?: boolean;
}

/** Everything behind the line: the accounts, and what the server does for them. */
export class World {
  protocol = Protocol.current();
  readonly rules: Rules;
  readonly clock: Clock;
  readonly teaches: boolean;
  /** The port of the game server, for those who are sent there. */
  port = 0;
  /** Sees what the clients send. */
  onMessage: ((id: number, body: any) => void) | null = null;
  /** Hears what goes wrong: in a handler, or while nobody waits for an answer. */
  onTrouble: (error: unknown) => void = console.error;
  private readonly store: Store;
  private readonly shared: Kept<Shared>;
  private readonly players = new Map<string, Player>();
  private readonly visits = new Set<Visit>();
  private readonly endMinutes: () => void;
  private isOver = false;
  /** What players are told of the change that is being made. */
  private news: (() => void)[] | null = null;

  constructor({ clock, store, rules, teaches = false }: Options) {
    // Another world may have gone on with the accounts.
    this.clock = { ...clock, after: (ms, call) => clock.after(ms, () => this.isOver || this.attempt(call)) };
    this.store = store;
    this.rules = rules;
    this.teaches = teaches;
    this.shared = new Kept(store, 'world', rules.slices.filter((slice) => slice.of === 'world'));
    this.endMinutes = clock.everyMinute(() => this.pass());
  }

  /** What all players share. */
  get state(): Shared {
    return this.shared.value;
  }

  /** The clock in seconds, as the messages count. */
  get now(): number {
    return Math.floor(this.clock.now() / 1000) + this.state.clock.ahead;
  }

  /** Turns the clock on, for all who play. */
  turnOn(seconds: number): void {
    this.change(() => (this.state.clock.ahead += seconds));
    this.pass();
  }

  /** The player of an account, as it was left; a new account begins. */
  player(account: string): Player {
    let player = this.players.get(account);
    if (!player) {
      const slices = this.rules.slices.filter((slice) => slice.of === 'player');
      player = new Player(account, this, new Kept<State>(this.store, `account ${account}`, slices, account));
      this.players.set(account, player);
    }
    return player;
  }

  /** Everybody who is in. */
  online(): Player[] {
    return [...this.players.values()].filter((player) => player.visit);
  }

  /** The player of a role, whether he is in or not. */
  role(uid: number): Player | undefined {
    const account = this.state.accounts[uid];
    return account === undefined ? undefined : this.player(account);
  }

  connect(line: Line): Visit {
    this.protocol = Protocol.current();
    const visit = new Visit(this, line);
    this.visits.add(visit);
    return visit;
  }

  leave(visit: Visit): void {
    visit.gone();
    this.visits.delete(visit);
  }

  /** The player is in, through this connection; another one through which he played is told and closed. */
  enter(visit: Visit): void {
    // Before the other one is gone: what fails later would leave him untold.
    this.commit();
    const player = this.player(visit.account);
    const other = player.visit;
    if (other) {
      other.push(504, {});
      other.leave();
    }
    player.visit = visit;
    visit.player = player;
    this.letAll('enters', player);
  }

  /** Keeps what was changed. */
  commit(): void {
    Kept.commit(this.store, [this.shared, ...[...this.players.values()].map((player) => player.kept)]);
  }

  /** Forgets it. */
  rollback(): void {
    this.shared.rollback();
    for (const player of this.players.values()) player.kept.rollback();
  }

  /** Changes something. Players hear of it once it is kept, and not at all if it fails. */
  change<T>(work: () => T): T {
    const { news } = this, told: (() => void)[] = (this.news = []);
    let done;
    try {
      done = work();
      this.commit();
    } finally {
      this.news = news;
    }
    for (const one of told) this.tell(one);
    return done;
  }

  /** Lets a player hear something, when the change is kept that is being made. */
  tell(news: () => void): void {
    if (this.news) this.news.push(news);
    else news();
  }

  close(): void {
    this.isOver = true;
    this.endMinutes();
    for (const visit of this.visits) visit.leave();
    this.visits.clear();
  }

  private pass() {
    this.commit();
    for (const player of this.online()) this.letAll('everyMinute', player);
  }

  /** Each feature does what it does by itself: all in one, which is faster, and one after the other where that fails. */
  private letAll(when: 'enters' | 'everyMinute', player: Player) {
    const works = this.rules.times.flatMap((times) => times[when] ?? []);
    const doNow = (some: typeof works) => player.visit?.together(() => this.change(() => some.forEach((work) => work(player))));
    try {
      doNow(works);
    } catch {
      this.rollback();
      for (const work of works) this.attempt(() => doNow([work]));
    }
  }

  /** What nobody has asked for and fails is reported; it changes nothing, and stops nothing else. */
  private attempt(work: () => void) {
    try {
      work();
    } catch (error) {
      this.rollback();
      this.onTrouble(error);
    }
  }
}
