/*
 * Adds a number to a common icon. "CHAT_NUM_UPDATE" runs `showNum`, which reads the total from
 * `ChatModel` anew, so nothing is counted here.
 */
import type { Label, Parts, Visual } from '../../engine';
import { ChatHelper } from '../chat/ChatHelper';
import { ChatModel } from '../chat/ChatModel';
import { countBadge, showCount } from '../../ui/kit/countBadge';
import { CommonIconBtn, CommonIconSkin } from '../../main/icons/CommonIconBtn';

const skin = { ...CommonIconSkin, groupChatNum: { ...countBadge, right: -2, top: -4 } } satisfies Parts;

/** Leads to the chat in which something was not read, and counts that. */
export class ChatIconBtn extends CommonIconBtn {
  static override skin: object = skin;

  override viewOpen(): void {
    ChatHelper.openChatView();
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.showNum, ...ChatModel.ins().on('CHAT_NUM_UPDATE'));
  }

  private showNum() {
    // The inherited type of `ui` does not know the badge, so the cast names its two parts; the
    // compiler will not notice if one is renamed.
    showCount(this.ui as unknown as { groupChatNum: Visual; lblChatNum: Label }, ChatModel.ins().allChatNum);
  }
}
