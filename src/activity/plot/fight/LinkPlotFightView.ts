import { PlotFightView } from './PlotFightView';

/** The same in chapters that are linked with another game. */
export class LinkPlotFightView extends PlotFightView {
  static override readonly result = 'LinkPlotFightResult';
  static override readonly floatPanel = 'LinkPlotResultFloatPanel';
}
