/*
 * Narrows the chat window to a single tab, which holds the team's channel.
 */
import { Lang } from '../../framework/config/Lang';
import { ChatType } from '../../social/chat/ChatConst';
import { ChatView } from '../../social/chat/ChatView';
import { WorldTeamChatPanel } from './WorldTeamChatPanel';

/** What the team says. */
export class WorldTeamChatView extends ChatView {
  protected override get chatTab() {
    return [Lang.WORLD_TEAM_CHAT_TAB];
  }
  protected override get chatViewAry() {
    return [WorldTeamChatPanel];
  }
  protected override get chatShowType() {
    return [ChatType.WORLD_TEAM];
  }

  override open(): void {
    super.open(ChatType.WORLD_TEAM);
  }

  /**
   * Left empty, so that nothing ChatView does in this method happens here.
   */
  protected override updateChatNum(): void {}
}
