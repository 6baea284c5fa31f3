/*
 * A chat pane for the legion's records, with a pause to match.
 */
import { BaseChatPaneView } from './BaseChatPaneView';
import { ChatType } from './ChatConst';

/** What the legion says. */
export class ArmyChatView extends BaseChatPaneView {
  override chatType = ChatType.LEGION;
  /**
   * Stands after `chatType`, which `pause` reads.
   */
  protected override timeKey = this.pause();
}
