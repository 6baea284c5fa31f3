/*
 * Shows the running timed gifts as tabs and the chosen gift's steps as cards. `takeTypes` loads
 * the gift numbers, and closes the window if there are none. `setSelectIndex` then picks a tab and
 * leads through `refreshView` to `changeGiftInfo`, which fills price, cards, sizes and countdown.
 * `typeNum` is the gift on show, and 0 means none. `canTakeLength` remembers how many steps were
 * taken at the last check, so that the same unlock does not play twice.
 */
import { clamp, type RowTap, Tween } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { delayFrame } from '../../../framework/event/marks';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { Span } from '../../../framework/util/timeStyles';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { ActivateModel } from '../../../gate/ActivateModel';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { Toast } from '../../../ui/toast/Toast';
import { LimitTimeGiftModel, SEEN } from './LimitTimeGiftModel';
import { LimitTimeGiftTipsSkin } from './LimitTimeGiftTipsSkin';
import { LimitTimeGiftTypeItem } from './LimitTimeGiftTypeItem';
import type { limitTimeGiftItem } from './limitTimeGiftItem';
import { PITCH, PLACES } from './steps';

const TAB = 132;
/** Tabs that stand before the chosen one. */
const BEFORE = 2;
/** Where the steps begin on the screen: with more than so many they have more room. */
const MANY = 4;
/**
 * Tops of the step scroller, from which `FRAME_TOP` is taken: 400 - 95 = 305, the top given in the
 * skin, or 442 - 95 = 347 for a short gift.
 */
const [HIGH, LOW] = [400, 442];
const FRAME_TOP = 95;
const [LARGE, SMALL] = [1090, 960];
/** So many tabs are seen at once. */
const TABS = 4;

/** Gifts that are there for a while: steps one after the other, some for nothing, some for money. */
export class LimitTimeGiftTips extends BaseWin<typeof LimitTimeGiftTipsSkin> {
  static override skin: object = LimitTimeGiftTipsSkin;
  static override readonly keepUnderVisible = true;
  override background = true;
  override blurBG = true;
  private datas: number[] = [];
  private selectIndex = 0;
  private typeNum = 0;
  /** How many steps were taken when the last one opened before the player's eyes. */
  private canTakeLength: number | undefined;

  override initUI(): void {
    super.initUI();
    const { listType } = this.ui;
    this.addEUIEvent(listType, 'rowTap', ({ data }: { data: RowTap<number> }) => this.changeType(data.index));
    this.observe(LimitTimeGiftModel.ins().getLimitTimeGiftInfo, () => this.refreshView());
    PLACES.forEach(({ turn }, i) => (this.card(i + 1).turn = turn));
  }

  override open(): void {
    super.open();
    // Saved before the check below, so it is stored even if the window closes again at once.
    CommonUtils.saveCheckBState(SEEN, true);
    this.canTakeLength = undefined;
    if (!this.takeTypes()) return;
    this.setSelectIndex();
    const { grpEffect } = this.ui;
    createDB('xszl_liwu', 360, 704, grpEffect);
    createDB('xszl_biaoti', 360, 720, grpEffect).loopOnce();
  }

  override close(): void {
    super.close();
    // `popUpEft` may have left this listener behind. Without taking it off, a closed window would
    // go on hearing other views close.
    Vmgr.off('close', this.onTopdViewClosed, this);
  }

  /** What runs now; where nothing does the window goes. */
  private takeTypes(): boolean {
    const { scrType, listType } = this.ui;
    this.datas = LimitTimeGiftModel.ins().getTypeInfo();
    listType.rows.replaceAll(this.datas);
    // A single gift needs no tabs. The width grows with the tabs up to four: two gifts give 264,
    // six give 528 and the rest is scrolled to.
    scrType.visible = this.datas.length > 1;
    scrType.width = TAB * Math.min(TABS, this.datas.length);
    this.typeNum = this.datas[0] ?? 0;
    if (this.typeNum) return true;
    Toast.popTip(Lang.TIDAL_TIME_TIPS1);
    ActivateModel.ins().updateIcon();
    this.closeSelf();
    // False tells the caller to stop, as there is no gift left to select or draw.
    return false;
  }

  /**
   * Runs only after `takeTypes` has returned true, so the list has at least one entry. The stage
   * is checked because the window may have closed during the delay.
   */
  @delayFrame(2)
  private setSelectIndex(): void {
    if (!this.stage) return;
    // The first gift with a free step waiting is chosen. `findIndex` gives -1 if there is none,
    // which becomes 0, the first tab.
    this.selectIndex = Math.max(0, this.datas.findIndex(LimitTimeGiftTypeItem.isRed));
    this.ui.listType.selectedIndex = this.selectIndex;
    this.typeNum = this.datas[this.selectIndex]!;
    this.refreshView();
  }

  /**
   * Also runs when the server's gift info arrives, which can be while no gift is chosen; then
   * there is nothing to draw.
   */
  private refreshView() {
    if (!this.typeNum) return;
    this.changeGiftInfo();
    this.popUpEft();
  }

  /**
   * Draws without `popUpEft`, so a mere change of tab starts no unlock effect. The remembered
   * count is dropped since it belonged to the gift before.
   */
  private changeType(index: number) {
    const { scrType } = this.ui, end = Math.max(0, this.datas.length * TAB - scrType.width);
    this.typeNum = this.datas[index]!;
    this.canTakeLength = undefined;
    this.selectIndex = index;
    // Keeps two tabs before the chosen one where possible. With six tabs the end is 792 - 528 =
    // 264: index 1 gives -132 and is held at 0, index 3 gives 132, index 5 gives 396 and is held
    // at 264.
    Tween.of(scrType).to({ scrollX: clamp(TAB * (index - BEFORE), 0, end) }, 100);
    this.changeGiftInfo();
  }

  private changeGiftInfo() {
    const { groupBg, labPrice, labTime, scrStep } = this.ui, { typeNum: type } = this;
    const info = LimitTimeGiftModel.ins().getCurTypeGiftInfo(type), rows = Conf.LimitSendSubGift[type] ?? {};
    const count = Object.keys(rows).length;
    // A gift that is gone or past its end is not drawn; `endType` looks for another one.
    if (!info || info.etime <= GameSceneModel.ins().serverTime) return this.endType();
    // Steps open one at a time: with steps 1 and 2 taken, `next` is 3, so 3 is open and 4 still
    // locked.
    const taken = info.take_reward ?? [], next = taken.length + 1;
    labPrice.text = Conf.LimitSendGift[type]!.GiftPrice;
    // Goes over all places, not just the configured steps, so that cards left from a longer gift
    // are hidden.
    PLACES.forEach((_, i) => {
      const step = i + 1, card = this.card(step), row = rows[step];
      DisplayUtils.setVisibleAndLayout(card, !!row);
      if (!row) return;
      // The data comes first: the setters below choose between the free and the paid button by
      // reading it.
      card.data = { type, index: step, info: row };
      // The last step has no next one to point to.
      card.setImgArrowVis(step !== count);
      card.setGetGrpVis(taken.includes(step));
      // The argument says that the step is open, so true hides the lock. Taken steps count as open
      // too.
      card.setImgLockVis(step <= next);
      card.setImgArrowSource(step < next ? 'img_xianshizengli_jiantou01_png' : 'img_xianshizengli_jiantou02_png');
      card.setImgRedVis(step <= next && !!row.Free && !taken.includes(step));
    });
    scrStep.top = (count > MANY ? HIGH : LOW) - FRAME_TOP;
    groupBg.height = count > MANY ? LARGE : SMALL;
    // Keeps the top edge in place when the frame is shorter: (960 - 1090) / 2 = -65 moves the
    // middle up by half of the lost height.
    groupBg.midY = (groupBg.height - LARGE) / 2;
    this.changeScrScrollV(taken.length, count);
    showTimeLeft(labTime, info.etime, { style: Span.TWO_UNITS, done: () => this.endType() });
  }

  /**
   * Brings the row of the next step into view. Two steps share a row, so five taken give 2 * 294 =
   * 588, but never more than the end. The scroller hangs on its top and bottom, so its height
   * follows the sizes `changeGiftInfo` has just set; the delay lets them take effect first.
   */
  @delayFrame(3)
  private changeScrScrollV(taken: number, count: number): void {
    const { scrStep } = this.ui, end = Math.max(0, Math.ceil(count / 2) * PITCH - scrStep.height);
    if (!end) scrStep.scrollY = 0;
    else if (this.stage) Tween.of(scrStep).to({ scrollY: Math.min(end, PITCH * Math.floor(taken / 2)) }, 200);
  }

  /** The time of the chosen gift is over: another one shows, if there is any. */
  private endType() {
    // Forgotten because the gift chosen next has its own count of taken steps.
    this.canTakeLength = undefined;
    if (this.stage && this.takeTypes()) this.setSelectIndex();
  }

  /** What has opened meanwhile shows when nothing lies over it any more. The reward of a step comes just after it. */
  @delayFrame(2)
  private popUpEft(): void {
    // Listens only while another view lies over this one; on top, nothing is set up.
    if (this.stage && !Vmgr.isTop(this)) Vmgr.on('close', this.onTopdViewClosed, this);
  }

  private onTopdViewClosed() {
    // Several views may lie above. Until the last of them is gone the listener stays.
    if (!Vmgr.isTop(this)) return;
    Vmgr.off('close', this.onTopdViewClosed, this);
    this.setLockEft();
  }

  private setLockEft() {
    const taken = LimitTimeGiftModel.ins().getCurTypeGiftInfo(this.typeNum)?.take_reward?.length ?? 0;
    // With three steps taken and two remembered, card 4 unlocks and the arrow of card 3 lights up.
    // Nothing plays for an unchanged count or for none taken. The length is tested before the card
    // is fetched, as no card follows the twelfth; a hidden card means the gift has no further
    // step.
    if (taken && taken !== this.canTakeLength && taken < PLACES.length && this.card(taken + 1).visible) {
      this.card(taken + 1).playUnlock();
      this.card(taken).playArrow();
    }
    this.canTakeLength = taken;
  }

  /**
   * Steps count from 1 and must stay within `PLACES`, since the skin makes just those parts.
   */
  private card(step: number): limitTimeGiftItem {
    return this.part<limitTimeGiftItem>(`item${step}`)!;
  }
}
