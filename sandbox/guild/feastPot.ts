import type { sent } from '../../build/types/messages';
import { DAY } from '../../src/framework/util/seconds';
import { isMadeUp, personOf } from '../people/people';
import type { World } from '../World';
import { type Feast, settle, type Time } from './feast';
import { type Guild, ofGuild } from './guilds';

/** The pot of a guild, without what those have put in whom nobody plays. */
export interface Pot extends Time {
  given: Record<number, number>;
  notices: sent.gluttonfeast.Notice[];
  isPaid: boolean;
}

declare module './guilds' {
  interface Parts {
    pots: Record<string, Pot>;
  }
}

const potsOf = ofGuild('pots', () => ({}));

export const MOST_NOTICES = 30;

/** What somebody gives whom nobody plays: a little every few hours. */
function habitOf({ foods }: Pick<Feast, 'foods'>, uid: number) {
  const foodNo = 1 + (uid % 3), count = 1 + (uid % 2), exp = foods[foodNo]!.Exp * count;
  const every = Math.round((DAY * exp) / (110 + (uid % 120)));
  return { foodNo, count, exp, every, first: uid % every };
}

const timesOf = ({ every, first }: ReturnType<typeof habitOf>, { start, end }: Time, now: number) =>
  Math.max(0, Math.floor((Math.min(now, end) - start - first) / every) + 1);

/** What each member has brought. */
export function givenBy(world: World, guild: Guild, feast: Feast, time: Time, uid: number): number {
  const pot = potsOf(guild)[feast.name], habit = habitOf(feast, uid);
  return isMadeUp(uid) ? timesOf(habit, time, world.now) * habit.exp : (pot?.round === time.round && pot.given[uid]) || 0;
}

/** Who has left the guild has left his share in the pot. */
function expOf(world: World, guild: Guild, feast: Feast, time: Time): number {
  const pot = potsOf(guild)[feast.name], given = pot?.round === time.round ? Object.values(pot.given) : [];
  const others = guild.members.filter(({ uid }) => isMadeUp(uid)).map(({ uid }) => givenBy(world, guild, feast, time, uid));
  return [...given, ...others].reduce((sum, one) => sum + one, 0);
}

export function potOf(world: World, guild: Guild, feast: Feast, time: Time = feast.time(world)): sent.gluttonfeast.Pot {
  const exp = expOf(world, guild, feast, time);
  return { exp, level: Number(Object.entries(feast.levels).findLast(([, { Exp }]) => exp >= Exp)![0]) };
}

/** What is kept of the guild's pot. The last one is paid for before a new one comes. */
export function keptOf(world: World, guild: Guild, feast: Feast): Pot {
  const pots = potsOf(guild), time = feast.time(world), { round, start, end } = time, last = pots[feast.name];
  if (last?.round === round) return Object.assign(last, { start, end });
  if (last) settle(world, guild, feast, last);
  return (pots[feast.name] = { round, start, end, given: {}, notices: [], isPaid: false });
}

/** The last that was put in: each of those whom nobody plays is known by his last gift. */
export function noticesOf(world: World, guild: Guild, feast: Feast): sent.gluttonfeast.Notice[] {
  const pot = keptOf(world, guild, feast);
  const others = guild.members.filter(({ uid }) => isMadeUp(uid)).flatMap(({ uid }) => {
    const habit = habitOf(feast, uid), times = timesOf(habit, pot, world.now), { foodNo, count, exp, first, every } = habit;
    return times ? [{ name: personOf(uid).name, foodNo, count, exp, time: pot.start + first + (times - 1) * every }] : [];
  });
  return [...pot.notices, ...others].sort((a, b) => b.time - a.time).slice(0, MOST_NOTICES);
}
