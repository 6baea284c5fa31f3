import { Picture } from '../../engine';

/** Says that something waits. It sits on the top right corner and is hidden until a red point shows it. */
export class RedDot extends Picture {
  constructor() {
    super('kit/red-dot');
    this.right = -7;
    this.top = -7;
    this.touchable = false;
    this.visible = false;
  }
}
