import type { sent } from '../../../build/types/messages';
import { HOUR } from '../../../src/framework/util/seconds';
import { Calendar } from '../../activity/calendar';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { needGuild } from '../guilds';
import { isGround, MAP, type Placed, placedIn, rowOf, type Spot } from './island';

declare module '../../slice' {
  interface State {
    adventureOfGuild: Adventure;
  }
}

interface Adventure extends Spot {
  /** When its season ends; 0 before the first one. */
  until: number;
  season: number;
  /** Whose island it is; it stays so when the player changes his guild. */
  guild: number;
  /** How strong those are whom he meets. */
  grade: number;
  points: number;
  /** Coins an hour, and those that wait. */
  out: number;
  pile: number;
  /** The hours until then are counted. */
  since: number;
  /** Who is gone, and the traps that have snapped. */
  gone: number[];
  snapped: number[];
  /** What the boss has lost. */
  hurt: number;
  /** By its number: how often he has bought something. */
  bought: Record<number, number>;
  /** Battles whose end he has not seen. */
  fights: string[];
}

const HEROES = 5;
const TRAP = 3;
const SNAPPED = 4;

export const adventureOfGuild = slice('adventureOfGuild', () => ({
  until: 0, season: 0, guild: 0, grade: 1, x: 0, y: 0, points: 0, out: 0, pile: 0, since: 0,
  gone: [], snapped: [], hurt: 0, bought: {}, fights: [],
}));

/** A week on the island, and one at home. */
export const season = new Calendar('adventure', { walk: 7, rest: 7 });

/** When the season ends; 0 where none runs. */
export function endOf({ world }: Pick<Player, 'world'>): number {
  const { name, end } = season.at(world);
  return name === 'walk' ? end : 0;
}

const levelOf = ({ state: { heroes } }: Player) => {
  const grades = heroes.list.map(({ Grade }) => Grade).sort((a, b) => b - a).slice(0, HEROES);
  return Math.max(1, Math.round(grades.reduce((sum, grade) => sum + grade, 0) / HEROES));
};

/** The hours that have gone by bring steps and coins. */
function passHours({ world, state: { adventureOfGuild: own } }: Player) {
  const { HourPoints, MostPoints, MostHours } = tables.ClubriskBaseData;
  const hours = Math.floor((Math.min(world.now, own.until) - own.since) / HOUR);
  if (hours <= 0) return;
  own.since += hours * HOUR;
  own.points = Math.max(own.points, Math.min(MostPoints, own.points + hours * HourPoints));
  own.pile = Math.max(own.pile, Math.min(MostHours * own.out, own.pile + hours * own.out));
}

/** What he has not taken comes by mail when a season is over. */
export function closeOld(player: Player): void {
  const { world, state: { adventureOfGuild: own } } = player;
  if (!own.until || (own.until > world.now && own.until === endOf(player))) return;
  passHours(player);
  const { pile } = own;
  Object.assign(own, { until: 0, pile: 0 });
  if (pile) sendLetter(player, '帮派探险结束', '本次探险已经结束，这是您尚未领取的福币。', [{ tagtype: 'riskpebble', count: pile }]);
}

/** The player's adventure in the season that runs. It begins when he first looks. */
export function adventureOf(player: Player): Adventure {
  const { world, state: { adventureOfGuild: own } } = player, until = endOf(player), guild = needGuild(player);
  if (!until) refuse(4980);
  closeOld(player);
  if (!own.until) {
    const { FirstPoints, FirstOut } = tables.ClubriskBaseData, [x = 0, y = 0] = tables.ClubriskMapRmData[MAP]!.Start;
    Object.assign(own, {
      until, season: season.at(world).round, guild: guild.id, grade: levelOf(player), x, y, points: FirstPoints, out: FirstOut, pile: 0,
      since: world.now, gone: [], snapped: [], hurt: 0, bought: {}, fights: [],
    } satisfies Adventure);
  }
  passHours(player);
  return own;
}

/** Who and what is still there. */
export const standing = ({ season: no, guild, gone }: Adventure): Placed[] => placedIn(no, guild).filter(({ id }) => !gone.includes(id));

export const standsAt = (own: Adventure, { x, y }: Spot): Placed | undefined => standing(own).find((one) => one.x === x && one.y === y);

/** The party stands beside the first one of that type. */
export function standBeside(player: Player, type: number): string | void {
  const own = adventureOf(player), there = standing(own).find((one) => rowOf(one).Type === type);
  if (!there) return `没有 ${type}`;
  const { x, y } = there, beside = [{ x: x + 1, y }, { x, y: y + 1 }, { x: x - 1, y }, { x, y: y - 1 }];
  Object.assign(own, beside.find(isGround));
}

/** The island as the player sees it: no trap that has not snapped. */
export function mapOf(player: Player, bossLife: (grade: number) => number, added = 0): sent.clubrisk.S2c_Map {
  const own = adventureOf(player), { x, y, points, out, pile, since, until, grade, hurt, snapped } = own;
  const isSeen = (one: Placed) => rowOf(one).Type !== TRAP || snapped.includes(one.id);
  return {
    map_id: MAP, pos_x: x, pos_y: y, points, out_pebble: out, pebble: pile, next_time: Math.min(until, since + HOUR), end_time: until,
    boss_hp: Math.ceil(100 * Math.max(0, 1 - hurt / bossLife(grade))), cur_out: added,
    elements: standing(own).filter(isSeen).map((one) => {
      return { id: one.id, no: one.no, pos_x: one.x, pos_y: one.y, state: snapped.includes(one.id) ? [SNAPPED] : [] };
    }),
  };
}
