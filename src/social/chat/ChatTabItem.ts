import type { Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { countBadge, showCount } from '../../ui/kit/countBadge';
import { inkTab } from '../../ui/kit/tabSkin';
import { ChatType } from './ChatConst';
import { ChatModel } from './ChatModel';

/** A tab of the chat window. */
export interface ChatTab {
  chatType: number;
  title: string;
  /** Where it stands among those that could be there. */
  index: number;
}

const skin = {
  self: { is: 'Self', width: 84, height: 74 },
  imgBack: inkTab.imgBack,
  label: inkTab.label,
  groupChatNum: { ...countBadge, right: 0, top: -8 },
  imgRed: { is: 'RedDot', right: 2, top: -4, visible: false },
} satisfies Parts<'selected'>;

/** Leads to a chat, and counts what was not read there. */
export class ChatTabItem extends BaseItemRender<ChatTab, typeof skin> {
  static override skin: object = skin;
  override tapSound = SoundId.TAP;

  refreshChatNum(type: number): void {
    const count = ChatModel.ins().getChatNum(type), isSystem = type === ChatType.SYSTEM;
    showCount(this.ui, isSystem ? 0 : count);
    this.ui.imgRed.visible = isSystem && count > 0;
  }

  protected override dataChanged(): void {
    this.ui.label.text = this.data.title;
    this.refreshChatNum(this.data.chatType);
  }
}
