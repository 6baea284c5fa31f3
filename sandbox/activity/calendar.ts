import { DAY, dayStart } from '../../src/framework/util/seconds';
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

/** The first of all Mondays, in days since 1970. */
const MONDAY = 4;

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
  /** How long each phase is, in seconds, in their order. */
  private readonly lengths: readonly number[];

  /**
   * It begins with that day of the server, or on a Monday. Phases that come several times stand in a list. The developers'
   * command knows it by its name.
   */
  constructor(
    readonly name: string,
    days: Readonly<Record<N, number>> | readonly (readonly [N, number])[],
    private readonly firstDay: number | 'monday' = 1,
  ) {
    const phases = (Array.isArray(days) ? days : Object.entries(days)) as [N, number][];
    this.names = phases.map(([phase]) => phase);
    this.lengths = phases.map(([, length]) => Math.round(length * DAY));
    all.set(name, this as unknown as Calendar);
  }

  /** Does it go by the week, whenever the server was opened? */
  get isWeekly(): boolean {
    return this.firstDay === 'monday';
  }

  /** The phase that runs, or the one so many places after it. */
  at(world: World, after = 0): Phase<N> {
    const { names, lengths } = this, ahead = world.state.calendars[this.name] ?? 0;
    const day = this.firstDay === 'monday' ? MONDAY : dayOf(world) - serverDay(world) + this.firstDay;
    const first = Math.round(dayStart(day)), length = lengths.reduce((sum, one) => sum + one, 0);
    let round = Math.floor((world.now + ahead - first) / length), place = 0;
    let start = first + round * length - ahead;
    while (start + lengths[place]! <= world.now) start += lengths[place++]!;
    for (; after > 0; after--) {
      start += lengths[place]!;
      place = (place + 1) % names.length;
      if (!place) round++;
    }
    for (; after < 0; after++) {
      if (!place) round--;
      place = (place || names.length) - 1;
      start -= lengths[place]!;
    }
    const name = names[place]!;
    return { name, round, start, end: start + lengths[place]! };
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

/** The server was opened so many days earlier. Events go on as they are. */
export function ageServer(world: World, days: number): void {
  const { openedOn, calendars } = world.state;
  openedOn.day = dayOf(world) - serverDay(world) + 1 - days;
  for (const { name, isWeekly } of all.values()) if (!isWeekly) calendars[name] = (calendars[name] ?? 0) - days * DAY;
}

type Moments = Readonly<Record<string, (world: World) => number>>;
const byClock = new Map<string, Moments>();

/** An event at fixed hours, which the client knows too: for the developers the clock itself goes on to the next moment of that name. */
export const followsClock = (event: string, moments: Moments): unknown => byClock.set(event, moments);

/** "phase ranks": where that event stands. "phase ranks wish": that phase begins. "phase ranks end": the one that runs ends in ten seconds. */
export function orderPhase(world: World, event = '', what = ''): string {
  const moment = byClock.get(event)?.[what];
  if (moment) {
    world.turnOn(Math.max(0, moment(world) - world.now));
    return `${event} ${what}`;
  }
  const calendar = all.get(event);
  if (!calendar) return `没有 ${event} ${what}：${[...all.keys(), ...byClock.keys()].join(' ')}`;
  if (what === 'end') {
    calendar.endIn(world, 10);
    world.clock.after(10_000, () => world.turnOn(0));
  } else if (what && !calendar.jump(world, what)) return `没有 ${what}`;
  world.turnOn(0);
  const { name, end } = calendar.at(world);
  return `${event} ${name}，还剩 ${end - world.now} 秒`;
}
