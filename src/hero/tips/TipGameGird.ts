import { TipGear } from './TipGear';

/** Says what a piece for the grid is. */
export class TipGameGird extends TipGear {}
