/*
 * Keeps the number on the chat button in step with ChatModel while the button is on the stage. It
 * listens from entering to leaving, and reads the counts once on entering because earlier changes
 * were not heard.
 */
import type { Parts } from '../../engine';
import { feature } from '../../framework/event/features';
import { countBadge, showCount } from '../../ui/kit/countBadge';
import { KitButton } from '../../ui/kit/KitButton';
import { full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 84, height: 84 },
  imgIcon: { is: 'Picture', ...full, source: 'icon/funcicons/chat.png' },
  groupChatNum: { ...countBadge, right: -8, top: -6 },
  imgRed: { is: 'RedDot' },
} satisfies Parts;

/** Opens the chat, and counts what was not read. */
export class CommonChatBtn extends KitButton<typeof skin> {
  static override skin: object = skin;
  /** In a fight private messages are not counted. */
  isFightChatBtn = false;

  setChatNum(count: number): void {
    showCount(this.ui, count);
  }

  protected onChatNumUpdate(): void {
    // Without the ChatModel feature both counts are 0.
    const { allChatNum = 0, privateChatNum = 0 } = feature('ChatModel') ?? {};
    // With 12 unread, 5 of them private, a fight button shows 7 and another one 12.
    this.setChatNum(allChatNum - (this.isFightChatBtn ? privateChatNum : 0));
  }

  protected override enteredStage(): void {
    super.enteredStage();
    feature('ChatModel')?.onEv('CHAT_NUM_UPDATE', this.onChatNumUpdate, this);
    this.onChatNumUpdate();
  }

  protected override leftStage(): void {
    super.leftStage();
    // Names the same event, method and object as enteredStage, so that listeners do not pile up
    // when the button comes and goes.
    feature('ChatModel')?.offEv('CHAT_NUM_UPDATE', this.onChatNumUpdate, this);
  }
}
