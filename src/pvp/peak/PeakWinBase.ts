import type { Fits } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { PeakCtrl } from './PeakCtrl';
import { PeakModel } from './PeakModel';

/** A window of the peak championship. What counts down in it uses `showTimeLeft` or `TimeDownController`. */
export class PeakWinBase<S extends Fits<S> = any> extends BaseWin<S> {
  protected readonly ctrl = PeakCtrl.ins();
  protected readonly model = PeakModel.ins();
}
