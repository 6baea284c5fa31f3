import type { sent } from '../../../build/types/messages';
import { DAY, dayAt, HOUR } from '../../../src/framework/util/seconds';
import { drawReward } from '../../bag/rewards';
import { tables } from '../../data';
import { serverDay } from '../../login/calendar';
import type { Player } from '../../Player';
import { gameWeek, ofToday } from '../../pve/days';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import type { World } from '../../World';
import { rankOf, START } from './ladder';

declare module '../../slice' {
  interface State {
    arena: Arena;
  }
}

interface Arena {
  /** The week that points and challenges belong to: a season lasts as long. */
  week: number;
  points: number;
  /** The challenges of the season, and the boxes that were taken for them. */
  count: number;
  taken: number[];
  /** Challenges for nothing that were used on that day. */
  day: number;
  used: number;
  wins: number;
  skips: boolean;
  /** Whom the player can challenge. */
  rivals: { uid: number; points: number }[];
  records: sent.arena.ArenaRecord[];
  /** The last day whose places were rewarded, and the last hour in which somebody tried his defence. */
  paidDay: number;
  tried: number;
  /** The last result, until his client has heard of it. */
  unseen?: sent.arena.S2c_skip_finish | undefined;
  /** Battles of his first days are still to be fought, so that there is something to see. */
  hasPast?: boolean;
}

const begins = (): Arena => ({
  week: 0, points: START, count: 0, taken: [], day: 0, used: 0, wins: 0, skips: false, rivals: [], records: [], paidDay: 0, tried: 0,
});

export const arena = slice('arena', begins, {
  /** His fifth challenge opens a box. */
  rich: () => ({ ...begins(), points: 1480, count: 4, wins: 23, hasPast: true }),
});

/** Challenges of a day that cost nothing. */
export const FREE = 5;
/** Rewards of days that are made up for after a time away. */
const MOST_DAYS = 7;

/** The first week of the server is the first season. */
export const seasonOf = (world: World): number => gameWeek(world) - gameWeek({ now: world.now - (serverDay(world) - 1) * DAY }) + 1;

export function boxesOf(world: World) {
  const boxes = seasonOf(world) > 1 ? tables.ArenaBattleBoxTwoData : tables.ArenaBattleBoxData;
  return Object.entries(boxes).map(([no, box]) => ({ no: Number(no), ...box }));
}

/** The boxes that wait for the player. */
export const readyBoxes = ({ state: { arena }, world }: Player) =>
  boxesOf(world).filter(({ no, BattleCnt }) => BattleCnt <= arena.count && !arena.taken.includes(no));

/** Has the player watched enough battles of this week? */
export function maySkip({ state: { arena }, world }: Player): boolean {
  const season = seasonOf(world), rows = Object.values(tables.ArenaSkipBattleData);
  const row = rows.find(({ StartSeason, EndSeason }) => !EndSeason || (StartSeason <= season && season <= EndSeason));
  return arena.count >= (row?.SkipBattleCnt ?? 0);
}

const prizeOf = (places: typeof tables.ArenaData.Day_reward, rank: number) =>
  places.find(({ From, To = From }) => From <= rank && rank <= To)?.RewardNo;

/** The day whose places were rewarded last, by now. */
const lastPaid = (world: World) => dayAt(world.now - tables.ArenaData.DayTime * HOUR);

/** Who has never fought has no place. */
const hasFought = ({ count, points }: Arena) => count > 0 || points > START;

function payDays(player: Player, day: number) {
  const { arena } = player.state, days = Math.min(MOST_DAYS, day - arena.paidDay);
  const rank = rankOf(arena.points), no = prizeOf(tables.ArenaData.Day_reward, rank);
  arena.paidDay = day;
  if (!no || !hasFought(arena)) return;
  for (let i = 0; i < days; i++) sendLetter(player, '竞技场每日奖励', `结算时你排在第${rank}名，这是你的每日奖励。`, drawReward(no));
}

/** Its last places are rewarded, and what the player has left in its boxes is his. */
function endSeason(player: Player) {
  const { arena } = player.state, rank = rankOf(arena.points), no = prizeOf(tables.ArenaData.Season_reward, rank);
  const boxes = readyBoxes(player).flatMap(({ RewardNo }) => drawReward(RewardNo));
  if (no && hasFought(arena)) sendLetter(player, '竞技场赛季奖励', `本赛季你最终排在第${rank}名，这是你的赛季奖励。`, drawReward(no));
  if (boxes.length) sendLetter(player, '竞技场挑战宝箱', '上赛季还有尚未领取的挑战宝箱，请收下。', boxes);
}

/** What has ended since the player was looked at last is paid, and what is new begins. */
export function turn(player: Player): Arena {
  const { state: { arena }, world } = player, week = gameWeek(world), day = lastPaid(world);
  ofToday(arena, world, { used: 0 });
  // A player's first week has none before it.
  arena.week ||= week;
  arena.paidDay ||= day;
  arena.tried ||= Math.floor(world.now / HOUR);
  payDays(player, day);
  if (arena.week === week) return arena;
  endSeason(player);
  const points = START + Math.floor((arena.points - START) / 2);
  return Object.assign(arena, { week, points, count: 0, taken: [], rivals: [] });
}
