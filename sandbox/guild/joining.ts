import { StringUtils } from '../../src/framework/util/StringUtils';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { OWN_SERVER } from '../login/servers';
import { numberOf, pay } from '../role/role';
import { handlers } from '../rules';
import type { World } from '../World';
import { cover } from '../words';
import {
  allGuilds, enterGuild, type Guild, guildAt, guildChanged, guildOf, guildOfRole, JoinStyle, leaderOf, mostMembers, nameOf, newGuild,
  News, note, Office, tellRequests, uidOf,
} from './guilds';
import { listed, memberList } from './lists';
import { farGuild } from './relic/riseGuilds';

/** An application has been filed. The client hears it as a refusal. */
const FILED = 115;
/** So long those think about it who lead a guild and are played by nobody, in milliseconds. */
const THINKS = 30_000;
const MOST_APPLICANTS = 30;

/** He has no guild, and needs not wait for one. */
function checkFree(player: Player) {
  const { state: { membership }, world } = player;
  if (guildOf(player)) refuse(4941);
  if (membership.left && world.now - membership.left < tables.ClubConfData.TimeMax) refuse(4940);
}

/** Is there a place for him? */
function checkPlace(player: Player, guild: Guild) {
  if (guild.endsAt) refuse(4958);
  if (guild.members.length >= mostMembers(guild)) refuse(4943);
  if (guild.joinStyle === JoinStyle.CLOSED) refuse(4945);
  if (numberOf(player, 'Grade') < guild.joinGrade) refuse(4944);
}

/** A guild's name, if it can be had. */
export function checkName(world: World, name: string): string {
  const most = 2 * tables.ClubConfData.ClubNameLenMax;
  if (!name.trim() || StringUtils.getStringLength(name) > most) refuse(4949);
  if (cover(name).hasDirty) refuse(4948);
  if (allGuilds(world).some((guild) => guild.name === name)) refuse(4947);
  return name;
}

/** Is there such an emblem? */
export function checkEmblem(photo: number, frame: number): { photo: number; frame: number } {
  const { Photo_First, Photo_Last } = tables.ClubConfData;
  if (!Photo_First.includes(photo) || !Photo_Last.includes(frame)) refuse(213);
  return { photo, frame };
}

/** He is a member from now on, whether he is in or not. */
export function admit(world: World, guild: Guild, uid: number, asker?: Player): void {
  enterGuild(world, guild, uid);
  note(world, guild, News.JOINED, nameOf(world, uid));
  guildChanged(world, guild, asker);
}

function join(player: Player, guild: Guild) {
  admit(player.world, guild, uidOf(player), player);
  return { clubId: guild.id };
}

/** Those who lead the guild are asked. A refusal undoes what came before it, so it is filed right after. */
function apply(player: Player, { id }: Guild): never {
  const { world } = player, { clock } = world, uid = uidOf(player);
  clock.after(0, () => world.change(() => file(world, id, uid)));
  clock.after(THINKS, () => world.change(() => decide(world, id, uid)));
  return refuse(FILED);
}

function file(world: World, id: number, uid: number) {
  const guild = guildAt(world, id);
  if (!guild || guildOfRole(world, uid)) return;
  guild.applicants = [{ uid, at: world.now }, ...guild.applicants.filter((one) => one.uid !== uid)].slice(0, MOST_APPLICANTS);
  tellRequests(world, guild);
}

/** A leader whom nobody plays takes all whom there is a place for. */
function decide(world: World, id: number, uid: number) {
  const guild = guildAt(world, id);
  if (!guild?.applicants.some((one) => one.uid === uid) || world.role(leaderOf(guild)?.uid ?? 0)) return;
  if (guild.members.length < mostMembers(guild)) admit(world, guild, uid);
}

/** The guilds of this server by name or number, the largest first. */
export function find(player: Player, word = '') {
  const found = allGuilds(player.world).filter(({ serverId, name, id }) => serverId === OWN_SERVER && (name.includes(word) || `${id}` === word));
  return { list: found.map((guild) => listed(player, guild)).sort((a, b) => b.Grade - a.Grade || b.MemberNum - a.MemberNum) };
}

export default handlers({
  71: (player) => find(player),
  74: (player, { value }) => find(player, value.trim()),

  89(player, { clubId }) {
    const guild = guildAt(player.world, clubId) ?? farGuild(clubId) ?? refuse(4942);
    const members = memberList(player.world, guild), score = members.reduce((sum, one) => sum + one.score, 0);
    return { info: listed(player, guild), Notice: guild.notice, score, memberList: members };
  },

  88(player, { name, photo_first, photo_last }) {
    const { world } = player, { guilds } = world.state;
    checkFree(player);
    const emblem = checkEmblem(photo_first, photo_last);
    checkName(world, name);
    pay(player, 'RealYuanBao', tables.ClubConfData.CreateCast);
    const guild = (guilds.all[++guilds.last] = newGuild({ id: guilds.last, name, ...emblem }));
    enterGuild(world, guild, uidOf(player), Office.LEADER);
    note(world, guild, News.FOUNDED, nameOf(world, uidOf(player)));
    return { clubId: guild.id };
  },

  90(player, { clubId }) {
    checkFree(player);
    const guild = guildAt(player.world, clubId) ?? refuse(4942);
    checkPlace(player, guild);
    return guild.joinStyle === JoinStyle.OPEN ? join(player, guild) : apply(player, guild);
  },

  /** The best guild that takes everybody. */
  91(player) {
    checkFree(player);
    const grade = numberOf(player, 'Grade');
    const fits = (guild: Guild) => guild.serverId === OWN_SERVER && guild.joinStyle === JoinStyle.OPEN && !guild.endsAt &&
      guild.joinGrade <= grade && guild.members.length < mostMembers(guild);
    const [best = refuse(4955)] = allGuilds(player.world).filter(fits).sort((a, b) => b.grade - a.grade);
    return join(player, best);
  },
});
