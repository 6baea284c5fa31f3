/*
 * Collects rectangles and pie sectors in a list, in the order of the calls, for the drawing to
 * read. Each change to the list marks the content and asks for a new measure, and returns the
 * shape so that calls can be chained.
 */
import { CONTENT } from './changes';
import type { Area, Point } from './geometry';
import { Visual } from './Visual';

export type Drawn =
  | { kind: 'rect'; area: Area; colour: number; alpha: number; corner: number }
  | { kind: 'pie'; centre: Point; radius: number; from: number; to: number; colour: number; alpha: number };

/** Plain rectangles and pie sectors. */
export class Shape extends Visual {
  readonly $drawn: Drawn[] = [];

  clear(): this {
    this.$drawn.length = 0;
    return this.$redrawn();
  }

  rect(area: Area, colour: number, alpha = 1, corner = 0): this {
    // The area is kept as it was passed, not copied; changing it later marks nothing.
    this.$drawn.push({ kind: 'rect', area, colour, alpha, corner });
    return this.$redrawn();
  }

  /** From one angle to another in degrees, clockwise, 0 to the right. */
  pie(centre: Point, radius: number, from: number, to: number, colour = 0, alpha = 1): this {
    this.$drawn.push({ kind: 'pie', centre, radius, from, to, colour, alpha });
    return this.$redrawn();
  }

  /**
   * The box starts at 0, 0, so parts left of or above that add nothing. A pie counts as its full
   * circle: centre 50 and radius 15 reach 65.
   */
  override $measure() {
    this.$measuredWidth = 0;
    this.$measuredHeight = 0;
    for (const d of this.$drawn) {
      const right = d.kind === 'rect' ? d.area.x + d.area.width : d.centre.x + d.radius;
      const bottom = d.kind === 'rect' ? d.area.y + d.area.height : d.centre.y + d.radius;
      this.$measuredWidth = Math.max(this.$measuredWidth, right);
      this.$measuredHeight = Math.max(this.$measuredHeight, bottom);
    }
  }

  private $redrawn(): this {
    this.$mark(CONTENT);
    this.$askMeasure();
    return this;
  }
}
