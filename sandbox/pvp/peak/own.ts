import type { sent } from '../../../build/types/messages';
import { DAY } from '../../../src/framework/util/seconds';
import { Func } from '../../../src/gate/Func';
import { type Fighter, type Lineup, powerOfAll } from '../../battle/Lineup';
import type { Chosen } from '../../battle/own';
import { fights } from '../../battle/modes';
import { trioTeam } from '../../battle/trios';
import { drawReward } from '../../bag/rewards';
import { tables } from '../../data';
import { OWN_SERVER } from '../../login/servers';
import { openFunctions } from '../../main/functions';
import { serverName } from '../../people/guilds';
import { isMadeUp, personOf, strongest } from '../../people/people';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { numberOf } from '../../role/role';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { spiritsOf } from '../../summon/standing';
import { powerOf } from '../arena/fights';
import { winCard } from '../luxury/cards';
import { matchFid } from '../replays';
import { type Course, courseOf, endOf, type Entrant, isOver, knownAt, type PeakMatch, placesOf, startOf, toldAt } from './course';
import { lastSeason, seasonOf } from './times';

declare module '../../slice' {
  interface State {
    peak: {
      /** The seasons in which the player takes part, the last one at the end: how strong his teams were on each day that has begun. */
      seasons: { start: number; days: number[][]; isPaid?: boolean }[];
      /** The season into whose matches he has looked last: from then on it is settled whether he is in it. */
      looked?: number;
      /** His best place so far. */
      top: number;
      /** The season whose first eight he has liked, and which of them. */
      liked: { start: number; ranks: number[] };
      /** Until then he hears no news of it. */
      quiet: number;
    };
  }
}

type Told = sent.cpfleaguechampion.MatchPlayer;
type Formation = sent.cpfleaguechampion.PeakFormation;

export const peak = slice('peak', () => ({ seasons: [], top: 0, liked: { start: 0, ranks: [] }, quiet: 0 }));

export const FIGHTS = [156, 157, 158] as const;
export const battles = fights({ [FIGHTS[0]]: { teams: FIGHTS } });
const DAYS = 7;
const SEED = 1460;
/** Of all who are known every fourth plays, the very strongest among themselves. */
const ALL = 320;
const BEST = 115;
const STEP = 4;
const MOST_KNOWN = 8;

export const isOpen = (player: Player): boolean => openFunctions(player).includes(Func.PLATFORM);
export const uidOf = (player: Player): number => numberOf(player, 'Uid');

// Who takes part

let others: readonly Entrant[] | undefined;

const sum = (teams: readonly number[]) => teams.reduce((all, one) => all + one, 0);

/** Those who stand in the arena of all platforms, the best first. */
function inArena(): readonly Entrant[] {
  return (others ??= strongest(ALL, SEED).slice(BEST).filter((_, i) => i % STEP === 0).map((person): Entrant => {
    const teams = person.teams(FIGHTS.length).map(powerOfAll);
    return { id: person.uid, power: sum(teams), teams };
  }).sort((a, b) => b.power - a.power));
}

export const teamsOf = (player: Player): Chosen[] => FIGHTS.map((type) => trioTeam(player, type)!);
const powersOf = (player: Player) => teamsOf(player).map((team) => powerOf(player, team));

/** The arena with the player in it, if he may be there. */
export function arenaOf(player: Player): readonly Entrant[] {
  if (!isOpen(player)) return inArena();
  const teams = powersOf(player);
  return [...inArena(), { id: uidOf(player), power: sum(teams), teams }].sort((a, b) => b.power - a.power);
}

const known = new Map<string, Course>();

/** A season as this player sees it: he is in it if he stood high enough when he first looked. */
export function courseFor(player: Player, start: number): Course {
  const own = player.state.peak.seasons.find((season) => season.start === start), { rankLimit } = tables.LeagueChampionCnf;
  const now = own && powersOf(player), days = own && Array.from({ length: DAYS }, (_, i) => own.days[i] ?? now!);
  const key = JSON.stringify([start, own && uidOf(player), days]);
  let course = known.get(key);
  if (!course) {
    const me = days && { id: uidOf(player), power: sum(days[0]!), teams: days[0]!, days };
    if (known.size >= MOST_KNOWN) known.delete(known.keys().next().value!);
    known.set(key, (course = courseOf(start, [...(me ? [me] : []), ...inArena()].slice(0, rankLimit))));
  }
  return course;
}

/** The season that runs, or between two of them the last one; and how many seconds of it have passed. */
export function current(player: Player): { course: Course; at: number } {
  const { peak } = player.state, { world } = player, { stime, lastStime } = seasonOf(world), start = lastStime ?? stime;
  const at = world.now - start;
  const isKnown = peak.looked === start || peak.seasons.some((season) => season.start === start), { rankLimit } = tables.LeagueChampionCnf;
  if (!isKnown && isOpen(player)) {
    if (at >= startOf(1, 0)) peak.looked = start;
    const isIn = !lastStime && arenaOf(player).findIndex(({ id }) => id === uidOf(player)) < rankLimit;
    if (isIn) peak.seasons = [...peak.seasons, { start, days: [] }].slice(-2);
  }
  const own = peak.seasons.at(-1);
  if (own?.start === start) {
    const hasBegun = (day: number) => day < DAYS && at >= startOf(day + 1, 0);
    while (hasBegun(own.days.length)) own.days.push(powersOf(player));
  }
  for (const season of peak.seasons) if (!season.isPaid && (season.start < start || lastStime)) pay(player, season);
  return { course: courseFor(player, start), at };
}

/** Who never looks takes part too, and hears of his reward. */
export function followSeasons(player: Player): void {
  const { state: { peak: { seasons, looked } }, world } = player, { stime } = seasonOf(world);
  const isNew = world.now >= stime + startOf(1, 0) && looked !== stime && !seasons.some(({ start }) => start === stime);
  if ((isNew && isOpen(player)) || seasons.some(({ start, isPaid }) => !isPaid && start < stime)) current(player);
}

/** A season is over: his place is rewarded. */
function pay(player: Player, season: Player['state']['peak']['seasons'][0]) {
  const { peak } = player.state;
  const place = placesOf(courseFor(player, season.start), DAYS * DAY).findIndex(({ id }) => id === uidOf(player)) + 1;
  season.isPaid = true;
  const prize = Object.values(tables.LeagueChampionRank).find(({ Rank }) => place <= Rank);
  if (!place || !prize) return;
  peak.top = Math.min(peak.top || place, place);
  winCard(player, season.start, place);
  sendLetter(player, '巅峰赛名次奖励', `你在本届巅峰赛中获得第${place}名，这是你的奖励。`, drawReward(prize.RewardNo));
}

/** A season that is over, from the champion on. */
export function bestOf(player: Player, start: number, count: number): Told[] {
  const places = placesOf(courseFor(player, start), DAYS * DAY);
  return places.slice(0, count).map(({ id }, i) => ({ ...told(player, id), rank: i + 1 }));
}

/** The same of the last one. */
export const lastBest = (player: Player, count: number): Told[] => bestOf(player, lastSeason(player.world), count);

// How they are told

export function told(player: Player, uid: number): Told {
  const person = isMadeUp(uid) ? personOf(uid) : undefined, who = person ? toldOf(person) : toldOfOwn(player);
  const { name, photo, grade, headframe: frame } = who, serverId = person?.serverId ?? OWN_SERVER;
  const model = person ? `${person.photo}` : (player.state.role.texts.AdventureImage ?? '');
  const score = person ? inArena().find(({ id }) => id === uid)?.power ?? person.power : sum(powersOf(player));
  return { uid, name, srvname: serverName(serverId), serverId, photo, grade, frame, score, model };
}

const hero = ({ no: heroNo, pos, grade, rare }: Fighter) => ({ pos, heroNo, grade, rare });

function ofLineup({ fighters, elfs = [], assist }: Lineup): Formation {
  return {
    score: powerOfAll({ fighters }), heros: fighters.map(hero), ...(assist && { assist: { ...hero(assist), pos: 0 } }),
    elfs: elfs.flatMap((itemNo, i) => (itemNo ? [{ pos: i + 1, itemNo }] : [])),
  };
}

function ofPlayer(player: Player, team: number): Formation {
  const chosen = teamsOf(player)[team]!, { list } = player.state.heroes;
  const heroAt = (id: number, pos: number) => {
    const own = list.find(({ Id }) => Id === id);
    return own ? [{ pos, heroNo: own.HeroNo, grade: own.Grade, rare: own.Rare }] : [];
  };
  const [assist] = chosen.assist_id ? heroAt(chosen.assist_id, 0) : [];
  return {
    score: powerOf(player, chosen), heros: chosen.owarlist.flatMap(({ hero_id, pos }) => heroAt(hero_id, pos)), ...(assist && { assist }),
    elfs: spiritsOf(player, FIGHTS[team]).oelflist.map(({ pos, itemNo }) => ({ pos, itemNo })),
  };
}

/** The three teams of somebody. */
export const formationsOf = (player: Player, uid: number): Formation[] =>
  FIGHTS.map((_, team) => (isMadeUp(uid) ? ofLineup(personOf(uid).teams(FIGHTS.length)[team]!) : ofPlayer(player, team)));

/** On the first day nobody sees the line-ups of others before the matches. */
export const areHidden = (at: number): boolean => at < tables.LeagueChampionCnf.FormationSec;

const sideOf = (winner: number) => winner + 1;

/** A match as it is known by then: who comes to it, and the battles that have been told. */
export function versusOf(player: Player, course: Course, match: PeakMatch, at: number): sent.cpfleaguechampion.PeakVersus {
  const { no, sheet, day, group, stage, sides, battles, bouts, winner } = match, isTold = battles.map((_, i) => at >= toldAt(match, i));
  const place = { no, sheet, day, group, stage };
  const [left, right] = sides.map(({ id }, i) => (at >= knownAt(course, match, i) ? told(player, id) : undefined));
  const wins = (side: 0 | 1) => battles.filter((won, i) => isTold[i] && won === side).length;
  const score = { ...place, result: isOver(match, at) ? sideOf(winner) : 0, lWins: wins(0), rWins: wins(1) };
  if (!left || !right) return { ...score, ...(left && { left }), ...(right && { right }) };
  const forms = areHidden(at) ? [] : sides.map(({ id }) => formationsOf(player, id)), teams = FIGHTS.length;
  const bList = Array.from({ length: bouts }, (_, bout): sent.cpfleaguechampion.PeakBout => {
    const rList = FIGHTS.map((type, team) => {
      const i = bout * teams + team, shown = { leftForm: forms[0]?.[team], rightForm: forms[1]?.[team] };
      return { ...shown, ...(isTold[i] ? { fid: matchFid(type, match, i), result: sideOf(battles[i]!) } : { result: 0 }) };
    });
    const won = rList.filter(({ result }) => result === 1).length;
    const time = course.start + match.start + Math.round((bout * (endOf(match) - match.start)) / bouts);
    const id = ((day * 10 + group) * 100 + no) * 10 + bout + (group ? 0 : sheet * 1_000_000);
    return { id, result: rList.every(({ result }) => result) ? (2 * won > teams ? 1 : 2) : 0, time, session: 0, rList };
  });
  return { ...score, left, right, bList };
}
