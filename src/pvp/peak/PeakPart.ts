import type { Fits } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { PeakCtrl } from './PeakCtrl';
import { PeakModel } from './PeakModel';

/** A part of a window or tab of the peak championship. */
export class PeakPart<S extends Fits<S> = any> extends BaseView<S> {
  protected readonly ctrl = PeakCtrl.ins();
  protected readonly model = PeakModel.ins();
}
