import { PlotFightResult } from './PlotFightResult';

/** The same of a story with guests of another world. */
export class LinkPlotFightResult extends PlotFightResult {}
