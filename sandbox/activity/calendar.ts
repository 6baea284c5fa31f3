import { dayOf, serverDay } from '../login/calendar';
import { shared } from '../slice';
import type { Preview } from '../rules';
import type { World } from '../World';

declare module '../slice' {
  interface Shared {
    /** By calendar: how many seconds it is ahead of its plan. */
    calendars: Record<string, number>;
  }
}

export const calendars = shared('calendars', () => ({}));

const DAY = 86_400;
/** China's clock. */
const AHEAD = 8 * 3600;

/** A part of an event, in the server's seconds. */
export interface Phase<N extends string = string> {
  readonly name: N;
  /** How often the event has begun anew. */
  readonly round: number;
  readonly start: number;
  readonly end: number;
}

const all = new Map<string, Calendar>();

/** So many minutes of a phase. */
export const minutes = (count: number): number => count / (24 * 60);

/** An event that goes round without end: one phase after another, each so many days long, or `minutes`. */
export class Calendar<N extends string = string> {
  /** The names of its phases, in their order. */
  readonly names: readonly N[];
  /** How long each phase is, in seconds. */
  private readonly lengths: Readonly<Record<N, number>>;

  /** It begins with that day of the server; the developers' command knows it by its name. */
  constructor(
    readonly name: string,
    days: Readonly<Record<N, number>>,
    private readonly firstDay = 1,
  ) {
    this.names = Object.keys(days) as N[];
    this.lengths = Object.fromEntries(this.names.map((name) => [name, Math.round(days[name] * DAY)])) as Record<N, number>;
    all.set(name, this as unknown as Calendar);
  }

  /** The phase that runs, or the one so many places after it. */
  at(world: World, after = 0): Phase<N> {
    const { names, lengths } = this, ahead = world.state.calendars[this.name] ?? 0;
    const first = Math.round((dayOf(world) - serverDay(world) + this.firstDay) * DAY) - AHEAD;
    const length = names.reduce((sum, name) => sum + lengths[name], 0);
    let round = Math.floor((world.now + ahead - first) / length), place = 0;
    let start = first + round * length - ahead;
    while (start + lengths[names[place]!] <= world.now) start += lengths[names[place++]!];
    for (; after > 0; after--) {
      start += lengths[names[place]!];
      place = (place + 1) % names.length;
      if (!place) round++;
    }
    for (; after < 0; after++) {
      if (!place) round--;
      place = (place || names.length) - 1;
      start -= lengths[names[place]!];
    }
    const name = names[place]!;
    return { name, round, start, end: start + lengths[name] };
  }

  /** As it is announced: those phases are the event, the others lie between. */
  preview(world: World, ...phases: N[]): Preview {
    const isOpen = phases.includes(this.at(world).name);
    let after = 1;
    while (after < this.names.length && phases.includes(this.at(world, after).name) === isOpen) after++;
    return { isOpen, until: this.at(world, after).start };
  }

  /** The next phase of that name begins now. */
  jump(world: World, name: string): boolean {
    const to = this.names.findIndex((_, i) => this.at(world, i + 1).name === name);
    if (to >= 0) this.turnOn(world, this.at(world, to + 1).start - world.now);
    return to >= 0;
  }

  /** The phase that runs ends in so many seconds. */
  endIn(world: World, seconds: number): void {
    this.turnOn(world, this.at(world).end - world.now - seconds);
  }

  private turnOn({ state: { calendars } }: World, seconds: number) {
    calendars[this.name] = (calendars[this.name] ?? 0) + seconds;
  }
}

/** "phase ranks": where that event stands. "phase ranks wish": that phase begins. "phase ranks end": the one that runs ends in ten seconds. */
export function orderPhase(world: World, event = '', what = ''): string {
  const calendar = all.get(event);
  if (!calendar) return `没有 ${event}：${[...all.keys()].join(' ')}`;
  if (what === 'end') {
    calendar.endIn(world, 10);
    world.clock.after(10_000, () => world.turnOn(0));
  } else if (what && !calendar.jump(world, what)) return `没有 ${what}`;
  world.turnOn(0);
  const { name, end } = calendar.at(world);
  return `${event} ${name}，还剩 ${end - world.now} 秒`;
}
