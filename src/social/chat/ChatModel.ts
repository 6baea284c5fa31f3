import type { chat } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { asText } from '../../framework/util/TextFlowMaker';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { ChatHelper } from './ChatHelper';
import type { ChatItemInfo } from './ChatItemInfo';

const SYSTEM = 1;
const CONTEST = 2;
const MOST = 5000;
/** The contests of several servers show where a player comes from; that of the own one does not. */
const OWN_CONTEST = 7;
const OWN_COLOUR = 0x61afd6;
const OTHER_COLOUR = 0xc7b0a2;

/** What the server tells of a message. */
export type Said = Pick<chat.S2c_Speak, 'chat_msg' | 'channel' | 'time'> & Partial<chat.S2c_Speak>;

/** What was said, by chat. Raises "UPDATE_CHAT_" and the chat's number when there is more. */
export class ChatModel extends BaseModel {
  private readonly chatRecords = new Map<number, ChatItemInfo[]>();
  private showFastSend = false;
  /** The channels of the server that are shut. */
  readonly chatChannelState: Record<number, boolean> = {};

  /** The chat itself, the newest last; what is added later is in it too. */
  getChatRecords(type: number): ChatItemInfo[] {
    let records = this.chatRecords.get(type);
    if (!records) this.chatRecords.set(type, (records = []));
    return records;
  }

  addChatInfo(info: Said): void {
    const type = ChatHelper.ChatChannelToType[info.channel];
    if (type === undefined) return;
    const records = this.getChatRecords(type);
    const { is_system = 0, time, uid, name, photo, servername, guness_grade = 0 } = info;
    records.push({
      ChatType: is_system === SYSTEM ? 2 : 3, MsgType: is_system, Message: ChatModel.formatGuessMsg(info), Time: time,
      Uid: uid, Name: name, Photo: photo, ServerName: servername, guessGrade: guness_grade,
    });
    if (records.length > MOST) records.shift();
    this.dispatch(ChatHelper.getChatEvent(type));
  }

  /** What a player says in a contest begins with his name; it stays text, whatever he types. */
  static formatGuessMsg(info: Said): string {
    const { is_system, chat_msg, channel } = info;
    if (is_system !== CONTEST || ChatHelper.checkIsEmoji(chat_msg)) return chat_msg;
    const by = { Uid: info.uid, Name: info.name, ServerName: info.servername };
    return ChatModel.getNameAndSer(by, channel !== OWN_CONTEST) + asText(chat_msg);
  }

  static getNameAndSer({ Uid, Name = '', ServerName }: Partial<ChatItemInfo>, withServer = false): string {
    const colour = RoleModel.checkSelfUid(Uid ?? 0) ? OWN_COLOUR : OTHER_COLOUR;
    return `${withServer ? RoleHelper.serAndName(ServerName) : ''}|C=${colour}&T=${asText(Name)}|：`;
  }

  /** Those that are not named stay as they are. */
  postUpChannelState(states: readonly chat.ChannelOpen[]): void {
    for (const { channel, open_state } of states) this.chatChannelState[channel] = !!open_state;
  }

  /** Is the world chat to begin with a ready phrase? */
  setShowFastSend(on: boolean): void {
    this.showFastSend = on;
  }

  getShowFastSend(): boolean {
    const { showFastSend } = this;
    this.showFastSend = false;
    return showFastSend;
  }

  // Reports of players, counted by the day

  getReportNum(): number {
    return Number(CommonUtils.getLocalStorage(`report${CommonUtils.getDailyKey(0)}`) ?? Conf.ChatData.sjieldNum);
  }

  setReportNum(by: number): void {
    CommonUtils.saveLocalStorage(`report${CommonUtils.getDailyKey(0)}`, this.getReportNum() + by);
  }

  getIsReport(uid: number | string): boolean {
    return this.reported.includes(`${uid}`);
  }

  setReportList(uid: number | string): void {
    CommonUtils.saveLocalStorage(`reportList${CommonUtils.getDailyKey(0)}`, [...this.reported, uid].join());
  }

  private get reported(): string[] {
    return CommonUtils.getLocalStorage(`reportList${CommonUtils.getDailyKey(0)}`)?.split(',') ?? [];
  }
}
