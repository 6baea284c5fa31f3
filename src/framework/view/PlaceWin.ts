import type { Fits } from '../../engine';
import { BaseWin } from './BaseWin';
import { layers } from './layers';

/** A place of the game beside the city, above the bar that leads from one to the other. */
export class PlaceWin<S extends Fits<S> = any> extends BaseWin<S> {
  static override readonly openLevel = 1;
  static override readonly navMask = 9;

  constructor() {
    super(layers.UI_MAIN);
  }
}
