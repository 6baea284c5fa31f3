import { frames } from '../core/FrameClock';
import { Group } from './Group';
import type { Visual } from './Visual';

const WIDTH = 720;
const LOWEST = 1280;

/** The whole screen: 720 wide by design, as high as the device makes it. */
export class Stage extends Group {
  /**
   * One switch for all touches. It does not count: any `true` ends every earlier `false`. Who sets a finger down meanwhile
   * only raises "ignored".
   */
  touchesOn = true;
  /** How many fingers are heard at once. */
  maxFingers = 2;
  /** How much of its edges the device covers, with a notch or a bar of its own. Raises "resize" when that changes. */
  covered = { top: 0, bottom: 0 };

  constructor() {
    super();
    this.name = 'stage';
    this.width = WIDTH;
    this.height = LOWEST;
    this.$stage = this;
    this.$entered = true;
  }

  /** Takes the shape of a screen, of which the device covers some. One that is too wide keeps free borders beside the stage. */
  fit(screenWidth: number, screenHeight: number, coveredTop = 0, coveredBottom = 0): void {
    if (!(screenWidth > 0 && screenHeight > 0)) return;
    this.height = Math.max(LOWEST, Math.round((WIDTH * screenHeight) / screenWidth));
    const scale = Math.min(screenWidth / WIDTH, screenHeight / this.height);
    const border = (screenHeight - this.height * scale) / 2;
    const onStage = (pixels: number) => Math.max(0, Math.round((pixels - border) / scale));
    const [top, bottom] = [onStage(coveredTop), onStage(coveredBottom)];
    if (top === this.covered.top && bottom === this.covered.bottom) return;
    this.covered = { top, bottom };
    this.raise('resize');
  }

  /** The object that a touch at that point would hit. */
  pick(x: number, y: number): Visual | null {
    return this.$pick(x, y);
  }
}

/** The one stage that everything stands on. */
export const stage = new Stage();
frames.settle = () => stage.settle();
