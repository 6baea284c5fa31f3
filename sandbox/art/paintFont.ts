import type { FontData } from '../../src/engine/res/PictureFont';
import { type Colour, dim } from './colours';
import { Dice } from './Dice';
import { Pen } from './Pen';
import { pictureOf } from './raster';

const LETTERS = '0123456789+-x×.,:/%()!万亿千级阶星倍暴击闪避格挡免疫吸收治疗连第层名次胜败LvKMBVIPSdz';
/** By these the matches of a bracket are called. */
const MATCHES = 'ABCDEFGHIJKLMNO';
/** Letters that stand for words. */
const SPOKEN: Readonly<Record<string, string>> = { d: '第', z: '章' };
const COLUMNS = 12;
/** The music game moves its letters so much closer. */
const OVERLAP = 10;
const isOfMusic = (path: string) => /(^|\/)musicGame(?!\d)/.test(path);
/** Pixels of the picture for one of the stage. */
const SCALE = 2;

/** What the name of a font says of its colours, from the light above to the line around. */
const COLOURS: readonly (readonly [RegExp, Colour, Colour, Colour])[] = [
  [/musicGame4/, '#ffffff', '#d8d0ee', '#3a2458'], [/musicGame3/, '#ffffff', '#fff2cc', '#4a2050'], [/baoji|crit/, '#fff0a0', '#ff6a2a', '#6a1a10'], [/shanghai|hurt|damage|hong|red/, '#ffd0b8', '#f0483a', '#5a1218'],
  [/zhiliao|heal|jiaxue|lv2?_(?:green|lvse)|green/, '#e4ffc0', '#5cd03a', '#1c4a1a'],
  [/lan|blue|mofa|Lower/, '#e0f6ff', '#4aa8f0', '#16345e'], [/hui|gray|bai|white|_lv/, '#ffffff', '#e6e2f4', '#2c2440'],
];

/** A font of pictures, with digits and the words of battle; its picture lies beside it as the name and "_fnt.png". */
export function paintFont(path: string, size = isOfMusic(path) ? 54 : 36): { json: FontData; picture(): Promise<Uint8Array> } {
  const name = path.replace(/^.*\/|\.png$/g, '').replace(/[._]fnt$/, '');
  const [, light, low, ink] = COLOURS.find(([word]) => word.test(name)) ?? [null, '#fff6cf', '#f8b83c', '#5a2414'];
  const pen = new Pen(new Dice(name));
  const [cell, row] = [Math.ceil(size * 1.3), Math.ceil(size * 1.4)];
  const paint = pen.blend(90, `${light}/1/0.2`, `${low}/1/0.85`);
  const letters: Record<string, FontData['letters'][string]> = {};
  const art = [...new Set(/RoundNum/.test(name) ? MATCHES : LETTERS)].map((letter, i) => {
    const [x, y] = [(i % COLUMNS) * cell, Math.floor(i / COLUMNS) * row];
    const step = Math.round(stepOf(letter) * size) + (isOfMusic(name) ? OVERLAP : 0);
    const width = Math.min(cell, step + 8);
    const left = x + Math.floor((cell - width) / 2);
    letters[letter] = [left * SCALE, y * SCALE, width * SCALE, row * SCALE, -4 * SCALE, 0, step * SCALE];
    return pen.words(
      SPOKEN[letter] ?? letter, x + cell / 2, y + size * 1.06, size, { colour: paint, ink: ink ?? dim(low), line: size * 0.08 },
    );
  });
  const rows = Math.ceil(art.length / COLUMNS);
  const page = pen.svg(COLUMNS * cell, rows * row, art.join(''));
  return {
    json: { image: `${name}_fnt.png`, lineHeight: row * SCALE, letters },
    picture: () => pictureOf(page, SCALE, true),
  };
}

/** How far the letters of the type face reach, in parts of its size. */
function stepOf(letter: string) {
  if (SPOKEN[letter] || letter.charCodeAt(0) > 255) return letter === '×' ? 0.6 : 1.02;
  if ('.,:!'.includes(letter)) return 0.36;
  if ('/()'.includes(letter)) return 0.44;
  return letter === '%' ? 0.98 : letter === 'M' ? 0.9 : 0.62;
}
