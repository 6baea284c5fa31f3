import type { sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { Calendar, minutes } from '../../activity/calendar';
import { drawReward } from '../../bag/rewards';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { numberOf, setNumber } from '../../role/role';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import type { World } from '../../World';
import { leaveLadder, tellPlace } from './field';

declare module '../../slice' {
  interface State {
    league: League;
  }
}

export interface League {
  /** The season that cups and challenges belong to, and the last one that was paid; 0 before the first one. */
  season: number;
  paid: number;
  cups: number;
  /** His cups when he has looked last, and the tier that his client has shown. */
  seen: number;
  shown: number;
  /** The most cups of the season, and the tiers whose reward was taken for them. */
  best: number;
  taken: number[];
  /** Challenges of the season; those of that day, and how many he has bought. */
  fought: number;
  day: number;
  used: number;
  bought: number;
  skips: boolean;
  /** Whom the player can challenge, and since when. */
  rivals: { uid: number; cups: number }[];
  foundAt: number;
  /** The last hour in which somebody has tried his defence; 0 before he has come here. */
  tried: number;
  records: sent.platform_league.Record[];
  /** His last challenge, and how it has ended until his client knows of it. */
  last?: { uid: number; fid: string };
  unseen?: sent.platform_league.S2s_BattleFinish | undefined;
  /** Whom he has liked that day, by the kind of ranking. */
  liked: Record<number, number[]>;
  /** Battles of others that he has liked and collected, the latest first. */
  likedFights: number[];
  collected: number[];
}

const begins = (): League => ({
  season: 0, paid: 0, cups: 0, seen: 0, shown: 0, best: 0, taken: [], fought: 0, day: 0, used: 0, bought: 0, skips: false, rivals: [],
  foundAt: 0, tried: 0, records: [], liked: {}, likedFights: [], collected: [],
});

export const league = slice('league', begins, {
  /** One win below the cloud top. */
  rich: () => ({ ...begins(), cups: 790, seen: 790, shown: 8, best: 790, taken: [1, 2, 3, 4, 5, 6], fought: 4 }),
});

export const Red = { CHALLENGE: 40501, REWARD: 40502, LIKES: { 2: 40503, 1: 40504 } } as const;
const DAY = 24 * 60;
const HOUR = 60;

/** A season of two weeks: groups are formed on a Monday until five in the morning, and it ends on the second Sunday at eleven in the evening. */
export const season = new Calendar('platforms', {
  groups: minutes(5 * HOUR), runs: minutes(13 * DAY + 17 * HOUR), settles: minutes(HOUR), rest: minutes(HOUR),
}, 'monday');

/** How many parts away the season is that runs, or comes next. */
const AWAY = { groups: 1, runs: 0, settles: -1, rest: 2 } as const;

/** The season that runs, or comes next. */
export function timesOf(world: World): { start: number; end: number } {
  const away = AWAY[season.at(world).name];
  return { start: season.at(world, away).start, end: season.at(world, away + 1).end };
}

export const runs = (world: World): boolean => ['runs', 'settles'].includes(season.at(world).name);

export const isThere = (player: Player): boolean => openFunctions(player).includes(Func.PLATFORM);

const OPEN = { runs: 1, settles: 2, rest: 3, groups: 3 } as const;
const PREPARED = 3;

export function toldMain(player: Player): sent.platform_league.S2c_MainUi {
  const { world } = player, { name, end: next } = season.at(world), { start, end } = timesOf(world);
  return {
    is_open: isThere(player) ? OPEN[name] : 0, dis_state: name === 'groups' ? PREPARED : 0, s_star_time: start, s_end_time: end, star_time: start,
    end_time: runs(world) ? next : start,
  };
}

/** The tier of somebody with so many cups. */
export const tierOf = (cups: number): number =>
  Number(Object.entries(tables.PlatformLeagueTier).findLast(([, { StartCnt }]) => StartCnt <= cups)![0]);

export const leftOf = ({ used, bought }: League): number => tables.PlatformLeagueBase.BattleCnt + bought - used;

/** The tiers that the player has reached, and whose reward he has not taken. */
export const tiersReady = ({ best, fought, taken }: League): number[] => {
  const reached = Array.from({ length: fought || best ? tierOf(best) : 0 }, (_, i) => i + 1);
  return reached.filter((tier) => !taken.includes(tier));
};

/** Tier and place are paid, and what the player has not taken. */
function payOff(player: Player) {
  const { league: own, cloudLadder: { rank } } = player.state, { PlatformLeagueTier, CloudTopArenaRankRwardData } = tables;
  const left = tiersReady(own).flatMap((no) => drawReward(PlatformLeagueTier[no]!.ReachReward));
  const place = Object.values(CloudTopArenaRankRwardData).find(({ Star, End }) => Star <= rank && rank <= End);
  if (left.length) sendLetter(player, '神武竞技场段位奖励', '本赛季还有尚未领取的段位奖励，请收下。', left);
  if (own.fought || own.cups) {
    const { TierName, SeasonReward } = PlatformLeagueTier[tierOf(own.cups)]!;
    sendLetter(player, '神武竞技场赛季奖励', `本赛季您最终停留在【${TierName}】段位，这是您的赛季奖励。`, drawReward(SeasonReward));
  }
  if (place) sendLetter(player, '诸神之巅赛季奖励', `本赛季您在诸神之巅最终排在第${rank}名，这是您的赛季奖励。`, drawReward(place.RewardNo));
  own.taken = Object.keys(PlatformLeagueTier).map(Number);
}

/** Half of the cups stay, and no place. */
function beginSeason(player: Player) {
  const own = player.state.league, cups = Math.floor(own.cups / 2);
  leaveLadder(player);
  Object.assign(own, { cups, seen: cups, best: cups, taken: [], fought: 0, rivals: [], shown: 0 });
}

/** What the client knows of him by heart. */
export function tellCups(player: Player): void {
  const { cups } = player.state.league;
  for (const [key, value] of [['LeaueActCupCnt', cups], ['LeaueActTierNo', tierOf(cups)]] as const) {
    if (numberOf(player, key) !== value) setNumber(player, key, value);
  }
}

/** A season that has ended is paid, and what is new begins. */
export function turn(player: Player): League {
  const { state: { league: own }, world } = player, { name, round } = season.at(world), isOver = !runs(world);
  // Until the next one begins, the cups of the last one stand.
  const now = name === 'groups' ? round - 1 : round;
  ofToday(own, world, { used: 0, bought: 0, liked: {} });
  if (!own.season) Object.assign(own, { season: now, paid: isOver ? now : 0 });
  if (own.paid !== own.season && (isOver || own.season !== now)) {
    payOff(player);
    own.paid = own.season;
  }
  if (own.season !== now) beginSeason(player);
  own.season = now;
  return own;
}

/** Lights what can be done. */
export function look(player: Player): void {
  if (!isThere(player)) return;
  const own = turn(player), isOpen = runs(player.world), { LikeCntDay } = tables.PlatformLeagueBase;
  tellCups(player);
  tellPlace(player);
  showRedTip(player, Red.CHALLENGE, isOpen && leftOf(own) > 0 && !player.state.cloudLadder.rank);
  showRedTip(player, Red.REWARD, tiersReady(own).length > 0);
  for (const type of [1, 2] as const) showRedTip(player, Red.LIKES[type], isOpen && (own.liked[type]?.length ?? 0) < LikeCntDay);
}

const known = new WeakMap<Player, number>();

/** Who is in hears of each part of the season as it begins. */
export function follow(player: Player): void {
  const { world, visit } = player, { start, end } = season.at(world), wait = end - world.now;
  if (known.has(player) && known.get(player) !== start) player.push(2821, toldMain(player));
  known.set(player, start);
  const next = () => {
    if (player.visit === visit) world.change(() => follow(player));
  };
  if (wait < 60) world.clock.after(1000 * wait, next);
}
