import { BaseChatPaneView } from './BaseChatPaneView';
import { ChatType } from './ChatConst';

/** What those say who live in the same province. */
export class SameProChatView extends BaseChatPaneView {
  override chatType = ChatType.PROVINCE;
  protected override timeKey = this.pause();
}
