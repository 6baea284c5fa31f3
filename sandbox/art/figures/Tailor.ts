/*
 * Makes the shared pieces of clothing as strings of drawing, which a dress joins in the order they
 * should cover each other. The trunk is chosen once from the build; everything else is drawn anew
 * from the pen and the look at each call. Most pieces go through one helper that gives them the
 * same line and relief. Boots and sleeves come as pairs, the far one first, so that the body can
 * be put between them.
 */
import { dim, lit, mix } from '../colours';
import { oval, type Pen } from '../Pen';
import { BUILDS } from './builds';
import type { HeroLook } from './HeroLook';

/** Broad shoulders over a narrow waist. */
export const STRONG = 'M-23 -77Q2 -83 27 -77C27 -66 23 -54 21 -44L-20 -44C-22 -54 -24 -66 -23 -77Z';
const PLAIN = 'M-17 -77Q2 -82 20 -77C25 -66 24 -55 22 -44L-21 -44C-24 -55 -23 -66 -17 -77Z';

const SLEEVES = {
  wide: ['M9 -77Q20 -80 26 -71L40 -57Q43 -53 41 -47L42 -26Q32 -21 24 -29Q15 -42 10 -58Z', 'M-9 -77Q-18 -80 -24 -70L-39 -52Q-43 -47 -41 -42L-37 -19Q-26 -14 -18 -24Q-12 -42 -8 -58Z'],
  slim: ['M10 -77Q20 -79 25 -71L37 -56L28 -48L11 -62Z', 'M-8 -76Q-17 -79 -22 -71L-33 -51L-24 -43L-9 -62Z'],
  puffed: ['M9 -78Q25 -83 28 -70Q29 -62 33 -57L27 -49Q10 -54 9 -66Z', 'M-7 -78Q-24 -83 -27 -69Q-27 -60 -31 -51L-24 -44Q-8 -52 -7 -66Z'],
} as const;

/** Sews the pieces that several dresses have, in the colours of who wears them. */
export class Tailor {
  /** The outline of the body. */
  readonly trunk: string;

  constructor(
    readonly pen: Pen,
    readonly look: HeroLook,
  ) {
    // Only a build with a square chin gets the broad trunk; it stands for strength here.
    this.trunk = BUILDS[look.build].chin === 'square' ? STRONG : PLAIN;
  }

  solid(d: string, colour: string, inside = '', edge = 3): string {
    return this.pen.solid(d, colour, { line: 2.2, edge, relief: 0.5, inside });
  }

  /** Boots, in trousers where those have a colour: away from the eye, and near. */
  boots(colour: string, trousers?: string): [far: string, near: string] {
    // The far boot ends at y -2 and the near one at 0. Up is less than 0, so the far foot stands a
    // little higher and seems further away.
    return [this.boot(12, -2, colour, trousers), this.boot(-12, 0, colour, trousers)];
  }

  private boot(x: number, y: number, colour: string, trousers?: string) {
    // The leg ends at y - 8 but the shaft begins at y - 15, so the boot, added after it, covers
    // the last 7 of the trousers and no gap shows.
    const leg = trousers ? this.solid(`M${x - 7} -34L${x + 7} -34L${x + 6} ${y - 8}L${x - 7} ${y - 8}Z`, trousers) : '';
    const shaft = `M${x - 7} ${y - 15}L${x + 6} ${y - 15}L${x + 6} ${y - 8}Q${x + 14} ${y - 7} ${x + 13} ${y}L${x - 8} ${y}Z`;
    return leg + this.solid(shaft, colour, this.pen.stroke(`M${x - 9} ${y - 13.5}H${x + 9}`, lit(colour, 0.5), 3));
  }

  hem(colour: string, width = 5): string {
    return this.pen.stroke('M-38 -13Q2 -4.5 39 -14', colour, width);
  }

  cloud(x: number, y: number): string {
    return this.pen.stroke(`M${x - 6} ${y}q-1 -6 5 -5q3 -5 7 0q6 0 4 5q-4 3 -8 0`, lit(this.look.metal, 0.2), 1.7);
  }

  /** Embroidery, for legends alone. */
  get clouds(): string {
    return this.look.rarity > 2 ? this.cloud(-22, -23) + this.cloud(21, -24) + this.cloud(-3, -20) : '';
  }

  /**
   * Their colour follows the cloth of the look, not a colour handed in, so they suit pieces made
   * of that cloth.
   */
  get folds(): string {
    const { pen } = this, colour = dim(this.look.cloth, 0.4);
    return pen.stroke('M-12 -42Q-17 -26 -19 -12', colour, 1.8, 0.7) + pen.stroke('M15 -42Q21 -26 23 -13', colour, 1.8, 0.7) +
      pen.stroke('M3 -42Q4 -26 5 -10', colour, 1.6, 0.5);
  }

  /** With a buckle, or a stone on finer clothes. */
  belt(colour: string, high = 8): string {
    const { pen, look: { rarity, power, metal } } = this;
    const buckle = rarity > 1 ? pen.gem(4, -43.5, 5, power, { sides: 6, line: 1.6 }) : pen.solid(oval(4, -43.5, 4.5), metal, { line: 1.8, edge: 1.4 });
    // The argument sets the lower edge only: 8 puts its ends at y -42, below the upper edge at
    // -50. The buckle stays at -43.5 whatever the height.
    return this.solid(`M-23 -50Q1 -46 24 -50L24.5 ${high - 50}Q1 ${high - 46} -23.5 ${high - 50}Z`, colour, '', 1.8) + buckle;
  }

  get sash(): string {
    const { accent } = this.look;
    // The top at y -44 lies within a belt of the usual height, so a belt added afterwards hides
    // where the sash begins.
    return this.solid('M-9 -44Q-15 -32 -13 -20L-8 -23L-4 -18Q-4 -32 -3 -44Z', accent, this.pen.stroke('M-6 -42Q-9 -32 -8 -22', lit(accent, 0.5), 1.4, 0.8), 1.8);
  }

  /** Who wears one has it over any dress; finer dresses may bring theirs. */
  cape(isPart = false): string | undefined {
    const { pen, look: { cape, accent, power } } = this;
    // A dress that brings its own cape passes true and gets one even where the look has none.
    // Otherwise undefined tells the caller that there is nothing to place.
    if (!cape && !isPart) return undefined;
    const folds = pen.stroke('M-22 -60Q-32 -36 -32 -14', '#00000040', 2) + pen.stroke('M24 -62Q30 -40 27 -18', '#00000040', 2);
    return this.solid('M-16 -78Q2 -72 20 -78C34 -56 38 -34 34 -14Q26 -20 18 -12Q8 -18 -2 -10Q-14 -16 -24 -9Q-34 -16 -44 -14C-40 -38 -32 -60 -16 -78Z', mix(accent, dim(power, 0.4), 0.4), folds);
  }

  /** The sleeves, with a border. */
  sleeves(kind: keyof typeof SLEEVES, colour: string, trim: string): [far: string, near: string] {
    // Only wide sleeves get folds and the broad border; slim and puffed ones share the same narrow
    // cuffs, so their outlines must end near the same place.
    const { pen } = this, [far, near] = SLEEVES[kind], isWide = kind === 'wide', fold = dim(colour, 0.4);
    const inFar = isWide ? this.border('M43 -60L44 -20', trim, 17) + pen.stroke('M22 -66Q30 -52 30 -34', fold, 1.6, 0.7) : this.border('M39 -58L28 -46', trim, 9);
    const inNear = isWide
      ? this.border('M-43 -55L-39 -12', trim, 19) + pen.stroke('M-20 -66Q-28 -50 -27 -28M-15 -60Q-20 -48 -20 -34', fold, 1.6, 0.7)
      : this.border('M-36 -53L-24 -41', trim, 9);
    return [this.solid(far, dim(colour, 0.12), inFar, 2.4), this.solid(near, colour, inNear, 2.4)];
  }

  /** A border of cloth, with a line of metal on finer clothes. */
  private border(d: string, colour: string, width: number) {
    const { pen, look: { rarity, metal } } = this;
    // The metal is drawn first and 4 wider, so 2 of it show on each side: a border of 17 lies on a
    // line of 21.
    return (rarity > 1 ? pen.stroke(d, metal, width + 4) : '') + pen.stroke(d, colour, width);
  }

  collar(colour: string): string {
    const { pen, look: { under } } = this;
    // The band from the left shoulder is added last and reaches further down, so it crosses over
    // the other one.
    return pen.flat('M-7 -84L9 -54L19 -84Z', lit(under, 0.35)) + pen.stroke('M19 -81Q15 -66 8 -57', colour, 5) +
      pen.stroke('M-11 -81Q-2 -62 13 -45', colour, 5.5);
  }
}
