import type { Visual } from '../../engine';
import { CommonSelectBar } from './CommonSelectBar';

/** A tap anywhere on the bar opens it. */
export class CommonSelectBar3 extends CommonSelectBar {
  protected override isSwitch(hit: Visual): boolean {
    return this.holds(hit) && !this.ui.chooseMask.holds(hit);
  }
}
