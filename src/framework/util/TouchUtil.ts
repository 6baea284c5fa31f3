import { type Point, Shape, stage, type Touch, touches, type Visual } from '../../engine';

type Scaled = (ratio: number) => void;
type Begun = (x: number, y: number) => void;

const AID = 'touchDisplay';

/** Reads what several fingers do together. */
export class TouchUtil {
  /**
   * Hears two fingers on an object until it leaves the stage: `onScale` how many times as far apart as at first they
   * are, `onBegin` the point between them. All are called with the object as their `this`.
   */
  static createTwoTouch(target: Visual, onScale: Scaled, onBegin?: Begun, onEnd?: () => void): void {
    const points = new Map<number, Point>();
    let first = 1;

    const apart = () => {
      const [a, b] = [...points].sort(([one], [other]) => one - other);
      return Math.hypot(a![1].x - b![1].x, a![1].y - b![1].y);
    };
    const down = ({ finger, stageX: x, stageY: y }: Touch) => {
      points.set(finger, { x, y });
      if (points.size !== 2) return;
      // Two fingers on one point would be endlessly far apart later.
      first = Math.max(1, apart());
      const [a, b] = [...points.values()];
      onBegin?.call(target, (a!.x + b!.x) / 2, (a!.y + b!.y) / 2);
    };
    const move = ({ finger, stageX: x, stageY: y }: Touch) => {
      if (!points.has(finger)) return;
      points.set(finger, { x, y });
      const ratio = points.size > 1 ? apart() / first : 1;
      if (ratio !== 1) onScale.call(target, ratio);
    };
    const end = ({ finger }: Touch) => {
      if (points.delete(finger) && points.size === 1) onEnd?.call(target);
    };
    target.on('down', down, points);
    target.on('move', move, points);
    for (const type of ['up', 'upOutside', 'lost'] as const) target.on(type, end, points);
    target.on('left', () => target.offAll(points), points);
  }

  /** Sets a second finger down, or lifts it, for those who try things out with one. A red mark shows where. */
  static $touchAt(x = 360, y = 300, finger = 1): void {
    const mark = stage.find(AID);
    if (mark) {
      touches.up(finger, mark.x, mark.y);
      mark.removeSelf();
      return;
    }
    const dot = new Shape().rect({ x: 0, y: 0, width: 10, height: 10 }, 0xff0000, 0.6);
    Object.assign(dot, { name: AID, x, y, touchable: false });
    stage.add(dot);
    touches.down(finger, x, y);
  }
}
