import type { chat, emotion } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { feature } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { Channel, ChatConst, ChatType } from './ChatConst';
import { ChatHelper } from './ChatHelper';
import type { ChatItemInfo } from './ChatItemInfo';
import { ChatPlayerInfo, type Partner } from './ChatPlayerInfo';

const { CHAT_TYPE, MAX_RECORDS_LENGTH, MAX_SHOW_CHAT_NUM, OEVER_TIME } = ChatConst;

const SYSTEM = 1;
const CONTEST = 2;
const SYSTEM_HISTORY = 3;
const OWN_COLOUR = 0x61afd6;
const OTHER_COLOUR = 0xc7b0a2;

/** In these channels times stand between the messages, and what was not read is counted. The others are of contests. */
const COUNTED: readonly number[] = [Channel.GUILD, Channel.CROSS, Channel.PROVINCE, Channel.LEGION, Channel.MATCH];
/** The contest of several servers, which shows where a player comes from, and that of the own one, which does not. */
const CHAMPIONS = 6;
const OWN_CHAMPIONS = 7;

/** What the server tells of a message. */
export type Said = Pick<chat.S2c_Speak, 'chat_msg' | 'channel'> & Partial<chat.S2c_Speak>;

/** Whoever speaks, as the server or the client calls him. */
type Speaker = Partial<Pick<chat.S2c_Speak, 'uid' | 'name' | 'servername' | 'server_id'> & ChatItemInfo>;

interface Keep {
  /** Do times stand between the records? */
  times?: boolean;
  counts?: boolean;
  most?: number;
}

/** What the reports of a day are kept as. */
interface Reports {
  time: number;
  num?: number;
  list?: (number | string)[];
}

/** What was said, by chat, and how much of it was not read. */
export class ChatModel extends BaseModel {
  /** Partners of private conversations, the latest first. */
  readonly privatePlayerInfo: ChatPlayerInfo[] = [];
  /** The one whose conversation is shown. */
  nowChatFriend: ChatPlayerInfo | null = null;
  /** The chat on the screen. */
  openChatType: number | null = null;
  /** By chat: when the player may speak again, and how much was not read. */
  readonly chatTime: Record<number, number> = {};
  readonly chatNumObj: Record<number, number> = {};
  /** What is older was read, by chat and by partner. */
  readonly leaveTimeObj: Record<number, number> = {};
  readonly privatePlayerTime: Record<number, number> = {};
  /** The faces that the player has besides those of everybody. */
  emojiList: number[] = [];
  /** The channels of the server that are shut. */
  readonly chatChannelState: Record<number, boolean> = {};
  /** The sum of what was not read with all partners. */
  privateChatNum = 0;
  private readonly chatRecords = new Map<number, ChatItemInfo[]>();
  private publicChatNum = 0;
  private fastSend = false;
  /** Messages that were taken out since the same phrase has come again. */
  private readonly repeats = new Set<number | undefined>();
  /** What came before it was known until when the player had read; null from then on. */
  private early: Said[] | null = [];
  /** What is still to be announced, while many messages come at once. */
  private due: Map<string, [event: string, ...args: unknown[]]> | null = null;

  // What was said

  /** The chat itself, the newest last; what is added later is in it too. */
  getChatRecords(type: number): ChatItemInfo[] {
    let records = this.chatRecords.get(type);
    if (!records) this.chatRecords.set(type, (records = []));
    return records;
  }

  setChatRecords(type: number, records: ChatItemInfo[]): void {
    this.chatRecords.set(type, records);
  }

  deleteGuildChatRecord(): void {
    this.setChatRecords(ChatType.GUILD, []);
    this.setChatNum(ChatType.GUILD, 0);
    this.dispatch(ChatHelper.getChatEvent(ChatType.GUILD));
  }

  /** Somebody has spoken; with `isSystem` the server itself. */
  addChatInfo(info: Said | chat.S2c_System | null | undefined, isSystem = false): void {
    if (!info) return;
    if (isSystem) {
      this.addChatRecord(info, ChatType.SYSTEM);
      return this.dispatch(ChatHelper.getChatEvent(ChatType.SYSTEM));
    }
    const said = info as Said, { channel } = said;
    const type = ChatHelper.ChatChannelToType[channel];
    if (type === undefined) return;
    if (channel === Channel.PRIVATE) return this.addPrivateRecords(said);
    if (channel === Channel.WORLD) this.addWorldChatRecords(said);
    else if (channel === Channel.WORLD_TEAM) this.addChatRecord(said, type, { counts: true, most: MAX_SHOW_CHAT_NUM });
    else if (COUNTED.includes(channel)) this.addChatRecord(said, type);
    else {
      const isChampions = channel === CHAMPIONS || channel === OWN_CHAMPIONS;
      const chat_msg = ChatModel.formatGuessMsg(said, channel !== OWN_CHAMPIONS);
      this.addChatRecord({ ...said, chat_msg }, type, { most: isChampions ? Conf.ChatData.ChampionChatNun : MAX_RECORDS_LENGTH });
    }
    if (type !== ChatType.WORLD_TEAM) this.dispatch(ChatHelper.getChatEvent(type));
  }

  /** What was said while the player was away. After a lost line he knows some of it. */
  addAll(infos: readonly Said[]): void {
    if (this.early) return void this.early.push(...infos);
    const known = new Set<number | undefined>(this.repeats);
    for (const record of this.everything()) known.add(record.Id);
    this.together(() => {
      for (const info of infos) {
        if (info.chat_id && known.has(info.chat_id)) continue;
        known.add(info.chat_id);
        this.addChatInfo(info);
      }
    });
  }

  /** Keeps a record and answers it. */
  addChatRecord(
    info: Said | chat.S2c_System | null | undefined,
    type: number,
    { times = false, counts = false, most = MAX_RECORDS_LENGTH }: Keep = { times: true, counts: true },
  ): ChatItemInfo | undefined {
    if (!info) return undefined;
    const records = this.getChatRecords(type), record = recordOf(info, type);
    if (times) this.isPushTimeTips(record, records);
    records.push(record);
    if (records.length > most) records.splice(0, records.length - most);
    if (counts) this.recordChatNum(type, record);
    return record;
  }

  /** Between two records that lie apart stands the time of the second. */
  private isPushTimeTips({ Time = 0, Channel }: ChatItemInfo, records: ChatItemInfo[]) {
    const last = records.at(-1);
    if (last?.Time === undefined || Time - last.Time <= OEVER_TIME) return;
    const Message = DateUtils.getFormatByTimeStamp(Time, Stamp.DAY_AND_TIME).replace(' ', '   ');
    records.push({ ChatType: CHAT_TYPE.TIME, Message, ...(Channel !== undefined && { Channel }) });
  }

  private addWorldChatRecords(info: Said) {
    const record = this.addChatRecord(info, ChatType.WORLD)!, id = ChatHelper.isFastSend(record.Message);
    if (id === undefined) return;
    record.FastSendId = id;
    this.handleSendedFastIds(true, id);
  }

  /**
   * The ready phrases among the last messages of the world. With `remove` each stays there only once, the latest; `newId`
   * is the phrase of the last message.
   */
  handleSendedFastIds(remove = false, newId?: number): number[] {
    const records = this.getChatRecords(ChatType.WORLD), seen = newId === undefined ? [] : [newId];
    const least = Math.max(0, records.length - Conf.ChatData.FastSendFilterCnt);
    for (let i = records.length - (newId === undefined ? 1 : 2); i >= least; i--) {
      const { FastSendId: id } = records[i]!;
      if (id === undefined) continue;
      if (!seen.includes(id)) seen.push(id);
      else if (remove) this.repeats.add(records.splice(i, 1)[0]!.Id);
    }
    return seen;
  }

  /** Is the world chat to begin with a ready phrase? Asked once. */
  getShowFastSend(): boolean {
    const { fastSend } = this;
    this.fastSend = false;
    return fastSend;
  }

  setShowFastSend(on: boolean): void {
    this.fastSend = on;
  }

  /** Every record of a player, but no faces: what a report tells. */
  getChatRByUid(uid: number): ChatItemInfo[] {
    const open = [...this.chatRecords.values()].flat().filter((record) => record.Uid === uid);
    const own = this.partnerOf(uid)?.ChatRecords ?? [];
    return [...open, ...own].filter(({ ChatType: kind, Message }) => kind !== CHAT_TYPE.TIME && !ChatHelper.checkIsEmoji(Message));
  }

  private *everything() {
    for (const records of this.chatRecords.values()) yield* records;
    for (const { ChatRecords } of this.privatePlayerInfo) yield* ChatRecords;
  }

  // What was not read

  getChatNum(type: number): number {
    return type === ChatType.PRIVATE ? this.privateChatNum : (this.chatNumObj[type] ?? 0);
  }

  setChatNum(type: number, count: number): void {
    this.put(type, count);
    this.dispatch('CHAT_NUM_UPDATE', { type });
  }

  addChatNum(type: number): void {
    this.put(type, this.getChatNum(type) + 1);
  }

  /** All of it but what the system said. */
  get allChatNum(): number {
    return this.publicChatNum + this.privateChatNum;
  }

  /** The player reads what this partner said. */
  setPrivateChatNum({ Uid }: Pick<ChatPlayerInfo, 'Uid'>): void {
    const playerInfo = this.partnerOf(Uid);
    if (!playerInfo) return;
    this.putPrivate(playerInfo, 0);
    this.dispatch('CHAT_NUM_UPDATE', { type: ChatType.PRIVATE, playerInfo });
  }

  getPrivateChatNumByUid(uid: number): number {
    return this.partnerOf(uid)?.ChatNum ?? 0;
  }

  /** Did a partner of this server, or of others, say something that was not read? */
  checkPrivateChatRP(isCross: boolean): boolean {
    return this.privatePlayerInfo.some((partner) => partner.isCross === isCross && partner.ChatNum > 0);
  }

  private put(type: number, count: number) {
    if (type !== ChatType.SYSTEM) this.publicChatNum += count - (this.chatNumObj[type] ?? 0);
    this.chatNumObj[type] = count;
  }

  private putPrivate(partner: ChatPlayerInfo, count: number) {
    this.privateChatNum += count - partner.ChatNum;
    partner.ChatNum = count;
  }

  private recordChatNum(type: number, { Time }: ChatItemInfo, playerInfo?: ChatPlayerInfo) {
    const left = playerInfo ? playerInfo.LeaveTime : (this.leaveTimeObj[type] ?? 0);
    if (!Time || Time < left || this.isRead(type, playerInfo)) return;
    if (playerInfo) this.putPrivate(playerInfo, playerInfo.ChatNum + 1);
    else this.addChatNum(type);
    this.dispatch('CHAT_NUM_UPDATE', { type, playerInfo });
  }

  private isRead(type: number, partner?: ChatPlayerInfo) {
    const isOpen = this.openChatType === type;
    if (!partner) return isOpen;
    return isOpen ? partner === this.nowChatFriend : RoleModel.checkSelfUid(partner.TalkUid);
  }

  /** The server tells until when the player had read. */
  getHistoryTimeBack({ info, sys_history = [] }: Partial<chat.S2c_Recover>): void {
    for (const { channel, uid, time } of info ?? []) {
      if (channel === Channel.PRIVATE) this.privatePlayerTime[uid] = time;
      else this.leaveTimeObj[ChatHelper.ChatChannelToType[channel] ?? -1] = time;
    }
    for (const { sys_type, time } of info ? sys_history : []) if (sys_type === SYSTEM_HISTORY) this.leaveTimeObj[ChatType.SYSTEM] = time;
    const { early } = this;
    this.early = null;
    if (early) this.addAll(early);
  }

  // Private conversations

  /** Where the partner who is shown stands in the list. */
  get nowChatFriendInex(): number {
    return this.nowChatFriend ? Math.max(0, this.privatePlayerInfo.indexOf(this.nowChatFriend)) : 0;
  }

  /** A private message has come; with `open` a conversation begins with that player. */
  addPrivateRecords(said: Said | Partner, open = false): void {
    if (open) this.openPrivate(said as Partner);
    else this.hearPrivate(said as Said);
  }

  private openPrivate({ Uid, Name, Photo, Grade, Frame, Sex, isCross, serName }: Partner) {
    const own = RoleModel.ins().getAttrValue(RoleAttr.Uid);
    this.nowChatFriend = this.isAddPrivateFriend(new ChatPlayerInfo(Uid, Name, Photo, Grade, Frame, Sex, own, isCross, serName));
    this.dispatch('REFRESH_PRIVATE_CHAT_MESSAGE');
  }

  private hearPrivate(said: Said) {
    const record = recordOf(said, ChatType.PRIVATE), partner = this.isAddPrivateFriend(partnerOf(said));
    partner.TalkUid = said.uid ?? 0;
    partner.LeaveTime ||= this.privatePlayerTime[partner.Uid!] ?? 1;
    const { ChatRecords } = partner;
    this.isPushTimeTips(record, ChatRecords);
    ChatRecords.push(record);
    if (ChatRecords.length > MAX_RECORDS_LENGTH) ChatRecords.splice(0, ChatRecords.length - MAX_RECORDS_LENGTH);
    this.recordChatNum(ChatType.PRIVATE, record, partner);
    this.dispatch('UPDATE_PRIVATE_CHAT_FRIEND');
    if (partner === this.nowChatFriend) this.dispatch('REFRESH_PRIVATE_CHAT_MESSAGE');
  }

  /** Puts a partner first, and answers the one who is listed. */
  isAddPrivateFriend(partner: ChatPlayerInfo): ChatPlayerInfo {
    const { privatePlayerInfo: list } = this, at = list.findIndex(({ Uid }) => Uid === partner.Uid);
    const [first = partner] = at < 0 ? [] : list.splice(at, 1);
    list.unshift(first);
    if (list.length > Conf.ChatData.PirvatNun) this.drop(list.at(-1)!);
    return first;
  }

  /** Lets go of those who are no friends any more, as soon as it is known who is one. */
  checkPrivateFriend(): void {
    const friends = feature('FriendModel');
    if (!friends?.isKnown) return;
    for (const partner of [...this.privatePlayerInfo].reverse()) {
      if (friends.checkIsFriend(partner.Uid)) continue;
      this.drop(partner);
      this.dispatch('UPDATE_PRIVATE_CHAT_FRIEND');
    }
  }

  deleteFriendChat(uid: number): void {
    const partner = this.partnerOf(uid);
    if (partner) this.drop(partner);
    this.dispatch('UPDATE_PRIVATE_CHAT_FRIEND');
    this.dispatch('CHAT_NUM_UPDATE', { type: ChatType.PRIVATE });
  }

  private drop(partner: ChatPlayerInfo) {
    this.putPrivate(partner, 0);
    this.privatePlayerInfo.splice(this.privatePlayerInfo.indexOf(partner), 1);
    if (this.nowChatFriend === partner) this.nowChatFriend = null;
  }

  private partnerOf(uid: number | null): ChatPlayerInfo | undefined {
    return this.privatePlayerInfo.find(({ Uid }) => Uid === uid);
  }

  // What the server takes back

  delChatInfo({ channel, chat_id }: chat.S2c_DelInfo): void {
    const isIt = ({ Id }: ChatItemInfo) => Id === chat_id;
    if (channel === Channel.PRIVATE) {
      const records = this.privatePlayerInfo.map(({ ChatRecords }) => ChatRecords).find((all) => all.some(isIt));
      records?.splice(records.findIndex(isIt), 1);
      return this.dispatch('REFRESH_PRIVATE_CHAT_MESSAGE');
    }
    this.takeOut(channel, isIt);
  }

  /** All that some players have said. */
  delRoleChatInfo({ del_info = [] }: Partial<chat.S2c_DeleRoleInfo>): void {
    for (const channel of new Set(del_info.map((one) => one.channel))) {
      const uids = del_info.filter((one) => one.channel === channel).map(({ uid }) => uid);
      if (channel !== Channel.PRIVATE) this.takeOut(channel, ({ Uid }) => Uid !== undefined && uids.includes(Uid));
      else this.silence(uids);
    }
  }

  private silence(uids: readonly number[]) {
    for (const uid of uids) {
      const partner = this.privatePlayerInfo.find(({ TalkUid }) => TalkUid === uid);
      if (partner) this.drop(partner);
    }
    this.dispatch('UPDATE_PRIVATE_CHAT_FRIEND');
    this.dispatch('CHAT_NUM_UPDATE', { type: ChatType.PRIVATE });
  }

  private takeOut(channel: number, isOut: (record: ChatItemInfo) => boolean) {
    const type = ChatHelper.ChatChannelToType[channel];
    if (type === undefined) return;
    const records = this.getChatRecords(type);
    for (let i = records.length - 1; i >= 0; i--) if (isOut(records[i]!)) records.splice(i, 1);
    this.dispatch(ChatHelper.getChatEvent(type));
  }

  // Channels and faces

  /** Those that are not named stay as they are. */
  @post
  postUpChannelState({ channel_open = [] }: Partial<chat.S2c_GetChannelOpen>): void {
    for (const { channel, open_state } of channel_open) this.chatChannelState[channel] = !!open_state;
    if (this.chatChannelState[Channel.MATCH]) this.put(ChatType.MATCH, 0);
  }

  onGetAllEmoji({ emoji_nos = [] }: Partial<emotion.S2c_emotion_all>): void {
    this.emojiList = [...emoji_nos];
  }

  onAddEmoji({ emoji_nos = [] }: Partial<emotion.S2c_emotion_add>): void {
    this.emojiList.push(...emoji_nos);
    Vopen('ChatEmojiActivateView', emoji_nos);
  }

  // Contests

  /** What a player says in a contest begins with his name; it stays text, whatever he types. */
  static formatGuessMsg(info: Said, withServer = false): string {
    const { is_system, chat_msg } = info;
    if (is_system !== CONTEST || ChatHelper.checkIsEmoji(chat_msg)) return chat_msg;
    return ChatModel.getNameAndSer(info, withServer) + asText(chat_msg);
  }

  static getNameAndSer(speaker: Speaker, withServer = false): string {
    const { uid, Uid = uid, name = '', Name = name, servername, ServerName = servername, server_id, ServerId = server_id } = speaker;
    const colour = RoleModel.checkSelfUid(Uid) ? OWN_COLOUR : OTHER_COLOUR;
    return `${withServer ? RoleHelper.serAndName(ServerName || ServerId) : ''}|C=${colour}&T=${asText(Name)}|：`;
  }

  // Reports of players, counted by the day

  getReportNum(): number {
    return reportsOf('report')?.num ?? Conf.ChatData.sjieldNum;
  }

  setReportNum(by: number): void {
    keep('report', { num: this.getReportNum() + by });
  }

  getIsReport(uid: number | string): boolean {
    const reports = reportsOf('reportList');
    if (!reports) CommonUtils.removeLocalStorage('reportList');
    return !!reports?.list?.some((one) => `${one}` === `${uid}`);
  }

  setReportList(uid: number | string): void {
    keep('reportList', { list: [...(reportsOf('reportList')?.list ?? []), uid] });
  }

  // News

  override dispatch(event: string, ...args: unknown[]): void {
    if (!this.due) return super.dispatch(event, ...args);
    const { type = '', playerInfo } = (args[0] ?? {}) as { type?: number; playerInfo?: ChatPlayerInfo };
    this.due.set(`${event} ${type} ${playerInfo?.Uid ?? ''}`, [event, ...args]);
  }

  /** What is announced several times while it works is announced once. */
  private together(work: () => void) {
    const due = (this.due = new Map());
    try {
      work();
    } finally {
      this.due = null;
    }
    for (const news of due.values()) this.dispatch(...(news as [string]));
  }
}

/** Drops what is not there. */
function present<T extends object>(fields: { [K in keyof T]: T[K] | undefined }): T {
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as T;
}

function recordOf(info: Said | chat.S2c_System, type: number): ChatItemInfo {
  if (type === ChatType.SYSTEM) {
    const { name: Name, photo: Photo, msg: Message, time: Time } = info as chat.S2c_System;
    return present<ChatItemInfo>({ ChatType: CHAT_TYPE.SYSTEM, Message, Name, Photo, Time });
  }
  const said = info as Said;
  const {
    uid: Uid, name: Name, grade: Grade, photo: Photo, frame: Frame, chat_msg: Message, priv_title, channel: Channel,
    server_id: ServerId,
  } = said;
  if (type === ChatType.WORLD_TEAM) {
    return present<ChatItemInfo>({
      ChatType: type, Channel, Uid, Name, Grade, Photo, Frame, Message, ServerId, priv_title, isLeader: !!said.leader, mType: said.mtype,
    });
  }
  const isSystem = said.is_system === SYSTEM;
  return present<ChatItemInfo>({
    ChatType: isSystem ? CHAT_TYPE.SYSTEM : CHAT_TYPE.CHAT, MsgType: said.is_system ?? 0, Message, Channel, Name, Photo, Frame,
    Time: said.time, Id: said.chat_id, guessGrade: said.guness_grade ?? 0, cityNo: said.city_no, proNo: said.provincial_no,
    CorpId: said.corp_id, Account: said.account, ArmyPhoto: said.army_photo, ArmyIcon: said.army_icon, ArmyPost: said.army_post,
    PlatformDan: said.p_tier_no, PlatformRank: said.p_rank_no, bubble: said.bubble || Conf.systemSetCommonConfig.DefBubble,
    vip_state: said.vip_state ?? 0,
    ...(!isSystem && {
      Uid, Grade, Sex: said.sex, VipGrade: said.vip, NameTitle: said.title, NameTitle2: said.title2, ServerId,
      ServerName: said.servername, priv_title,
    }),
  });
}

/** With whom the player talks: who gets his message, or who sends him one. */
function partnerOf(said: Said): ChatPlayerInfo {
  const { uid = 0, server_id, recv_server_id, servername = '' } = said, isCross = `${server_id}` !== `${recv_server_id}`;
  if (!RoleModel.checkSelfUid(uid)) {
    return new ChatPlayerInfo(uid, said.name, said.photo, said.grade, said.frame, said.sex, uid, isCross, servername);
  }
  const { recv_uid = 0, recv_name, recv_photo, recv_grade, recv_frame, recv_sex } = said;
  return new ChatPlayerInfo(recv_uid, recv_name, recv_photo, recv_grade, recv_frame, recv_sex, uid, isCross, servername);
}

/** The reports of today. */
function reportsOf(key: string): Reports | null {
  const text = CommonUtils.getLocalStorage(key);
  try {
    const kept = text ? (JSON.parse(text) as Reports) : null;
    return kept && DateUtils.getIsSameDay(kept.time, GameSceneModel.ins().serverTime) ? kept : null;
  } catch {
    return null;
  }
}

function keep(key: string, reports: Omit<Reports, 'time'>) {
  CommonUtils.saveLocalStorage(key, JSON.stringify({ time: GameSceneModel.ins().serverTime, ...reports }));
}
