import type { sent } from '../../build/types/messages';
import { SECOND } from '../../src/framework/util/milliseconds';
import { StringUtils } from '../../src/framework/util/StringUtils';
import { TextFlow } from '../../src/framework/util/TextFlowMaker';
import { Channel, ChatConst, ChatType } from '../../src/social/chat/ChatConst';
import { pauseOf } from '../../src/social/chat/pauseOf';
import { publish, recordsOf } from '../battle/records';
import { tables } from '../data';
import type { Person } from '../people/Person';
import { isMadeUp, some } from '../people/people';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, setNumber } from '../role/role';
import { handlers } from '../rules';
import { shared, slice } from '../slice';
import { did } from '../welfare/tasks';
import type { World } from '../World';
import { areFriends, hears } from './friends';
import { anySpeaker, madeUpSpeaker, speakerOf } from './speakers';

type Speak = sent.chat.S2c_Speak;

declare module '../slice' {
  interface State {
    talks: Talks;
  }
  interface Shared {
    /** What was said in the world, the newest last, and the channels that are shut. */
    talk: { lastId: number; world: Speak[]; shut: number[] };
  }
}

interface Talks {
  /** When the player spoke last, by channel. */
  spoke: Record<number, number>;
  /** Until when he has read: by channel, by partner, and what the system said. */
  left: Record<number, number>;
  leftPartner: Record<number, number>;
  leftSystem: number;
  /** What he and his partners have said, by partner. */
  partners: Record<number, Speak[]>;
  faces: number[];
}

export const talks = slice('talks', () => ({ spoke: {}, left: {}, leftPartner: {}, leftSystem: 0, partners: {}, faces: [] }), {
  rich: () => ({ spoke: {}, left: {}, leftPartner: {}, leftSystem: 0, partners: {}, faces: [25, 26] }),
});
export const talk = shared('talk', () => ({ lastId: 0, world: [], shut: [] }));

/** What events add to the calls for help that players send, and hear of them by that. */
export const callsForHelp: { link?: (player: Player) => string } = {};

const CONTEST = 2;
const WORLD_KEEPS = 60;
const PARTNER_KEEPS = 20;
const LINE = 3;
/** The chats of contests, where somebody always answers. */
const CONTESTS: readonly number[] = [6, 7, 8, 9, 11, 12, 13, 14, 16, 26, 27, 28];

/** Where a player can speak to several. */
const OPEN: readonly number[] = [...CONTESTS, Channel.WORLD, Channel.GUILD, Channel.CROSS, Channel.PROVINCE, Channel.MATCH];

const SAYS = ['这一场我押左边！', '右边阵容更稳一些。', '祝各位都能猜中～', '好精彩的对决！'];
const GOSSIP = [
  '早上好，云海的各位！', '有人知道星辰铁哪里来得快吗？', '命运之殿多打几层就有了～', '刚抽到一位五星英雄，开心！', '/:002', '恭喜恭喜，分点运气给我',
  '今天的迷宫有点难，求带', '帮派招人，每天一起打首领', '试试把治疗放后排，稳很多', '学到了，谢谢！', '/:024', '晚上八点一起看比赛吗？',
];
const HELLO = '你来啦！今天一起去闯塔吗？';
const ANSWERS = ['哈哈，说得对！', '在的在的～', '等我打完这一场就来', '/:001', '好呀，一起加油！', '我也是这么想的'];

/** The chats with pauses of their own, by channel. */
const PAUSED: Readonly<Record<number, number>> = {
  [Channel.CROSS]: ChatType.CROSS, [Channel.WORLD]: ChatType.WORLD, [Channel.PROVINCE]: ChatType.PROVINCE,
};

/** What the players read. */
const wordsOf = (text: string) => TextFlow(text).map((run) => run.text).join('');

function checkText({ state }: Player, text: string) {
  const words = wordsOf(text);
  if (!words.trim()) refuse(7001);
  if (StringUtils.getStringLength(words) > ChatConst.MAX_MESSAGE_LENGTH) refuse(7002);
  const [, code = ''] = /\/:(.{3})/.exec(text) ?? [], face = Object.values(tables.ChatEmojiData).find((group) => group[code])?.[code];
  if (face?.Lock && !state.talks.faces.includes(face.Photo)) refuse(7009);
}

/** Battles that are shared have a pause of their own. */
function pauseIn(player: Player, channel: number, isShare: boolean): number {
  const { ChatData } = tables;
  if (isShare) return channel === Channel.GUILD || channel === Channel.MATCH ? ChatData.TeamShareUn : ChatData.TeamShareWorld;
  if (CONTESTS.includes(channel)) return ChatData.ChampionChatTime;
  return pauseOf(PAUSED[channel] ?? ChatType.GUILD, ChatData, numberOf(player, 'Grade'), numberOf(player, 'Vip'));
}

/** May he speak there? */
export function checkPlace(player: Player, channel: number): void {
  if (player.world.state.talk.shut.includes(channel)) refuse(7004);
  if (channel === Channel.GUILD && !numberOf(player, 'ClubId')) refuse(7005);
  if (channel === Channel.CROSS && numberOf(player, 'Grade') < tables.ChatData.CrossGrade) refuse(7006);
  if (channel === Channel.PROVINCE && !numberOf(player, 'ProvincialNo')) refuse(7007);
}

/** Has he been silent for long enough? */
function checkPause(player: Player, channel: number, isShare: boolean) {
  const { state: { talks: { spoke } }, world } = player, kind = isShare ? -channel : channel;
  // The seconds of both clocks begin at other moments.
  if (world.now - (spoke[kind] ?? -Infinity) < pauseIn(player, channel, isShare) - 1) refuse(7003);
  spoke[kind] = world.now;
}

/** Who hears what that player says there. */
function hearers(player: Player, channel: number): Player[] {
  const same = (key: string) => player.world.online().filter((other) => numberOf(other, key) === numberOf(player, key));
  if (channel === Channel.GUILD) return same('ClubId');
  if (channel === Channel.PROVINCE) return same('ProvincialNo');
  return player.world.online();
}

function tellAll(players: readonly Player[], said: Speak) {
  for (const one of players) if (hears(one, said.uid)) one.push(69, said);
}

/** Numbers a message, and keeps those of the world. */
function note({ state: { talk }, now }: World, said: Omit<Speak, 'time' | 'chat_id'>): Speak {
  const whole = { ...said, time: now, chat_id: ++talk.lastId };
  if (said.channel === Channel.WORLD) talk.world = [...talk.world, whole].slice(-WORLD_KEEPS);
  return whole;
}

/** The player says something in a channel; all who may hear it do. */
export function say(player: Player, channel: number, chat_msg: string): void {
  const is_system = CONTESTS.includes(channel) ? CONTEST : 0, [, fids] = /H=fids:([\w,.-]+)/.exec(chat_msg) ?? [];
  if (fids) publish(player, fids.split(','));
  const said = note(player.world, { ...speakerOf(player), channel, chat_msg, is_system });
  tellAll(hearers(player, channel), said);
  if (channel === Channel.WORLD) did(player, 'speak');
}

/** Somebody made up answers the player where he has asked. */
export function answerIn(player: Player, channel: number, person: Person, chat_msg: string): void {
  tellAll(hearers(player, channel), note(player.world, { ...madeUpSpeaker(person), channel, chat_msg, is_system: 0 }));
}

/** The same among those of one team, who are not all there. `more` is what its chat tells besides. */
export function sayInTeam(player: Player, chat_msg: string, more: Partial<Speak>): Speak {
  checkText(player, chat_msg);
  checkPause(player, Channel.WORLD_TEAM, false);
  return note(player.world, { ...speakerOf(player), ...more, channel: Channel.WORLD_TEAM, chat_msg, is_system: 0 });
}

/** Somebody of the team answers. */
export function answerInTeam(world: World, person: Person, more: Partial<Speak>): Speak {
  const chat_msg = ANSWERS[world.state.talk.lastId % ANSWERS.length]!;
  return note(world, { ...madeUpSpeaker(person), ...more, channel: Channel.WORLD_TEAM, chat_msg, is_system: 0 });
}

/** Somebody made up speaks, to all. */
function gossip(world: World, channel: number, says: readonly string[], is_system = 0) {
  const seed = world.state.talk.lastId + 1, [person] = some(1, seed);
  const said = note(world, { ...madeUpSpeaker(person!), channel, chat_msg: says[seed % says.length]!, is_system });
  tellAll(world.online(), said);
}

const later = (world: World, seconds: number, work: () => void) => world.clock.after(seconds * SECOND, () => world.change(work));

/** The world has talked before the first player comes. */
function beginTalk(world: World) {
  const { talk } = world.state;
  if (talk.lastId) return;
  some(GOSSIP.length, 33).forEach((person, i) => {
    const time = world.now - (GOSSIP.length - i) * (i < 5 ? 240 : 45);
    talk.world.push({ ...madeUpSpeaker(person), channel: Channel.WORLD, chat_msg: GOSSIP[i]!, time, chat_id: ++talk.lastId, is_system: 0 });
  });
}

// Private conversations

function keepPrivate({ state: { talks } }: Player, partner: number, said: Speak) {
  talks.partners[partner] = [...(talks.partners[partner] ?? []), said].slice(-PARTNER_KEEPS);
}

/** One says something to the other; each keeps it for himself. */
function whisper(world: World, from: number, to: number, chat_msg: string) {
  const { uid, name, photo, frame, grade, sex, server_id } = anySpeaker(world, to)!;
  const said = note(world, {
    ...anySpeaker(world, from)!, channel: Channel.PRIVATE, chat_msg, is_system: 0,
    recv_uid: uid, recv_name: name, recv_photo: photo, recv_frame: frame, recv_grade: grade, recv_sex: sex, recv_server_id: server_id,
  });
  for (const [own, partner] of [[from, to], [to, from]] as const) {
    const player = world.role(own);
    if (!player) continue;
    keepPrivate(player, partner, said);
    player.push(69, said);
  }
}

function tell(player: Player, { chat_msg, dst_uid }: sent.chat.C2s_Private) {
  const { world } = player, own = numberOf(player, 'Uid');
  if (!areFriends(player, dst_uid)) refuse(7008);
  checkText(player, chat_msg);
  whisper(world, own, dst_uid, chat_msg);
  if (!world.role(dst_uid)) later(world, 2, () => whisper(world, dst_uid, own, ANSWERS[world.state.talk.lastId % ANSWERS.length]!));
}

/** Who has friends and has never talked with any hears from the first who is made up. */
function greet({ state: { friends, talks }, world, state }: Player) {
  const friend = friends.list.find(isMadeUp);
  if (friend && !Object.keys(talks.partners).length) whisper(world, friend, state.role.numbers.Uid!, HELLO);
}

const forget = ({ state: { talks } }: Player, { uid }: sent.chat.C2c_DelPrivate) => {
  delete talks.partners[uid];
};

// For developers

/** "shut 5", "open 5", "delete" the last word of the world, "silence" who said it, "say 8": somebody speaks there, "face 27", "system 一句话". */
export function orderChat(player: Player, [what = '', ...words]: readonly string[]): string | void {
  const { world, state: { talks } } = player, { talk } = world.state, number = Number(words[0]), last = talk.world.at(-1);
  const all = world.online();
  if (what === 'shut' || what === 'open') {
    talk.shut = talk.shut.filter((channel) => channel !== number).concat(what === 'shut' ? number : []);
    for (const one of all) one.push(2827, { channel_open: [{ channel: number, open_state: what === 'shut' ? 1 : 0 }] });
  } else if (what === 'delete' && last) {
    talk.world.pop();
    for (const one of all) one.push(1460, { channel: Channel.WORLD, chat_id: last.chat_id! });
  } else if (what === 'silence' && last) {
    talk.world = talk.world.filter(({ uid }) => uid !== last.uid);
    for (const one of all) one.push(1465, { del_info: [{ channel: Channel.WORLD, uid: last.uid! }] });
  } else if (what === 'say') gossip(world, number, ANSWERS);
  else if (what === 'face') {
    talks.faces.push(number);
    player.push(1652, { emoji_nos: [number] });
  } else if (what === 'system') tellLine(player, words.join(' '));
  else return `没有 ${what}`;
}

const tellLine = (player: Player, msg: string) => player.push(2, { type: LINE, msg, name: '云海公告', photo: 1, time: player.world.now });

export default handlers({
  enters(player) {
    const { state: { talks }, world } = player;
    beginTalk(world);
    // What was said before he first came is no news to him.
    talks.left[Channel.WORLD] ??= world.now;
    greet(player);
    player.push(1651, { emoji_nos: talks.faces });
    const partners = Object.entries(talks.partners).filter(([uid]) => areFriends(player, Number(uid)));
    const all = [...world.state.talk.world.filter(({ uid }) => hears(player, uid)), ...partners.flatMap(([, said]) => said)];
    player.push(1455, { speak_info: all.sort((a, b) => a.chat_id! - b.chat_id!) });
  },

  /** One of those who are in stands for all. */
  everyMinute(player) {
    const { world } = player, { talk } = world.state;
    if (player === world.online()[0] && world.now - (talk.world.at(-1)?.time ?? 0) >= 240) gossip(world, Channel.WORLD, GOSSIP);
  },

  2828: ({ world }) => ({ channel_open: world.state.talk.shut.map((channel) => ({ channel, open_state: 1 })) }),

  212(player) {
    const { talks: { left, leftPartner, leftSystem } } = player.state;
    const partners = Object.entries(leftPartner).map(([uid, time]) => ({ channel: Channel.PRIVATE as number, uid: Number(uid), time }));
    tellLine(player, `欢迎来到云海，祝你一路顺风！`);
    return {
      info: [...Object.entries(left).map(([channel, time]) => ({ channel: Number(channel), uid: 0, time })), ...partners],
      sys_history: [{ sys_type: LINE, time: leftSystem }],
    };
  },

  601({ state: { talks }, world }, { channel, sys_type, uid }) {
    if (sys_type) talks.leftSystem = world.now;
    else if (uid) talks.leftPartner[uid] = world.now;
    else if (channel) talks.left[channel] = world.now;
  },

  70(player, { chat_msg, channel, god_adventure }) {
    const { world } = player;
    if (!OPEN.includes(channel)) refuse(7010);
    checkText(player, chat_msg);
    checkPlace(player, channel);
    checkPause(player, channel, chat_msg.includes('&H='));
    say(player, channel, chat_msg + ((god_adventure && callsForHelp.link?.(player)) || ''));
    if (CONTESTS.includes(channel)) gossip(world, channel, SAYS, CONTEST);
    else if (channel === Channel.WORLD && world.state.talk.lastId % 3 === 0) later(world, 3, () => gossip(world, channel, ANSWERS));
  },

  4050: (player) => ({
    records: recordsOf(player).map(({ fid, fightType, isWinA, nameA = '', nameB = '' }) => (
      { fid, fight_type: fightType, is_won: isWinA ? 1 : 0, left: nameA || (player.state.role.texts.Name ?? ''), right: nameB }
    )),
  }),

  6: tell,
  2473: tell,
  695: forget,
  2480: forget,

  1456(player, { provincial_no, city_no }) {
    if (!tables.ProvinciaInfo[provincial_no - 1]?.CityNo[city_no - 1]) refuse(7007);
    setNumber(player, 'ProvincialNo', provincial_no);
    setNumber(player, 'CityNo', city_no);
    return { provincial_no, city_no };
  },
});
