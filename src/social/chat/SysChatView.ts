/*
 * Shows the system channel without an input row: initView hides that row and lets the message list
 * reach the bottom.
 */
import { BaseChatPaneView } from './BaseChatPaneView';
import { ChatType } from './ChatConst';

/** What the server itself says; nobody answers. */
export class SysChatView extends BaseChatPaneView {
  override chatType = ChatType.SYSTEM;

  protected override initView(): void {
    super.initView();
    this.ui.grpInput.visible = false;
    this.ui.scroll.bottom = 0;
    this.ui.grpTips.bottom = 10;
  }
}
