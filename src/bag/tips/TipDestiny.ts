import { TipGear } from './TipGear';

/** Says what a piece of destiny is. */
export class TipDestiny extends TipGear {}
