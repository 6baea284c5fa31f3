import { Vopen } from '../../framework/view/ViewMgr';
import { ChatType } from '../../social/chat/ChatConst';
import { ChatModel } from '../../social/chat/ChatModel';
import { CommonChatBtn } from '../../social/chat/CommonChatBtn';

/** Opens the chat of the contests of all platforms, and counts what was not read there. */
export class PlatformChatBtn extends CommonChatBtn {
  constructor() {
    super();
    this.on('tap', () => void Vopen('PlatformChatView'), this);
  }

  protected override onChatNumUpdate(): void {
    this.setChatNum(ChatModel.ins().getChatNum(ChatType.MATCH));
  }
}
