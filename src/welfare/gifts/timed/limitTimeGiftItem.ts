/*
 * Draws one step of a timed gift and acts on its button. The window sets the data first and then
 * calls the setters for lock, taken mark, arrow and red dot, as these depend on the other steps. A
 * tap goes through `sendGetReward`, which claims a free step or starts a payment.
 */
import type { LimitSendSubGift } from '../../../../build/types/tables';
import type { Parts } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RoleCtrl } from '../../../main/self/RoleCtrl';
import { PropType } from '../../../records/PropType';
import { PayConfigsHelper } from '../../../role/PayConfigsHelper';
import { full, ticked } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { LimitTimeGiftCtrl } from './LimitTimeGiftCtrl';

export interface GiftStep {
  type: number;
  /** From 1 on. */
  index: number;
  /**
   * The step's config row; its `Free` decides which of the two buttons shows and what a tap does.
   */
  info: LimitSendSubGift;
}

/**
 * Shared by both taken marks, which lie over the two things at the same top of 44 and let touches
 * through to them.
 */
const got = { is: 'Group', width: 96, height: 96, top: 44, touchable: false, visible: false } as const;
const tick = { ...ticked, bottom: 0 } as const;

const skin = {
  self: { is: 'Self', width: 270, height: 238 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  item1: { is: 'BasePropItem', left: 30, top: 44 },
  item2: { is: 'BasePropItem', right: 30, top: 44 },
  grpGot1: { ...got, left: 30, parts: { imgTick1: tick } },
  grpGot2: { ...got, right: 30, parts: { imgTick2: tick } },
  btnFree: { is: 'GreenButton', midX: 0, bottom: 16, width: 190, height: 66 },
  btnPay: { is: 'GoldButton', midX: 0, bottom: 16, width: 190, height: 66 },
  imgGot: { is: 'Badge', midX: 0, bottom: 32, colour: 'green', text: '已领取', visible: false },
  imgLock: { is: 'Picture', left: 18, top: 2, width: 44, height: 44, source: 'kit/lock', touchable: false },
  grpArrow: { is: 'Group', width: 60, height: 56, touchable: false, parts: {
    imgArrow: { is: 'Picture', x: 30, y: 28, width: 48, height: 28, anchorX: 24, anchorY: 14 },
  } },
} satisfies Parts;

/** A step of a gift: two things, for nothing or for money. */
export class limitTimeGiftItem extends BaseItemRender<GiftStep, typeof skin> {
  static override skin: object = skin;
  /**
   * Kept from `setImgLockVis` so that a tap can tell whether the step is open.
   */
  private isUnLock = false;

  /** The way to the next step, in degrees. */
  set turn(angle: number) {
    const { grpArrow, imgArrow } = this.ui;
    // At 90 the arrow hangs below: 238 is the card's height, and the 56 high group fills the gap
    // to the next row, 294 - 238. Any other angle but 0 puts it on the left, and 0 on the right.
    Object.assign(grpArrow, angle === 90 ? { midX: 0, top: 238 } : angle ? { left: -58, midY: 0 } : { right: -58, midY: 0 });
    // Turns about the picture's middle, as its anchor of 24 and 14 is half of 48 by 28.
    imgArrow.rotation = angle;
  }

  setImgLockVis(isOpen: boolean): void {
    this.isUnLock = isOpen;
    this.ui.imgLock.visible = !isOpen;
  }

  /**
   * Must follow the data, since `showButton` reads it and `dataChanged` shows the button again. A
   * taken step shows its marks in place of the button.
   */
  setGetGrpVis(isTaken: boolean): void {
    const { grpGot1, grpGot2, imgGot } = this.ui;
    for (const part of [grpGot1, grpGot2, imgGot]) part.visible = isTaken;
    this.showButton(!isTaken);
  }

  setImgArrowVis(on: boolean): void {
    this.ui.grpArrow.visible = on;
  }

  setImgArrowSource(source: string): void {
    this.ui.imgArrow.source = source;
  }

  /**
   * Only the free button has a dot; the window passes true just for an open, free step that is not
   * yet taken.
   */
  setImgRedVis(on: boolean): void {
    this.ui.btnFree.red = on;
  }

  /** The step has just been opened. */
  playUnlock(): void {
    createDB('xszl_jiesuo2', 135, 119, this).loopOnce();
    createDB('xszl_jiesuo1', 40, 24, this).loopOnce();
  }

  /** The way to the next step lights up. */
  playArrow(): void {
    createDB('xszl_jiantou', 32, 34, this.ui.grpArrow).loopOnce();
  }

  /**
   * Serves both buttons. The lock is tested first, so a locked step gives only a hint, with no
   * claim and no payment.
   */
  sendGetReward(): void {
    const { type, index, info: { Free, ChongZhiID = 0 } } = this.data;
    if (!this.isUnLock) Toast.popTip(Lang.LIMITTIMEGIFTTYPETIPS);
    else if (Free) LimitTimeGiftCtrl.ins().sendLimitGiftTakeReward(type, index);
    else RoleCtrl.ins().pay(ChongZhiID);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnFree, this.sendGetReward);
    this.addTouchEvent(this.ui.btnPay, this.sendGetReward);
  }

  protected override dataChanged(): void {
    const { item1, item2, btnFree, btnPay } = this.ui, { RewardNo, ChongZhiID = 0 } = this.data.info;
    // Takes the first two rewards. With a single one, the second slot gets undefined.
    [item1.data, item2.data] = PropType.getRewardList(RewardNo);
    btnFree.label = Lang.FREE;
    btnPay.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(ChongZhiID));
    this.showButton(true);
  }

  /**
   * At most one of the buttons shows, as both stand in the same place.
   */
  private showButton(on: boolean) {
    const isFree = !!this.data.info.Free;
    this.ui.btnFree.visible = on && isFree;
    this.ui.btnPay.visible = on && !isFree;
  }
}
