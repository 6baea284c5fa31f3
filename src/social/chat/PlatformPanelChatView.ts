import { BaseChatPaneView } from './BaseChatPaneView';
import { ChatType } from './ChatConst';

/** What is said about the match of platforms. */
export class PlatformPanelChatView extends BaseChatPaneView {
  override chatType = ChatType.MATCH;
  protected override timeKey = this.pause();
}
