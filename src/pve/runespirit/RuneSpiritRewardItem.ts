/*
 * Draws the daily reward of one pass as a chest and decides what a tap on it does. The look and
 * the tap both follow from status and isLock in the item's data: a chest glows only if it is ready
 * and unlocked, and just then a tap takes it. The item never changes its own data; it waits to be
 * given new data or refreshed.
 */
import type { rune_spirit_fight } from '../../../build/types/messages';
import { type Parts, type Touch, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { onInk } from '../../ui/kit/look';
import { RuneSpiritCtrl } from './RuneSpiritCtrl';
import { RuneSpiritHelper } from './RuneSpiritHelper';
import { RewardState } from './RuneSpiritModel';

export interface ProgressReward extends rune_spirit_fight.DayReward {
  readonly index: number;
  readonly isLock: boolean;
}

const skin = {
  self: { is: 'Self', width: 84, height: 112, childrenTouchable: false },
  imgGlow: { is: 'Picture', x: 42, y: 44, anchorX: 60, anchorY: 60, width: 120, height: 120, source: 'kit/glow', visible: false },
  imgBox: { is: 'Picture', midX: 0, top: 8, width: 72, height: 72, source: 'kit/chest' },
  imgLock: { is: 'Picture', right: 2, top: 44, width: 32, height: 32, source: 'kit/lock', visible: false },
  labNo: { is: 'Label', ...onInk.strong, size: 22, midX: 0, bottom: 0 },
} satisfies Parts;

/** What a pass brings each day: a tap takes it, or shows what it is. */
export class RuneSpiritRewardItem extends BaseItemRender<ProgressReward, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, this.tapped);
  }

  protected override leftStage(): void {
    super.leftStage();
    // The glow loops without end, so it has to be stopped when the item leaves the stage.
    Tween.stop(this.ui.imgGlow);
  }

  protected override dataChanged(): void {
    this.refreshItem();
  }

  refreshItem(): void {
    const { imgGlow, imgBox, imgLock, labNo } = this.ui, { status, index, isLock } = this.data;
    const isReady = status === RewardState.READY && !isLock;
    imgBox.source = status === RewardState.TAKEN ? 'kit/chest-open' : 'kit/chest';
    imgLock.visible = isLock;
    labNo.text = `${index}`;
    imgGlow.visible = isReady;
    // Stopped before each new start, as a refresh may find the last loop still running.
    Tween.stop(imgGlow);
    if (isReady) Tween.of(imgGlow, { loop: true }).to({ scale: 1.15 }, 700, 'sineInOut').to({ scale: 1 }, 700, 'sineInOut');
  }

  private tapped({ stageX: x, stageY: y }: Touch) {
    const { status, isLock, diff_no, chap_no, pass_no, isLast = 0 } = this.data;
    // Taken or too early, the chest only shows its contents, locked or not. The lock matters once
    // the reward is ready: then the tap leads to unlocking the difficulty.
    if (status !== RewardState.READY) {
      const { RewardNo = 0 } = RuneSpiritHelper.getPassCnf(diff_no, chap_no, pass_no) ?? {};
      Vopen('ChestTipView', { x, y }, PropType.getRewardList(RewardNo));
    } else if (isLock) RuneSpiritHelper.showUnlockDayReward(diff_no);
    else RuneSpiritCtrl.ins().sendGetDayReward([{ diff_no, chap_no, pass_no }], isLast);
  }
}
