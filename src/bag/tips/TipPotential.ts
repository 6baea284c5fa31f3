import { TipGear } from './TipGear';

/** Says what a scroll of potential is. */
export class TipPotential extends TipGear {}
