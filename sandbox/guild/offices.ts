/*
 * Handles what members may do to their guild: appointing, removing, renaming, writing to all,
 * disbanding and leaving. Handlers first find the guild and check the right, then the input, and
 * only then change anything, so a refusal leaves the guild as it was. Most changes are then noted
 * in the guild's events and announced with guildChanged, and the answer carries the new state.
 */
import { StringUtils } from '../../src/framework/util/StringUtils';
import { asText } from '../../src/framework/util/TextFlowMaker';
import { tables } from '../data';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf, pay } from '../role/role';
import { handlers } from '../rules';
import { sendLetter } from '../social/mail';
import { cover } from '../words';
import {
  type Guild, guildChanged, JoinStyle, leaderOf, leaveGuild, type Member, memberOf, nameOf, needGuild, needRight, News, note, Office,
  officeOf, ownGuild, playersOf, RANKS, uidOf,
} from './guilds';
import { checkEmblem, checkName, find } from './joining';
import { memberList } from './lists';

const SENT = 4957;
/** Words that are shown in passing. */
const NOTICE = 2;
const TITLE = 12;
const CONTENT = 200;

/**
 * A smaller index means a higher office, and an office missing from RANKS gives -1.
 */
const rankOf = (office: number) => RANKS.indexOf(office);

/** A member who stands below the player. */
function below(player: Player, guild: Guild, uid: number): Member {
  const member = memberOf(guild, uid) ?? refuse(4950);
  // Equals are refused too, so nobody can remove or appoint a member of his own rank.
  if (uid === uidOf(player) || rankOf(member.office) <= rankOf(officeOf(player))) refuse(4956);
  return member;
}

const nameOfOwn = (player: Player) => nameOf(player.world, uidOf(player));

/** A text of the player, if it has words and is short enough. */
function checkText(text: string, most: number): string {
  // The limit applies to the text as typed, before cover filters it. Trimming serves only to
  // detect blank text; outer spaces are kept and count.
  if (!text.trim() || StringUtils.getStringLength(text) > most) refuse(4953);
  return cover(text).filteredWord;
}

export default handlers({
  86(player) {
    const info = ownGuild(player);
    return info ? { info } : {};
  },

  84: (player) => ({ memberList: memberList(player.world, needGuild(player)) }),

  80(player, { uid }) {
    const { world } = player, guild = needRight(player, 'IsKick'), other = world.role(uid);
    // This runs for its refusal alone and must come before leaveGuild, while the member still has
    // an office to compare.
    below(player, guild, uid);
    leaveGuild(world, guild, uid);
    note(world, guild, News.KICKED, nameOf(world, uid), { by: nameOfOwn(player) });
    // A player who is online sees a passing notice, one who is away gets a letter, and a member
    // without a role gets neither.
    if (other?.visit) other.push(2, { type: NOTICE, msg: `您已被移出帮派${asText(guild.name)}` });
    else if (other) sendLetter(other, '您已离开帮派', `您已被移出帮派${asText(guild.name)}，可以马上加入其他帮派。`);
    guildChanged(world, guild);
    return { memberList: memberList(world, guild) };
  },

  /** Who makes another one the leader becomes a member himself. */
  75(player, { uid, office }) {
    const { world } = player, guild = needRight(player, 'IsOffice'), member = below(player, guild, uid);
    if (!RANKS.includes(office) || member.office === office) refuse(4956);
    // The old leader steps down before the new office is set; afterwards two members would be
    // leaders and leaderOf could pick the wrong one.
    if (office === Office.LEADER) leaderOf(guild)!.office = Office.MEMBER;
    member.office = office;
    note(world, guild, News.APPOINTED, nameOf(world, uid), { by: nameOfOwn(player), value: office });
    guildChanged(world, guild);
    return { memberList: memberList(world, guild) };
  },

  78(player, { notice }) {
    const { world } = player, guild = needRight(player, 'IsNotice'), { NoticeGrade, NoticeMax } = tables.ClubConfData;
    if (numberOf(player, 'Grade') < NoticeGrade) refuse(4946);
    // A notice that is too long is cut rather than refused, and filtered after the cut.
    guild.notice = cover(StringUtils.cutOutString(notice, NoticeMax)).filteredWord;
    note(world, guild, News.NOTICE, nameOfOwn(player));
    guildChanged(world, guild);
    return { notice: guild.notice };
  },

  1789(player, { notice: name }) {
    const { world } = player, guild = needRight(player, 'IsClubName'), { ClubNameGrade, ClubNameAmount } = tables.ClubConfData;
    if (numberOf(player, 'Grade') < ClubNameGrade) refuse(4946);
    // The name is checked before payment, so a refused name costs nothing.
    checkName(world, name);
    pay(player, 'RealYuanBao', ClubNameAmount);
    guild.name = name;
    note(world, guild, News.RENAMED, name, { by: nameOfOwn(player) });
    guildChanged(world, guild);
    return { notice: name };
  },

  81(player, { photo_first, photo_last }) {
    const guild = needRight(player, 'IsClubName');
    Object.assign(guild, checkEmblem(photo_first, photo_last));
    guildChanged(player.world, guild);
    return { photo_first, photo_last };
  },

  73(player, { joinStyle, joinGrade }) {
    const guild = needRight(player, 'IsCondition');
    if (!Object.values<number>(JoinStyle).includes(joinStyle) || joinGrade < 1) refuse(213);
    Object.assign(guild, { joinStyle, joinGrade });
    guildChanged(player.world, guild);
    return { joinStyle, joinGrade };
  },

  85(player, { title, content }) {
    const { world } = player, guild = needRight(player, 'IsMail'), { MailLimit, MailCnt } = tables.ClubConfData, today = gameDay(world);
    if (guild.grade < MailLimit) refuse(4946);
    // Both texts are checked before the count goes up, so a refused letter does not use up one of
    // the day's letters.
    const heading = checkText(title, TITLE), text = checkText(content, CONTENT);
    // The count is reset by the first letter of a new day, with no timer. If MailCnt is 3, the
    // fourth letter of a day is refused.
    if (guild.letters.day !== today) guild.letters = { day: today, sent: 0 };
    if (guild.letters.sent >= MailCnt) refuse(4952);
    guild.letters.sent++;
    for (const member of playersOf(world, guild)) sendLetter(member, heading, `${asText(text)}\n\n——${asText(nameOfOwn(player))}`);
    return { response: SENT };
  },

  4100: (player) => ({ events: needGuild(player).events }),

  // The end

  87(player) {
    const { world } = player, guild = needRight(player, 'IsDisband');
    // A value of 0 in endsAt means that no end is set. A second request is refused, so it cannot
    // push the end further away.
    if (guild.endsAt) refuse(4958);
    // This only sets the time of the end; the guild and its members stay in place, and request 76
    // can still clear it.
    guild.endsAt = world.now + tables.ClubConfData.DisbandTime;
    note(world, guild, News.DISBANDS, nameOfOwn(player));
    guildChanged(world, guild);
    return { isDissolve: 1 };
  },

  76(player) {
    const guild = needRight(player, 'IsDisband');
    guild.endsAt = 0;
    note(player.world, guild, News.STAYS, nameOfOwn(player));
    guildChanged(player.world, guild);
    return { isDissolve: 0 };
  },

  /** The first guild can be left at any time; after the others one waits. */
  82(player) {
    const { world, state: { membership } } = player, guild = needGuild(player);
    // A leader has to hand over his office through request 75 before he can leave, so the guild is
    // not left without one.
    if (officeOf(player) === Office.LEADER) refuse(4951);
    needRight(player, 'IsExit');
    // The time of leaving is recorded only from the second guild on; with joined at 1 the earlier
    // value stays.
    if (membership.joined > 1) membership.left = world.now;
    // The guild was fetched before this step, so the note and the announcement still reach it once
    // the player is out.
    leaveGuild(world, guild, uidOf(player));
    note(world, guild, News.LEFT, nameOfOwn(player));
    guildChanged(world, guild);
    return find(player);
  },
});
