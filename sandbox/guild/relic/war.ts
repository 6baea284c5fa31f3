import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { DAY } from '../../../src/framework/util/seconds';
import { asText } from '../../../src/framework/util/TextFlowMaker';
import { drawReward } from '../../bag/rewards';
import { tables } from '../../data';
import { serverDay } from '../../login/calendar';
import { serverName } from '../../people/guilds';
import { isMadeUp, personOf, strongest } from '../../people/people';
import { ranked, toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { meet, type Side as Fighter } from '../../pvp/knockout';
import { matchFid } from '../../pvp/replays';
import { numberOf } from '../../role/role';
import { sendLetter } from '../../social/mail';
import type { World } from '../../World';
import { allGuilds, type Guild, guildAt, madeUpOf, ofGuild, playersOf } from '../guilds';
import { lastWar, season, seasonNo } from './season';

/** The fight types of the two teams. */
export const TEAMS = [144, 145] as const;
export const STARS = 3;
/** So many strongholds a guild has, and so often each can be attacked. */
const POINTS = 10;
const CROWD = 40;
export const POINT_CHALLENGES = 8;
/** What a star is worth, and a win in a ruin. */
export const MERIT = 10;
const RUIN_MERIT = 2;
const WON = 25;
const LOST = -15;
/** Of the guilds that are about as strong, one of so many. */
const NEAREST = 3;
const MOST_KEPT = 12;
const LATELY = 3 * DAY;

/** An attack on a stronghold. */
export interface Attack {
  /** The number of the attacker and his guild, and whose stronghold it was. */
  by: number;
  club: number;
  on: number;
  at: number;
  /** Of his teams, those that have won. */
  wins: number;
  fids: string[];
}

export interface Point {
  readonly uid: number;
  stars: number;
  /** So often it was attacked, held, and attacked as a ruin. */
  attacked: number;
  held: number;
  asRuin: number;
}

/** Who was there when a war began, with his power. What has happened since does not change with it. */
interface Crew {
  holders: Fighter[];
  /** Those whom nobody plays. */
  attackers: Fighter[];
}

interface Relic {
  /** The last war: against whom, and what those have done in it whom somebody plays. */
  war: { no: number; start: number; end: number; foe: number; isOver: boolean; attacks: Attack[]; crews?: Record<number, Crew> };
  /** The running season, and those before it. */
  round: number;
  won: number;
  lost: number;
  wars: sent.cclubleague.War[];
  seasons: sent.cclubleague.Season[];
  /** By member: what he has won in it. */
  merits: Record<number, { merit: number; stars: number }>;
}

declare module '../guilds' {
  interface Parts {
    relic: Relic;
  }
}

const noWar = () => ({ no: 0, start: 0, end: 0, foe: 0, isOver: true, attacks: [] });
const relicOf = ofGuild('relic', (): Relic => ({ war: noWar(), round: 0, won: 0, lost: 0, wars: [], seasons: [], merits: {} }));

// Who takes part

/** Members who have been there lately; those whom nobody plays always have. */
export function activeIn(world: World, guild: Guild): number {
  const isActive = ({ visit, state }: Player) => visit || world.now - state.online.since < LATELY;
  return madeUpOf(guild).length + playersOf(world, guild).filter(isActive).length;
}

/** Is the guild large enough for the war, and the server old enough? */
export function takesPart(world: World, guild: Guild): boolean {
  const { ClubGrade, OpenServerDay, LiveCnt } = tables.CClubLeagueBaseData;
  return guild.grade >= ClubGrade && serverDay(world) >= OpenServerDay && activeIn(world, guild) >= LiveCnt;
}

export const powerOf = (world: World, uid: number): number =>
  (isMadeUp(uid) ? personOf(uid).power : numberOf(world.role(uid)!, 'CamAttackScore'));

/** Who holds a stronghold of the guild: its strongest. A small guild that nobody plays has friends of all kinds there. */
function holdersOf(world: World, guild: Guild): Fighter[] {
  const members = guild.members.map(({ uid }) => uid), isPlayed = members.some((uid) => !isMadeUp(uid));
  const missing = isPlayed ? 0 : Math.max(0, POINTS - members.length);
  const friends = strongest(CROWD, guild.id).filter(({ uid }, i) => !members.includes(uid) && i % (CROWD / POINTS) === 1).slice(0, missing);
  const all = [...members, ...friends.map(({ uid }) => uid)].map((id) => ({ id, power: powerOf(world, id) }));
  return all.sort((a, b) => b.power - a.power).slice(0, POINTS);
}

const strengthOf = (world: World, guild: Guild) => holdersOf(world, guild).reduce((sum, { power }) => sum + power, 1);

const crewOf = (world: World, guild: Guild): Crew =>
  ({ holders: holdersOf(world, guild), attackers: madeUpOf(guild).map(({ uid: id, power }) => ({ id, power })) });

/** Guilds that nobody plays, those about as strong first. */
function foeOf(world: World, guild: Guild, no: number): Guild {
  const own = strengthOf(world, guild), others = allGuilds(world).filter((one) => one !== guild && !playersOf(world, one).length);
  const near = others.map((one) => ({ one, far: Math.abs(Math.log(strengthOf(world, one) / own)) })).sort((a, b) => a.far - b.far);
  return near[new Random(no).whole(0, Math.min(NEAREST, near.length) - 1)]!.one;
}

// The course of a war

interface Side {
  readonly guild: Guild;
  readonly crew: Crew;
  readonly points: Point[];
  /** That it has taken from the other. */
  stars: number;
}

export interface Course {
  readonly own: Side;
  readonly foe: Side;
  /** The last first. */
  readonly attacks: (Attack & { stars: number })[];
}

/** What those do whom nobody plays: each attacks once, the first ones early. */
const plans = ({ no, start, end }: Relic['war'], { guild, crew: { attackers } }: Side) => attackers.map((by, i) => (
  { by, club: guild.id, at: Math.round(start + (end - start) * ((i + 0.3) / attackers.length) ** 2), seed: no * 100 + (by.id % 97) }
));

/** One who is played by nobody chooses a stronghold that still stands. */
function attackOf({ by, club, at, seed }: ReturnType<typeof plans>[0], { points, crew: { holders } }: Side): Attack | undefined {
  const stand = points.filter(({ stars, attacked }) => stars < STARS && attacked < POINT_CHALLENGES), point = new Random(seed).pick(stand);
  if (!point) return undefined;
  const holder = holders.find(({ id }) => id === point.uid)!;
  const matches = TEAMS.map((type, i) => ({ type, match: meet(seed + i, [by, holder]) }));
  const wins = matches.filter(({ match }) => match.winner === 0).length;
  return { by: by.id, club, on: point.uid, at, wins, fids: matches.map(({ type, match }) => matchFid(type, match)) };
}

function strike(point: Point, wins: number): number {
  const stars = Math.min(wins, STARS - point.stars);
  if (point.stars === STARS) point.asRuin++;
  point.stars += stars;
  point.attacked++;
  if (!wins) point.held++;
  return stars;
}

/** How the last war of a guild stands; nothing where it has had none. */
export function courseOf(world: World, guild: Guild): Course | undefined {
  const { war, war: { crews } } = relicOf(guild), other = guildAt(world, war.foe);
  if (!crews || !other) return undefined;
  const side = (one: Guild): Side => {
    const crew = crews[one.id]!, points = crew.holders.map(({ id: uid }) => ({ uid, stars: 0, attacked: 0, held: 0, asRuin: 0 }));
    return { guild: one, crew, points, stars: 0 };
  };
  const own = side(guild), foe = side(other), attacks: Course['attacks'] = [];
  const planned = [own, foe].flatMap((one) => plans(war, one)).filter(({ at }) => at <= world.now && at < war.end);
  for (const next of [...planned, ...war.attacks].sort((a, b) => a.at - b.at)) {
    const [from, on] = next.club === guild.id ? [own, foe] : [foe, own];
    const attack = 'seed' in next ? attackOf(next, on) : next, point = on.points.find(({ uid }) => uid === attack?.on);
    if (!attack || !point) continue;
    const stars = strike(point, attack.wins);
    from.stars += stars;
    attacks.unshift({ ...attack, stars });
  }
  return { own, foe, attacks };
}

// It begins and ends

/** What has happened since somebody looked last: a war has begun or is over, or a season. */
export function turn(world: World, guild: Guild): Relic {
  const own = relicOf(guild), last = lastWar(world), { round } = season.at(world);
  if (!own.war.isOver && (own.war.no !== last.no || !last.isOn)) endWar(world, guild, own);
  if (own.round !== round) endSeason(world, guild, own, round);
  if (last.isOn && own.war.no !== last.no && takesPart(world, guild)) {
    const { no, start, end } = last, foe = foeOf(world, guild, no);
    const crews = Object.fromEntries([guild, foe].map((one) => [one.id, crewOf(world, one)]));
    own.war = { ...noWar(), no, start, end, foe: foe.id, isOver: false, crews };
  }
  return own;
}

/** With as many stars the one wins who had them first. */
function isWonBy({ own, foe, attacks }: Course): boolean {
  const last = attacks.find(({ stars }) => stars);
  return own.stars > foe.stars || (own.stars === foe.stars && last?.club === foe.guild.id);
}

function endWar(world: World, guild: Guild, own: Relic) {
  own.war.end = Math.min(own.war.end, world.now);
  const course = courseOf(world, guild), { WarWinReward, WarLostReward } = tables.CClubLeagueBaseData;
  own.war.isOver = true;
  if (!course) return;
  const isWon = isWonBy(course), before = guild.cups, foe = toldOfGuild(world, course.foe.guild);
  guild.cups = Math.max(0, before + (isWon ? WON : LOST));
  own[isWon ? 'won' : 'lost']++;
  const change = guild.cups - before, is_suc = Number(isWon), star_cnt = course.own.stars, lost_cnt = course.foe.stars;
  own.wars = [{ time: own.war.end, battle_club: foe, star_cnt, lost_cnt, is_suc, change }, ...own.wars].slice(0, MOST_KEPT);
  const finish = { is_suc, own_club: toldOfGuild(world, guild), battle_club: foe, own_star: star_cnt, battle_star: lost_cnt, change };
  for (const member of playersOf(world, guild)) {
    const text = `本次掠夺战以${star_cnt}比${lost_cnt}${isWon ? '战胜' : '未能战胜'}${asText(foe.club_name)}。`;
    sendLetter(member, isWon ? '掠夺战胜利' : '掠夺战结束', text, drawReward(isWon ? WarWinReward : WarLostReward));
    member.push(763, finish);
  }
}

function endSeason(world: World, guild: Guild, own: Relic, round: number) {
  const { won, lost } = own, { now } = world;
  if (own.round && won + lost) {
    const { rank = 0, score } = toldOfGuild(world, guild), no = seasonNo(world, own.round);
    own.seasons = [{ season: no, time: now, rank, score, win_cnt: won, lose_cnt: lost }, ...own.seasons];
  }
  Object.assign(own, { round, won: 0, lost: 0, wars: [], merits: {} });
}

/** Somebody has fought for his guild. Answers the stars that it has brought. */
export function fought(world: World, guild: Guild, attack: Attack): number {
  const own = turn(world, guild);
  own.war.attacks.push(attack);
  const { stars } = courseOf(world, guild)!.attacks.find(({ by, at, on }) => by === attack.by && at === attack.at && on === attack.on)!;
  const mine = (own.merits[attack.by] ??= { merit: 0, stars: 0 });
  mine.merit += stars ? MERIT * stars : attack.wins ? RUIN_MERIT : 0;
  mine.stars += stars;
  return stars;
}

// As the client is told

export const toldOfRole = (world: World, uid: number): sent.cclubleague.Player =>
  (isMadeUp(uid) ? toldOf(personOf(uid)) : toldOfOwn(world.role(uid)!));

export function leagueOf(world: World): sent.cclubleague.Guild[] {
  return ranked(allGuilds(world).map((guild) => {
    const { id, name, photo, frame, serverId, cups } = guild;
    const emblem = { club_photo: photo, club_last: frame };
    return { club_id: id, club_name: name, ...emblem, server_id: serverId, server_name: serverName(serverId), score: cups };
  }), ({ score }) => score);
}

export const toldOfGuild = (world: World, { id }: Guild): sent.cclubleague.Guild => leagueOf(world).find(({ club_id }) => club_id === id)!;

/** The members by what they have won in the season. */
export function meritsOf(world: World, guild: Guild, player: Player): sent.cclubleague.S2c_score_rank {
  const { merits, war } = turn(world, guild), course = courseOf(world, guild), uid = numberOf(player, 'Uid');
  const ofWar = (by: number) => (course?.attacks ?? []).filter((one) => one.by === by).reduce((sum, { stars }) => sum + stars, 0);
  const rows = guild.members.map((one) => {
    const stars = isMadeUp(one.uid) ? ofWar(one.uid) : (merits[one.uid]?.stars ?? 0);
    return { role: toldOfRole(world, one.uid), star_cnt: stars, merit: merits[one.uid]?.merit ?? (war.no ? MERIT * stars : 0) };
  });
  const rank_info = ranked(rows, ({ merit }) => merit), own = rank_info.find(({ role }) => role.uid === uid);
  return { rank_info, ...(own && { own }) };
}
