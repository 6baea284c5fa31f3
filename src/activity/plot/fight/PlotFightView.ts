import type { WindowName } from '../../../framework/view/windows';
import { FightView } from '../../../battle/view/FightView';

/** A battle in a chapter of the plot. */
export class PlotFightView extends FightView {
  static override readonly result: WindowName = 'PlotFightResult';
  static override readonly floatPanel: WindowName = 'PlotResultFloatPanel';
}
