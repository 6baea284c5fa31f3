import type { chat, role } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { feature } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { ChatType } from './ChatConst';
import { ChatHelper } from './ChatHelper';
import { ChatModel } from './ChatModel';

/** What the server itself says. */
const Kind = { MARQUEE: 1, NOTICE: 2, LINE: 3 } as const;
const SYSTEM_HISTORY = 3;

/** Says what the player says, and hears what others say. */
export class ChatCtrl extends BaseController<ChatModel> {
  private showTips = false;

  constructor() {
    super(ChatModel.ins());
    const { model } = this;
    this.listen(69, (info) => model.addChatInfo(info));
    this.listen(2, (message) => this.onChatSystem(message));
    this.listen(1455, ({ speak_info = [] }) => model.addAll(speak_info));
    this.listen(1460, (info) => model.delChatInfo(info));
    this.listen(1465, (info) => model.delRoleChatInfo(info));
    this.listen(1651, (info) => model.onGetAllEmoji(info));
    this.listen(1652, (info) => model.onAddEmoji(info));
    this.listen(2827, (info) => model.postUpChannelState(info));
    // A friendship has ended, and with it the conversation, also while no window shows it.
    feature('FriendModel')?.onEv('FRIEND_DELETE_SUCCESS', (uid: number) => model.deleteFriendChat(uid), this);
  }

  onChatSystem(message: chat.S2c_System): void {
    if (message.type === Kind.MARQUEE) Toast.popMarquee({ ...message, sys_no: message.sys_no ?? 0 });
    if (message.type === Kind.NOTICE) Toast.popTip(message.msg);
    if (message.type === Kind.LINE) this.model.addChatInfo(message, true);
  }

  /** The message comes back as those of others do. */
  sendMsg(chat_msg: string, type: number, is_check = 0, check_msg?: string, god_adventure?: number): void {
    this.send(70, { chat_msg, channel: ChatHelper.ChatTypeToChannel[type] ?? 0, is_check, check_msg, god_adventure });
  }

  sendPrivateMsg(chat_msg: string, dst_uid: number, is_check = 0, isCross = false): void {
    this.send(isCross ? 2473 : 6, { chat_msg, is_check, dst_uid });
  }

  /** The latest battles of the player, which he could share. */
  askRecords(reply: (records: chat.OwnRecord[]) => void): void {
    this.send(4050, {}, ({ records = [] }) => reply(records));
  }

  /** The server forgets what was said with that player. */
  deletePrivateChat(uid: number, isCross = false): void {
    this.send(isCross ? 2480 : 695, { uid });
  }

  /** The player has read a chat until now, or what one partner said. */
  requestHistoryTime(type: number, uid?: number): void {
    const where = type === ChatType.SYSTEM ? { sys_type: SYSTEM_HISTORY } : { channel: ChatHelper.ChatTypeToChannel[type] };
    this.send(601, { ...where, uid });
  }

  /** Says where the player lives. */
  sendSetPro(provincial_no: number, city_no: number, showTip = true): void {
    this.showTips = showTip;
    this.send(1456, { provincial_no, city_no }, (set) => this.setSuccess(set));
  }

  @post
  setSuccess(set: role.S2c_SetProvincial): role.S2c_SetProvincial {
    RoleModel.ins().setAttrValue(RoleAttr.ProvincialNo, set.provincial_no);
    RoleModel.ins().setAttrValue(RoleAttr.CityNo, set.city_no);
    if (this.showTips) Toast.popTip(Lang.CHAT_SETPOS);
    return set;
  }

  /** Until when the player had read. */
  requestReceiveMsg(): void {
    this.send(212, undefined, (times) => this.model.getHistoryTimeBack(times), () => this.model.getHistoryTimeBack({}));
  }

  sendChannelOpenState(): void {
    this.send(2828, undefined, (states) => this.model.postUpChannelState(states));
  }
}
