import { afterEach, expect, test } from 'vitest';
import { ImageTexture } from '../display/ImageTexture';
import { stage } from '../display/Stage';
import { PictureFont } from '../res/PictureFont';
import { bitmapFonts } from './BitmapFont';
import { BitmapLabel } from './BitmapLabel';

const { find } = bitmapFonts;
afterEach(() => void (bitmapFonts.find = find));

test('a font stays while a label shows it, and is brought anew for one that comes back after it was released', () => {
  const make = () => new PictureFont({ letters: { 7: [0, 0, 20, 20] } }, new ImageTexture(20, 20, null));
  let font = make();
  bitmapFonts.find = () => font;
  const label = new BitmapLabel('7');
  label.font = 'digits_fnt';
  expect(font.texture.shown).toBe(0);
  stage.add(label);
  expect(font.texture.shown).toBe(1);
  label.removeSelf();
  expect(font.texture.shown).toBe(0);
  font.dispose();
  font = make();
  stage.add(label);
  expect([label.$font === font, font.texture.shown]).toEqual([true, 1]);
  label.font = { size: 20 };
  expect(font.texture.shown).toBe(0);
  label.removeSelf();
});
