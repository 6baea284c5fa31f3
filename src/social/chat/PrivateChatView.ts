/*
 * Runs the private channel, where the message list belongs to the partner held in
 * ChatModel.nowChatFriend. A strip of friends above it makes the choice: a tap there comes back as
 * ON_CLICK_FRIEND_ITEM and leads to choose, which swaps the partner and redraws. The other model
 * events refresh the messages, the strip or a single count. Sending fixes the addressee first and
 * passes the text to ChatCtrl later, from sendText.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { BaseChatPaneView } from './BaseChatPaneView';
import { ChatType } from './ChatConst';
import { ChatCtrl } from './ChatCtrl';
import type { ChatFriendStrip } from './ChatFriendStrip';
import type { ChatItemInfo } from './ChatItemInfo';
import { ChatModel } from './ChatModel';
import { ChatPaneSkin } from './ChatPaneSkin';
import type { ChatParams } from './ChatParams';
import { ChatPlayerInfo } from './ChatPlayerInfo';

const PAUSE = 1000;

/**
 * The message list begins at 136, below the strip that lies across the top.
 */
const PrivateChatSkin = {
  ...ChatPaneSkin,
  friends: { is: 'ChatFriendStrip', left: 0, right: 0, top: 0 },
  scroll: { ...ChatPaneSkin.scroll, top: 136 },
} satisfies Parts;

/** Conversations with friends, one at a time. */
export class PrivateChatView extends BaseChatPaneView {
  static override skin: object = PrivateChatSkin;
  override chatType = ChatType.PRIVATE;
  /** To whom the player speaks: while the host reads his words he can go on to somebody else. */
  private addressee: ChatPlayerInfo | null = null;

  private get friends(): ChatFriendStrip {
    return this.part('friends')!;
  }

  protected override initView(): void {
    super.initView();
    this.ui.input.prompt = Lang.CHAT_INPUT_NOT_SIGN;
  }

  override onAdded({ PlayerInfo, ...params }: ChatParams = {}): void {
    const model = ChatModel.ins();
    // The partner has to be in the model before the base class sets up the pane, which reads its
    // messages from there.
    if (PlayerInfo) model.addPrivateRecords(PlayerInfo, true);
    super.onAdded(params);
    model.checkPrivateFriend();
  }

  protected override addModelEventListen(): void {
    const model = ChatModel.ins();
    model.onEv('REFRESH_PRIVATE_CHAT_MESSAGE', this.refreData, this);
    model.onEv('UPDATE_PRIVATE_CHAT_FRIEND', this.friendsChanged, this);
    model.onEv('CHAT_NUM_UPDATE', this.updateChatNum, this);
    model.onEv('ON_CLICK_FRIEND_ITEM', this.choose, this);
    // Friend lists can come or change while the pane is open, so the partners are checked again
    // each time.
    feature('FriendModel')?.onEv('FRIEND_INFO_MAIN_UI_BACK', () => model.checkPrivateFriend(), this);
  }

  protected override getChatRecords(): readonly ChatItemInfo[] {
    return ChatModel.ins().nowChatFriend?.ChatRecords ?? [];
  }

  protected override markRead(): void {
    // Refreshing the strip is what clears the count, through setPrivateChatNum for the open
    // partner.
    this.refreshFriendList();
  }

  /** Until now all was read that this partner has said. */
  protected override leave(friend = ChatModel.ins().nowChatFriend): void {
    if (friend) ChatCtrl.ins().requestHistoryTime(ChatType.PRIVATE, friend.Uid!);
  }

  // Partners

  private refreshFriendList() {
    const model = ChatModel.ins(), { nowChatFriend, privatePlayerInfo } = model;
    const isFull = privatePlayerInfo.length >= Conf.ChatData.PirvatNun;
    if (nowChatFriend) model.setPrivateChatNum(nowChatFriend);
    // Below the limit an entry with a null uid follows the partners as a free place: 3 partners
    // give 4 entries, a full list gives none. An index of -1 means that nobody is chosen.
    this.friends.show([...privatePlayerInfo, ...(isFull ? [] : [new ChatPlayerInfo(null)])], nowChatFriend ? model.nowChatFriendInex : -1);
    this.ui.grpInput.visible = !!nowChatFriend;
    const hint = privatePlayerInfo.length ? '点选上面的好友，开始聊天' : `点选“${Lang.CHAT_ADD_FRIEND}”，找一位好友聊天`;
    this.ui.scroll.empty = nowChatFriend ? Lang.NO_MSG : hint;
  }

  private friendsChanged() {
    this.refreshFriendList();
    // While a partner is still chosen his messages stay as they are; only when he is gone must the
    // list be drawn anew, then empty.
    if (!ChatModel.ins().nowChatFriend) this.showFromEnd();
  }

  private updateChatNum({ type, playerInfo }: { type: number; playerInfo?: ChatPlayerInfo }) {
    if (type === ChatType.PRIVATE && playerInfo) this.friends.setChatNum(playerInfo);
  }

  private choose(partner: ChatPlayerInfo) {
    const model = ChatModel.ins();
    // The free place has no uid and cannot be talked to; a tap on the open partner changes
    // nothing.
    if (partner.Uid === null || partner === model.nowChatFriend) return;
    this.leave();
    model.nowChatFriend = partner;
    this.refreshFriendList();
    // The default argument of leave is read at each call, so the first call marks the old partner
    // as read and this one the new.
    this.leave();
    this.showFromEnd();
  }

  // What the player says

  protected override sendMsg(): void {
    // Must be set before the base class starts sending, since sendText can run after nowChatFriend
    // has changed.
    this.addressee = ChatModel.ins().nowChatFriend;
    super.sendMsg();
  }

  protected override sendText(text: string): boolean {
    const { addressee: friend } = this;
    if (friend) ChatCtrl.ins().sendPrivateMsg(text, friend.Uid!, 1, friend.isCross);
    // False tells the caller that there was nobody to send to.
    return !!friend;
  }

  /** Only a short pause, which nobody sees. */
  protected override startTimer(): void {
    this.setCanSend(false);
    TimerMgr.ins().doTimer(PAUSE, 1, this.timerFunc, this);
  }

  protected override timerFunc(): void {
    this.setCanSend(true);
  }

  protected override getTypeTime(): void {}

  protected override showCanSend(): void {}
}
