/*
 * Gives fireworks an area as wide as the interface root and 930 high.
 */
import { StageUtils } from '../../framework/view/StageUtils';
import { FireWorks } from './FireWorks';

const HEIGHT = 930;

/** Fireworks over the city. */
export class AirShipFireWorks extends FireWorks {
  constructor(place: string) {
    super(place);
    this.setWidthHeight(StageUtils.ins().uiRootWidth, HEIGHT);
  }
}
