import type { limitgifts } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseModel } from '../../../framework/event/BaseModel';
import { delayFrame, post } from '../../../framework/event/marks';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { ActivateModel } from '../../../gate/ActivateModel';
import { isGuided } from '../../../gate/PopUpQueue';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { Toast } from '../../../ui/toast/Toast';

/** The player has seen the window: it does not come by itself any more. */
export const SEEN = 'LIMITTIMEGIFTTIPSISSHOW';
const HOST = 1;

const stepsOf = (type: number) => Object.keys(Conf.LimitSendSubGift[type] ?? {}).map(Number);

/** The gifts whose steps are taken in order. */
export class LimitTimeGiftModel extends BaseModel {
  mainInfo: limitgifts.S2c_timed_gifts | null = null;
  /** The server's last word on whether anything runs. */
  iconIsOpen = 1;

  override clear(): void {
    super.clear();
    Vmgr.off('close', this.onTopdViewClosed, this);
  }

  @post
  getLimitTimeGiftInfo(info: limitgifts.S2c_timed_gifts) {
    this.mainInfo = info;
    if (!CommonUtils.getCheckBState(SEEN)) this.popUpView();
  }

  /** Over another window it waits until that is closed; on the main screen its icon is the way in. */
  @delayFrame(6)
  popUpView(): void {
    const top = Vmgr.getTop();
    if (top && top.openLevel !== HOST) Vmgr.on('close', this.onTopdViewClosed, this);
  }

  onTopdViewClosed(): void {
    if (Vmgr.getTop()?.openLevel !== HOST || isGuided()) return;
    Vmgr.off('close', this.onTopdViewClosed, this);
    if (this.getTypeInfo().length) Vopen('LimitTimeGiftTips');
  }

  limitSendGiftMainRes(open: number): void {
    this.iconIsOpen = open;
    if (open) return this.dispatch('OPEN_LIMIT_TIME_GIFT_TIPS');
    Toast.popTip(Lang.TIDAL_TIME_TIPS1);
    ActivateModel.ins().updateIcon();
  }

  /** The gifts that run and still hold something. */
  getTypeInfo(): number[] {
    const { serverTime } = GameSceneModel.ins();
    return Object.keys(Conf.LimitSendGift).map(Number).filter((type) => {
      const row = this.getCurTypeGiftInfo(type);
      return row && row.etime > serverTime && !isFinished(row);
    });
  }

  getCurTypeGiftInfo(type: number): limitgifts.TimedGift | null {
    return this.rows.findLast(({ giftNo }) => giftNo === type) ?? null;
  }

  /** When the first of them ends, by the server's clock; 0 where none runs. */
  getLeastLeftTime(): number {
    const { serverTime } = GameSceneModel.ins();
    const ends = this.rows.filter((row) => row.etime > serverTime && !isFinished(row)).map(({ etime }) => etime);
    return ends.length ? Math.min(...ends) : 0;
  }

  /** Is the next step of any gift free? */
  getHaveCanFreeGetGift(): boolean {
    return this.rows.some(({ giftNo, take_reward: taken = [] }) =>
      stepsOf(giftNo).some((step) =>
        Conf.LimitSendSubGift[giftNo]![step]!.Free && !taken.includes(step) && (taken.includes(step - 1) || (step === 1 && !taken.length)),
      ),
    );
  }

  /** Is there any step that was not taken? */
  getHaveNoOneCanGet(): boolean {
    const sum = (counts: number[]) => counts.reduce((all, one) => all + one, 0);
    return sum(this.rows.map(({ giftNo }) => stepsOf(giftNo).length)) !== sum(this.rows.map(({ take_reward = [] }) => take_reward.length));
  }

  private get rows(): readonly limitgifts.TimedGift[] {
    return this.mainInfo?.ui_info ?? [];
  }
}

const isFinished = ({ giftNo, take_reward = [] }: limitgifts.TimedGift) => take_reward.length === stepsOf(giftNo).length;
