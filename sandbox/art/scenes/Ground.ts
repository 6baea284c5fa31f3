import type { Pen } from '../Pen';
import type { Air } from './pieces';

/** One of the two layers of a battlefield. It has no end: it begins anew where it ends. */
export type Layer = (pen: Pen, width: number, height: number, air: Air, night: boolean) => string;

export interface Ground {
  readonly day: Air;
  readonly night: Air;
  readonly far: Layer;
  readonly near: Layer;
}

/** Where the far scene touches the ground, and where the ground begins in its own picture. */
export const HORIZON = 740;
export const EDGE = 210;
