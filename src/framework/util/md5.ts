/**
 * Pads the UTF-8 bytes to whole 64-byte blocks, then folds them one after another into four 32-bit
 * words, whose little-endian bytes form the digest. Each block starts from the sums the previous
 * one left, so order matters.
 */
const SHIFTS = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21];
const SINES = Array.from({ length: 64 }, (_, i) => Math.floor(Math.abs(Math.sin(i + 1)) * 2 ** 32));

/** The MD5 digest of a text in UTF-8, in small hexadecimal digits. */
export function md5(text: string): string {
  const bytes = new TextEncoder().encode(text);
  // Room for the 0x80 byte and the 8-byte bit length: 55 bytes still fit one block, 56 need two.
  const blocks = new DataView(new ArrayBuffer(((bytes.length + 72) >> 6) << 6));
  bytes.forEach((byte, i) => blocks.setUint8(i, byte));
  blocks.setUint8(bytes.length, 0x80);
  blocks.setUint32(blocks.byteLength - 8, bytes.length << 3, true);
  blocks.setUint32(blocks.byteLength - 4, bytes.length >>> 29, true);

  const sum = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476];
  for (let block = 0; block < blocks.byteLength; block += 64) {
    let [a = 0, b = 0, c = 0, d = 0] = sum;
    for (let i = 0; i < 64; i++) {
      const round = i >> 4;
      const mix = [(b & c) | (~b & d), (b & d) | (c & ~d), b ^ c ^ d, c ^ (b | ~d)][round]!;
      const word = [i, 5 * i + 1, 3 * i + 5, 7 * i][round]! % 16;
      const turned = (a + mix + SINES[i]! + blocks.getUint32(block + word * 4, true)) | 0;
      const shift = SHIFTS[round * 4 + (i % 4)]!;
      // The right side is built from the old values before any is assigned.
      [a, d, c, b] = [d, c, b, (b + ((turned << shift) | (turned >>> (32 - shift)))) | 0];
    }
    [a, b, c, d].forEach((value, i) => (sum[i] = (sum[i]! + value) | 0));
  }
  const digest = new DataView(new ArrayBuffer(16));
  sum.forEach((value, i) => digest.setInt32(i * 4, value, true));
  // Padding keeps two digits a byte: 5 becomes "05".
  return Array.from({ length: 16 }, (_, i) => digest.getUint8(i).toString(16).padStart(2, '0')).join('');
}
