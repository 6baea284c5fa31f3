import { Tween } from '../core/Tween';
import type { Place } from '../display/Place';
import type { Visual } from '../display/Visual';

const numbers = ['scaleX', 'scaleY', 'rotation', 'anchorX', 'anchorY', 'offsetX', 'offsetY', 'alpha'] as const;
const sides = ['left', 'right', 'top', 'bottom', 'midX', 'midY'] as const;

/** How a visual lay and looked at one moment, to be put back later. */
export class Pose {
  private readonly numbers: number[];
  private readonly visible: boolean;
  private readonly greyed: boolean;
  private readonly place: Place | null;
  private readonly x: number;
  private readonly y: number;

  constructor(private readonly of: Visual) {
    this.numbers = numbers.map((name) => of[name]);
    this.visible = of.visible;
    this.greyed = of.greyed;
    this.place = of.$place && { ...of.$place };
    this.x = of.x;
    this.y = of.y;
  }

  /** Its scale then. */
  get scaleX() {
    return this.numbers[0]!;
  }
  get scaleY() {
    return this.numbers[1]!;
  }

  /** Ends what moves it and puts it back; where a layout places it, that is left to the layout. */
  restore(): void {
    const { of, place } = this;
    Tween.stop(of);
    for (let i = 0; i < numbers.length; i++) of[numbers[i]!] = this.numbers[i]!;
    of.visible = this.visible;
    of.greyed = this.greyed;
    if (place) for (const side of sides) of[side] = place[side];
    else if (of.parent && !of.parent.arrange) {
      of.x = this.x;
      of.y = this.y;
    }
  }
}
