/*
 * Shows the newest page of one chat's records, adds older pages as the player scrolls up, and
 * sends what he types. The rows mirror the records from `_startIndex` to the end; `refreData`
 * brings them in line at each event of the model and either rolls down or counts the unread.
 * Sending goes from `sendMsg` through `say` to `sendText`, then `spoke` starts the pause that
 * locks the button. Its deadline lies in `ChatModel.chatTime`, so it outlasts the closed view.
 * Subclasses set `chatType`, which picks records, event, unread count and pause.
 */
import { clamp, type Rows, Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { NameUtil } from '../../framework/util/NameUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { ChatConst, ChatType } from './ChatConst';
import { ChatCtrl } from './ChatCtrl';
import { ChatEmojiCom } from './ChatEmojiCom';
import { ChatHelper } from './ChatHelper';
import type { ChatItemInfo } from './ChatItemInfo';
import { ChatModel } from './ChatModel';
import { ChatPaneSkin, FOOT } from './ChatPaneSkin';
import type { ChatParams } from './ChatParams';
import { pauseOf } from './pauseOf';

const { REFRESH_CHAT_NUM: PAGE, MAX_MESSAGE_LENGTH, SEND_LIMIT_TIME, CHAT_TYPE } = ChatConst;
/** Who has scrolled up no further sees what is new. */
const NEAR = 500;
const EMOJI_HEIGHT = 250;
const SMALL_PROMPT = { chinese: 18, others: 14 };

/** A chat: what was said, page by page, and a line to say something. */
export class BaseChatPaneView extends BaseTabPane<typeof ChatPaneSkin> {
  static override skin: object = ChatPaneSkin;
  chatType = 0;
  /** The player's last message holds him back so many seconds. */
  protected timeKey = 1;
  /**
   * Seconds of the pause that runs, while `timeNum` counts the calls of `timerFunc` in it.
   */
  protected saveTime = 1;
  protected timeNum = 0;
  protected _isCanSend = true;
  /** Roll down at the next news, wherever the player reads? */
  protected _isRefreshScroller = true;
  protected isFastSend = false;
  /** What came while the player read further up. */
  protected noReadNum = 0;
  /**
   * Index in the records of the first row shown; it must be lowered before `refreshView` inserts
   * older ones.
   */
  private _startIndex = 0;
  private _isRunRoll = false;
  /**
   * Tags of players that still stand whole in the input; `checkChatText` gets them along with the
   * text.
   */
  private _signPlayerAry: string[] = [];
  private bullets: Pick<ChatParams, 'BulletInsType' | 'bulletParams'> = {};
  private sgin: number | undefined;
  /** What stands in the input goes when the player begins to type. */
  private isProposal = false;
  /**
   * Made at the first touch of its button, then kept and only shown or hidden.
   */
  private comEmoji: ChatEmojiCom | null = null;

  protected get input() {
    return this.ui.input.ui.input;
  }

  protected override built(): void {
    this.initView();
  }

  protected initView(): void {
    const { scroll, input, btnSend } = this.ui, isChinese = CommonUtils.getIsCn();
    scroll.empty = Lang.NO_MSG;
    btnSend.label = Lang.EXPEDITION_SEND;
    input.prompt = ActivateUtils.checkIsOpen(Func.CHAT_TAG) ? Lang.CHAT_INPUT_SIGN : Lang.CHAT_INPUT_NOT_SIGN;
    input.ui.input.promptSize = isChinese ? SMALL_PROMPT.chinese : SMALL_PROMPT.others;
    input.limit = MAX_MESSAGE_LENGTH;
  }

  protected override addEvents(): void {
    const { scroll, grpTips, btnEmoji, btnShare, btnSend } = this.ui, { input } = this;
    this.addEUIEvent(scroll, 'rest', this.scrolled);
    this.addTouchEvent(grpTips, this.onTouchGrpTips);
    this.addTouchEvent(btnEmoji, this.onTouchEmoji);
    this.addTouchEvent(btnShare, this.onTouchShare);
    this.addTouchEvent(btnSend, this.sendMsg);
    this.addEUIEvent(input, 'change', this.typed);
    this.addEUIEvent(input, 'focus', this.beginsToType);
    this.addEUIEvent(input, 'blur', () => (input.text = NameUtil.replaceName(input.text)));
  }

  /** The news of the model that it follows. */
  protected addModelEventListen(): void {
    const model = ChatModel.ins();
    model.onEv('SIGN_PLAYER_NAME', this._onSignPlayerName, this);
    model.onEv(ChatHelper.getChatEvent(this.chatType), this.refreData, this);
  }

  override onAdded({ PlayerInfo, BulletInsType, bulletParams, sign, textParams }: ChatParams = {}): void {
    const model = ChatModel.ins();
    model.openChatType = this.chatType;
    this.bullets = { ...(BulletInsType !== undefined && { BulletInsType }), ...(bulletParams && { bulletParams }) };
    this.sgin = sign;
    this.addModelEventListen();
    // Free at first; `getTypeTime` below locks again if a pause is still running.
    this.setCanSend(true);
    this.showFromEnd();
    // Emptied before the tag of `PlayerInfo` goes in, or that tag would be lost from the list.
    this._signPlayerAry = [];
    if (PlayerInfo) this._onSignPlayerName(PlayerInfo.Name);
    // A proposal replaces the whole input, even a tag that was just put in.
    this.initTextInput(textParams);
    this.markRead();
    this.getTypeTime();
  }

  override onRemoved(): void {
    const { scroll, list } = this.ui;
    super.onRemoved();
    this.clearTextInput();
    this.closeEmoji();
    this.stopRoll();
    scroll.halt();
    list.scrollY = 0;
    list.rows.replaceAll([]);
    // Only the ticking ends here; the deadline stays in the model, where `getTypeTime` finds it at
    // the next opening.
    TimerMgr.ins().remove(this.timerFunc, this);
    this.leave();
    ChatModel.ins().openChatType = null;
  }

  protected markRead(): void {
    ChatModel.ins().setChatNum(this.chatType, 0);
  }

  /** Tells the server that all was read until now. */
  protected leave(): void {
    if (this.chatType === ChatType.WORLD_TEAM) call('WorldTeamCtrl.sendCleanChatMsg');
    else ChatCtrl.ins().requestHistoryTime(this.chatType);
  }

  // What was said

  protected getChatRecords(): readonly ChatItemInfo[] {
    return ChatModel.ins().getChatRecords(this.chatType);
  }

  /** The last page, with its end in sight. */
  protected showFromEnd(): void {
    const { scroll, list } = this.ui, { length } = this.getChatRecords();
    this.stopRoll();
    this.noReadNum = 0;
    // With 37 records the page starts at 27; with fewer than 10 it starts at 0.
    this._startIndex = Math.max(0, length - PAGE);
    list.rows.replaceAll([]);
    this.refreshView(0, false);
    // What cannot be scrolled cannot be turned back.
    while (this._startIndex > 0 && EuiUtils.getScrollBottomPosition(scroll) <= 0) this.turnBack();
    EuiUtils.scrollToBottom(scroll);
    // The end is in sight already, so news rolls the list only near the end or after the player's
    // own message.
    this._isRefreshScroller = false;
  }

  /** Shows what there is from the first shown record on. `above` records more than before stay above the view where `keep` says so. */
  protected refreshView(above = 0, keep = true): void {
    const { list } = this.ui, records = this.getChatRecords();
    if (keep) {
      // From the newest of the older ones back to the oldest, each put in front, so that they end
      // up in order: with `_startIndex` 17 and `above` 10, records 26 down to 17 go in.
      for (let i = above - 1; i >= 0; i--) list.rows.insert(records[this._startIndex + i]!, 0);
      list.scrollY = list.placeOf(above);
    } else showOthers(list.rows, records, this._startIndex);
    this.showTip();
  }

  /** Somebody has spoken, or something was taken back. */
  protected refreData(): void {
    const { scroll, list } = this.ui, records = this.getChatRecords();
    // Measured before the rows change, since new rows would move the end away and a reader at the
    // bottom would seem far from it.
    const toEnd = EuiUtils.getScrollBottomPosition(scroll) - list.scrollY;
    const rolls = this._isRefreshScroller || toEnd < NEAR;
    // Older ones may have gone.
    const first = list.rows.at(0);
    // If 5 records went from the front, the first row moves from index 27 to 22 and `_startIndex`
    // follows. If that row is gone itself, `indexOf` gives -1 and the clamp makes it 0.
    if (first && records[this._startIndex] !== first) this._startIndex = clamp(records.indexOf(first), 0, records.length);
    // Must come before `refreshView`: afterwards the new records are rows too and would not be
    // counted.
    if (!rolls) this.noReadNum += countNew(list.rows, records);
    this.refreshView(0, false);
    if (rolls) this.moveScrollerView();
  }

  /** Rolls down to the end. */
  protected moveScrollerView(): void {
    const { scroll, list } = this.ui;
    // One roll at a time; the running one looks for a new end when it is done.
    if (this._isRunRoll) return;
    const end = EuiUtils.getScrollBottomPosition(scroll);
    // Less than a pixel or so from the end counts as there, which also ends the chain of rolls
    // started below.
    if (list.scrollY >= end - 1) {
      this._isRefreshScroller = false;
      this.noReadNum = 0;
      return this.showTip();
    }
    this._isRunRoll = true;
    scroll.halt();
    // A finger would pull against the tween; `stopRoll` gives the touch back.
    scroll.touchable = scroll.childrenTouchable = false;
    Tween.of(list).to({ scrollY: end }, Conf.ChatData.RollTime, 'sineOut').call(() => {
      // Comes first, because while `_isRunRoll` is set the next call would return at once.
      this.stopRoll();
      // Somebody may have spoken meanwhile.
      this.moveScrollerView();
    });
  }

  private stopRoll() {
    const { scroll, list } = this.ui;
    Tween.stop(list);
    this._isRunRoll = false;
    scroll.touchable = scroll.childrenTouchable = true;
  }

  private turnBack() {
    // From 27 the start goes to 17, 7 and then 0, the last step adding just 7 records.
    const above = Math.min(PAGE, this._startIndex);
    this._startIndex -= above;
    this.refreshView(above);
  }

  /** A finger has scrolled: at the top more comes. */
  private scrolled() {
    const { scroll, list } = this.ui;
    // Older records come only at the very top; reaching the bottom instead marks the counted ones
    // as read.
    if (list.scrollY <= 0 && this._startIndex > 0) this.turnBack();
    else if (this.noReadNum && EuiUtils.scrollIsBottom(scroll)) {
      this.noReadNum = 0;
      this.showTip();
    }
  }

  private showTip() {
    const { grpTips } = this.ui;
    grpTips.visible = this.noReadNum > 0;
    if (grpTips.visible) grpTips.label = StringUtils.format(Lang.CHAT_NEW_MSG, this.noReadNum);
  }

  protected onTouchGrpTips(): void {
    this.noReadNum = 0;
    this.showTip();
    this.moveScrollerView();
  }

  // What the player types

  protected initTextInput(proposal: ChatParams['textParams']): void {
    // Text given with `edit` is meant to be worked on, so it is not marked to be cleared on focus.
    this.isProposal = !!proposal && !proposal.edit;
    if (proposal) this.input.text = proposal.textInfo;
  }

  protected clearTextInput(): void {
    this.input.text = '';
    this._signPlayerAry = [];
    this.isFastSend = false;
  }

  private beginsToType() {
    if (!this.isProposal) return;
    this.clearTextInput();
    this.sgin = undefined;
  }

  private typed() {
    const { input } = this, { text } = input;
    // A tag that the player has changed or deleted in part no longer counts as one.
    this._signPlayerAry = this._signPlayerAry.filter((tag) => text.includes(tag));
    this.isFastSend = false;
    const isLong = StringUtils.getStringLength(text) > MAX_MESSAGE_LENGTH;
    // The input limits by characters, but the maximum is in the measure of `getStringLength`. For
    // a text that is too long the limit becomes the number of code points that remain once it is
    // cut to 90.
    input.limit = isLong ? [...StringUtils.cutOutString(text, MAX_MESSAGE_LENGTH)].length : MAX_MESSAGE_LENGTH;
  }

  private _onSignPlayerName(name: string) {
    const tag = StringUtils.format(Lang.CHAT_SIGN_PLAYER, name);
    this.input.text += tag;
    this._signPlayerAry.push(tag);
  }

  // What he says

  protected sendMsg(): void {
    const { text } = this.input;
    if (!this._isCanSend) return Toast.popTip(Lang.MSG_OFTEN);
    if (!text.trim()) return Toast.popTip(Lang.MSG_NOT_NULL);
    // A true result means that the check calls `say` itself later; otherwise the text is said
    // right away.
    if (!ChatHelper.checkPlatformWordMsg(text, this.say, this)) this.say(text);
  }

  private say(typed: string) {
    // While the host thinks about it the player can press again.
    if (!this._isCanSend) return;
    const checked = ChatHelper.checkChatText(typed, this._signPlayerAry);
    if (!checked) return Toast.popTip(Lang.CHAT_FILTER_WORD_TIPS);
    // With nothing to send, or nobody to hear it, the input keeps its text and no pause begins.
    if (!checked.sendText || !this.sendText(checked.sendText)) return;
    // Only after `sendText`, which still reads `isFastSend`.
    this.clearTextInput();
    this.spoke();
  }

  /** False where nobody could hear it. */
  protected sendText(text: string): boolean {
    this.publishBullet(text);
    if (this.chatType === ChatType.WORLD_TEAM) call('WorldTeamCtrl.sendChatMsg', text);
    else ChatCtrl.ins().sendMsg(text, this.chatType, this.isFastSend ? 1 : 0, text, this.sgin);
    return true;
  }

  protected publishBullet(text: string): void {
    const { BulletInsType, bulletParams } = this.bullets;
    // Kind 0 counts as given, hence the `typeof`. Faces and texts with `&H=` are said in the chat
    // but do not fly.
    if (typeof BulletInsType !== 'number' || !bulletParams?.publish || ChatHelper.checkIsEmoji(text) || text.includes('&H=')) return;
    // Joins the plain text of the runs, so that no markup flies along.
    call('BulletChatCtrl.bulletChatPublish', bulletParams.ebChatType, TextFlow(text).map((run) => run.text).join(''));
  }

  private spoke() {
    // When the player's own message arrives, the list rolls down to it even if he was reading far
    // above.
    this._isRefreshScroller = true;
    this.startTimer();
  }

  // The pause after it

  protected startTimer(seconds = 0): void {
    // Given `seconds` continue an old pause, whose deadline must stay as it is; without them a new
    // one of `timeKey` seconds begins and its deadline is stored.
    this.saveTime = seconds || this.timeKey;
    this.timeNum = 0;
    if (!seconds) ChatModel.ins().chatTime[this.chatType] = GameSceneModel.ins().serverTime + this.saveTime;
    this.setCanSend(false);
    TimerMgr.ins().doTimer(SEND_LIMIT_TIME * SECOND, this.saveTime, this.timerFunc, this);
    // Shows the count at once, not after the first second. A pause of 5 reads 5, 4, 3, 2, 1, and
    // the fifth tick frees the button.
    this.timerFunc();
  }

  /** The pause goes on that began before the chat was closed. */
  protected getTypeTime(): void {
    const left = (ChatModel.ins().chatTime[this.chatType] ?? 0) - GameSceneModel.ins().serverTime;
    // Rounded up, so that the button is not freed early: 2.6 seconds left make a pause of 3.
    if (left > 0) this.startTimer(Math.ceil(left));
  }

  protected timerFunc(): void {
    const left = this.saveTime - this.timeNum++;
    if (left > 0) this.ui.btnSend.label = `${Lang.EXPEDITION_SEND}(${left})`;
    else this.setCanSend(true);
  }

  protected setCanSend(on: boolean): void {
    this._isCanSend = on;
    // The panel of faces obeys the same pause as the button.
    if (this.comEmoji) this.comEmoji.isCanSend = on;
    this.showCanSend();
  }

  protected showCanSend(): void {
    const { btnSend } = this.ui;
    btnSend.enabled = this._isCanSend;
    btnSend.greyed = !this._isCanSend;
    // While locked the label belongs to `timerFunc`, which writes the seconds left into it.
    if (this._isCanSend) btnSend.label = Lang.EXPEDITION_SEND;
  }

  protected pause(): number {
    const role = RoleModel.ins();
    // Reads `chatType`, so a subclass that calls this in a field initialiser must set the type
    // above it. A missing VIP value counts as 0.
    return pauseOf(this.chatType, Conf.ChatData, role.lv, role.getAttrValue(RoleAttr.Vip) ?? 0);
  }

  // Faces, and what is shared

  protected onTouchEmoji(): void {
    const emoji = this.comEmoji ?? this.addChatEmojiCom();
    // A new panel starts hidden, so the first touch shows it.
    this.showEmoji(!emoji.visible);
  }

  protected addChatEmojiCom(): ChatEmojiCom {
    const emoji = (this.comEmoji = new ChatEmojiCom());
    // It sits 8 above the input line. `isCanSend` is copied because a pause may have begun before
    // the panel existed.
    Object.assign(emoji, { left: 0, right: 0, height: EMOJI_HEIGHT, y: -EMOJI_HEIGHT - 8, visible: false, isCanSend: this._isCanSend });
    emoji.setChatData(this.chatType, () => this.sendEmoji());
    return this.ui.grpInput.add(emoji);
  }

  protected sendEmoji(): void {
    // A face starts the same pause as typed words, and its arrival rolls the list down too.
    this.spoke();
    this.closeEmoji();
  }

  private closeEmoji() {
    if (this.comEmoji?.visible) this.showEmoji(false);
  }

  private showEmoji(on: boolean) {
    // Whether the end is in sight is asked before `scroll.bottom` changes: the open panel takes
    // 258 from the list's height, and a reader at the end is then put back there.
    const { scroll, grpTips } = this.ui, isAtEnd = EuiUtils.scrollIsBottom(scroll), foot = on ? FOOT + EMOJI_HEIGHT + 8 : FOOT;
    this.comEmoji!.visible = on;
    scroll.bottom = foot;
    grpTips.bottom = foot + 10;
    if (isAtEnd) EuiUtils.scrollToBottom(scroll);
  }

  protected onTouchShare(): void {
    Vopen('ChatShareView', ChatHelper.ChatTypeToChannel[this.chatType]);
  }
}

/** How many have spoken since the last row; the time between them says nothing. */
function countNew(rows: Rows<ChatItemInfo>, records: readonly ChatItemInfo[]): number {
  let count = 0;
  // Goes back from the newest record to the first that already has a row: after a shown A, the
  // records TIME, B and C count as 2. With no rows at all everything but times is counted.
  for (let i = records.length - 1; i >= 0 && rows.indexOf(records[i]!) < 0; i--) count += Number(records[i]!.ChatType !== CHAT_TYPE.TIME);
  return count;
}

/** The rows of those that stay are not drawn again. */
function showOthers(rows: Rows<ChatItemInfo>, records: readonly ChatItemInfo[], from: number) {
  const count = records.length - from;
  let same = 0;
  // Counts the rows at the front that already show the right record; these are left alone.
  while (same < rows.length && same < count && rows.at(same) === records[from + same]) same++;
  if (!same) return rows.replaceAll(records.slice(from));
  // From the first difference on, old rows go and records are added: rows A B C D and records A B
  // D E keep A and B, drop D and C, then add D and E.
  while (rows.length > same) rows.drop(rows.length - 1);
  for (let i = same; i < count; i++) rows.insert(records[from + i]!);
}
