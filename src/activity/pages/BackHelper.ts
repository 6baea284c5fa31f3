import type { doubledays } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';

const RUNNING = 1;
const MARK = 'sign_double_png';
/** The double days that the player has been told of, by their end. */
const TOLD = 'doubleDaysTold';

/** The days on which some modes bring twice as much. */
export class BackHelper extends BaseModel {
  /** 1 while they run. */
  state = 0;
  private end = 0;
  private functions: readonly number[] = [];

  setDays({ state, end_time = 0, func_ids = [] }: doubledays.S2c_double_days): void {
    Object.assign(this, { state, end: end_time, functions: func_ids });
  }

  /** The functions that bring twice as much then. */
  getDoubleFunId(): readonly number[] {
    return this.functions;
  }

  /** Marks what a function brings twice. */
  setRewDoubleTag(rewards: readonly PropItemInfo[], funcId: number): void {
    if (this.state !== RUNNING || !this.functions.includes(funcId)) return;
    for (const info of rewards) info.rightCorner = MARK;
  }

  /** Says once that they have begun, to whoever can go there. */
  checkOpenBack(): void {
    if (this.state !== RUNNING || CommonUtils.getLocalStorage(TOLD) === `${this.end}`) return;
    if (!this.functions.some((id) => ActivateUtils.checkIsOpen(id))) return;
    CommonUtils.saveLocalStorage(TOLD, this.end);
    const words = { content: Lang.DOUBLE_DAYS_BEGIN, btnLabels: [Lang.CONFIRM] };
    WinPushMgr.addWin({ view: 'ConfirmWin', param: [words], doViews: ['AirShipView'], isNews: true });
  }
}
