import { Widget } from '../../engine';
import { frameSkin } from './frameSkin';

/** The wooden bar at the foot of the screen. */
export class BottomStrip extends Widget {
  static override skin: object = frameSkin('kit/bar-bottom');

  constructor() {
    super();
    this.left = 0;
    this.right = 0;
    this.bottom = 0;
    this.height = 136;
  }
}
