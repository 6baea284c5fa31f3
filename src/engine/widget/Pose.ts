/*
 * Takes a snapshot of a visual's transform, look and layout place when constructed, and writes it
 * back on `restore`. The snapshot never changes, so one pose can be restored many times. Values
 * are compared with the visual's `$` fields but written through its public properties, so a setter
 * runs only for what differs.
 */
import { Tween } from '../core/Tween';
import { Place } from '../display/Place';
import type { Visual } from '../display/Visual';

/**
 * Shared by the poses of visuals without a place; it is only read, so one instance will do.
 */
const nowhere = new Place();

/** How a visual lay and looked at one moment, to be put back later. Written out, as it runs for each part of a row. */
export class Pose {
  readonly scaleX: number;
  readonly scaleY: number;
  private readonly rotation: number;
  private readonly anchorX: number;
  private readonly anchorY: number;
  private readonly offsetX: number;
  private readonly offsetY: number;
  private readonly alpha: number;
  private readonly visible: boolean;
  private readonly greyed: boolean;
  private readonly x: number;
  private readonly y: number;
  private readonly place: Place;

  constructor(private readonly of: Visual) {
    this.scaleX = of.$scaleX;
    this.scaleY = of.$scaleY;
    this.rotation = of.$rotation;
    this.anchorX = of.$anchorX;
    this.anchorY = of.$anchorY;
    this.offsetX = of.$shiftX;
    this.offsetY = of.$shiftY;
    this.alpha = of.$alpha;
    this.visible = of.$visible;
    this.greyed = of.$greyed;
    this.x = of.x;
    this.y = of.y;
    // Copied, so that later changes to the visual's own place do not alter the pose.
    this.place = of.$place ? { ...of.$place } : nowhere;
  }

  /** Ends what moves it and puts it back; where a layout places it, that is left to the layout. */
  restore(): void {
    const { of } = this;
    // Comes first: a tween still running could overwrite the values put back below.
    Tween.stop(of);
    if (of.$scaleX !== this.scaleX) of.scaleX = this.scaleX;
    if (of.$scaleY !== this.scaleY) of.scaleY = this.scaleY;
    if (of.$rotation !== this.rotation) of.rotation = this.rotation;
    if (of.$anchorX !== this.anchorX) of.anchorX = this.anchorX;
    if (of.$anchorY !== this.anchorY) of.anchorY = this.anchorY;
    if (of.$shiftX !== this.offsetX) of.offsetX = this.offsetX;
    if (of.$shiftY !== this.offsetY) of.offsetY = this.offsetY;
    if (of.$alpha !== this.alpha) of.alpha = this.alpha;
    if (of.$visible !== this.visible) of.visible = this.visible;
    if (of.$greyed !== this.greyed) of.greyed = this.greyed;
    // Goes by the place it has now: if it had none at the snapshot, the fields return to those of
    // a fresh `Place`.
    if (of.$place) this.restorePlace(of.$place);
    else if (of.$parent && !of.$parent.arrange) {
      // A visual without a parent keeps its present x and y.
      of.x = this.x;
      of.y = this.y;
    }
  }

  private restorePlace(now: Place) {
    const { of, place } = this;
    if (differ(now.left, place.left)) of.left = place.left;
    if (differ(now.right, place.right)) of.right = place.right;
    if (differ(now.top, place.top)) of.top = place.top;
    if (differ(now.bottom, place.bottom)) of.bottom = place.bottom;
    if (differ(now.midX, place.midX)) of.midX = place.midX;
    if (differ(now.midY, place.midY)) of.midY = place.midY;
  }
}

/**
 * Unequal, but with NaN equal to itself: NaN and NaN give false, NaN and 5 true. A plain `!==`
 * would set a NaN field anew on each restore.
 */
const differ = (a: number, b: number) => a !== b && (a === a || b === b);
