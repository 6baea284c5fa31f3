/*
 * Runs the world channel with a share button beside the input. If the model allows a fast send,
 * onAdded fills the input with a prepared message.
 */
import { BaseChatPaneView } from './BaseChatPaneView';
import { ChatType } from './ChatConst';
import { ChatHelper } from './ChatHelper';
import { ChatModel } from './ChatModel';
import type { ChatParams } from './ChatParams';

const AFTER_SHARE = 122;

/** What the world says. */
export class WorldChatView extends BaseChatPaneView {
  override chatType = ChatType.WORLD;
  protected override timeKey = this.pause();

  protected override initView(): void {
    super.initView();
    this.ui.btnShare.visible = true;
    // The input starts further right to leave room for the share button.
    this.ui.input.left = AFTER_SHARE;
  }

  override onAdded(params?: ChatParams): void {
    super.onAdded(params);
    const model = ChatModel.ins();
    if (!model.getShowFastSend()) return;
    // An id without an entry gives an empty input.
    this.input.text = ChatHelper.getFastSendDatas()[ChatHelper.randomFastId(model.handleSendedFastIds())]?.Msg ?? '';
    this.isFastSend = true;
  }
}
