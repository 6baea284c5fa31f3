/*
 * Reads character widths straight from the bytes of a TrueType file. The table directory gives the
 * offsets of the other tables, the character map turns codes into glyphs, and the horizontal
 * metrics give each glyph's advance.
 */
import { readFileSync } from 'node:fs';

/** The advance width of every character of a font, in thousandths of its size. */
export function readWidths(file: string): Map<number, number> {
  const font = readFileSync(file);
  const tables = new Map<string, number>();
  for (let i = 0; i < font.readUInt16BE(4); i++) {
    // The directory starts after a 12-byte header and has 16 bytes per table: the name first, the
    // offset at byte 8.
    const entry = 12 + i * 16;
    tables.set(font.toString('latin1', entry, entry + 4), font.readUInt32BE(entry + 8));
  }
  const table = (name: string) => {
    const start = tables.get(name);
    if (start === undefined) throw new Error(`${file} has no table ${name}`);
    return start;
  };
  // Units per em over 1000: with 2048 units an advance of 1024 becomes 500.
  const unit = font.readUInt16BE(table('head') + 18) / 1000;
  const metrics = font.readUInt16BE(table('hhea') + 34);
  // Glyphs past the last full metric share its advance, hence the cap on the index.
  const width = (glyph: number) => font.readUInt16BE(table('hmtx') + 4 * Math.min(glyph, metrics - 1)) / unit;

  const widths = new Map<number, number>();
  const groups = findGroups(font, table('cmap'));
  for (let i = 0; i < font.readUInt32BE(groups + 12); i++) {
    const group = groups + 16 + i * 12;
    const first = font.readUInt32BE(group);
    const glyph = font.readUInt32BE(group + 8);
    // Codes of a group map to consecutive glyphs, and the end code belongs to the group.
    for (let code = first; code <= font.readUInt32BE(group + 4); code++) widths.set(code, width(glyph + code - first));
  }
  return widths;
}

/** The character map in the form that covers all of Unicode. */
function findGroups(font: Buffer, cmap: number): number {
  for (let i = 0; i < font.readUInt16BE(cmap + 2); i++) {
    const map = cmap + font.readUInt32BE(cmap + 8 + i * 8);
    if (font.readUInt16BE(map) === 12) return map;
  }
  throw new Error('the font has no full character map');
}
