import { PlotFightView } from './PlotFightView';

/** The same in the second kind of chapters. */
export class PlotFightBView extends PlotFightView {
  static override readonly result = 'PlotFightBResult';
  static override readonly floatPanel = 'PlotResultBFloatPanel';
}
