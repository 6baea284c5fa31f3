import type { Area } from '../display/geometry';
import type { Texture } from '../display/Picture';
import { lineHeight } from './layout';
import { measureText } from './measure';
import type { TextStyle } from './TextStyle';

/** A letter that is a picture: where it lies on the font's picture, and how it stands in the line. In units of the stage. */
export interface BitmapLetter extends Area {
  /** From where the letter begins to its picture. */
  offsetX: number;
  /** From the top of the line to its picture. */
  offsetY: number;
  /** To where the next letter begins. */
  step: number;
}

/** A font of pictures. */
export interface BitmapFont {
  readonly texture: Texture;
  readonly lineHeight: number;
  readonly letters: ReadonlyMap<string, BitmapLetter>;
}

/** Brings a font of pictures for a name; filled by the assets. */
export const bitmapFonts = {
  /** The font where it is in already, else null and a later call of `ready`. */
  find(_name: string, _ready: (font: BitmapFont | null) => void): BitmapFont | null {
    return null;
  },
};

/** Steps of letters that are painted from the game's own font. */
export const paintedFont = {
  lineHeight: (style: TextStyle) => lineHeight(style.size),
  step: (letter: string, style: TextStyle) => measureText(letter, style.size, style.bold),
};
