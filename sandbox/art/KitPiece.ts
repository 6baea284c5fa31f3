import type { Pen } from './Pen';

/** The part of a frame that stretches, in the picture's own units. */
export interface Slice {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A piece of the interface, drawn for a stage that is 720 wide. */
export interface KitPiece {
  width: number;
  height: number;
  slice?: Slice;
  draw(pen: Pen): string;
}
