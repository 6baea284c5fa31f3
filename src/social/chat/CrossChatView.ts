import { BaseChatPaneView } from './BaseChatPaneView';
import { ChatType } from './ChatConst';

/** What is said to all servers. */
export class CrossChatView extends BaseChatPaneView {
  override chatType = ChatType.CROSS;
  protected override timeKey = this.pause();
}
