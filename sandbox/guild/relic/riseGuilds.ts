import type { sent } from '../../../build/types/messages';
import { powerOfAll } from '../../battle/Lineup';
import { tables } from '../../data';
import { serverName } from '../../people/guilds';
import { isMadeUp, personOf, some } from '../../people/people';
import type { Player } from '../../Player';
import { placed, type Side } from '../../pvp/knockout';
import { lineupFor } from '../../pvp/replays';
import type { World } from '../../World';
import { type Guild, guildAt, newGuild, Office, ofGuild, playersOf } from '../guilds';
import { leagueOf, takesPart, TEAMS } from './war';

/** A member with his team, as he fights for his guild. Nobody else sees one that is hidden before it fights. */
export interface Fighter extends Side {
  readonly isHidden?: boolean;
}

/** Whom a guild has chosen, in the order in which they fight. */
interface Order {
  order: { uid: number; isHidden: boolean }[];
}

declare module '../guilds' {
  interface Parts {
    rise: Order;
  }
}

export const orderOf = ofGuild('rise', (): Order => ({ order: [] }));

export const FIELD = 64;
export const FIGHT_TYPE = TEAMS[0];

// Guilds of far servers, whom players meet nowhere else

const FIRST = 800;
const words = ['天枢', '沧澜', '流火', '玄霜', '赤霄', '紫电', '碧落', '金乌'], kinds = ['宗', '殿', '盟', '营', '堂', '府', '会', '阁'];
const HIGHEST = 2100;
const STEP = 24;

const strangers: readonly sent.cclubleague.Guild[] = Array.from({ length: FIELD }, (_, i) => {
  const server_id = 1 + (i % 2), row = Math.floor(i / words.length);
  return {
    club_id: FIRST + i, club_name: words[i % words.length]! + kinds[(i + row) % kinds.length]!,
    club_photo: 1 + (i % 8), club_last: 1 + (i % 5), server_id, server_name: serverName(server_id), score: HIGHEST - STEP * i,
  };
});

const known = new Map<number, readonly Fighter[]>();

/** The better the guild, the larger the crowd from which its best come. */
function strangersOf(id: number): readonly Fighter[] {
  let fighters = known.get(id);
  if (!fighters) {
    const { MostFighters: most } = tables.CClubLeagueBaseData, crowd = some(most + (FIRST + FIELD - id) / 4, id);
    const best = crowd.sort((a, b) => b.grade - a.grade).slice(0, most);
    known.set(id, (fighters = best.map(({ uid, power }) => ({ id: uid, power }))));
  }
  return fighters;
}

/** One of them as others see it. */
export function farGuild(id: number): Guild | undefined {
  const guild = strangers.find(({ club_id }) => club_id === id);
  if (!guild) return undefined;
  const { club_name: name, club_photo: photo, club_last: frame, server_id: serverId, score: cups } = guild;
  const members = strangersOf(id).map(({ id: uid }, i) => ({ uid, office: i ? Office.MEMBER : Office.LEADER, given: 0 }));
  return newGuild({ id, name, photo, frame, serverId, cups, members, grade: 6 });
}

/** Those who meet, in the order of the bracket: all guilds that are at war, and as many others as there is room for. */
export function drawField(world: World): sent.cclubleague.Guild[] {
  const isPlayed = ({ club_id }: sent.cclubleague.Guild) => playersOf(world, guildAt(world, club_id)!).length > 0;
  const league = leagueOf(world), played = league.filter((one) => isPlayed(one) && takesPart(world, guildAt(world, one.club_id)!));
  const all = [...played, ...league.filter((one) => !isPlayed(one)), ...strangers].slice(0, FIELD);
  return placed(all.sort((a, b) => b.score - a.score));
}

/** Somebody's strength with the team that he has set for it; 0 without heroes. */
function strengthOf(world: World, uid: number): number {
  if (isMadeUp(uid)) return personOf(uid).power;
  const lineup = lineupFor(world, uid, FIGHT_TYPE)?.lineup;
  return lineup?.fighters.length ? powerOfAll(lineup) : 0;
}

/** All who can fight for the guild, the strongest first. */
export const ableOf = (world: World, { members }: Guild): Fighter[] =>
  members.map(({ uid }) => ({ id: uid, power: strengthOf(world, uid) })).filter(({ power }) => power > 0).sort((a, b) => b.power - a.power);

/** Those who fight for it now: whom it has chosen, or else its strongest. */
export function fightersOf(world: World, id: number): readonly Fighter[] {
  const guild = guildAt(world, id);
  if (!guild) return strangersOf(id);
  const able = ableOf(world, guild), chosen = orderOf(guild).order.flatMap(({ uid, isHidden }) => {
    const one = able.find((other) => other.id === uid);
    return one ? [{ ...one, isHidden }] : [];
  });
  return chosen.length ? chosen : able.slice(0, tables.CClubLeagueBaseData.MostFighters);
}

export const isIn = (guilds: readonly sent.cclubleague.Guild[], player: Player): boolean =>
  guilds.some(({ club_id }) => club_id === player.state.role.numbers.ClubId);
