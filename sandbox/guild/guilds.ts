import type { sent, ServerPushes } from '../../build/types/messages';
import type { ClubOfficeData } from '../../build/types/tables';
import { asText } from '../../src/framework/util/TextFlowMaker';
import { postOf } from '../../src/guild/legion/posts';
import { tables } from '../data';
import { setRedTip, showRedTip } from '../main/redTips';
import { GUILDS, type MadeUpGuild, serverName } from '../people/guilds';
import type { Person } from '../people/Person';
import { isMadeUp, personOf, some } from '../people/people';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf, setNumber, setText } from '../role/role';
import { shared, slice } from '../slice';
import { sendLetter } from '../social/mail';
import type { World } from '../World';
import { shipDays } from './war/calendars';

export const Office = { LEADER: 0, ELITE: 1, MEMBER: 2, VICE: 3 } as const;
/** The offices, the highest first. */
export const RANKS: readonly number[] = [Office.LEADER, Office.VICE, Office.ELITE, Office.MEMBER];
export const JoinStyle = { OPEN: 0, ASKING: 1, CLOSED: 2 } as const;

/** What is told of a guild, by the places of their words in `Lang.GUILD_LOG`. */
export const News = {
  FOUNDED: 0, JOINED: 1, LEFT: 2, KICKED: 3, APPOINTED: 4, GRADE: 5, DONATED: 6, RENAMED: 7, NOTICE: 8, DISBANDS: 9, STAYS: 10,
} as const;

export interface Member {
  uid: number;
  office: number;
  /** What he has given for the guild, in its experience. */
  given: number;
}

export interface Guild {
  id: number;
  name: string;
  photo: number;
  frame: number;
  notice: string;
  grade: number;
  exp: number;
  /** Its score in the league. */
  cups: number;
  serverId: number;
  joinStyle: number;
  joinGrade: number;
  members: Member[];
  /** Who wants to join, the last first. */
  applicants: { uid: number; at: number }[];
  /** The last first. */
  events: sent.club.Event[];
  /** When it is gone, once it is being disbanded. */
  endsAt: number;
  /** The letters of the day. */
  letters: { day: number; sent: number };
  /** When it began, or begins, to play with guilds of other servers; 0 while that is not planned. */
  crossAt: number;
  /** Until which day those have given whom nobody plays. */
  day: number;
  parts: Partial<Parts>;
}

/** What features keep of a guild; declared with `ofGuild`. */
export interface Parts {}

declare module '../slice' {
  interface State {
    /** How many guilds the player has been in, and when he left the last one of his own will. */
    membership: { joined: number; left: number; begins: boolean };
  }
  interface Shared {
    guilds: { last: number; all: Record<number, Guild> };
  }
}

const FIRST = 1000;
const MOST_EVENTS = 50;
const REQUESTS_RED = 10601;
const WELCOME = '欢迎加入，一起探索云海！';
/** Players among whom the members of the made-up guilds are found. */
const CROWD = 1000;
const MOST_MADE_UP = 16;
const LONG_AGO = 1;

export const membership = slice('membership', () => ({ joined: 0, left: 0, begins: false }), {
  guild: () => ({ joined: 2, left: 0, begins: true }),
});
export const guilds = shared('guilds', () => ({ last: FIRST, all: {} }));

/**
 * Declares what a feature keeps of each guild: saved with it, and gone with it. It begins when it is first asked for.
 *
 *     declare module '../guilds' { interface Parts { pot: { level: number } } }
 *     const potOf = ofGuild('pot', () => ({ level: 1 }));
 *     potOf(needGuild(player)).level++;
 */
export const ofGuild = <K extends keyof Parts>(name: K, start: (guild: Guild) => Parts[K]) =>
  (guild: Guild): NonNullable<Parts[K]> => ((guild.parts as Parts)[name] ??= start(guild)) as NonNullable<Parts[K]>;

export const newGuild = (given: Pick<Guild, 'id' | 'name' | 'photo' | 'frame'> & Partial<Guild>): Guild => ({
  notice: WELCOME, grade: 1, exp: 0, cups: 1000, serverId: 1, joinStyle: JoinStyle.ASKING, joinGrade: 1, members: [], applicants: [],
  events: [], endsAt: 0, letters: { day: 0, sent: 0 }, crossAt: 0, day: 0, parts: {}, ...given,
});

/** Offices for members in the order of their power. */
const officeAt = (place: number) => (place < 2 ? [Office.LEADER, Office.VICE][place]! : place < 5 ? Office.ELITE : Office.MEMBER);

function begin(made: MadeUpGuild, i: number, crowd: readonly Person[]): Guild {
  const people = crowd.filter(({ guild, serverId }) => guild?.id === made.id && serverId === made.serverId);
  const members = people.sort((a, b) => b.grade - a.grade).slice(0, MOST_MADE_UP)
    .map(({ uid, grade }, place) => ({ uid, office: officeAt(place), given: grade * 20 }));
  return newGuild({
    ...made, members, cups: 1000 + made.grade * 90, joinStyle: i % 3 ? JoinStyle.ASKING : JoinStyle.OPEN,
    joinGrade: made.grade > 5 ? 10 : 1, crossAt: made.grade >= tables.ClubConfData.CrossGrade ? LONG_AGO : 0,
  });
}

/** All guilds of all servers, those whom nobody plays among them. Whose time has come is gone. */
export function allGuilds(world: World): Guild[] {
  const { guilds: { all } } = world.state;
  if (!all[GUILDS[0]!.id]) {
    const crowd = some(CROWD, FIRST);
    GUILDS.forEach((made, i) => (all[made.id] = begin(made, i, crowd)));
  }
  for (const guild of Object.values(all)) if (guild.endsAt && guild.endsAt <= world.now) endGuild(world, guild);
  return Object.values(all);
}

export const guildAt = (world: World, id: number): Guild | undefined => allGuilds(world).find((guild) => guild.id === id);

/** The guild of a role, whether somebody plays it or not. */
export const guildOfRole = (world: World, uid: number): Guild | undefined =>
  allGuilds(world).find(({ members }) => members.some((member) => member.uid === uid));

/** The player's guild, if he has one. */
export function guildOf(player: Player): Guild | undefined {
  const id = numberOf(player, 'ClubId');
  return id ? guildAt(player.world, id) : undefined;
}

/** The same; who has none is refused. */
export const needGuild = (player: Player): Guild => guildOf(player) ?? refuse(123);

export const memberOf = (guild: Guild, uid: number): Member | undefined => guild.members.find((member) => member.uid === uid);

export const uidOf = (player: Player): number => numberOf(player, 'Uid');

export const officeOf = (player: Player): number => {
  const guild = guildOf(player);
  return (guild && memberOf(guild, uidOf(player))?.office) ?? Office.MEMBER;
};

export const mayDo = (office: number, right: keyof ClubOfficeData): boolean => !!tables.ClubOfficeData[office]?.[right];

/** His guild, if his office allows him that there; otherwise he is refused. */
export function needRight(player: Player, right: keyof ClubOfficeData): Guild {
  const guild = needGuild(player);
  if (!mayDo(officeOf(player), right)) refuse(4946);
  return guild;
}

/** The members whom somebody plays, in or away. */
export const playersOf = (world: World, { members }: Guild): Player[] => members.flatMap(({ uid }) => world.role(uid) ?? []);

/** Those whom nobody plays. */
export const madeUpOf = ({ members }: Guild) => members.filter(({ uid }) => isMadeUp(uid)).map(({ uid }) => personOf(uid));

/** Tells all members who are in. */
export function tellGuild<K extends keyof ServerPushes, B = ServerPushes[K]>(world: World, guild: Guild, id: K, body: B): void {
  for (const player of playersOf(world, guild)) player.push(id, body);
}

/** Each member sees at once what has become of his guild, and of himself there. */
export function guildChanged(world: World, guild: Guild, except?: Player): void {
  for (const player of playersOf(world, guild)) {
    keep(player, guild);
    if (player !== except) player.push(908, { info: ownGuild(player)! });
  }
}

/** Members of this office and others read what has happened. */
export function note({ now }: World, guild: Guild, kind: number, name: string, more: { by?: string; value?: number } = {}): void {
  guild.events = [{ kind, time: now, name, ...more }, ...guild.events].slice(0, MOST_EVENTS);
}

export function nameOf(world: World, uid: number): string {
  return isMadeUp(uid) ? personOf(uid).name : (world.role(uid)?.state.role.texts.Name ?? '');
}

export const mostMembers = ({ grade }: Guild): number => tables.ClubGradeData[grade]!.MemberMax;

/** The guild learns; the caller says with `guildChanged` that it has. */
export function gainGuildExp(world: World, guild: Guild, amount: number): void {
  const needed = () => tables.ClubGradeData[guild.grade]!.Exp;
  guild.exp += amount;
  while (needed() && guild.exp >= needed()) {
    guild.exp -= needed();
    guild.grade++;
    note(world, guild, News.GRADE, guild.name, { value: guild.grade });
  }
}

/** Members whom nobody plays give something each day. Answers whether the guild has learnt from it. */
export function passDays(world: World, guild: Guild): boolean {
  const today = gameDay(world), days = guild.day ? Math.min(7, today - guild.day) : 0;
  guild.day = today;
  if (days <= 0) return false;
  const { Exp } = tables.ClubDonateData[1]!, givers = guild.members.filter(({ uid }) => isMadeUp(uid));
  for (const member of givers) member.given += Exp * days;
  gainGuildExp(world, guild, Exp * days * givers.length);
  return givers.length > 0;
}

// What the role says of his guild

const setChanged = (player: Player, key: string, value: number) => {
  if (numberOf(player, key) !== value) setNumber(player, key, value);
};

/** The player's attributes say what his guild is. */
function keep(player: Player, guild: Guild) {
  const { id, name, grade } = guild;
  if ((player.state.role.texts.ClubName ?? '') !== name) setText(player, 'ClubName', name);
  setChanged(player, 'ClubGrade', grade);
  setChanged(player, 'ClubId', id);
  setChanged(player, 'ClubOffice', officeOf(player));
  showRequests(player);
  keepLegion(player, guild);
}

/** Once it plays with guilds of other servers a guild is a legion too. */
export const isLegion = ({ now }: World, { crossAt }: Guild): boolean => crossAt > 0 && crossAt <= now;

export const legionName = ({ name, parts }: Guild): string => parts.legion?.name || name;

/** Its flag and the picture on it follow the guild's emblem. */
export const legionEmblem = ({ photo, frame }: Guild): { icon: number; flag: number } => {
  const { ArmyClubIconData, ArmyClubPhotoData } = tables, one = (no: number, table: object) => 1 + ((no - 1) % Object.keys(table).length);
  return { icon: one(photo, ArmyClubIconData), flag: one(frame, ArmyClubPhotoData) };
};

/** The same for the legion; without one there is nothing. */
function keepLegion(player: Player, guild?: Guild) {
  const legion = guild && isLegion(player.world, guild) ? guild : undefined, { icon = 0, flag = 0 } = legion ? legionEmblem(legion) : {};
  const name = legion ? legionName(legion) : '';
  if ((player.state.role.texts.ArmyClubName ?? '') !== name) setText(player, 'ArmyClubName', name);
  setChanged(player, 'ArmyClubPost', legion ? postOf(officeOf(player)) : 0);
  setChanged(player, 'ArmyClubIcon', icon);
  setChanged(player, 'ArmyClubPhoto', flag);
  setChanged(player, 'ArmyClubId', legion?.id ?? 0);
  setChanged(player, 'ClubExped', legion ? 1 : 0);
}

/** The red point of those who answer applications. */
export function showRequests(player: Player): void {
  showRedTip(player, REQUESTS_RED, !!guildOf(player)?.applicants.length && mayDo(officeOf(player), 'IsRequest'));
}

/** The applicants are others now: whoever looks at them hears of it. */
export function tellRequests(world: World, guild: Guild): void {
  const answerers = playersOf(world, guild).filter((player) => mayDo(officeOf(player), 'IsRequest'));
  for (const player of answerers) setRedTip(player, REQUESTS_RED, guild.applicants.length > 0);
}

/** Tells a member whether his guild plays with those of other servers, or when it will. */
export function tellStage(player: Player, guild: Guild): void {
  const { crossAt } = guild, isThere = crossAt <= player.world.now;
  keepLegion(player, guild);
  if (!crossAt) return;
  if (isThere) player.push(2564, { type: 2, time: crossAt });
  player.push(2566, isThere ? { type: 2, open_time: 0, left_time: 0 } : { type: 1, open_time: crossAt, left_time: crossAt });
}

/** Changes who is a member, and with `change` his role: what all of them have of each other may change with it. */
function regroup(world: World, guild: Guild, members: Member[], change: () => void) {
  const concerned = new Set(playersOf(world, { ...guild, members: [...guild.members, ...members] }));
  const then = [...concerned].flatMap((player) => world.rules.times.map(({ regroups }) => regroups?.(player)));
  guild.members = members;
  change();
  for (const tell of then) tell?.();
}

/** Somebody becomes a member. What he has asked of others is forgotten. */
export function enterGuild(world: World, guild: Guild, uid: number, office: number = Office.MEMBER): void {
  for (const other of allGuilds(world).filter(({ applicants }) => applicants.some((one) => one.uid === uid))) {
    other.applicants = other.applicants.filter((one) => one.uid !== uid);
    tellRequests(world, other);
  }
  regroup(world, guild, [...guild.members, { uid, office, given: 0 }], () => {
    const player = world.role(uid);
    if (!player) return;
    player.state.membership.joined++;
    keep(player, guild);
    tellStage(player, guild);
  });
}

/** Somebody is no member any more. */
export function leaveGuild(world: World, guild: Guild, uid: number): void {
  regroup(world, guild, guild.members.filter((member) => member.uid !== uid), () => {
    const player = world.role(uid);
    if (!player) return;
    setText(player, 'ClubName', '');
    for (const key of ['ClubId', 'ClubGrade', 'ClubOffice']) setNumber(player, key, 0);
    keepLegion(player);
    showRequests(player);
  });
}

/** It is gone, with all that features keep of it. */
function endGuild(world: World, guild: Guild) {
  // While its members leave it is still there, and its time does not come again.
  guild.endsAt = 0;
  for (const player of playersOf(world, guild)) {
    leaveGuild(world, guild, uidOf(player));
    sendLetter(player, '帮派已解散', `您所在的帮派${asText(guild.name)}已经解散，您可以加入其他帮派。`);
  }
  delete world.state.guilds.all[guild.id];
}

// As the client is told

const danOf = (cups: number): number =>
  Number(Object.entries(tables.CClubDanGradData).findLast(([, { Score }]) => cups >= Score)?.[0] ?? 1);

export const leaderOf = ({ members }: Guild): Member | undefined => members.find(({ office }) => office === Office.LEADER);

/** The player's guild as he sees it. */
export function ownGuild(player: Player): sent.club.Club | undefined {
  const guild = guildOf(player), { world, state } = player;
  if (!guild) return undefined;
  const { id, name, grade, exp, notice, cups, photo, frame, members, serverId, endsAt, joinStyle, joinGrade } = guild;
  return {
    Id: id, Name: name, Grade: grade, Exp: exp, UpExpNum: tables.ClubGradeData[grade]!.Exp,
    LeaderName: nameOf(world, leaderOf(guild)?.uid ?? 0), Notice: notice, DanGradeNo: danOf(cups), DanScore: cups,
    Photo: photo, HeadBtm: frame, MemberNum: members.length, MaxMemberNum: mostMembers(guild),
    ServerName: serverName(serverId), isDissolve: endsAt ? 1 : 0, JoinNum: state.membership.joined,
    Office: officeOf(player), joinStyle, joinGrade,
    ...(isLegion(world, guild) && shipDays.at(world).name === 'fight' && { ShipBattleState: 1 }),
  };
}
