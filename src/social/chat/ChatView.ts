/*
 * Builds the chat window from three parallel lists, words, panes and chat types, in which one
 * index stands for one tab. The tabs that do not apply are filtered out once, and panes and rows
 * are both made from what remains, so a row and its pane share a position. Opening picks the tab
 * by chat type, and each CHAT_NUM_UPDATE finds its tab item the same way. A derived window
 * replaces the getters; its panes and types then need an entry for each word, in the same order.
 */
import { Lang } from '../../framework/config/Lang';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PaneClass } from '../../framework/view/TabPaneStack';
import { RoleModel } from '../../role/RoleModel';
import { ArmyChatView } from './ArmyChatView';
import { ChatType } from './ChatConst';
import { ChatHelper } from './ChatHelper';
import { ChatModel } from './ChatModel';
import { ChatPanelSkin } from './ChatPanelSkin';
import type { ChatParams } from './ChatParams';
import type { ChatTab, ChatTabItem } from './ChatTabItem';
import { CrossChatView } from './CrossChatView';
import { GuildChatView } from './GuildChatView';
import { PrivateChatView } from './PrivateChatView';
import { SameProChatView } from './SameProChatView';
import { SysChatView } from './SysChatView';
import { WorldChatView } from './WorldChatView';

const ASIA = 1;

/** All chats, each under its tab. Others derive from it with tabs of their own. */
export class ChatView extends BaseWin<typeof ChatPanelSkin> {
  static override skin: object = ChatPanelSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 1;

  /** The words of the tabs, their panes and their chats. */
  protected get chatTab(): readonly string[] {
    return Lang.CHAT_TAB;
  }
  protected get chatViewAry(): readonly PaneClass[] {
    return [CrossChatView, ArmyChatView, SameProChatView, WorldChatView, GuildChatView, PrivateChatView, SysChatView];
  }
  protected get chatShowType(): readonly number[] {
    return ChatHelper.eChatShowType;
  }

  override initUI(): void {
    super.initUI();
    const { tabs, grpPane } = this.ui, { chatViewAry, chatShowType } = this;
    // The index is taken before the filter because it points into the full lists. If the tab at 2
    // is dropped, the next one moves up to row 2 but keeps index 3, and so still finds its own
    // pane.
    const shown = this.chatTab.map((title, index): ChatTab => ({ chatType: chatShowType[index]!, title, index })).filter(isShown);
    this.setTabParent(grpPane);
    for (const { index } of shown) this.addTabPane(chatViewAry[index]!, undefined, 100);
    tabs.rows.replaceAll(shown);
    this.addEUIEvent(tabs, 'selected', ({ data: index }) => this.showTabView(index));
  }

  override open(type: number = ChatType.WORLD, params: ChatParams = {}): void {
    super.open();
    // A type without a tab gives -1, which becomes the first tab.
    const { tabs } = this.ui, index = Math.max(0, (tabs.rows.items as ChatTab[]).findIndex(({ chatType }) => chatType === type));
    call('FriendCtrl.friendMain');
    call('FriendCtrl.crossMain');
    tabs.selectedIndex = index;
    // The listener on the tabs passes on just an index, so the params reach the pane through this
    // call.
    this.showTabView(index, params);
    RoleModel.setPro();
  }

  override addModelEvents(): void {
    ChatModel.ins().onEv('CHAT_NUM_UPDATE', this.updateChatNum, this);
  }

  protected updateChatNum({ type }: { type: number }): void {
    const { tabs } = this.ui, index = (tabs.rows.items as ChatTab[]).findIndex(({ chatType }) => chatType === type);
    // Without an item there is nothing to refresh; the item reads the count itself when it gets
    // its data.
    (tabs.rowAt(index) as ChatTabItem | null)?.refreshChatNum(type);
  }
}

/** The legion speaks elsewhere; not everywhere are there provinces. */
function isShown({ chatType }: ChatTab): boolean {
  // Both must hold: the switch in Conf is off and the region is not 1.
  if (chatType === ChatType.PROVINCE) return !Conf.ChatData.IsShieldSame && AppVars.regionNo !== ASIA;
  return chatType !== ChatType.LEGION;
}
