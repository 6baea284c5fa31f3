import { Group } from '../../engine';

/** What stands around the game of the bees. */
export class HideBeeUi extends Group {}
