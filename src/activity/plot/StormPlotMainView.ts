import { PlotMainView } from './PlotMainView';
import { StormPlotMainViewSkin } from './PlotMainViewSkin';

/** The chapters of a story of two heroes. */
export class StormPlotMainView extends PlotMainView {
  static override skin: object = StormPlotMainViewSkin;
}
