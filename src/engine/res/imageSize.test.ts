/*
 * Feeds short handmade headers to `imageSize` and `imageScale`, which must find sides and density
 * from the bytes alone, with no decoding of a picture. Most size cases describe the same 300 by
 * 40, each in the layout of its format.
 */
import { expect, test } from 'vitest';
import { blankImage, imageScale, imageSize } from './imageSize';

const bytes = (hex: string) => Uint8Array.from(Buffer.from(hex.replaceAll(' ', ''), 'hex'));
const text = (svg: string) => new TextEncoder().encode(svg);

// 300 is `012c` in JPEG, height first, but `2c01` in WebP with loss. The other two WebP forms
// store each side less one, so 299 is `2b0100`. The JPEG's `ffc4` segment holds no size and must
// be passed over.
test.each([
  ['PNG', blankImage(300, 40), 300, 40],
  ['JPEG', bytes('ffd8 ffe0 0004 0000 ffc4 0003 00 ffc2 0011 08 0028 012c 03'), 300, 40],
  ['WebP with loss', bytes('52494646 00000000 57454250 56503820 00000000 000000 9d012a 2c01 2800'), 300, 40],
  ['WebP without loss', bytes('52494646 00000000 57454250 5650384c 00000000 2f 2bc10900 00'), 300, 40],
  ['WebP with more', bytes('52494646 00000000 57454250 56503858 0a000000 10000000 2b0100 270000'), 300, 40],
  ['SVG with sides', text('<?xml version="1.0"?><svg width="300px" height="40" viewBox="0 0 1 1">'), 300, 40],
  ['SVG with a box', text('<svg xmlns="x" viewBox="0 0 300 40"></svg>'), 300, 40],
])('reads the size of a %s', (_, file, width, height) => {
  expect(imageSize(file)).toEqual({ width, height });
});

/**
 * `1626` is 5670 dots to a metre, or 144 to an inch.
 */
const dense = (dots: string) => bytes(`89504e47 0d0a1a0a 0000000d 49484452 ${'00'.repeat(17)} 00000009 70485973 ${dots} ${dots} 01 00000000`);

/** Behind the picture itself, which has an odd length, come the dots to an inch: in the order of bytes that `II` or `MM` says. */
const webp = (list: string) => bytes(`52494646 00000000 57454250 56503820 01000000 0000 45584946 26000000 ${list}`);

// 144 and 216 dots to an inch over 72 give 2 and 3; the 300 of a scan still gives 1.
test.each([
  ['a WebP of twice as many', webp('457869660000 49492a00 08000000 0100 1a01 0500 01000000 1a000000 00000000 90000000 01000000'), 2],
  ['one in the other order', webp('4d4d002a 00000008 0001 011a 0005 00000001 0000001a 00000000 000000d8 00000001'), 3],
  ['a WebP without a word of it', bytes('52494646 00000000 57454250 56503820 00000000 000000 9d012a 2c01 2800'), 1],
  ['twice as dense as usual', dense('00001626'), 2],
  ['one and a half times', dense('0000109d'), 1.5],
  ['as an office scans', dense('00002e23'), 1],
  ['without a word of it', blankImage(8, 8), 1],
  ['an SVG', text('<svg width="300px" height="40">'), 1],
])('reads how dense a picture is: %s', (_, file, scale) => {
  expect(imageScale(file)).toBe(scale);
});

test('finds none in other bytes', () => {
  for (const file of [text('<html>nothing here</html>'), bytes('ffd8 ffe0 0004 0000 0000 0000 0000'), new Uint8Array(3)]) {
    expect(imageSize(file)).toBe(null);
  }
});
