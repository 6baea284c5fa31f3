import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK } from '../../battle/sim/fightTypes';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import type { Fits } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SECOND } from '../../framework/util/milliseconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ChatType } from '../../social/chat/ChatConst';
import type { CmnGuessChat } from '../guess/CmnGuessChat';
import { PeakCtrl } from './PeakCtrl';
import { PeakHelper } from './PeakHelper';
import { PeakModel } from './PeakModel';

/** The chats beside guesses and predictions. */
export const PeakChat = { GUESS: 25, PREDICTION: 26 } as const;
const LAYOUT = 3;
/** The server's clock may be a little behind when a battle is told. */
const MARGIN = 300;

/** A tab of the peak championship; one that names a `chatType` has a part `chat`. */
export class PeakTabBase<S extends Fits<S> = any> extends BaseTabPane<S> {
  protected readonly ctrl = PeakCtrl.ins();
  protected readonly model = PeakModel.ins();
  protected readonly rpModel = RedPointModel.ins();
  protected readonly fightTypes: readonly number[] = [156, 157, 158];
  protected readonly chatType: number | undefined;
  /** The player wants to see his teams, and the answer is on its way. */
  private wantsArray = false;

  protected get chat(): CmnGuessChat | null {
    return this.part<CmnGuessChat>('chat');
  }

  override onAdded(..._args: any[]): void {
    this.wantsArray = false;
    this.observe(this.model.postSQ, () => this.getArray());
    TimerMgr.ins().setDelayFrame(LAYOUT, this.initGuessChat, this, []);
  }

  override onRemoved(): void {
    super.onRemoved();
    TimerMgr.ins().removeAll(this);
  }

  protected initGuessChat(): void {
    const { chat, chatType } = this;
    if (!chat?.stage || !chatType) return;
    const isGuess = chatType === PeakChat.GUESS;
    chat.onEmojiShow = (isShown) => this.onEmojiShow(isShown);
    this.setShieldEmoji();
    if (isGuess) this.refreshOn(this.setShieldEmoji, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'));
    chat.initChat(chatType);
    chat.setBtn([
      { source: 'champion_tab_btn_15_png', scale: 0.8, cbFun: () => Vopen('ChatView', ChatType.MATCH) },
      isGuess ? { source: 'choose_btn_guessRew_png', cbFun: () => Vopen('PeakRewardView'), rpArr: [] }
        : { source: 'peak60_png', scale: 0.8, cbFun: () => Vopen('PeakMyPredictionView') },
    ]);
  }

  /** The faces of the chat were opened or closed. */
  protected onEmojiShow(_isShown: boolean): void {}

  private setShieldEmoji() {
    const isShielded = this.chatType === PeakChat.GUESS && !!RoleModel.ins().getAttrValue(RoleAttr.ShieldWarEmo);
    this.chat?.setShieldEmoji(isShielded);
  }

  // The player's three teams

  /** Asks which holy wares his heroes wear, then for the teams, and opens them. */
  protected onArray(): void {
    this.wantsArray = true;
    this.ctrl.sendSQ();
  }

  protected getArray(): void {
    if (!this.wantsArray) return;
    this.wantsArray = false;
    FightModel.ins().offEv('ARRAYDATAEVENT', this.doOpenArray, this);
    FightModel.ins().onEv('ARRAYDATAEVENT', this.doOpenArray, this);
    FightCtrl.ins().arrayGetMoreFormation(this.fightTypes, ATTACK);
  }

  protected doOpenArray(types: readonly number[]): void {
    if (!this.fightTypes.some((type) => types.includes(type))) return;
    FightModel.ins().offEv('ARRAYDATAEVENT', this.doOpenArray, this);
    Vopen('PeakArrayView', this.fightTypes.map((type) => ArraySystemHelper.getArrayDisplayData(type, ATTACK)), true, undefined, ATTACK);
  }

  // Fights that tell their battles one by one

  /** The stage has changed: in a fight of the last two days the tab looks again at each third of it. */
  protected stateChange(): void {
    const timers = TimerMgr.ins(), next = PeakHelper.nextThird();
    timers.remove(this.thirdEnded, this);
    if (next) timers.delayTimer((next - utilHooks.serverTime()) * SECOND + MARGIN, this.thirdEnded, this);
  }

  private thirdEnded() {
    this.noteCup();
    this.getData();
    this.stateChange();
  }

  /** Asks for what the tab shows. */
  protected getData(): void {}

  /** Remembers what is lit, so that what is new can be told from it. */
  protected noteCup(): void {}
}
