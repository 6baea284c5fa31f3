/*
 * Checks that places given in image pixels are divided by the texture's scale.
 */
import { expect, test } from 'vitest';
import { ImageTexture } from '../display/ImageTexture';
import { PictureFont } from './PictureFont';

test('a font in fine detail is no larger on the stage', () => {
  const font = new PictureFont({ letters: { 7: [40, 0, 30, 50, -4, 6], 1: [0, 0, 20, 50, 0, 0, 24] } }, new ImageTexture(200, 50, null, 2));
  // The step left out is width plus offset, 15 - 2 = 13.
  expect(font.letters.get('7')).toEqual({ x: 20, y: 0, width: 15, height: 25, offsetX: -2, offsetY: 3, step: 13 });
  expect([font.letters.get('1')!.step, font.lineHeight]).toEqual([12, 28]);
});
