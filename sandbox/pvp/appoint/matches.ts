/*
 * Tells the client of matches fought by appointment: the lists, likes, kept matches and rankings.
 * The player's own fights are read from his invitations, while a match between others is worked
 * out anew from its number, which seeds the draws. A number is resolved by find, which refuses
 * what has not been published, and told and toldPublic turn the resulting Fight into messages.
 * Likes and kept matches are remembered in the player's state by number alone.
 */
import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { dayAt } from '../../../src/framework/util/seconds';
import { tables } from '../../data';
import { OWN_SERVER } from '../../login/servers';
import { serverName } from '../../people/guilds';
import { FIRST_UID } from '../../people/Person';
import { personOf } from '../../people/people';
import { ranking, toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { type Match, meet } from '../knockout';
import { sayingOf } from '../peak/set';
import { LAST, standings } from '../platform/field';
import { lineupFor, matchFids } from '../replays';
import { APPOINTED, Code, fightOn, type Invitation, publishedDay, State, turn } from './invitations';

type Told = sent.launch_battle.HallInfo;
type RankRow = sent.launch_battle.RankRole;

/** A match with its number: that of the player's invitation; that of others says who has fought on which day. */
interface Fight {
  readonly id: number;
  readonly type: number;
  readonly at: number;
  readonly match: Match;
}

/** The lists of matches. */
export const List = { HALL: 1, VIDEOS: 3, KEPT: 4 } as const;
const OF_OTHERS = 6;
const DAYS = 7;
const MOST_KEPT = 50;
/** In the number of a match the day stands behind the first player. */
const BY_UID = 100_000;
const RANKED = 60;
const BOXES = [1, 2, 3];

const sideOf = (uid: number) => ({ id: uid, power: personOf(uid).power });
const ladder = () => standings().slice(0, LAST);

/** Somebody's match of that day, against one who stands near him. */
function matchOf(uid: number, day: number): Fight {
  // Uid 12 on day 345 gives 1200345, which find takes apart again by division and remainder, so a
  // day must stay below BY_UID. The number is also the seed: the match comes out the same as long
  // as the ladder does.
  const id = uid * BY_UID + day, random = new Random(id % 2 ** 31), all = ladder();
  const place = all.findIndex(({ person }) => person.uid === uid);
  // Steps one or two places on in the list, or back from its last three places, where a step on
  // could leave it. Of 10 entries, place 6 reaches 8 at most, and place 7 goes back to 6 or 5.
  const { person: rival } = all[place + (place < all.length - 3 ? 1 : -1) * random.whole(1, 2)]!;
  const type = Number(random.pick(Object.keys(tables.LaunchBattleType))), { Games } = tables.LaunchBattleType[type]!;
  // The seed of the battles is drawn last; another order of draws would turn known numbers into
  // other matches.
  return { id, type, at: fightOn(day), match: meet(random.whole(1, 2 ** 28), [sideOf(uid), sideOf(rival.uid)], Games) };
}

function ownMatch(player: Player, { id, uid, isOwn, type, at = 0, games = [] }: Invitation): Fight {
  const me = { id: numberOf(player, 'Uid'), power: 0 }, rival = { id: uid, power: 0 };
  // A zero in games is a victory of the first side, which needs more than half: [0, 1, 0] gives 4
  // > 3, so side 0 wins. A tie or an empty list falls to side 1.
  const winner = 2 * games.filter((one) => !one).length > games.length ? 0 : 1;
  return { id, type, at, match: { sides: isOwn ? [me, rival] : [rival, me], battles: games, winner, seed: id } };
}

const isShown = (player: Player, { at }: Pick<Fight, 'at'>) => dayAt(at) <= publishedDay(player.world);

/** A match by its number, once it has been published. */
function find(player: Player, id: number): Fight {
  const own = turn(player).invitations.find((one) => one.id === id && one.state === State.FOUGHT), uid = Math.floor(id / BY_UID);
  // matchOf relies on finding the uid on the ladder, so a number that names anybody else has to be
  // refused before.
  const isKnown = uid >= FIRST_UID && ladder().some(({ person }) => person.uid === uid);
  const fight = own ? ownMatch(player, own) : isKnown ? matchOf(uid, id % BY_UID) : refuse(Code.NO_MATCH);
  // A match still to be published gets the same refusal as an unknown one.
  return isShown(player, fight) ? fight : refuse(Code.NO_MATCH);
}

function fightsOn(player: Player, day: number): Fight[] {
  const random = new Random(day), all = ladder(), firsts = new Set<number>();
  // The set drops repeated draws until six places are found. They are multiples of three, so a
  // rival one or two places away is never another of the six. The day as seed gives every player
  // the same choice.
  while (firsts.size < OF_OTHERS) firsts.add(random.whole(0, 40) * 3);
  const own = turn(player).invitations.filter(({ state, at = 0 }) => state === State.FOUGHT && dayAt(at) === day);
  return [...own.map((one) => ownMatch(player, one)), ...[...firsts].map((i) => matchOf(all[i]!.person.uid, day))];
}

function toldRole(player: Player, uid: number): sent.launch_battle.MatchRole {
  const isOwn = uid === numberOf(player, 'Uid');
  const { score: all_score, headframe: headfram, ...told } = isOwn ? toldOfOwn(player) : toldOf(personOf(uid));
  const server_id = isOwn ? OWN_SERVER : personOf(uid).serverId;
  return { ...told, headfram, all_score, server_id, server_name: serverName(server_id) };
}

function toldTeam({ world }: Player, uid: number, side: number): sent.launch_battle.TeamInfo {
  // Without a lineup the defaults still make a whole message, with no heroes and the boxes of
  // BOXES.
  const { fighters = [], assist, elfs = [], magics = [], boxes = BOXES } = lineupFor(world, uid, APPOINTED, side)?.lineup ?? {};
  const hero = ({ no: hero_no, grade, rare, pos }: (typeof fighters)[number]) => ({ hero_no, grade, rare, pos });
  // Empty slots are left out, but the others keep their places: elfs [0, 7] become one entry with
  // pos 2.
  return {
    hero_info: fighters.map(hero), ...(assist && { assist: hero(assist) }), treesGrade: elfs.length ? 30 : 0, magicBoxes: [...boxes],
    elfs: elfs.flatMap((item_no, i) => (item_no ? [{ pos: i + 1, item_no }] : [])),
    magics: magics.flatMap((ware, i) => (ware ? [{ pos: i + 1, magicNo: typeof ware === 'number' ? ware : ware.no }] : [])),
  };
}

/** What everybody sees of a match, and what the player thinks of it. */
function toldPublic(player: Player, { id, type, at, match }: Fight): sent.launch_battle.OtherHall {
  // Seeded by the match, the counts stay the same from call to call, and the player's own like or
  // keeping is added on top. The draws follow the order of the fields below, so moving a field
  // changes the counts.
  const { liked, kept } = player.state.appoint, random = new Random(id % 2 ** 31), [left, right] = match.sides, like_uid = liked[id];
  const wins = match.battles.filter((one) => !one).length, some = () => random.whole(0, 40);
  const uidOf = (side: 0 | 1) => match.sides[side].id, isKept = kept.includes(id);
  return {
    index_id: id, get_time: at, suc_time: at + (id % 300), launch_type: type, collect_cnt: some() + Number(isKept), review_cnt: some(),
    r_like_cnt: some() + Number(like_uid === left.id), l_like_cnt: some() + Number(like_uid === right.id), ...(like_uid && { like_uid }),
    collect_state: isKept ? 1 : 0, r_win_cnt: wins, l_win_cnt: match.battles.length - wins, win_uid: uidOf(match.winner),
    fid_result: matchFids(APPOINTED, match).map((fid, i) => ({ fid, win_uid: uidOf(match.battles[i]!) })),
  };
}

function told(player: Player, fight: Fight): Told {
  const [left, right] = fight.match.sides;
  return {
    index_id: fight.id, r_role: toldRole(player, left.id), t_role: toldRole(player, right.id),
    r_team_info: toldTeam(player, left.id, 1), l_team_info: toldTeam(player, right.id, 2), OtherHall: toldPublic(player, fight),
  };
}

export function matchesIn(player: Player, list: number): Told[] {
  const last = publishedDay(player.world), { kept } = turn(player);
  // With 20 as the last published day the hall covers day 20 alone, and the videos 20 down to 14.
  const days = Array.from({ length: list === List.HALL ? 1 : DAYS }, (_, i) => last - i);
  // A kept number up to last needs an invitation that is still there. Without this filter one
  // refusal in find would cost the player the whole list.
  const isKnown = (id: number) => id > player.state.appoint.last || player.state.appoint.invitations.some((one) => one.id === id);
  const found = list === List.KEPT ? kept.filter(isKnown).map((id) => find(player, id)) : days.flatMap((day) => fightsOn(player, day));
  return found.map((fight) => told(player, fight));
}

/** One like for each match. */
export function like(player: Player, id: number, uid: number): void {
  const { liked } = player.state.appoint, fight = find(player, id);
  if (!fight.match.sides.some((side) => side.id === uid)) refuse(Code.NO_MATCH);
  if (liked[id]) refuse(Code.LIKED);
  // Set before the push, since toldPublic reads it to count the new like.
  liked[id] = uid;
  player.push(2771, toldPublic(player, fight));
}

export function keep(player: Player, id: number, isWanted: boolean): void {
  // Taking the number out first means that keeping a match again moves it to the front instead of
  // doubling it; beyond MOST_KEPT the oldest drop off.
  const { appoint: own } = player.state, fight = find(player, id), others = own.kept.filter((one) => one !== id);
  own.kept = isWanted ? [id, ...others].slice(0, MOST_KEPT) : others;
  player.push(2771, toldPublic(player, fight));
}

// Rankings

const ownFights = (player: Player) =>
  turn(player).invitations.filter(({ state }) => state === State.FOUGHT).map((one) => ownMatch(player, one));

function ownRow(player: Player): RankRow {
  const uid = numberOf(player, 'Uid'), fights = ownFights(player).filter((one) => isShown(player, one));
  // The player may be on either side, so the winner's index is turned into a uid before it is
  // compared.
  const win_cnt = fights.filter(({ match }) => match.sides[match.winner].id === uid).length;
  return { ...toldRole(player, uid), platform_msg: sayingOf(player, uid).actmsg, rank: 0, win_cnt, all_cnt: fights.length };
}

/** By victories, or by fights. */
export function rankingOf(player: Player, type: number): sent.launch_battle.S2c_GetRankInfo {
  const others = ladder().slice(0, RANKED).map(({ person: { uid } }): RankRow => {
    // Both figures follow from the uid: 100 gives 29 fights and 69 percent, hence 20 victories.
    // The share lies between 30 and 90 percent, so victories never exceed fights.
    const all_cnt = 3 + (uid % 37), win_cnt = Math.floor((all_cnt * (30 + (uid % 61))) / 100);
    return { ...toldRole(player, uid), platform_msg: sayingOf(player, uid).actmsg, rank: 0, win_cnt, all_cnt };
  });
  const { rows, own } = ranking(others, ownRow(player), (row) => (type === 1 ? row.win_cnt : row.all_cnt));
  return { rank_role: rows, self_rank: own };
}

/** The last match of somebody in the rankings. */
export function lastMatchOf(player: Player, uid: number): Told {
  // Puts the number together as matchOf does, so find refuses anybody who is not on the ladder.
  if (uid !== numberOf(player, 'Uid')) return told(player, find(player, uid * BY_UID + publishedDay(player.world)));
  return told(player, ownFights(player).find((one) => isShown(player, one)) ?? refuse(Code.NO_MATCH));
}
