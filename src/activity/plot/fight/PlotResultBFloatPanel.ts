import { PlotResultFloatPanel } from './PlotResultFloatPanel';

/** The same of the second plot. */
export class PlotResultBFloatPanel extends PlotResultFloatPanel {}
