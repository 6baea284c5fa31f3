import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { CmnClosing } from '../guess/CmnClosing';
import { PeakCtrl } from './PeakCtrl';
import { PeakModel } from './PeakModel';

const COURSE = 4;

/** Stands in the place of guesses or predictions until they open. */
export class PeakClosing extends CmnClosing {
  /** They open so many seconds after the start of a season: `closing.awaits(PeakHelper.guessSec, Lang.PEAK_GUESS_CLOSED)`. */
  awaits(second: number, words: string): void {
    const opens = (PeakModel.ins().sTime ?? 0) + second, sec = opens - utilHooks.serverTime();
    this.setInfo({
      lbl1: words, sec,
      // It asks again until there is another time to count to: once they are open there is none.
      timeEndCB: () => this.visible && PeakCtrl.ins().sendTop(),
      ...(sec > 0 && { lbl2: StringUtils.format(Lang.PEAK_OPENS, DateUtils.getFormatByTimeStamp(opens, Stamp.MONTH_TO_MINUTE)) }),
      goCB: () => Vopen('PeakMainView', COURSE), rewCB: () => Vopen('PeakRewardView'),
    });
  }
}
