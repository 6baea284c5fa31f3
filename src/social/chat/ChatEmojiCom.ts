/*
 * Lays out the faces of all groups in Conf.ChatEmojiData as a grid and sends the one that is
 * tapped. The owner names the chat and a callback through setChatData; addEvents fills the list
 * from the table and from what ChatModel says the player has, and sendEmoji chooses the way out by
 * the type of the chat.
 */
import type { ChatEmojiData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { BaseView } from '../../framework/view/BaseView';
import { full } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ChatConst, ChatType } from './ChatConst';
import { ChatCtrl } from './ChatCtrl';
import { ChatEmojiItem, type Face } from './ChatEmojiItem';
import { ChatModel } from './ChatModel';

/** How the panel looks where the usual ground does not fit. */
export interface EmojiGround {
  bgRes?: string;
  bgWidth?: number;
  /** Does an arrow below it point to the button? */
  isShowArrow?: boolean;
}

const skin = {
  self: { is: 'Self', width: 590, height: 300 },
  imgBg: { is: 'Picture', ...full, source: 'kit/tip' },
  scr: { is: 'ListBox', left: 20, right: 20, top: 16, bottom: 16, parts: { list: { is: 'List', grid: { gap: 5, gapY: 10, alignX: 'middle' } } } },
} satisfies Parts;

/** Faces for a chat: a tap sends one. */
export class ChatEmojiCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** May the player say something now? */
  isCanSend = true;
  private chatType = 0;
  private sent: (() => void) | null = null;

  /** Where the faces go, and who hears that one was sent. */
  setChatData(type: number, sent: () => void): void {
    this.chatType = type;
    this.sent = sent;
  }

  /**
   * Values that are absent, an empty source or a width of 0 leave the present look as it is.
   */
  setGround({ bgRes, bgWidth }: EmojiGround): void {
    if (bgRes) this.ui.imgBg.source = bgRes;
    if (bgWidth) this.width = bgWidth;
  }

  protected override built(): void {
    this.ui.list.rowClass = ChatEmojiItem;
  }

  protected override addEvents(): void {
    const { list } = this.ui, { emojiList } = ChatModel.ins();
    const groups: Record<string, ChatEmojiData>[] = Object.values(Conf.ChatEmojiData);
    // A face is locked when its row has a Lock and its Photo is not in emojiList; a Lock of 0
    // leaves it free. The locks are those of the moment when this runs.
    const faces = groups.flatMap((group) => Object.entries(group).map(
      ([code, { Photo, Lock }]): Face => ({ code, Photo, isLocked: !!Lock && !emojiList.includes(Photo) }),
    ));
    list.rows.replaceAll(faces);
    this.addTouchList(list, ({ item }) => this.sendEmoji(item));
  }

  private sendEmoji({ code, isLocked }: Face) {
    if (isLocked) return Toast.popTip(Lang.CHAT_EMOJI_LOCKED);
    if (!this.isCanSend) return Toast.popTip(Lang.MSG_OFTEN);
    // Head plus code is the form that ChatHelper.checkIsEmoji looks for, which is how ChatItem
    // comes to draw a picture instead of words.
    const text = ChatConst.EMOJI_HEAD + code, { nowChatFriend: friend } = ChatModel.ins();
    if (this.chatType === ChatType.WORLD_TEAM) call('WorldTeamCtrl.sendChatMsg', text);
    else if (this.chatType !== ChatType.PRIVATE) ChatCtrl.ins().sendMsg(text, this.chatType);
    else if (friend) ChatCtrl.ins().sendPrivateMsg(text, friend.Uid!, 1, friend.isCross);
    this.sent?.();
  }
}
