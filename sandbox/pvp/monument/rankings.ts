import type { sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { MAIN_TOWER } from '../../../src/pve/tower/TowerConst';
import { MonumentRank } from '../../../src/pvp/monument/MonumentConst';
import { tables } from '../../data';
import { allGuilds, type Guild, guildOf, isLegion, leaderOf, legionEmblem, legionName, mostMembers, nameOf } from '../../guild/guilds';
import { strengthOf } from '../../hero/heroes';
import { OWN_SERVER } from '../../login/servers';
import { openFunctions } from '../../main/functions';
import { guestsOf } from '../../people/guest';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { isMadeUp, personOf, strongest } from '../../people/people';
import { ranked } from '../../people/ranks';
import type { Player } from '../../Player';
import { lastWon, levels } from '../../pve/levels';
import { numberOf } from '../../role/role';
import type { World } from '../../World';
import { SEED, toldOwn } from '../arena/fights';
import { pointsAt } from '../arena/ladder';

type Row = Omit<sent.role.MonumentRank, 'RankId' | 'RankNum'>;

const LISTED = 50;
const POOL = 80;

const faceOf = ({ uid, name, photo, grade, headFrame, serverId }: Person): Row =>
  ({ Uid: uid, Name: name, Photo: `${photo}`, Grade: grade, HeadFrame: headFrame, ServerId: serverId, ServerName: serverName(serverId) });

function faceOfOwn(player: Player): Row {
  const of = (key: string) => numberOf(player, key), { texts } = player.state.role;
  return {
    Uid: of('Uid'), Name: texts.Name ?? '', Photo: texts.Photo ?? `${of('Photo')}`, Grade: of('Grade'), HeadFrame: of('HeadFrame'),
    ServerId: OWN_SERVER, ServerName: serverName(OWN_SERVER),
  };
}

const pool = () => strongest(POOL, MonumentRank.CROSS_POWER);
const neighbours = () => pool().filter(({ serverId }) => serverId === OWN_SERVER);

/** Where somebody stands who has so many stars. */
function sectionAt(stars: number) {
  const sections = Object.entries(tables.JingjieFightSectionCnf).flatMap(([chapter, row]) =>
    Object.keys(row).map((section) => ({ Chapter: Number(chapter), Section: Number(section) })));
  return sections[Math.min(sections.length, Math.ceil(stars / 3)) - 1] ?? { Chapter: 0, Section: 0 };
}

const starsOf = ({ state }: Player): number =>
  Object.values(state.chapters.won).flat().reduce((sum, { stars }) => sum + stars.filter(Boolean).length, 0);

const powerOfRole = (world: World, uid: number): number =>
  (isMadeUp(uid) ? personOf(uid).power : numberOf(world.role(uid)!, 'CamAttackScore'));

/** A guild is worth what its members are together. */
function guildRow(world: World, guild: Guild): Row {
  const { id, name, grade, photo, frame, serverId, members } = guild, server = serverName(serverId);
  const power = members.reduce((sum, { uid }) => sum + powerOfRole(world, uid), 0);
  return {
    Uid: id, Name: name, Score: power, Photo: `${photo}`, HeadFrame: frame, Grade: grade,
    ServerId: serverId, ServerName: server, Leader: nameOf(world, leaderOf(guild)?.uid ?? 0), LeaderServerName: server,
    Member: members.length, MaxMember: mostMembers(guild),
  };
}

/** Legions show a flag, and a picture on it. */
function legionRow(world: World, legion: Guild): Row {
  const { icon, flag } = legionEmblem(legion);
  return { ...guildRow(world, legion), Name: legionName(legion), HeadFrame: icon, Photo: `${flag}` };
}

const heroRow = ({ Id, HeroNo, Rare, Grade, Score = 0 }: Partial<sent.hero.HeroInfo>): Row =>
  ({ Score, HeroId: Id, HeroNo, HeroRare: Rare, HeroGrade: Grade });

let lineups: { person: Person; heroes: sent.hero.HeroInfo[] }[] | undefined;

/** The best hero of a camp, of each of the others who has one. */
function bestOf(camp: number): Row[] {
  lineups ??= pool().map((person) => ({ person, heroes: guestsOf(person) }));
  return lineups.flatMap(({ person, heroes }) => {
    const best = heroes.find(({ Camp }) => Camp === camp);
    return best ? [{ ...faceOf(person), ...heroRow(best) }] : [];
  });
}

function ownBest(player: Player, camp: number): Row {
  const own = player.state.heroes.list.filter(({ HeroNo }) => tables.HeroData[HeroNo]?.Camp === camp);
  const [best] = own.map((hero) => ({ ...hero, Score: strengthOf(player, hero).score })).sort((a, b) => b.Score - a.Score);
  return best ? heroRow(best) : {};
}

interface Ranking {
  /** All others, in any order. */
  others(player: Player): Row[];
  /** What counts for the player. */
  own(player: Player): Row;
  /** His place where it is known beyond the list. */
  place?(player: Player): number;
  /** Others come further too, and the player's own row is among them. */
  isLive?: true;
}

/** The best of the server stand so far one behind the other. Nobody leads everywhere: it is the next but so many here. */
function steps(leader: number, scoreAt: (place: number) => number): Row[] {
  const people = neighbours(), [first] = people.splice(leader, 1);
  return [first!, ...people].map((person, i) => ({ ...faceOf(person), Score: Math.max(1, scoreAt(i)) }));
}

const power = (player: Player): Row => ({ Score: numberOf(player, 'CamAttackScore') });
const nobody: Row = { Uid: undefined };

/** Those of one server, or of all. */
const ofGuilds = (isOfAll: boolean): Ranking => ({
  others({ world }) {
    const guilds = allGuilds(world).filter(({ serverId }) => isOfAll || serverId === OWN_SERVER);
    return guilds.map((guild) => guildRow(world, guild));
  },
  own(player) {
    const guild = guildOf(player);
    return guild ? guildRow(player.world, guild) : nobody;
  },
  isLive: true,
});

const rankings: Readonly<Record<number, Ranking>> = {
  [MonumentRank.CAMPAIGN]: {
    others: () => {
      const all = levels();
      return steps(3, (i) => all[Math.max(0, all.length - 12 - 4 * i)]!.id);
    },
    own: (player) => ({ Score: lastWon(player)?.id ?? 0 }),
  },
  [MonumentRank.TOWER]: { others: () => steps(1, (i) => 640 - 11 * i), own: ({ state }) => ({ Score: state.tower.lv[MAIN_TOWER] ?? 0 }) },
  [MonumentRank.POWER]: { others: () => neighbours().map((one) => ({ ...faceOf(one), Score: one.power })), own: power },
  [MonumentRank.ARENA]: {
    others: () => strongest(100, SEED).map((one, i) => ({ ...faceOf(one), Score: pointsAt(i + 1), ExNum: one.power })),
    own: (player) => {
      const { integral: Score, score: ExNum } = toldOwn(player);
      return { Score, ExNum };
    },
    place: (player) => toldOwn(player).rank,
  },
  [MonumentRank.GUILD]: ofGuilds(false),
  [MonumentRank.STARS]: {
    others: () => steps(5, (i) => 54 - i).map((row) => ({ ...row, ...sectionAt(row.Score!) })),
    own: (player) => ({ Score: starsOf(player), ...sectionAt(starsOf(player)) }),
  },
  [MonumentRank.CROSS_POWER]: { others: () => pool().map((one) => ({ ...faceOf(one), Score: one.power })), own: power },
  [MonumentRank.CROSS_GUILD]: ofGuilds(true),
  [MonumentRank.LEGION]: {
    others: ({ world }) => allGuilds(world).filter((guild) => isLegion(world, guild)).map((legion) => legionRow(world, legion)),
    own(player) {
      const guild = guildOf(player);
      return guild && isLegion(player.world, guild) ? legionRow(player.world, guild) : nobody;
    },
    isLive: true,
  },
};

const ofCamp = (camp: number): Ranking => ({ others: () => bestOf(camp), own: (player) => ownBest(player, camp) });
/** For these the strength of every hero is worked out anew. */
export const isOfCamp = (id: number): boolean => !rankings[id];
const rankingOf = (id: number) => rankings[id] ?? ofCamp(id);

const known = new Map<number, Row[]>();

/** Players who are made up never get further. */
function othersIn(player: Player, id: number): Row[] {
  const ranking = rankingOf(id), rows = (!ranking.isLive && known.get(id)) || ranking.others(player);
  known.set(id, rows);
  return rows;
}

/** How far the player has come in a ranking. */
export const scoreIn = (player: Player, id: number): number => rankingOf(id).own(player).Score ?? 0;

/** The first so many, and the player's own row: he is among them where he has come far enough. */
export function rankingFor(player: Player, id: number): { ranks: sent.role.MonumentRank[]; own: sent.role.MonumentRank } {
  const own: Row = { ...faceOfOwn(player), ...rankingOf(id).own(player) }, others = othersIn(player, id);
  const isIn = !rankingOf(id).isLive && !!own.Score, rows = ranked(isIn ? [own, ...others] : others, ({ Score = 0 }) => Score);
  const all = rows.map(({ rank, ...row }) => ({ ...row, RankId: id, RankNum: rank })).slice(0, LISTED);
  const RankNum = rankingOf(id).place?.(player) ?? 0;
  return { ranks: all, own: all.find(({ Uid }) => !!Uid && Uid === own.Uid) ?? { ...own, RankId: id, RankNum } };
}

/** The place of a hero among those of his camp, for who can see that ranking. Only the best one of each player has one. */
export function placeOfHero(player: Player, { Id, HeroNo }: sent.hero.HeroInfo): number {
  const { Camp } = tables.HeroData[HeroNo]!;
  if (!tables.TriumphalMonumentData[Camp] || !openFunctions(player).includes(Func.MONUMENT)) return 0;
  const { HeroId, RankNum = 0 } = rankingFor(player, Camp).own;
  return HeroId === Id ? RankNum : 0;
}
