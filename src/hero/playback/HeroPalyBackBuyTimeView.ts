/*
 * Sells one more reset for RealYuanBao, with a waiting time between purchases. The window keeps
 * the question and the callback it was opened with. Each reset info that comes back goes through
 * fill, which shows price, balance and purchases left and starts the countdown that tick runs. A
 * press on the buy button either tells why it cannot be done and closes, or sends the purchase.
 * Its answer passes through bought to askAgain, which closes this window and opens
 * HeroPlayBackConfirmView with the same question and callback.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import type { HeroResetInfo } from '../HeroReturns';
import { CfmType, type HeroPlayCfmData } from './HeroPlayCfmData';

const money = { is: 'Picture', width: 36, height: 36, source: 'currency_100002_png' } as const;
const line = { is: 'Group', midX: 0, row: { gap: 8, alignY: 'middle' } } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 420, parts: {
      labText: { is: 'Label', ...onPaper.body, midX: 0, top: 92 },
      grpCost: { ...line, top: 138, parts: { imgNeed: money, labNeed: { is: 'Label', ...onPaper.strong, size: 28 } } },
      grpHeld: {
        ...line, top: 186, parts: { labHeldWord: { is: 'Label', ...onPaper.note }, imgHeld: money, labHeld: { is: 'Label', ...onPaper.note } },
      },
      labLeft: { is: 'Label', ...onPaper.strong, midX: 0, top: 240 },
      btnCancel: { is: 'BlueButton', midX: -134, bottom: 34 },
      btnBuy: { is: 'GoldButton', midX: 134, bottom: 34 },
    },
  },
} satisfies Parts;

/** No reset is left: one more can be bought, if the last purchase is long enough ago. */
export class HeroPalyBackBuyTimeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_tishi_ysz_png';
  private resets: HeroResetInfo | null = null;
  private question: HeroPlayCfmData | null = null;
  private agreed: (() => void) | null = null;
  /** The seconds until the next purchase. */
  private wait = 0;

  override initUI(): void {
    super.initUI();
    const { labText, labHeldWord, btnCancel, btnBuy } = this.ui;
    labText.text = Lang.HERO_RESET_BUY_ASK;
    labHeldWord.text = Lang.HERO_RESET_HELD;
    btnCancel.label = Lang.CANCEL;
    btnBuy.label = Lang.BUY;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnBuy, this.buy);
  }

  /** With the question that the player could not agree to; it is asked again once he has a reset. */
  override open(question: HeroPlayCfmData, agreed: () => void): void {
    super.open();
    Object.assign(this, { question, agreed });
    // Any other kind of question registers no listener here.
    if (question.type !== CfmType.PAID_RESET && question.type !== CfmType.FREE_RESET) return;
    const model = HeroModel.ins();
    model.onEv('HERO_RESET_INFO_BACK', this.fill, this);
    model.onEv('HERO_BUY_RESET_TIME_BACK', this.bought, this);
    // The day can change while the window stands open, so the info is asked for again then; fill
    // leaves for the confirmation as soon as leftCnt is above zero.
    this.refreshOn(() => HeroCtrl.ins().sendResetInfo(), ...GameSceneModel.ins().newDay);
  }

  override close(): void {
    super.close();
    this.question = this.agreed = null;
    // The one-second timer belongs to this window. Left running, tick would go on after the
    // closing and ask the server again at zero.
    TimerMgr.ins().removeAll(this);
  }

  private get held(): number {
    return RoleModel.ins().getMoneyValue(MoneyType.RealYuanBao);
  }

  private fill(resets: HeroResetInfo) {
    // A new day has brought some.
    if (resets.leftCnt) return this.askAgain();
    const { labNeed, labHeld, labLeft, btnBuy } = this.ui, { held } = this;
    // The whole answer is kept because buy compares needNum once more, with the balance at the
    // moment of the press.
    const { needNum, leftBuyCnt, coolTime } = (this.resets = resets);
    labNeed.text = `${needNum}`;
    // An exact balance is enough, here as in buy: 100 held for 100 needed shows green and passes.
    labNeed.colour = held >= needNum ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    labHeld.text = CommonUtils.transNum(held);
    labLeft.runs = TextFlow(`${Lang.LEASTBUTTIME}：|C=${ColorUtil.NEW_COMMON_GREEN}&T=${leftBuyCnt}|`);
    // Every answer starts the countdown anew. The old timer goes first, or two of them would take
    // seconds off the same wait.
    TimerMgr.ins().removeAll(this);
    this.wait = coolTime;
    // Greyed and not disabled, as buy has its own reply to a tap during the wait.
    btnBuy.greyed = coolTime > 0;
    if (coolTime > 0) TimerMgr.ins().doTimer(1000, 0, this.tick, this);
    this.showLeft();
  }

  /**
   * Takes off the time that really passed, in whole seconds: 1000 gives 1, a late call with 2600
   * gives 3. At zero or below it does not free the button itself but asks the server, whose answer
   * resets wait, label and grey through fill.
   */
  private tick(elapsed: number) {
    this.wait -= Math.round(elapsed / 1000);
    if (this.wait > 0) return this.showLeft();
    TimerMgr.ins().removeAll(this);
    HeroCtrl.ins().sendResetInfo();
  }

  private showLeft() {
    this.ui.btnBuy.label = this.wait > 0 ? DateUtils.getFormatBySecond3(this.wait) : Lang.BUY;
  }

  private buy() {
    const { resets, wait } = this;
    // Before the first answer there is no price to compare, so a press does nothing.
    if (!resets) return;
    if (wait > 0) Toast.popTip(StringUtils.format(Lang.HERO_RESET_TIME_CAN_BUY, DateUtils.getFormatBySecond5(wait)));
    else if (this.held < resets.needNum) {
      Toast.popTip(Lang.REAL_YUAN_BAO_NOT_ENOUGH);
      Vopen('ItemGetWayView', 'realyuanbao');
    } else return HeroCtrl.ins().sendBuyResetTime();
    // Both refusals end here. The purchase has returned above and leaves the window open, because
    // bought still needs the question and the callback.
    this.closeSelf();
  }

  private bought() {
    Toast.popTip(Lang.HERO_RESET_BUY_SUCCESS);
    this.askAgain();
  }

  /**
   * Reads both fields before it closes, since close sets them to null; the other way round the
   * confirmation would not open again.
   */
  private askAgain() {
    const { question, agreed } = this;
    this.closeSelf();
    if (question && agreed) Vopen('HeroPlayBackConfirmView', question, agreed);
  }
}
