/*
 * Narrows the common chat window to a single tab and a single type of message, the one for
 * matches, and opens it there.
 */
import { Lang } from '../../framework/config/Lang';
import { ChatType } from '../../social/chat/ChatConst';
import { ChatView } from '../../social/chat/ChatView';
import { PlatformPanelChatView } from '../../social/chat/PlatformPanelChatView';

/** What is said about the contests of all platforms. */
export class PlatformChatView extends ChatView {
  protected override get chatTab() {
    return Lang.CHAT_PLATFORM_TAB;
  }
  protected override get chatViewAry() {
    return [PlatformPanelChatView];
  }
  protected override get chatShowType() {
    return [ChatType.MATCH];
  }

  override open(): void {
    super.open(ChatType.MATCH);
  }

  /**
   * Does nothing, so the parent's own handling of the count does not run in this window.
   */
  protected override updateChatNum(): void {}
}
