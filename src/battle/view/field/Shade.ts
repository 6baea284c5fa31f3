import { Shape } from '../../../engine';

const DUSK = 0x1b1930;
const EYES = 0xffe492;

/** Stands in for a fighter whose body cannot be had. */
export class Shade extends Shape {
  constructor() {
    super();
    this.touchable = false;
    this.pie({ x: 0, y: -132 }, 30, 0, 360, DUSK).rect({ x: -36, y: -104, width: 72, height: 104 }, DUSK, 1, 30);
    for (const x of [4, 18]) this.pie({ x, y: -136 }, 4, 0, 360, EYES);
    this.alpha = 0.8;
  }
}
