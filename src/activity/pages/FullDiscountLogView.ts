/*
 * Shows earlier purchases in a window. It asks for the log of the current event and tab as it
 * opens, and fills the list when the answer is posted.
 */
import type { themeactivity } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { listWindow } from '../../ui/kit/listWindow';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';
import type { ListRow } from '../theme/ThemeListRow';

const skin = listWindow('购买记录', 880, 'ThemeListRow', '还没有买过东西');

/** What the player has bought together, the last first. */
export class FullDiscountLogView extends ThemeActBaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // Listens before asking, so the answer can't be missed.
    this.observe(this._model.postFullDiscountLog, this.show);
    this._ctrl.sendFullDiscountLog(this._model.getThemetId(), this.tabInfo.tab_no);
  }

  private show({ list = [] }: Partial<themeactivity.S2c_full_discount_log>) {
    // Rows keep the order of the message. They are there to be read, so they are neither reached
    // nor taken. A message without a list empties the window.
    this.ui.list.rows.replaceAll(list.map(({ time, price, rinfo }): ListRow => ({
      text: DateUtils.getFormatByTimeStamp1(time), progress: StringUtils.format(Lang.EVENT_DISCOUNT_PAID, price),
      rewards: RewardHelp.allRewardInfo(rinfo), isReached: false, isTaken: false,
    })));
  }
}
