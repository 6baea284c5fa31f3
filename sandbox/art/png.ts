import { crc32, deflateSync } from 'node:zlib';
import { paletteOf } from './palette';

/** Dots to a metre of a picture whose pixels are the units of the stage. */
const PLAIN = 2835;
/** What comes before the first chunk that may be added. */
const HEAD = 33;

export interface Pixels {
  width: number;
  height: number;
  /** Red, green, blue and opacity of each, not multiplied. */
  data: Uint8Array;
}

function chunk(name: string, data: Uint8Array) {
  const bytes = Buffer.alloc(12 + data.length);
  bytes.writeUInt32BE(data.length, 0);
  bytes.write(name, 4, 'latin1');
  bytes.set(data, 8);
  bytes.writeUInt32BE(crc32(bytes.subarray(4, 8 + data.length)), 8 + data.length);
  return bytes;
}

function density(scale: number) {
  const data = Buffer.alloc(9);
  data.writeUInt32BE(Math.round(PLAIN * scale), 0);
  data.writeUInt32BE(Math.round(PLAIN * scale), 4);
  data.writeUInt8(1, 8);
  return chunk('pHYs', data);
}

/** Writes into a PNG how many of its pixels make a unit of the stage, where the format has its place for it. */
export function withScale(png: Uint8Array, scale: number): Uint8Array {
  return new Uint8Array(Buffer.concat([png.subarray(0, HEAD), density(scale), png.subarray(HEAD)]));
}

/** Size in pixels and scale of a PNG that was written here. */
export function sizeOf(png: Uint8Array) {
  const bytes = Buffer.from(png.buffer, png.byteOffset, png.length);
  return {
    width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20),
    scale: Math.round((bytes.readUInt32BE(HEAD + 8) / PLAIN) * 4) / 4,
  };
}

/** What a byte adds to its neighbours on the left, above and between, the ways that the format knows. */
const FILTERS = [
  () => 0,
  (left: number) => left,
  (_left: number, above: number) => above,
  (left: number, above: number) => (left + above) >> 1,
  (left: number, above: number, corner: number) => {
    const [a, b, c] = [Math.abs(above - corner), Math.abs(left - corner), Math.abs(left + above - 2 * corner)];
    return a <= b && a <= c ? left : b <= c ? above : corner;
  },
] as const;

/** `kind` says what a pixel is: 6 four bytes, 3 a colour of the palette. */
function file(width: number, height: number, kind: number, ...chunks: Buffer[]) {
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  head.set([8, kind, 0, 0, 0], 8);
  const start = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  return new Uint8Array(Buffer.concat([start, chunk('IHDR', head), ...chunks, chunk('IEND', Buffer.alloc(0))]));
}

/** Pixels as a PNG; each row is written the way that leaves the least. */
export function encodePng({ width, height, data }: Pixels, scale: number, level = 8): Uint8Array {
  const line = width * 4;
  const rows = Buffer.alloc((line + 1) * height);
  const tries = FILTERS.map(() => new Uint8Array(line));
  for (let y = 0; y < height; y++) {
    const from = y * line;
    let [best, least] = [0, Infinity];
    for (let way = level > 1 ? 0 : 2; way < (level > 1 ? FILTERS.length : 3); way++) {
      const [filter, row] = [FILTERS[way]!, tries[way]!];
      let sum = 0;
      for (let i = 0; i < line && sum < least; i++) {
        const left = i < 4 ? 0 : data[from + i - 4]!;
        const above = y ? data[from + i - line]! : 0;
        const more = (data[from + i]! - filter(left, above, i < 4 || !y ? 0 : data[from + i - line - 4]!)) & 255;
        row[i] = more;
        sum += more < 128 ? more : 256 - more;
      }
      if (sum < least) [best, least] = [way, sum];
    }
    rows[y * (line + 1)] = best;
    rows.set(tries[best]!, y * (line + 1) + 1);
  }
  return file(width, height, 6, density(scale), chunk('IDAT', deflateSync(rows, { level })));
}

/** The same with 256 colours, a third as large. */
export function encodeSmallPng(picture: Pixels, scale: number): Uint8Array {
  const { width, height } = picture, { colours, pixels } = paletteOf(picture);
  const rows = Buffer.alloc((width + 1) * height);
  for (let y = 0; y < height; y++) rows.set(pixels.subarray(y * width, (y + 1) * width), y * (width + 1) + 1);
  return file(
    width, height, 3, density(scale), chunk('PLTE', Uint8Array.from(colours.flatMap((colour) => colour.slice(0, 3)))),
    chunk('tRNS', Uint8Array.from(colours, (colour) => colour[3]!)), chunk('IDAT', deflateSync(rows, { level: 9 })),
  );
}
