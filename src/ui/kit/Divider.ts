import { Picture } from '../../engine';

/** A fine line across paper. */
export class Divider extends Picture {
  constructor() {
    super('kit/line');
    this.left = 30;
    this.right = 30;
    this.touchable = false;
  }
}
