import { crc32 } from 'node:zlib';

/** Dots to a metre of a picture that is shown dot for dot. */
const PLAIN = 2835;
const HEAD = 33;

/** Writes into a PNG how many of its pixels make a unit of the stage, where the format has its place for it. */
export function withDensity(png: Uint8Array, scale: number): Uint8Array {
  const chunk = Buffer.alloc(21);
  chunk.writeUInt32BE(9, 0);
  chunk.write('pHYs', 4, 'latin1');
  chunk.writeUInt32BE(Math.round(PLAIN * scale), 8);
  chunk.writeUInt32BE(Math.round(PLAIN * scale), 12);
  chunk.writeUInt8(1, 16);
  chunk.writeUInt32BE(crc32(chunk.subarray(4, 17)), 17);
  return new Uint8Array(Buffer.concat([png.subarray(0, HEAD), chunk, png.subarray(HEAD)]));
}
