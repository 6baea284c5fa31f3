import { dayAt, dayStart, HOUR, WEEK } from '../../../src/framework/util/seconds';
import { Func } from '../../../src/gate/Func';
import { drawReward } from '../../bag/rewards';
import { tables } from '../../data';
import { dayOf, serverDay } from '../../login/calendar';
import { openFunctions } from '../../main/functions';
import type { Player } from '../../Player';
import { gameWeek, nextWeek, ofToday } from '../../pve/days';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import type { World } from '../../World';

declare module '../../slice' {
  interface State {
    /** The adventure arena of all servers. */
    cadvarena: Adventure;
  }
}

interface Adventure {
  /** The player's place; 0 before he has won one. */
  rank: number;
  /** Who holds a place since the player has changed with him. */
  moved: Record<number, number>;
  /** The places that he can fight for. */
  rivals: number[];
  /** Challenges of that day, and how many he has bought. */
  day: number;
  used: number;
  bought: number;
  skips: boolean;
  /** The season, and the last day whose places were rewarded. */
  season: number;
  paidDay: number;
  /** When somebody has tried his defence last. */
  tried: number;
}

const at = (rank: number) => (): Adventure => ({
  rank, moved: {}, rivals: [], day: 0, used: 0, bought: 0, skips: false, season: 0, paidDay: 0, tried: 0,
});

export const cadvarena = slice('cadvarena', at(0), { rich: at(2000) });

export const ADVENTURE = 7;
const PAID_AT = 21;
/** The season ends on Sunday at ten in the evening, so long before the next one begins. */
const PAUSE = 7 * HOUR;
/** Rewards of days that are made up for after a time away. */
const MOST_DAYS = 7;

export const isThere = (player: Player): boolean =>
  serverDay(player.world) >= tables.CrossAdvArenaBaseData.OpenActServerDay && openFunctions(player).includes(Func.ADVENTURE_ARENA);

export const runs = (world: World): boolean => world.now < nextWeek(world) - PAUSE;

/** How long until the season ends; between two, until the next one begins; on a new server, until its day has come. */
export function timeLeft({ world }: Player): number {
  const days = tables.CrossAdvArenaBaseData.OpenActServerDay - serverDay(world);
  return (days > 0 ? dayStart(dayOf(world) + days) : nextWeek(world) - (runs(world) ? PAUSE : 0)) - world.now;
}

type Places = typeof tables.CrossAdvArenaRewardData;

const prizeOf = (places: Places, rank: number) =>
  Object.entries(places).find(([from, { EndRank }]) => Number(from) <= rank && rank <= EndRank)?.[1].RewardNo;

function pay(player: Player, places: Places, title: string, text: string) {
  const no = prizeOf(places, player.state.cadvarena.rank);
  if (no) sendLetter(player, title, text, drawReward(no));
}

/** The last day of a season whose places are rewarded. */
const lastDayOf = (world: World, season: number) => dayAt(nextWeek(world) + (season - gameWeek(world)) * WEEK - PAUSE - PAID_AT * HOUR);

/** What has ended since the player was looked at last is paid, and what is new begins. His place ends with its season. */
export function turn(player: Player): Adventure {
  const { state: { cadvarena: own }, world } = player, day = dayAt(world.now - PAID_AT * HOUR);
  const season = gameWeek(world) + (runs(world) ? 0 : 1);
  ofToday(own, world, { used: 0, bought: 0 });
  own.paidDay ||= day;
  own.season ||= season;
  own.tried ||= world.now;
  for (let i = Math.min(MOST_DAYS, Math.min(day, lastDayOf(world, own.season)) - own.paidDay); i > 0; i--) {
    pay(player, tables.CrossAdvArenaRewardData, '跨服冒险竞技场每日奖励', `结算时你排在第${own.rank}名，这是你的每日奖励。`);
  }
  own.paidDay = day;
  if (own.season === season) return own;
  pay(player, tables.CrossAdvArenaSeasonData, '跨服冒险竞技场赛季奖励', `本赛季你最终排在第${own.rank}名，这是你的赛季奖励。`);
  return Object.assign(own, { season, rank: 0, moved: {}, rivals: [] });
}

export const leftOf = ({ used, bought }: Adventure): number => tables.CrossAdvArenaBaseData.FreeCount + bought - used;

/** Those who hold his place, and who fights for others. */
export const defenceOf = ({ state: { lineups, lineup } }: Player) => lineups[`${ADVENTURE}_2`] ?? lineup;
export const attackOf = ({ state: { lineups, lineup } }: Player) => lineups[`${ADVENTURE}_1`] ?? lineup;
