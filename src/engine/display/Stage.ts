import { frames } from '../core/FrameClock';
import { Group } from './Group';
import type { Visual } from './Visual';

const WIDTH = 720;
const LOWEST = 1280;

/** The whole screen: 720 wide by design, as high as the device makes it. */
export class Stage extends Group {
  /** One switch for all touches. It does not count: any `true` ends every earlier `false`. */
  touchesOn = true;
  /** How many fingers are heard at once. */
  maxFingers = 2;

  constructor() {
    super();
    this.name = 'stage';
    this.width = WIDTH;
    this.height = LOWEST;
    this.$stage = this;
    this.$entered = true;
  }

  /** Takes the shape of a screen. One that is too wide keeps free borders beside the stage. */
  fit(screenWidth: number, screenHeight: number): void {
    if (!(screenWidth > 0 && screenHeight > 0)) return;
    this.height = Math.max(LOWEST, Math.round((WIDTH * screenHeight) / screenWidth));
  }

  /** The object that a touch at that point would hit. */
  pick(x: number, y: number): Visual | null {
    return this.$pick(x, y);
  }
}

/** The one stage that everything stands on. */
export const stage = new Stage();
frames.settle = () => stage.settle();
