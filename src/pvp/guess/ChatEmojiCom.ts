import type { ChatEmojiData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseView } from '../../framework/view/BaseView';
import { ChatCtrl } from '../../social/chat/ChatCtrl';
import { full } from '../../ui/kit/look';
import { ChatEmojiItem } from './ChatEmojiItem';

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
  scr: { is: 'ListBox', left: 20, right: 20, top: 16, bottom: 16, parts: { list: { is: 'List', grid: { columns: 7, gap: 7, gapY: 10 } } } },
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

  setGround({ bgRes, bgWidth }: EmojiGround): void {
    if (bgRes) this.ui.imgBg.source = bgRes;
    if (bgWidth) this.width = bgWidth;
  }

  protected override built(): void {
    const { list } = this.ui;
    list.rowClass = ChatEmojiItem;
    const groups: Record<string, ChatEmojiData>[] = Object.values(Conf.ChatEmojiData);
    list.rows.replaceAll(groups.flatMap((group) => Object.entries(group).map(([code, { Photo }]) => ({ code, Photo }))));
  }

  protected override addEvents(): void {
    this.addTouchList(this.ui.list, ({ item }) => this.sendEmoji(item.code));
  }

  private sendEmoji(code: string) {
    if (!this.isCanSend) return;
    ChatCtrl.ins().sendMsg(`/:${code}`, this.chatType);
    this.sent?.();
  }
}
