import { TipGear } from './TipGear';

/** Says what the crystal of a hero is. */
export class TipHeroCrystal extends TipGear {}
