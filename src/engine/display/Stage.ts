import { frames } from '../core/FrameClock';
import { Group } from './Group';

/** The whole screen: 720 wide by design, as high as the device makes it. */
export class Stage extends Group {
  /** One switch for all touches. It does not count: any `true` ends every earlier `false`. */
  touchesOn = true;
  /** How many fingers are heard at once. */
  maxFingers = 2;

  constructor() {
    super();
    this.name = 'stage';
    this.width = 720;
    this.height = 1280;
    this.$stage = this;
    this.$entered = true;
  }
}

/** The one stage that everything stands on. */
export const stage = new Stage();
frames.settle = () => stage.settle();
