import { TipGear } from './TipGear';

/** Says what a magic ware is. */
export class TipMagic extends TipGear {}
