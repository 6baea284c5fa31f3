import type { Align } from '../display/geometry';

/** A picture of a character: its place on the font's page and where it stands from the pen. */
export interface Glyph {
  x: number;
  y: number;
  w: number;
  h: number;
  dx: number;
  dy: number;
  advance: number;
  page: number;
}

/** A font made of pictures, its characters by their codes. */
export interface GlyphFont {
  lineHeight: number;
  chars: Readonly<Record<number, Glyph>>;
}

export interface GlyphStyle {
  /** Room after each character, also below zero. */
  letterGap?: number;
  lineGap?: number;
  /** Lines are aligned in this width and break where it is full. */
  width?: number;
  alignX?: Align;
}

export interface PlacedGlyph {
  glyph: Glyph;
  x: number;
  y: number;
}

export interface GlyphLayout {
  glyphs: PlacedGlyph[];
  width: number;
  height: number;
}

const shares = { start: 0, middle: 0.5, end: 1 };

/** Places the pictures of a text; characters that the font lacks are left out, a blank keeps its room. */
export function layoutGlyphs(font: GlyphFont, text: string, style: GlyphStyle = {}): GlyphLayout {
  const { letterGap = 0, lineGap = 0, width = 0, alignX = 'start' } = style;
  const glyphs: PlacedGlyph[] = [];
  const lines: { end: number; width: number }[] = [];
  let pen = 0;
  let y = 0;
  const endLine = () => {
    lines.push({ end: glyphs.length, width: pen && pen - letterGap });
    pen = 0;
    y += font.lineHeight + lineGap;
  };
  for (const character of text) {
    if (character === '\n') {
      endLine();
      continue;
    }
    const glyph = font.chars[character.codePointAt(0)!];
    const advance = glyph ? glyph.advance : character === ' ' ? font.lineHeight / 3 : undefined;
    if (advance === undefined) continue;
    if (width > 0 && pen > 0 && pen + advance > width) endLine();
    if (glyph) glyphs.push({ glyph, x: pen + glyph.dx, y: y + glyph.dy });
    pen += advance + letterGap;
  }
  endLine();

  const widest = Math.max(...lines.map((line) => line.width));
  const box = width > 0 ? width : widest;
  let next = 0;
  for (const line of lines) {
    const start = (box - line.width) * shares[alignX];
    while (next < line.end) glyphs[next++]!.x += start;
  }
  return { glyphs, width: widest, height: text ? y - lineGap : 0 };
}
