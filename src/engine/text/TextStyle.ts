import type { Align } from '../display/geometry';

/** How a text looks and how it is laid out; runs may differ from it. */
export interface TextStyle {
  size: number;
  colour?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  family?: string;
  /** Width of the outline in pixels, drawn outside the letters. */
  edge?: number;
  edgeColour?: number;
  /** Colours from the top of each line to its foot, for runs without a colour of their own. */
  gradient?: readonly number[] | null;
  /** The box that lines are aligned in and wrap at. */
  width?: number;
  /** Lines wrap here too, but a shorter text keeps its own width. */
  maxWidth?: number;
  /** Room between two lines, also below zero. */
  lineGap?: number;
  /** Room after each character. */
  letterGap?: number;
  alignX?: Align;
}
