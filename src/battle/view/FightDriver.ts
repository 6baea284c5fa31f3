import { frames } from '../../engine';
import { FightConst } from '../sim/FightConst';

/** So many milliseconds of one frame count, so that nobody leaps. A hidden page has few frames, and the battle goes on. */
const MOST = 100;
const MOST_HIDDEN = 1000;

/** Turns the time of frames into steps of a battle. */
export class FightDriver {
  /** How fast the battle goes. */
  scale = 1;
  /** Battle milliseconds of the last frame. */
  passed = 0;
  /** The part of a step that was left over: so far the picture is on its way from the last step but one to the last. */
  rest = 0;

  /** How many steps a frame of that length brings. */
  stepsIn(ms: number): number {
    this.passed = Math.min(ms, frames.hidden ? MOST_HIDDEN : MOST) * this.scale;
    const steps = this.rest + this.passed / FightConst.FRAME_INTERVAL, whole = Math.floor(steps);
    this.rest = steps - whole;
    return whole;
  }
}
