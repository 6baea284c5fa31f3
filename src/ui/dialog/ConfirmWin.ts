import { frames, type Touch, type Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { BlueButton } from '../kit/BlueButton';
import { GoldButton } from '../kit/GoldButton';
import { ItemSlot } from '../kit/ItemSlot';
import type { KitButton } from '../kit/KitButton';
import { PropItemInfo } from '../records/PropItemInfo';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmSkin } from './ConfirmSkin';

const WAIT = 1;
const ANSWER = 2;
/** Of the frame: what its edges, title and buttons take. */
const AROUND = 250;
const LEAST = 360;

/** What the player does not want to be asked again before the next start. */
const quiet = new Map<number, boolean>();

/** Asks the player something. */
export class ConfirmWin extends BaseWin<typeof ConfirmSkin> {
  static override skin: object = ConfirmSkin;
  static override readonly keepUnderVisible = true;
  private params: ConfirmOptions = {};
  /** From left to right. */
  btns: KitButton[] = [];
  private rest = 0;

  /** Asks, unless the player wants to be asked no more. */
  static show(options: ConfirmOptions): void {
    if (!ConfirmWin.donotShowAgain(options)) Vopen('ConfirmWin', options);
  }

  /** Asks for a yes; `go` runs then. */
  static showTips(content: string, go: () => void, title?: string, txtRedTips?: string): void {
    ConfirmWin.show({ content, cbFun: (button) => button === 1 && go(), title, txtRedTips });
  }

  /** Tells something. */
  static showTips1(content: string, title?: string): void {
    ConfirmWin.show({ content, btnLabels: [Lang.CONFIRM], title });
  }

  /** Answers for a player who does not want to be asked again. */
  static donotShowAgain({ onceLoginType, onceLoginCbDefaultValue = 1, cbFun, cbThisObj }: ConfirmOptions): boolean {
    if (onceLoginType === undefined || !quiet.get(onceLoginType)) return false;
    cbFun?.call(cbThisObj, onceLoginCbDefaultValue, true);
    return true;
  }

  override open(options: ConfirmOptions): void {
    // Shown without the window manager it finds its place by itself.
    if (!this.stage) {
      this.addToParent();
      this.initUI();
    }
    super.open(options);
    this.params = options;
    const { content = '', txtRedTips = '', btnLabels = [Lang.CANCEL, Lang.CONFIRM], awardItems = [] } = options;
    const { groupBg, labText, labRed, grpItems, rect } = this.ui;
    groupBg.title = options.title ?? Lang.TIP_TITLE;
    if (this.btnClose) this.btnClose.visible = !options.isShowCloseBtn;
    rect.touchable = options.canTouch ?? true;
    labText.runs = TextFlow(content);
    labRed.runs = TextFlow(txtRedTips);
    grpItems.clear();
    for (const info of awardItems) grpItems.add(slotOf(info));
    const optional: [Visual, boolean][] = [[labRed, !!txtRedTips], [grpItems, awardItems.length > 0]];
    for (const [part, isThere] of optional) part.visible = part.inLayout = isThere;
    this.showTick(options.onceLoginType !== undefined, Lang.HINT_ONCE_LOGIN, options.onceLoginChoosedCKBox);
    this.makeButtons(btnLabels);
    this.countDown();
    frames.beforeDraw(this.fit, this);
  }

  override close(): void {
    super.close();
    TimerMgr.ins().removeAll(this);
    this.params.closeFun?.call(this.params.cbThisObj);
  }

  override onTouchTap({ hit }: Touch): void {
    const isBeside = this.ui.rect.holds(hit);
    if (this.btnClose?.holds(hit) || (isBeside && !this.params.noRectClose)) this.closeSelf();
  }

  /** A box to tick, with what it means. */
  protected showTick(isThere: boolean, label: string, ticked = false): void {
    const { ckBox } = this.ui;
    ckBox.visible = ckBox.inLayout = isThere;
    ckBox.label = label;
    ckBox.selected = ticked;
  }

  protected onBtnClick(button: number): void {
    const { onceLoginType, noConfirmIndexs = [1] } = this.params;
    const ticked = this.ui.ckBox.selected;
    if (onceLoginType !== undefined && noConfirmIndexs.includes(button)) quiet.set(onceLoginType, ticked);
    this.answer(button);
  }

  private answer(button: number) {
    const { cbFun, cbThisObj } = this.params;
    const ticked = this.ui.ckBox.selected;
    this.closeSelf();
    cbFun?.call(cbThisObj, button, ticked);
  }

  private makeButtons(labels: readonly string[]) {
    const { grpBtns } = this.ui;
    grpBtns.clear();
    this.btns = labels.map((label, i) => {
      const button = grpBtns.add(labels.length > 1 && i === 0 ? new BlueButton() : new GoldButton());
      button.label = label;
      this.addTouchEvent(button, () => this.onBtnClick(i));
      return button;
    });
  }

  private countDown() {
    TimerMgr.ins().removeAll(this);
    const { type = 0, cdTime = 0 } = this.params.cdParams ?? {};
    const waits = type === WAIT && this.btns[1]?.label === Lang.CONFIRM;
    if (cdTime <= 0 || (!waits && type !== ANSWER)) return;
    this.rest = cdTime;
    this.showLeft();
    TimerMgr.ins().doTimer(1000, cdTime, () => {
      this.rest--;
      this.showLeft();
    }, this);
  }

  private showLeft() {
    const { rest, btns, params } = this;
    if (params.cdParams?.type === ANSWER) {
      btns[0]!.label = StringUtils.format(params.btnLabels?.[0] ?? Lang.CANCEL, rest);
      if (rest <= 0) this.answer(0);
      return;
    }
    btns[1]!.enabled = rest <= 0;
    btns[1]!.label = rest > 0 ? StringUtils.format(Lang.CONFIRM_SEC, rest) : Lang.CONFIRM;
  }

  /** As high as what it says. */
  private fit() {
    const { groupBg, grpBody } = this.ui;
    groupBg.height = Math.max(LEAST, grpBody.height + AROUND);
  }
}

function slotOf(info: PropItemInfo) {
  const { propCnf, iconUrl } = PropItemInfo.getPropData(info);
  const slot = new ItemSlot();
  slot.icon = iconUrl;
  slot.rank = Math.ceil((info.Rare ?? propCnf?.Rare ?? 0) / 2);
  slot.amount = (info.Num ?? 0) > 1 ? CommonUtils.transNum(info.Num!, 2) : '';
  return slot;
}
