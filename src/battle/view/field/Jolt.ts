import type { ColourMatrix } from '../../../engine';
import { Spring } from './Spring';

/** What is left of a colour, and what it becomes more and more. */
const towards = (part: number, red: number, green: number, blue: number): ColourMatrix => {
  const left = 1 - part;
  return [left, 0, 0, 0, red * part, 0, left, 0, 0, green * part, 0, 0, left, 0, blue * part, 0, 0, 0, 1, 0];
};
/** From the weakest to the strongest; the drawing knows only a few colours at once. */
const WHITES = [0.25, 0.5, 0.8].map((part) => [towards(part, 255, 255, 255)]);
const BLUES = [0.2, 0.35, 0.5].map((part) => [towards(part, 120, 200, 255)]);
const FLASH_MS = 110;
/** Under a hail of blows he must still be seen: so long he keeps his own colours between two flashes. */
const CALM_MS = 160;
/** And so long he moves between two moments in which he is held, unless the second is longer. */
const MOVING_MS = 250;
/** Who is struck while he flies back flies no farther than this. */
const FARTHEST = 46;

/** What blows do to the picture of a fighter. The battle knows nothing of it. */
export class Jolt {
  /** Against where he looks. */
  readonly back = new Spring(55);
  /** Up from the ground. */
  readonly up = new Spring(70);
  /** Out of the way of a blow. */
  readonly aside = new Spring(90);
  /** So many milliseconds he stands still yet; below 0 it is over. */
  private held = -MOVING_MS;
  private lastHeld = 0;
  /** What is left of his flash; below 0 it is over. */
  private flash = -CALM_MS;
  private colours = WHITES;

  get isHeld(): boolean {
    return this.held > 0;
  }

  /** Throws him back that far. */
  strike(far: number, flash = 1): void {
    this.back.push(Math.max(0, Math.min(far, FARTHEST - this.back.value)));
    this.shine(WHITES, flash);
  }

  /** His shield takes a blow: the colour of that comes first. */
  ring(): void {
    this.shine(BLUES, 1);
  }

  hold(ms: number): void {
    if (ms <= this.lastHeld && this.held > -MOVING_MS) return;
    this.held = this.lastHeld = ms;
  }

  pass(ms: number): void {
    this.flash -= ms;
    this.held -= ms;
    // He flies only when the moment is over.
    if (this.isHeld) return;
    this.back.pass(ms);
    this.up.pass(ms);
    this.aside.pass(ms);
  }

  /** What his colours pass through now. */
  get matrices(): readonly ColourMatrix[] | null {
    const { flash, colours } = this;
    return flash > 0 ? colours[Math.min(colours.length - 1, Math.floor((flash / FLASH_MS) * colours.length))]! : null;
  }

  private shine(colours: typeof WHITES, part: number) {
    if (this.flash > -CALM_MS) return;
    this.colours = colours;
    this.flash = FLASH_MS * part;
  }
}
