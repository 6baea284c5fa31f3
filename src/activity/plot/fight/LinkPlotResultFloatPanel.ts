import { PlotResultFloatPanel } from './PlotResultFloatPanel';

/** The same of the plot with guests of another world. */
export class LinkPlotResultFloatPanel extends PlotResultFloatPanel {}
