import { PlotArrayView } from './PlotArrayView';

/** The same for the second story of two heroes. */
export class PlotArrayBView extends PlotArrayView {}
