import type { sent } from '../../../build/types/messages';
import { type Lineup, powerOfAll } from '../../battle/Lineup';
import { tables } from '../../data';
import { strengthOf } from '../../hero/heroes';
import type { Person } from '../../people/Person';
import { personOf, some } from '../../people/people';
import { toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { BOXES, daysPassed, turn } from './season';

export const KING = 6;
/** Below the king's room, the lowest first. */
export const ROOMS = [1, 2, 3, 4, 5] as const;
const OFFICER = 0;
const IN_TEAM = 5;
const ON_FLOOR = 10;
/** The room with floors. */
const TALL = 1;

interface Room {
  readonly seats: number;
  /** Between these levels are those who sit there. */
  readonly from: number;
  readonly to: number;
  /** How strong a team of theirs is, in percent of one of the player's: that of the officer on the first day, and those of the seats. */
  readonly officer?: number;
  readonly last: number;
  readonly first: number;
}

const rooms: Readonly<Record<number, Room>> = {
  1: { seats: 30, from: 24, to: 44, officer: 62, last: 50, first: 65 },
  2: { seats: 12, from: 42, to: 58, officer: 75, last: 60, first: 75 },
  3: { seats: 10, from: 56, to: 72, officer: 96, last: 70, first: 84 },
  4: { seats: 8, from: 70, to: 88, officer: 104, last: 76, first: 90 },
  5: { seats: 6, from: 86, to: 112, officer: 112, last: 82, first: 98 },
  [KING]: { seats: 1, from: 135, to: 150, last: 105, first: 105 },
};
/** Whom everybody challenges grows tired: each day takes so much from the officers. */
const TIRED = 8;
/** The boxes are guarded alike. */
const GUARD = 78;
const BOX_LEVEL = 100;
/** So many teams take turns before the boxes. */
const GUARDS = 3;
const POOL = 900;
const SEED = 1306;

export const keyOf = (rid: number, seat: number) => `${rid}_${seat}`;
const isDummy = (rid: number, seat: number) => rid <= 2 && (rid === TALL ? seat % ON_FLOOR === 0 : seat === rooms[rid]!.seats);

/** Who sits where as a season begins, and who guards the rooms. */
interface Cast {
  readonly week: number;
  readonly seats: Record<string, number>;
  readonly officers: Record<number, Person>;
}

let cast: Cast | undefined;

function castOf(week: number): Cast {
  if (cast?.week === week) return cast;
  const pool = some(POOL, SEED + week).sort((a, b) => b.grade - a.grade), seats: Cast['seats'] = {}, officers: Cast['officers'] = {};
  for (const [id, { seats: count, from, to }] of Object.entries(rooms)) {
    const rid = Number(id), there = pool.filter(({ grade }) => from <= grade && grade < to), last = there.length - 1;
    officers[rid] = there[Math.floor(last / 2)]!;
    const others = there.filter((one) => one !== officers[rid]);
    for (let seat = 1; seat <= count; seat++) {
      const at = Math.floor(((seat - 1) * others.length) / count);
      seats[keyOf(rid, seat)] = isDummy(rid, seat) ? 0 : (others[at]?.uid ?? 0);
    }
  }
  officers[BOXES] = pool.find(({ grade }) => grade <= BOX_LEVEL)!;
  return (cast = { week, seats, officers });
}

/** Who sits on a seat: somebody, 0 for a wooden dummy; nothing where there is no such seat. */
export function sitterOf(player: Player, rid: number, seat: number): number | undefined {
  const own = turn(player), key = keyOf(rid, seat);
  return own.moved[key] ?? castOf(own.week).seats[key];
}

export const isOwn = (player: Player, rid: number, seat: number): boolean => {
  const { own } = turn(player);
  return own?.rid === rid && own.seat === seat;
};

/** A seat is defended by two teams, higher up by three; an officer, a guard and a dummy stand alone. */
export const teamsAt = (rid: number): number => (rid <= 3 ? 2 : 3);

const SLIGHT: Lineup = { fighters: [{ no: 5001, pos: 1, grade: 10, rare: 1 }, { no: 5002, pos: 4, grade: 10, rare: 1 }] };

/** What a team of the player is worth if he sends so many, as the day began: he meets others who have come as far. */
function worthOf(player: Player, teams: number): number {
  const { met } = turn(player);
  if (met[teams]) return met[teams];
  const scores = player.state.heroes.list.map((hero) => strengthOf(player, hero).score).sort((a, b) => b - a).slice(0, IN_TEAM * teams);
  return (met[teams] = Math.round(scores.reduce((sum, score) => sum + score, 0) / teams));
}

/** The same heroes with gear that makes them so strong together. */
export function wearing(team: Lineup, power: number): Lineup {
  const rate = Math.round(10000 * (power / Math.max(1, powerOfAll(team)) - 1)), rates = { MaxHp: rate, Ack: rate, Def: rate };
  return { ...team, fighters: team.fighters.map((one) => ({ ...one, rates })) };
}

/** Each team so strong as that percentage of the player's. */
const armed = (player: Player, teams: readonly Lineup[], percent: number): Lineup[] =>
  teams.map((team) => wearing(team, (worthOf(player, teams.length) * percent) / 100));

/** The first seat is the hardest one. */
function percentOf(player: Player, rid: number, seat: number): number {
  const { officer = 0, last, first, seats } = rooms[rid] ?? { last: GUARD, first: GUARD, seats: 0 };
  return seat === OFFICER ? officer - TIRED * daysPassed(player) : first - ((first - last) * (seat - 1)) / Math.max(1, seats - 1);
}

interface Defender {
  readonly name: string;
  readonly teams: readonly Lineup[];
  /** Nobody where it is nobody who plays. */
  readonly person?: Person;
}

/** Whom a challenger meets there. */
export function defenderOf(player: Player, rid: number, seat: number): Defender | undefined {
  const { officers } = castOf(turn(player).week), { Officer = '', BoxNos = [] } = tables.KingsFightRoom[rid] ?? {};
  const percent = percentOf(player, rid, seat);
  if (rid === BOXES) {
    const guards = officers[rid]!.teams(GUARDS)[seat % GUARDS]!;
    return BoxNos[seat - 1] ? { name: Officer, teams: armed(player, [guards], percent) } : undefined;
  }
  if (seat === OFFICER) return Officer ? { name: Officer, teams: armed(player, officers[rid]!.teams(1), percent) } : undefined;
  const sitter = sitterOf(player, rid, seat);
  if (sitter === undefined) return undefined;
  if (!sitter) return { name: '木人桩', teams: [SLIGHT] };
  const person = personOf(sitter);
  return { name: person.name, teams: armed(player, person.teams(teamsAt(rid)), percent), person };
}

const sum = (teams: readonly Lineup[]) => teams.reduce((power, team) => power + powerOfAll(team), 0);

/** A seat as the client is told of it. */
export function seatTold(player: Player, rid: number, seat: number): sent.kingsfightbase.Player {
  const { boxes } = turn(player);
  if (isOwn(player, rid, seat)) return { ...toldOfOwn(player), rid, seat };
  const { name, teams, person } = defenderOf(player, rid, seat)!, score = sum(teams);
  const officer = castOf(turn(player).week).officers[rid];
  if (rid === BOXES) return { rid, seat, name, score, ...(boxes[seat] && { defeat: boxes[seat] }) };
  if (!person) return { rid, seat, name, score, ...(!seat && officer && { photo: `${officer.photo}`, grade: officer.grade }) };
  const { uid, photo, grade, headFrame: headframe } = person;
  return { uid, rid, seat, name, score, photo: `${photo}`, grade, headframe };
}

const floors = (rid: number) => (rid === TALL ? Math.ceil(rooms[rid]!.seats / ON_FLOOR) : 1);

/** Who looks at the rooms, and the floor that he has seen last. */
export const lookers = new WeakMap<Player, number>();

export function roomTold(player: Player, rid: number, wanted?: number): sent.kingsfight.Room {
  const { own } = turn(player), { seats = 0 } = rooms[rid] ?? {}, maxFloor = floors(rid);
  if (rid === BOXES) return { rid, players: tables.KingsFightRoom[rid]!.BoxNos!.map((_, i) => seatTold(player, rid, i + 1)) };
  const officer = rid === KING ? [] : [seatTold(player, rid, OFFICER)];
  const at = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => seatTold(player, rid, from + i));
  if (maxFloor === 1) return { rid, players: [...officer, ...at(1, seats)] };
  const usual = own?.rid === rid ? Math.ceil(own.seat / ON_FLOOR) : maxFloor;
  const floor = Math.min(maxFloor, Math.max(1, wanted || lookers.get(player) || usual));
  lookers.set(player, floor);
  return { rid, floor, maxFloor, players: [...officer, ...at(ON_FLOOR * (floor - 1) + 1, ON_FLOOR * floor)] };
}

export function floorsTold(player: Player, rid: number): sent.kingsfight.S2c_room_floors {
  const isTaken = (seat: number) => isOwn(player, rid, seat) || !!sitterOf(player, rid, seat);
  return {
    rid,
    floors: Array.from({ length: floors(rid) }, (_, i) => {
      const seats = Array.from({ length: ON_FLOOR }, (_, at) => ON_FLOOR * i + at + 1);
      return { floor: i + 1, seats: ON_FLOOR, players: seats.filter(isTaken).length };
    }),
  };
}

export const seatsOf = (rid: number): number => rooms[rid]?.seats ?? 0;
