import type { sent } from '../../../build/types/messages';
import { tables } from '../../data';
import { OWN_SERVER } from '../../login/servers';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { Code } from './fights';
import { holderOf, type Standing, standings } from './field';
import { look, turn } from './season';

type Row = sent.platform_league.Rank;
type Entry = Omit<Standing, 'person'> & { readonly person: Person | undefined };

const LISTED = 100;
/** So many of a tier can be looked at, and so many heads stand on its card. */
const SHOWN = 50;
const HEADS = 3;
/** The kinds of rankings, by whom they are for. */
const Kind = { ZONE: 1, ALL: 2 } as const;

/** All who take part, the best first; the player is who is no person. */
function everybody(player: Player): Entry[] {
  const { cups } = turn(player), { rank } = player.state.cloudLadder;
  const all = standings().map((one): Entry => (one.place ? { ...one, person: holderOf(player, one.place) } : one));
  if (!rank) all.splice(all.findIndex((one) => !one.place && one.cups <= cups), 0, { person: undefined, place: 0, cups });
  return all;
}

/** How often others have liked him. */
const likesOf = ({ uid }: Person) => 12 + ((uid * 7919) % 88);

function toldRow(player: Player, { person, place, cups }: Entry, rank: number, kind = 0): Row {
  const { texts } = player.state.role, isLiked = !!person && !!player.state.league.liked[kind]?.includes(person.uid);
  const server_id = person?.serverId ?? OWN_SERVER, { score: all_score, ...told } = person ? toldOf(person) : toldOfOwn(player);
  return {
    ...told, rank, server_id, area_name: serverName(server_id), all_score, get_cnt: person ? cups : turn(player).cups, o_rank_no: place,
    like_cnt: person ? likesOf(person) + Number(isLiked) : 0, like_state: isLiked ? 1 : 0,
    adv_image: person ? told.photo : (texts.AdventureImage ?? `${numberOf(player, 'Photo')}`),
  };
}

/** The best of all servers, those of the player's own, or without a kind those in the tiers; and his own place among them. */
export function rankingOf(player: Player, kind = 0): sent.platform_league.S2c_GetRank {
  const entries = everybody(player).filter(({ place, person }) => {
    if (kind === Kind.ZONE) return (person?.serverId ?? OWN_SERVER) === OWN_SERVER;
    return kind === Kind.ALL || !place || !person;
  });
  const own = entries.findIndex(({ person }) => !person);
  return {
    rank_role: entries.slice(0, LISTED).map((one, i) => toldRow(player, one, i + 1, kind)),
    self_rank: toldRow(player, entries[own]!, own + 1, kind), set_like_cnt: turn(player).liked[kind]?.length ?? 0,
  };
}

/** Those from one place to another. */
export const rowsFrom = (player: Player, first: number, last: number): Row[] =>
  everybody(player).slice(Math.max(0, first - 1), Math.min(last, first + LISTED)).map((one, i) => toldRow(player, one, first + i));

/** Who stands in each tier, the best first. */
function tiersOf(player: Player): Map<number, Entry[]> {
  const all = everybody(player).filter(({ place }) => !place);
  return new Map(Object.entries(tables.PlatformLeagueTier).map(([no, { StartCnt, EndCnt = Infinity }]) => {
    return [Number(no), all.filter(({ cups }) => StartCnt <= cups && cups <= EndCnt)];
  }));
}

/** The best players of a tier. */
export const bestOf = (player: Player, tier: number): Row[] | undefined =>
  tiersOf(player).get(tier)?.slice(0, SHOWN).map((one, i) => toldRow(player, one, i + 1));

export function toldTiers(player: Player): sent.platform_league.Tier[] {
  const { taken } = turn(player), photoOf = ({ person }: Entry) => `${person?.photo ?? numberOf(player, 'Photo')}`;
  return [...tiersOf(player)].map(([tier_no, members]) => {
    const role_photos = members.slice(0, HEADS).map(photoOf);
    return { tier_no, tier_state: taken.includes(tier_no) ? 1 : 0, role_cnt: members.length, role_photos };
  });
}

export function like(player: Player, { uid, server_id, set_type }: sent.platform_league.C2s_SetLike): sent.platform_league.S2c_SetLike {
  const { liked } = turn(player), own = (liked[set_type] ??= []);
  const isRanking = set_type === Kind.ALL || set_type === Kind.ZONE, isSelf = uid === numberOf(player, 'Uid');
  const isListed = isRanking && rankingOf(player, set_type).rank_role!.some((one) => one.uid === uid);
  if (!isListed || isSelf || own.includes(uid)) refuse(Code.NOBODY);
  if (own.length >= tables.PlatformLeagueBase.LikeCntDay) refuse(Code.NO_LIKES);
  own.push(uid);
  look(player);
  return { uid, server_id, set_type, set_like_cnt: own.length };
}
