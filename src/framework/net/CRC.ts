/** The check values of the frames. */
export class CRC {
  /** CRC-16/MODBUS with its two bytes swapped. Of a text, the low byte of each letter counts. */
  static CRC16(from: Uint8Array | string): number {
    let value = 0xffff;
    for (let i = 0; i < from.length; i++) {
      value ^= (typeof from === 'string' ? from.charCodeAt(i) : from[i]!) & 0xff;
      for (let bit = 0; bit < 8; bit++) value = value & 1 ? (value >>> 1) ^ 0xa001 : value >>> 1;
    }
    return ((value & 0xff) << 8) | (value >>> 8);
  }
}
