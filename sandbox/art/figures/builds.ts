import type { Pen } from '../Pen';
import type { Pose } from './Figure';

type Point = readonly [x: number, y: number];

/** How a body is made: its parts beside those that are drawn. */
export interface Build {
  head: number;
  /** Breadth and height of the trunk. */
  trunk: readonly [wide: number, high: number];
  legs: readonly [wide: number, high: number];
  arms: number;
  weapon: number;
  /** The form of the chin. */
  chin: 'round' | 'fine' | 'square';
}

export const BUILDS = {
  child: { head: 0.8, trunk: [0.92, 0.92], legs: [0.92, 0.86], arms: 0.96, weapon: 0.92, chin: 'round' },
  slender: { head: 0.74, trunk: [0.9, 1.22], legs: [0.94, 1.5], arms: 1.2, weapon: 1.12, chin: 'fine' },
  plain: { head: 0.76, trunk: [1.02, 1.24], legs: [1, 1.44], arms: 1.24, weapon: 1.14, chin: 'fine' },
  broad: { head: 0.78, trunk: [1.32, 1.38], legs: [1.18, 1.46], arms: 1.44, weapon: 1.3, chin: 'square' },
  giant: { head: 0.8, trunk: [1.52, 1.5], legs: [1.32, 1.7], arms: 1.64, weapon: 1.44, chin: 'square' },
} satisfies Record<string, Build>;
export type BuildName = keyof typeof BUILDS;

/** How somebody stands; all that he does begins there. */
export const STANCES = {
  steady: {},
  /** Legs apart, ready to leap. */
  ready: { hip: { y: 3 }, chest: 4, head: -3, legFar: -15, legNear: 17, armFar: -14, weapon: 8, armNear: 16 },
  /** Above the ground, feet trailing. */
  floating: { hip: { y: -16, turn: 3 }, legFar: 16, legNear: 24, head: -2, armNear: 20, armFar: -10, shadow: { scaleX: 0.8, scaleY: 0.8 } },
} satisfies Record<string, Pose>;
export type StanceName = keyof typeof STANCES;

const WAIST = -46;
const NECK: Point = [3, -78];

/** From the ground to the crown of the head, or to the top of a hat so high. */
export const heightOf = ({ head, trunk, legs }: Build, hat: number) => -WAIST * legs[1] + (WAIST - NECK[1]) * trunk[1] + (78 + hat) * head;

/** Brings drawings of the common body, and the joints in them, to where this build has them. */
export class Fitting {
  private readonly neck: Point;

  constructor(
    private readonly pen: Pen,
    readonly build: Build,
  ) {
    this.neck = this.trunk(...NECK);
  }

  legs(x: number, y: number): Point {
    const [wide, high] = this.build.legs;
    return [x * wide, y * high];
  }

  trunk(x: number, y: number): Point {
    const [wide, high] = this.build.trunk;
    return [x * wide, WAIST * this.build.legs[1] + (y - WAIST) * high];
  }

  head(x: number, y: number): Point {
    const { head } = this.build;
    return [this.neck[0] + (x - NECK[0]) * head, this.neck[1] + (y - NECK[1]) * head];
  }

  /** A point of an arm that hangs from `shoulder`. */
  arm(shoulder: Point, x: number, y: number): Point {
    const [sx, sy] = this.trunk(...shoulder);
    return [sx + (x - shoulder[0]) * this.build.arms, sy + (y - shoulder[1]) * this.build.arms];
  }

  /** From the shoulders to a hand above the ground. */
  onBack = (cape: string) => {
    const [x, y] = this.trunk(0, -78);
    return this.pen.at(x, y, this.pen.at(0, 78, cape), 0, [this.build.trunk[0], (-y - 9) / 69]);
  };

  onLegs = (art: string) => this.pen.at(0, 0, art, 0, [...this.build.legs]);

  onTrunk = (art: string) => this.pen.at(...this.trunk(0, 0), art, 0, [...this.build.trunk]);

  onHead = (art: string) => this.pen.at(...this.head(0, 0), art, 0, this.build.head);

  onArm = (shoulder: Point, art: string) => this.pen.at(...this.arm(shoulder, 0, 0), art, 0, this.build.arms);
}
