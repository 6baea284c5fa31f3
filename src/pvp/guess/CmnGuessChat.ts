/*
 * Shows the talk of one contest with a line to write in and faces to send, and makes the player
 * wait between two messages. initChat ties the view to one chat type; from then on the model's
 * event leads to refChat, which fills the list, works out the wait anew and moves to the end if
 * the player was there. Text and faces both lead to spoke, which starts the wait. The scrolling
 * methods share isBtm, isInit and rolling, so initChat sets them together before its first
 * refChat.
 */
import { type Picture, type RowClass, Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Display } from '../../framework/util/Display';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { NameUtil } from '../../framework/util/NameUtil';
import { ShaderUtil } from '../../framework/util/ShaderUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { StageUtils } from '../../framework/view/StageUtils';
import { RedPointModel } from '../../role/RedPointModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ChatCtrl } from '../../social/chat/ChatCtrl';
import { ChatEmojiCom, type EmojiGround } from '../../social/chat/ChatEmojiCom';
import { ChatHelper } from '../../social/chat/ChatHelper';
import type { ChatItemInfo } from '../../social/chat/ChatItemInfo';
import { ChatModel } from '../../social/chat/ChatModel';
import type { IconButton } from '../../ui/kit/IconButton';
import { Toast } from '../../ui/toast/Toast';
import { ChampionChatItemView } from './ChampionChatItemView';
import { CmnGuessChatSkin } from './CmnGuessChatSkin';

/** The contest of the own server. */
const OWN_CONTEST = 6;
const ROLL = 300;
/** Who has scrolled up no further sees what is new. */
const NEAR = 125;
/**
 * Frames between filling the list and reading its end, so that the new rows have been laid out by
 * then.
 */
const LAYOUT = 3;
const EMOJI_HEIGHT = { max: 370, min: 300 };
const CHAT_SCENE = 2;

/** A button beside the chat. */
export interface ChatButton {
  source?: string;
  scale?: number;
  cbFun?: () => void;
  /** The server's red points that it stands for. */
  rpArr?: readonly number[];
}

/** The chat beside a contest. */
export class CmnGuessChat extends BaseItemRender<unknown, typeof CmnGuessChatSkin> {
  static override skin: object = CmnGuessChatSkin;

  /** The rows; set before `initChat`. */
  chatItemRenderer: RowClass<ChatItemInfo> = ChampionChatItemView;
  /** Told whenever the faces open or close. */
  onEmojiShow: ((isShown: boolean) => void) | undefined;
  private isShielded = false;
  private type = -1;
  /**
   * True from initChat until its first refChat, which then jumps to the end instead of rolling
   * there.
   */
  private isInit = false;
  /** Does the player look at the end? */
  private isBtm = true;
  private rolling = false;
  /** When the player spoke last, by the server's clock. */
  private lastTime = -Infinity;
  /** Until the player may speak again. */
  private seconds = 0;
  private btnData: readonly ChatButton[] = [];
  private emoji: ChatEmojiCom | null = null;
  private ground: EmojiGround = {};

  /** Shows a chat, by its number. */
  initChat(type: number): void {
    const { list, scr } = this.ui;
    const model = ChatModel.ins();
    // The former type has to be let go of before this.type changes, for its event is found by that
    // number.
    if (this.type >= 0) model.offEv(ChatHelper.getChatEvent(this.type), this.refChat, this);
    this.type = type;
    model.onEv(ChatHelper.getChatEvent(type), this.refChat, this);
    scr.halt();
    Tween.stop(list);
    list.rowClass = this.chatItemRenderer;
    scr.touchable = this.isInit = this.isBtm = true;
    this.emoji?.setChatData(type, this.emojiSent);
    // The tween stopped above would have cleared this in its last step. Left at true, it would
    // make scrollToBtm return at once from here on.
    this.rolling = false;
    this.refChat();
  }

  /** Up to three buttons. Those without a picture are hidden. */
  setBtn(buttons: readonly ChatButton[]): void {
    const { gpBtn, gpChat } = this.ui;
    this.btnData = buttons;
    if (!buttons.length || buttons.length > gpBtn.count) return;
    gpBtn.visible = true;
    // Makes room for the column: on the 660 wide skin the chat shrinks from 620 to 528.
    gpChat.right = 112;
    this.buttons.forEach((button, i) => {
      const { source, scale = 1 } = buttons[i] ?? {};
      button.visible = button.inLayout = !!source;
      button.icon = source ?? null;
      button.scale = scale;
    });
    this.observe(RedPointModel.ins().postServerRPUpdate, this.upRp, true);
  }

  /**
   * Call it before the faces are first opened: addEmoji hands the ground over once, and later only
   * isShowArrow is read again.
   */
  setChatEmojiBgParam(ground: EmojiGround): void {
    this.ground = ground;
  }

  /** Leaves out the faces that others send. */
  setShieldEmoji(isShielded: boolean): void {
    if (this.isShielded === isShielded) return;
    this.isShielded = isShielded;
    if (this.type >= 0) this.refChat();
  }

  protected override addEvents(): void {
    const { scr, input, btnSend, imgEmoji } = this.ui;
    this.addEUIEvent(scr, 'rest', this.scrEnd);
    this.addEUIEvent(scr, 'dragEnd', this.scrEnd);
    this.addEUIEvent(input.ui.input, 'blur', this.onChange);
    this.addEUIEvent(input.ui.input, 'focus', this.closeEmoji);
    this.addTouchEvent(btnSend, this.onBtnSend);
    this.addTouchEvent(imgEmoji, this.onEmoji);
    // The data is looked up at the tap, so setBtn may come later than this and may replace it.
    this.buttons.forEach((button, i) => this.addTouchEvent(button, () => this.btnData[i]?.cbFun?.()));
  }

  /**
   * lastTime is kept, so leaving does not cut the wait short: the next refChat works out what is
   * left of it.
   */
  protected override leftStage(): void {
    super.leftStage();
    const { list, scr } = this.ui;
    this.rmvChatCD();
    this.closeEmoji();
    scr.halt();
    Tween.stop(list);
    scr.touchable = scr.childrenTouchable = true;
    list.scrollY = 0;
    list.rows.replaceAll([]);
  }

  protected override resized(): void {
    const { emoji } = this;
    if (!emoji) return;
    emoji.height = CommonUtils.resizeHandler(EMOJI_HEIGHT.max, EMOJI_HEIGHT.min);
    this.posEmoji();
  }

  private get buttons(): IconButton[] {
    return [this.ui.btn1, this.ui.btn2, this.ui.btn3];
  }

  // What was said

  private refChat() {
    const { list, labNone } = this.ui;
    const all = ChatModel.ins().getChatRecords(this.type);
    const records = this.isShielded ? all.filter(({ Message }) => !ChatHelper.checkIsEmoji(Message)) : all;
    for (const record of records) record.isPaiwei = this.type === OWN_CONTEST;
    list.rows.replaceAll(records);
    labNone.visible = !records.length;
    this.refChatCD();
    // Who reads further up gets the new rows too, but no scrolling is started for him.
    if (!this.isBtm) return;
    // Hidden until setToBtm has placed it, or the first rows would be seen at the top for a few
    // frames.
    list.visible = !this.isInit;
    TimerMgr.ins().setDelayFrame(LAYOUT, this.isInit ? this.setToBtm : this.scrollToBtm, this, []);
    this.isInit = false;
  }

  private setToBtm() {
    const { scr, list } = this.ui;
    list.scrollY = EuiUtils.getScrollBottomPosition(scr);
    list.visible = true;
  }

  private scrollToBtm() {
    const { scr, list } = this.ui;
    const end = EuiUtils.getScrollBottomPosition(scr);
    // The end may move on while the list rolls. A call during the roll does nothing; the one in
    // the tween's last step measures again, rolls on if needed, and stops here once the end is
    // reached.
    if (this.rolling || list.scrollY === end) return;
    this.rolling = true;
    scr.touchable = scr.childrenTouchable = false;
    Tween.of(list).to({ scrollY: end }, ROLL, 'sineOut').call(() => {
      this.rolling = false;
      scr.touchable = scr.childrenTouchable = true;
      // Somebody may have spoken meanwhile.
      this.scrollToBtm();
    });
  }

  private scrEnd() {
    const { scr, list } = this.ui;
    // With the end at 1000 a position of 875 still counts as the end, 874 does not.
    this.isBtm = list.scrollY >= EuiUtils.getScrollBottomPosition(scr) - NEAR;
  }

  // What the player says

  private onBtnSend() {
    const { text } = this.ui.input;
    if (!text) return Toast.popTip(Lang.MSG_NOT_NULL);
    // The text is held here because a check may call send later, when the input may read
    // otherwise. The input is emptied in sendMsg, so it keeps its words until then.
    const send = () => this.sendMsg(text);
    if (AppVars.isMiniGame) ChatHelper.checkWordMsg(text, send, CHAT_SCENE);
    else if (AppVars.isH5SDK) ChatHelper.checkH5WordMsg(text, send);
    else send();
  }

  private sendMsg(text: string) {
    ChatCtrl.ins().sendMsg(text, this.type);
    this.ui.input.text = '';
    this.spoke();
  }

  /** The player has to wait now. */
  private spoke() {
    this.lastTime = GameSceneModel.ins().serverTime;
    this.refChatCD();
  }

  private refChatCD() {
    const { ChampionChatTime } = Conf.ChatData;
    // Worked out from the server's clock each time, so a new message from anybody does not
    // lengthen the wait: spoken at 1000 with a wait of 10, at 1004 it gives 6. Before the first
    // message lastTime is -Infinity, and so is the result, which means no wait.
    this.seconds = Math.floor(this.lastTime + ChampionChatTime - GameSceneModel.ins().serverTime);
    if (this.seconds <= 0) return this.rmvChatCD();
    this.setWaiting(true);
    TimerMgr.ins().doTimer(SECOND, 0, this.runChatCD, this);
  }

  private runChatCD() {
    this.seconds--;
    this.ui.input.text = '';
    if (this.seconds > 0) this.setWaiting(true);
    else this.rmvChatCD();
  }

  private rmvChatCD() {
    TimerMgr.ins().remove(this.runChatCD, this);
    this.setWaiting(false);
  }

  /**
   * The input itself is not switched off; cdMask is laid over it instead. The faces need their own
   * switch, as their panel may be open.
   */
  private setWaiting(on: boolean) {
    const { input, cdMask, btnSend, imgEmoji } = this.ui;
    input.prompt = on ? StringUtils.format(Lang.CHAT_COUNT_DOWN, this.seconds) : Lang.CHAT_INPUT;
    cdMask.visible = on;
    ShaderUtil.setGray2(btnSend, on);
    ShaderUtil.setGray2(imgEmoji, on);
    if (this.emoji) this.emoji.isCanSend = !on;
  }

  /** Halves of characters are no text. */
  private onChange() {
    const { input } = this.ui;
    input.text = NameUtil.replaceName(input.text);
  }

  // Faces

  private onEmoji() {
    // Asked before the panel is made: a new one is shown whatever its visible says, and later taps
    // turn it on and off.
    const isNew = !this.emoji;
    const emoji = (this.emoji ??= this.addEmoji());
    this.showEmoji(isNew || !emoji.visible);
  }

  private addEmoji() {
    const emoji = new ChatEmojiCom();
    const isLow = StageUtils.ins().uiRootHeight < Display.height;
    emoji.height = isLow ? EMOJI_HEIGHT.min : EMOJI_HEIGHT.max;
    emoji.setGround(this.ground);
    emoji.setChatData(this.type, this.emojiSent);
    this.ui.gpBtm.add(emoji, 0);
    // Set here already, since posEmoji reads the field before onEmoji has the result.
    this.emoji = emoji;
    this.posEmoji();
    return emoji;
  }

  /**
   * An arrow function, because ChatEmojiCom gets it bare and it still needs this.
   */
  private readonly emojiSent = () => {
    this.spoke();
    this.closeEmoji();
  };

  private posEmoji() {
    const { emoji, ui: { imgEmoji } } = this;
    // With imgEmoji at 0 and a height of 370 the panel begins at -383 and the arrow at -15; with
    // 300 the panel begins at -313 and the arrow stays at -15.
    Object.assign(emoji!, { x: 25, y: imgEmoji.y - 13 - emoji!.height });
    this.updateEmjArrow(this.ui.imgEmjArrow);
  }

  private updateEmjArrow(arrow: Picture) {
    arrow.visible = !!this.ground.isShowArrow && !!this.emoji?.visible;
    if (this.emoji) arrow.y = this.emoji.y + this.emoji.height - 2;
  }

  private closeEmoji() {
    // Asks first, so that onEmojiShow is not told of a closing when nothing was open.
    if (this.emoji?.visible) this.showEmoji(false);
  }

  private showEmoji(on: boolean) {
    this.emoji!.visible = on;
    this.ui.scr.visible = !on;
    this.updateEmjArrow(this.ui.imgEmjArrow);
    this.onEmojiShow?.(on);
  }

  private upRp() {
    this.buttons.forEach((button, i) => {
      const { rpArr = [] } = this.btnData[i] ?? {};
      if (rpArr.length) button.red = RedPointModel.ins().checkArrRP(rpArr);
    });
  }
}
