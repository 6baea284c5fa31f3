import { type Point, Shape } from '../../../engine';

const STEP = 26;
const DOT = 5;
const RIM = 2;
const WALKED = 0xffd25a;
const AHEAD = 0xe8e4f4;
const INK = 0x2a1440;

/** The ways of a layer as dotted lines, golden as far as they are walked. */
export class SkyCrackWays extends Shape {
  /** `walked` is the number of stretches. */
  addWay(points: readonly Point[], walked: number): void {
    for (let i = 1; i < points.length; i++) this.addStretch(points[i - 1]!, points[i]!, i <= walked ? WALKED : AHEAD);
  }

  private addStretch(from: Point, to: Point, colour: number) {
    const count = Math.round(Math.hypot(to.x - from.x, to.y - from.y) / STEP);
    for (let i = 1; i < count; i++) {
      const at = { x: from.x + ((to.x - from.x) * i) / count, y: from.y + ((to.y - from.y) * i) / count };
      this.pie(at, DOT + RIM, 0, 360, INK, 0.45).pie(at, DOT, 0, 360, colour, 0.9);
    }
  }
}
