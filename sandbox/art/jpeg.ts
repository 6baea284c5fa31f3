import type { Pixels } from './png';

/** The order in which the numbers of a block are written: from coarse to fine, to and fro. */
const ORDER = Array.from({ length: 64 }, (_, i) => i).sort((a, b) => {
  const [from, to] = [(a >> 3) + (a & 7), (b >> 3) + (b & 7)];
  return from - to || (from % 2 ? a - b : b - a);
});

/** Fine detail is kept less exactly than coarse, colour less than light. */
const steps = (first: number, more: number) => Uint8Array.from({ length: 64 }, (_, i) => first + more * ((i >> 3) + (i & 7)));
const LIGHT = steps(4, 2);
const COLOUR = steps(6, 4);

/** So many codes there are of each length, and what they stand for: the format's own, for all three colours. */
const FIRST = { counts: [0, 1, 5, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0], values: Array.from({ length: 12 }, (_, i) => i) };
const OFTEN = [...Buffer.from('01020300041105122131410613516107227114328191a1082342b1c11552d1f02433627282', 'hex')];
const SELDOM = Array.from({ length: 160 }, (_, i) => (Math.floor(i / 10) << 4) + (i % 10) + 1).filter((one) => !OFTEN.includes(one));
const REST = { counts: [0, 2, 1, 3, 3, 2, 4, 3, 5, 5, 4, 4, 0, 0, 1, 125], values: [...OFTEN, ...SELDOM] };

/** The code of each value, and its length. */
function codesOf({ counts, values }: typeof FIRST) {
  const codes: (readonly [code: number, length: number])[] = [];
  let [code, at] = [0, 0];
  counts.forEach((count, i) => {
    for (let k = 0; k < count; k++) codes[values[at++]!] = [code++, i + 1];
    code <<= 1;
  });
  return codes;
}
const FIRST_CODES = codesOf(FIRST);
const REST_CODES = codesOf(REST);

const WAVES = Float64Array.from({ length: 64 }, (_, i) =>
  Math.cos((((i & 7) * 2 + 1) * (i >> 3) * Math.PI) / 16) * (i >> 3 ? 0.5 : Math.SQRT1_2 / 2));

const between = new Float64Array(64);

/** A block of 8 by 8 as waves, from coarse to fine; its rows and columns change places twice. */
function transform(block: Float64Array) {
  for (const [from, to] of [[block, between], [between, block]] as const) {
    for (let wave = 0; wave < 64; wave += 8) {
      for (let row = 0; row < 64; row += 8) {
        let sum = 0;
        for (let i = 0; i < 8; i++) sum += from[row + i]! * WAVES[wave + i]!;
        to[wave + (row >> 3)] = sum;
      }
    }
  }
}

/** Bits, one after the other. */
class Bits {
  bytes = Buffer.alloc(1 << 16);
  length = 0;
  private held = 0;
  private count = 0;

  put(value: number, length: number) {
    this.held = (this.held << length) | value;
    for (this.count += length; this.count >= 8; this.count -= 8) {
      const byte = (this.held >> (this.count - 8)) & 255;
      this.add(byte);
      // A full byte would begin a part of the file.
      if (byte === 255) this.add(0);
    }
    this.held &= (1 << this.count) - 1;
  }

  private add(byte: number) {
    if (this.length === this.bytes.length) this.bytes = Buffer.concat([this.bytes, Buffer.alloc(this.length)]);
    this.bytes[this.length++] = byte;
  }
}

/** Writes one block; answers its mean, from which the next one of its colour goes on. */
function write(bits: Bits, block: Float64Array, steps: Uint8Array, last: number) {
  transform(block);
  const put = (codes: typeof FIRST_CODES, zeros: number, value: number) => {
    const size = 32 - Math.clz32(Math.abs(value));
    bits.put(...codes[(zeros << 4) + size]!);
    if (size) bits.put(value < 0 ? value + (1 << size) - 1 : value, size);
  };
  const mean = Math.round(block[0]! / steps[0]!);
  put(FIRST_CODES, 0, mean - last);
  let zeros = 0;
  for (let i = 1; i < 64; i++) {
    const at = ORDER[i]!, value = Math.round(block[at]! / steps[at]!);
    if (!value) {
      zeros++;
      continue;
    }
    for (; zeros > 15; zeros -= 16) bits.put(...REST_CODES[0xf0]!);
    put(REST_CODES, zeros, value);
    zeros = 0;
  }
  if (zeros) bits.put(...REST_CODES[0]!);
  return mean;
}

function part(mark: number, ...data: readonly (number | Iterable<number>)[]) {
  const bytes = data.flatMap((one) => (typeof one === 'number' ? [one] : [...one]));
  return Buffer.from([0xff, mark, (bytes.length + 2) >> 8, (bytes.length + 2) & 255, ...bytes]);
}
const two = (value: number) => [value >> 8, value & 255];

/** Pixels that nobody sees through as a JPEG, a quarter as large as a PNG. */
export function encodeJpeg({ width, height, data }: Pixels): Uint8Array {
  const bits = new Bits(), light = new Float64Array(64), blue = new Float64Array(64), red = new Float64Array(64);
  const last = [0, 0, 0];
  for (let top = 0; top < height; top += 16) {
    for (let left = 0; left < width; left += 16) {
      blue.fill(0);
      red.fill(0);
      // Four blocks of light share one of each colour.
      for (let quarter = 0; quarter < 4; quarter++) {
        const [x0, y0] = [(quarter & 1) * 8, (quarter >> 1) * 8];
        for (let i = 0; i < 64; i++) {
          const x = x0 + (i & 7), y = y0 + (i >> 3);
          const at = (Math.min(height - 1, top + y) * width + Math.min(width - 1, left + x)) * 4;
          const r = data[at]!, g = data[at + 1]!, b = data[at + 2]!, shared = (y >> 1) * 8 + (x >> 1);
          light[i] = 0.299 * r + 0.587 * g + 0.114 * b - 128;
          blue[shared]! += (-0.168736 * r - 0.331264 * g + 0.5 * b) / 4;
          red[shared]! += (0.5 * r - 0.418688 * g - 0.081312 * b) / 4;
        }
        last[0] = write(bits, light, LIGHT, last[0]!);
      }
      last[1] = write(bits, blue, COLOUR, last[1]!);
      last[2] = write(bits, red, COLOUR, last[2]!);
    }
  }
  bits.put(127, 7);
  return new Uint8Array(Buffer.concat([
    Buffer.from([0xff, 0xd8]),
    part(0xe0, Buffer.from('JFIF\0'), 1, 1, 0, 0, 1, 0, 1, 0, 0),
    part(0xdb, 0, ORDER.map((i) => LIGHT[i]!), 1, ORDER.map((i) => COLOUR[i]!)),
    part(0xc0, 8, two(height), two(width), 3, [1, 0x22, 0], [2, 0x11, 1], [3, 0x11, 1]),
    part(0xc4, 0, FIRST.counts, FIRST.values, 0x10, REST.counts, REST.values),
    part(0xda, 3, [1, 0], [2, 0], [3, 0], 0, 63, 0),
    bits.bytes.subarray(0, bits.length),
    Buffer.from([0xff, 0xd9]),
  ]));
}
