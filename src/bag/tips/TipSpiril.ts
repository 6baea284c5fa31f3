import { TipGear } from './TipGear';

/** Says what a spirit is. */
export class TipSpiril extends TipGear {}
