/*
 * Hands the shared controller and model of the championship to the list rows that extend it, as
 * `ctrl` and `model`.
 */
import type { Fits } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PeakCtrl } from './PeakCtrl';
import { PeakModel } from './PeakModel';

/** A row of the peak championship. */
export class PeakItemBase<T = any, S extends Fits<S> = any> extends BaseItemRender<T, S> {
  protected readonly ctrl = PeakCtrl.ins();
  protected readonly model = PeakModel.ins();
}
