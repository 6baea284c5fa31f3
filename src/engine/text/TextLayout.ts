import type { Area } from '../display/geometry';
import type { Run } from './Run';

/** A stretch of one run on one line. */
export interface TextPiece {
  /** Place in the list of runs. */
  run: number;
  text: string;
  x: number;
  /** The baseline. */
  y: number;
  width: number;
}

export interface TextLine extends Area {
  pieces: TextPiece[];
}

/** The box of a link, or of the part of it that stands on one line. */
export interface LinkBox extends Area {
  link: string;
}

/** A text with every piece in its place, measured from the upper left corner of its box. */
export interface TextLayout {
  runs: readonly Run[];
  lines: TextLine[];
  links: LinkBox[];
  /** Left end of the longest line: above 0 where a fixed width leaves room there. */
  left: number;
  /** Width of the longest line, in whole pixels. */
  width: number;
  height: number;
}
