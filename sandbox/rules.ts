import type { ServerMessages } from '../build/types/messages';
import type { TaskInfo } from '../build/types/tables';
import type { Mode } from './battle/modes';
import { found } from './found';
import { Lender } from './hero/lends';
import { Lifter } from './hero/lifts';
import type { Player } from './Player';
import { Slice } from './slice';
import type { Visit } from './Visit';
import type { World } from './World';

type Answer<R> = [R] extends [never] ? void : R;

/** Answers by the number of the question. */
export type Answers<Who> = {
  [K in keyof ServerMessages]?: (who: Who, body: ServerMessages[K]['request']) => Answer<ServerMessages[K]['reply']>;
};

/** What a feature does by itself. */
export interface Times {
  /** The player has just come in: the place for what he must be told at first. */
  enters?(player: Player): void;
  everyMinute?(player: Player): void;
  /** He has come further: a level, a chapter, a rank, the star rank of a hero, or a line-up that he has set. */
  grows?(player: Player): void;
  /** He has paid so much real money, and has the goods. */
  paid?(player: Player, yuan: number): void;
  /** He has more of a money, by its key among his numbers. */
  gains?(player: Player, money: string): void;
  /** He has spent so much of one. */
  spends?(player: Player, money: string, amount: number): void;
  /** He has done something that tasks and events count. */
  does?(player: Player, deed: NonNullable<TaskInfo['Deed']>): void;
  /** He has taken rewards of tasks of that type. */
  claimed?(player: Player, type: number): void;
  /** Somebody is about to come into his guild or to leave it. What this answers is done when that has happened. */
  regroups?(player: Player): (() => void) | undefined;
}

/** What a purchase brings. `tag` is what the client said of it; it may only choose among the goods of this very row. */
export interface Sale {
  /** Refuses who may not have it now: its limit is used up, a step before it is missing. Asked before money is taken; what costs nothing needs it. */
  check?(player: Player, tag: string): void;
  /** The goods, for money that was paid: it refuses nothing any more. */
  deliver(player: Player, tag: string): void;
}

/** By the row in `PayData`; 10 diamonds for each yuan where nobody says it. */
type Goods = Record<number, Sale>;

/** What a player gets that is no stack of his bag and no money, by its tag in a reward. */
type Gifts = Record<string, (player: Player, no: number, count: number) => void>;

/** Where the player stands in a task, and the moment that it counts down to. */
interface Progress {
  count: number;
  end: number;
}

/** How far the player is in a task, by the type of the task; where nobody says it, the deed counts that its row names. */
type Counts = Record<number, (player: Player, row: TaskInfo, id: number) => number | Progress>;

/** What the server does in a battle, by its fight type. */
type Modes = Record<number, Mode>;

/** An event between players: whether it runs, and when it ends, or begins next. */
export interface Preview {
  readonly isOpen: boolean;
  readonly until: number;
}

/** By the number of the event; nothing for a player whom it does not concern. */
type Previews = Record<number, (player: Player) => Preview | undefined>;

type Page = (query: Record<string, string>, world: World, host: string) => unknown;

class Part {
  constructor(
    readonly of: 'inside' | 'door' | 'web' | 'goods' | 'gifts' | 'counts' | 'previews' | 'modes',
    readonly content: object,
  ) {}
}

/** What the server does for a player who is in. */
export const handlers = (answers: Answers<Player> & Times) => new Part('inside', answers);

/** What it answers to those who are not in yet. */
export const greetings = (answers: Answers<Visit>) => new Part('door', answers);

/** What the web service answers, by path: a text as it stands, anything else as JSON. */
export const pages = (byPath: Record<string, Page>) => new Part('web', byPath);

/** What the player gets for his money, and when he may buy it; only the first where he always may. */
export const sells = (goods: Record<number, Sale | Sale['deliver']>) =>
  new Part('goods', Object.fromEntries(Object.entries(goods).map(([id, sale]) => [id, typeof sale === 'function' ? { deliver: sale } : sale])));

/** What a reward brings that this feature keeps. */
export const gives = (gifts: Gifts) => new Part('gifts', gifts);

/** How far the player is in the tasks of this feature. */
export const counts = (byType: Counts) => new Part('counts', byType);

/** How it stands with the events that hub, city and invitations announce. */
export const previews = (byType: Previews) => new Part('previews', byType);

/** Declared with `fights` of the battles, which answers their questions too. */
export const modes = (byType: Modes) => new Part('modes', byType);

/** Everything that lies in the folders beside this file. */
export class Rules {
  readonly slices: Slice[] = [];
  readonly times: Times[] = [];
  readonly inside: Record<number, (player: Player, body: any) => any> = {};
  readonly door: Record<number, (visit: Visit, body: any) => any> = {};
  readonly web: Record<string, Page> = {};
  readonly goods: Goods = {};
  readonly gifts: Gifts = {};
  readonly counts: Counts = {};
  readonly previews: Previews = {};
  readonly modes: Modes = {};
  readonly lifters: Lifter[] = [];
  readonly lenders: Lender[] = [];

  static async load(): Promise<Rules> {
    const rules = new Rules();
    for (const part of (await found(/^(?!art\/).+\//)).flatMap((file) => Object.values(file).flat())) {
      if (part instanceof Slice) rules.slices.push(part);
      else if (part instanceof Lifter) rules.lifters.push(part);
      else if (part instanceof Lender) rules.lenders.push(part);
      else if (part instanceof Part) rules.add(part);
    }
    return rules;
  }

  private add({ of, content }: Part) {
    for (const key of Object.keys(content)) {
      if (Object.hasOwn(this[of], key)) throw new Error(`${key} has two handlers in the sandbox`);
    }
    const { enters, everyMinute, grows, paid, gains, spends, does, claimed, regroups, ...answers } = content as Times;
    Object.assign(this[of], answers);
    const times = { enters, everyMinute, grows, paid, gains, spends, does, claimed, regroups };
    if (Object.values(times).some(Boolean)) this.times.push(times);
  }
}
