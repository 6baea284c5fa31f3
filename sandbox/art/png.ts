import { crc32, deflateSync } from 'node:zlib';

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

/** What a row holds is what it adds to the one above. */
const ABOVE = 2;

/** Pixels as a PNG, quickly: for what goes into another drawing. */
export function encodePng({ width, height, data }: Pixels): Uint8Array {
  const line = width * 4;
  const rows = Buffer.alloc((line + 1) * height);
  for (let y = 0; y < height; y++) {
    rows[y * (line + 1)] = ABOVE;
    for (let i = 0; i < line; i++) {
      const at = y * line + i;
      rows[y * (line + 1) + 1 + i] = data[at]! - (y ? data[at - line]! : 0);
    }
  }
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  // Four bytes a pixel.
  head.set([8, 6, 0, 0, 0], 8);
  const start = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  const image = chunk('IDAT', deflateSync(rows, { level: 1 }));
  return new Uint8Array(Buffer.concat([start, chunk('IHDR', head), image, chunk('IEND', Buffer.alloc(0))]));
}
