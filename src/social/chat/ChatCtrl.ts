import type { chat } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { ChatHelper } from './ChatHelper';
import { ChatModel } from './ChatModel';

const MARQUEE = 1;
const NOTICE = 2;

/** Says what the player says, and hears what others say. */
export class ChatCtrl extends BaseController<ChatModel> {
  constructor() {
    super(ChatModel.ins());
    this.listen(69, (info) => this.model.addChatInfo(info));
    this.listen(2, (message) => this.onChatSystem(message));
  }

  onChatSystem(message: chat.S2c_System): void {
    if (message.type === MARQUEE) Toast.popMarquee({ ...message, sys_no: message.sys_no ?? 0 });
    if (message.type === NOTICE) Toast.popTip(message.msg);
  }

  /** The message comes back as those of others do. */
  sendMsg(chat_msg: string, type: number, is_check = 0, check_msg?: string, god_adventure?: number): void {
    this.send(70, { chat_msg, channel: ChatHelper.ChatTypeToChannel[type] ?? 0, is_check, check_msg, god_adventure });
  }

  /** Says where the player lives. */
  sendSetPro(provincial_no: number, city_no: number, showTip = true): void {
    this.send(1456, { provincial_no, city_no }, (set) => {
      RoleModel.ins().setAttrValue(RoleAttr.ProvincialNo, set.provincial_no);
      RoleModel.ins().setAttrValue(RoleAttr.CityNo, set.city_no);
      if (showTip) Toast.popTip(Lang.CHAT_SETPOS);
    });
  }

  /** What was said while the player was away. */
  requestReceiveMsg(): void {
    this.send(212);
  }

  sendChannelOpenState(): void {
    this.send(2828, undefined, ({ channel_open }) => this.model.postUpChannelState(channel_open ?? []));
  }
}
