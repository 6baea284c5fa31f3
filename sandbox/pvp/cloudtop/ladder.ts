import type { sent } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { DAY } from '../../../src/framework/util/seconds';
import { equal } from '../../battle/foes';
import { tables } from '../../data';
import { OWN_SERVER } from '../../login/servers';
import { serverName } from '../../people/guilds';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { numberOf } from '../../role/role';
import { slice } from '../../slice';
import { holderOf, LAST, standAt } from '../platform/field';
import { runs, season, tellCups, timesOf, turn } from '../platform/season';

declare module '../../slice' {
  interface State {
    cloudTop: Climb;
  }
}

interface Climb {
  /** The season that all of this belongs to, and the one whose entrance he has seen. */
  season: number;
  entered: number;
  /** Challenges of that day, and how many he has bought. */
  day: number;
  used: number;
  bought: number;
  /** The places that he sees, and how far he has risen or fallen since he was told last. */
  shown: number[];
  change: number;
  /** The last hour in which somebody has tried to take his place; 0 before he had one. */
  tried: number;
  records: sent.cloudtop_arena.Record[];
  /** Somebody has taken his place since he has looked at the records. */
  isBeaten: boolean;
  /** His last challenge, until his client has surely got it. */
  last?: { rank: number; result: sent.cloudtop_arena.S2c_battle_finish } | undefined;
}

const begins = (): Climb => ({
  season: 0, entered: 0, day: 0, used: 0, bought: 0, shown: [], change: 0, tried: 0, records: [], isBeaten: false,
});

export const climb = slice('cloudTop', begins);

const FREE = 5;
/** So many stand on the ladder as it is shown; who stands higher sees all above him. */
const SHOWN = 21;
const FIRST = 3;
const EQUALS = 20;

/** What the player has done on the ladder; a new season begins anew. */
export function climbOf(player: Player): Climb {
  const { season: now } = turn(player), own = player.state.cloudTop;
  if (own.season !== now) Object.assign(own, { ...begins(), season: now, entered: own.entered });
  return ofToday(own, player.world, { used: 0, bought: 0 });
}

export const leftOf = ({ used, bought }: Climb): number => FREE + bought - used;

/** The day of the season, from 1 on. */
const dayOfSeason = (player: Player): number =>
  Math.max(1, Math.min(14, Math.ceil((player.world.now - timesOf(player.world).start) / DAY)));

export const soldToday = (player: Player): number => tables.CloudTopArenaBuyCntData[dayOfSeason(player)]?.BuyCnt ?? 0;

/** When the season is settled, or was. */
export const endOf = ({ world }: Player): number => (runs(world) ? timesOf(world).end : season.at(world).start);

/** Some of these, in their order. */
function some(from: number, to: number, count: number): number[] {
  const all = Array.from({ length: Math.max(0, to - from + 1) }, (_, i) => from + i);
  while (all.length > count) all.splice(random.whole(0, all.length - 1), 1);
  return all;
}

/** Whom he sees: the first ones, some between them and him, half of them near, and who is after him. */
function choose(rank: number): number[] {
  if (rank && rank <= SHOWN) return Array.from({ length: SHOWN }, (_, i) => i + 1);
  const end = rank || LAST + 1, between = SHOWN - FIRST - (rank ? 2 : 0), near = Math.max(FIRST + between, Math.floor(end * 0.85));
  const close = some(near, end - 1, between / 2), far = some(FIRST + 1, near - 1, between - close.length);
  return [...some(1, FIRST, FIRST), ...far, ...close, ...(rank ? [rank, rank + 1] : [])].filter((place) => place <= LAST);
}

function told(player: Player, place: number): sent.cloudtop_arena.Climber {
  const person = holderOf(player, place), { uid, name, score, photo } = person ? toldOf(person) : toldOfOwn(player);
  const server_id = person?.serverId ?? OWN_SERVER, model = person ? photo : (player.state.role.texts.AdventureImage ?? photo);
  return { cloud_rank: place, rank: place, uid, name, score, server_id, servername: serverName(server_id), model };
}

/** The ladder as the player sees it. He is told once how his place has changed. */
export function ladderOf(player: Player, wantsOthers = false): sent.cloudtop_arena.S2c_cloudtop_arena_matchui {
  const own = climbOf(player), { rank } = player.state.cloudLadder, { change: rank_change, entered } = own;
  if (wantsOthers || !own.shown.length || (rank && !own.shown.includes(rank))) own.shown = choose(rank);
  Object.assign(own, { change: 0, entered: own.season });
  return {
    self_rank: rank, show_bone: entered === own.season ? 2 : 1, rank_change, etime: endOf(player), battle_cnt: leftOf(own),
    buy_cnt: own.bought, day: dayOfSeason(player), players: own.shown.map((place) => told(player, place)),
  };
}

/** All places, and the player's own row. */
export function rankingOf(player: Player): sent.cloudtop_arena.S2c_cloudtop_arena_rank {
  const { rank } = player.state.cloudLadder;
  const rinfo = Array.from({ length: LAST }, (_, i): sent.cloudtop_arena.Rank => {
    const person = holderOf(player, i + 1);
    return { ...(person ? toldOf(person) : toldOfOwn(player)), cloud_rank: i + 1, server_id: person?.serverId ?? OWN_SERVER };
  });
  return { rinfo, sinfo: { ...toldOfOwn(player), cloud_rank: rank, server_id: OWN_SERVER } };
}

/** For the developers: the player gets that place, with the tier that belongs to it, among others of his strength; with 0 he has none. */
export function orderPlace(player: Player, place: number): string | void {
  const wrong = standAt(player, place), league = turn(player), { StartCnt } = tables.PlatformLeagueTier[tables.CloudTopArenaCnfData.Tier]!;
  if (wrong || !place) return wrong;
  const { moved } = player.state.cloudLadder;
  for (let other = Math.max(1, place - EQUALS); other < place; other++) moved[other] = equal(player, other).uid;
  league.cups = Math.max(league.cups, StartCnt);
  league.best = Math.max(league.best, league.cups);
  climbOf(player).shown = [];
  tellCups(player);
}

export const mayClimb = (player: Player): boolean => numberOf(player, 'LeaueActTierNo') >= tables.CloudTopArenaCnfData.Tier;
