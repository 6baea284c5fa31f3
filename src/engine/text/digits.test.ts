/*
 * Checks where `layoutGlyphs` puts each picture and how large the whole becomes, with a font of
 * three equal glyphs.
 */
import { expect, test } from 'vitest';
import { layoutGlyphs, type GlyphFont, type GlyphStyle } from './digits';

const glyph = { x: 0, y: 0, w: 18, h: 24, dx: 1, dy: 2, advance: 20, page: 0 };
const font: GlyphFont = { lineHeight: 30, chars: { 49: glyph, 50: glyph, 115: glyph } };

// Every place includes the glyph's offset of 1 and 2. With a gap of -10 the second pen stands at
// 10, so its picture is at 11 and the width is 10 + 20 = 30.
test.each<[string, string, GlyphStyle, number[][], number, number]>([
  ['letters stand closer', '12', { letterGap: -10 }, [[1, 2], [11, 2]], 30, 30],
  ['a full line breaks, lines may overlap', '1s', { width: 30, lineGap: -15 }, [[1, 2], [1, 17]], 20, 45],
  ['lines are aligned in the width', '12\n1', { width: 60, alignX: 'end' }, [[21, 2], [41, 2], [41, 32]], 40, 60],
  ['unknown characters are left out, blanks keep their room', '1?  2', {}, [[1, 2], [41, 2]], 60, 30],
  ['nothing', '', { width: 60 }, [], 0, 0],
])('%s', (_, text, style, places, width, height) => {
  const layout = layoutGlyphs(font, text, style);
  expect(layout.glyphs.map(({ x, y }) => [x, y])).toEqual(places);
  expect([layout.width, layout.height]).toEqual([width, height]);
});
