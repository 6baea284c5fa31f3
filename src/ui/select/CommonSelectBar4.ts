import type { Emitter } from '../../engine';
import { CommonSelectBar3 } from './CommonSelectBar3';

/** A tap outside leaves it open. */
export class CommonSelectBar4 extends CommonSelectBar3 {
  protected override get ear(): Emitter {
    return this;
  }
}
