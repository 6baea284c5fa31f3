import { Group } from '../../engine';

/** Somebody who hides from the bees. */
export class HideBeeRole extends Group {}
