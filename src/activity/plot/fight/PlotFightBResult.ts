import { PlotFightResult } from './PlotFightResult';

/** The same of the second story of two heroes. */
export class PlotFightBResult extends PlotFightResult {}
