import type { sent } from '../../../build/types/messages';
import { DAY } from '../../../src/framework/util/seconds';
import { amountOf } from '../../bag/bag';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { privilegeEnd } from '../../shop/privileges';
import { slice } from '../../slice';
import type { World } from '../../World';
import { nextDay, ofToday, weekday } from '../days';

/** The best win in a level. */
interface Best {
  /** A row of `FateTempleRating`; 1 is the best. */
  rating: number;
  seconds: number;
  /** When it was won so well for the first time. */
  at: number;
}

declare module '../../slice' {
  interface State {
    fatetemple: {
      /** Won, and not opened yet. */
      boxes: sent.battle.TempleBox[];
      lastId: number;
      /** By temple and level in one: 10117. */
      best: Record<number, Best>;
      /** The rewards taken for first passes, the player's own and the server's. */
      own: number[];
      first: number[];
      /** Of that day: the free challenges that are used up, and the temples whose box is open. */
      day: number;
      used: number;
      opened: number[];
    };
  }
}

const none = { boxes: [], lastId: 0, best: {}, own: [], first: [], day: 0, used: 0, opened: [] };
const WEEK = 7;

export const TEMPLES = Object.keys(tables.FateTempleListCnf).map(Number);
export const LEVELS = Object.keys(tables.FateTempleBattleCnf[TEMPLES[0]!]!).map(Number);
export const PERFECT = 1;

export const keyOf = (temple: number, level: number): number => 100 * temple + level;

const SINCE = Date.UTC(2024, 3, 1) / 1000;

/** The first levels are won, the last of them not so well. */
function won(levels: number) {
  const bestAt = (level: number): Best =>
    level < levels ? { rating: PERFECT, seconds: 9 + (level % 5), at: SINCE } : { rating: 2, seconds: 21, at: SINCE };
  const best = TEMPLES.flatMap((temple) => LEVELS.slice(0, levels).map((level) => [keyOf(temple, level), bestAt(level)]));
  return { ...none, best: Object.fromEntries(best) as Record<number, Best> };
}

export const fatetemple = slice('fatetemple', () => none, { rich: () => won(4), gods: () => won(13) });

/** What is kept, on the present day. */
export const today = ({ state: { fatetemple: own }, world }: Player) => ofToday(own, world, { used: 0, opened: [] });

// The temples

const rowOf = (temple: number) => tables.FateTempleListCnf[temple] ?? refuse(2101);
export const levelOf = (temple: number, level: number) => tables.FateTempleBattleCnf[temple]?.[level] ?? refuse(9005);

const isOpenOn = (temple: number, day: number) => !rowOf(temple).Closed.includes(((day - 1) % WEEK) + 1);
export const isOpen = (world: World, temple: number): boolean => isOpenOn(temple, weekday(world));

/** The seconds until it closes. */
export function openFor(world: World, temple: number): number {
  const first = weekday(world), days = Array.from({ length: WEEK }, (_, i) => i).find((i) => !isOpenOn(temple, first + i));
  return days ? nextDay(world) + (days - 1) * DAY - world.now : 0;
}

/** The row of `FateTempleRating` of a win in so many seconds. */
export function ratingOf(seconds: number): number {
  const rows = Object.keys(tables.FateTempleRating).map(Number);
  return rows.find((row) => tables.FateTempleRating[row]!.Seconds >= seconds) ?? rows.at(-1)!;
}

export const bestIn = ({ state }: Player, temple: number, level: number): Best | undefined => state.fatetemple.best[keyOf(temple, level)];

/** The highest level that was passed. */
export const layerIn = (player: Player, temple: number): number => LEVELS.findLast((level) => bestIn(player, temple, level)) ?? 0;

/** Was the level before won well enough? */
export function isUnlocked(player: Player, temple: number, level: number): boolean {
  const { PrevRating } = levelOf(temple, level), best = bestIn(player, temple, level - 1);
  const least = Object.keys(tables.FateTempleRating).map(Number).find((row) => tables.FateTempleRating[row]!.Rating === PrevRating);
  return !least || (best?.rating ?? Infinity) <= least;
}

// Challenges

export function chances(player: Player) {
  const { FreeCnt, PrivCnt, PrivShop } = tables.FateTempleCnf, { used } = today(player);
  const hasMore = privilegeEnd(player, PrivShop) > player.world.now;
  return { battleTimes: Math.max(0, FreeCnt - used), privTimes: hasMore ? Math.max(0, Math.min(PrivCnt, FreeCnt + PrivCnt - used)) : 0 };
}

export function isFree(player: Player): boolean {
  const { battleTimes, privTimes } = chances(player);
  return battleTimes + privTimes > 0;
}

export const canFight = (player: Player): boolean => isFree(player) || amountOf(player, tables.FateTempleCnf.FItemNo) > 0;

export function useChance(player: Player): void {
  if (isFree(player)) today(player).used++;
  else spend(player, [{ tagtype: 'item', no: tables.FateTempleCnf.FItemNo, count: 1 }]);
}
