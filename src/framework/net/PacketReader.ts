const NOTHING = new Uint8Array(0);
const texts = new TextDecoder('utf-8', { ignoreBOM: true });
const scratch = new DataView(new ArrayBuffer(8));

/** A frame that arrived, and the place up to which it is read. */
export class PacketReader {
  position = 0;

  constructor(public data: Uint8Array = NOTHING) {}

  clear(): void {
    this.data = NOTHING;
    this.position = 0;
  }

  /** Of the frame's own head: big-endian, as nothing in the body is. */
  short(): number {
    const { data, position } = this;
    if (position + 2 > data.length) throw new Error('the frame is cut off');
    this.position += 2;
    return (data[position]! << 8) | data[position + 1]!;
  }

  // The kinds of the schemas, each under its own name there.

  uint32(): number {
    return this.varint() >>> 0;
  }

  int32(): number {
    return this.varint();
  }

  sint32(): number {
    const value = this.varint();
    return (value >>> 1) ^ -(value & 1);
  }

  bool(): boolean {
    return this.uint64() !== 0;
  }

  uint64(): number {
    return this.long(false);
  }

  int64(): number {
    return this.long(true);
  }

  sint64(): number {
    const value = this.long(false);
    return value % 2 ? -(value + 1) / 2 : value / 2;
  }

  fixed32(): number {
    return this.raw(4).getUint32(0, true);
  }

  sfixed32(): number {
    return this.raw(4).getInt32(0, true);
  }

  fixed64(): number {
    const view = this.raw(8);
    return view.getUint32(4, true) * 0x100000000 + view.getUint32(0, true);
  }

  sfixed64(): number {
    const view = this.raw(8);
    return view.getInt32(4, true) * 0x100000000 + view.getUint32(0, true);
  }

  float(): number {
    return this.raw(4).getFloat32(0, true);
  }

  double(): number {
    return this.raw(8).getFloat64(0, true);
  }

  string(): string {
    const end = this.end();
    const { data } = this;
    let text = '';
    for (let at = this.position; at < end; at++) {
      const letter = data[at]!;
      if (letter > 127) {
        text += texts.decode(data.subarray(at, end));
        break;
      }
      text += String.fromCharCode(letter);
    }
    this.position = end;
    return text;
  }

  bytes(): Uint8Array {
    const end = this.end();
    const value = this.data.slice(this.position, end);
    this.position = end;
    return value;
  }

  /** Reads a length, and tells where what follows ends. */
  end(): number {
    const length = this.uint32();
    const end = this.position + length;
    if (end > this.data.length) throw new Error('the message is cut off');
    return end;
  }

  /** Passes over the field that this tag begins. */
  skip(tag: number): void {
    const kind = tag & 7;
    if (kind === 0) this.varint();
    else if (kind === 1) this.raw(8);
    else if (kind === 2) this.position = this.end();
    else if (kind === 3) for (let inner = this.uint32(); (inner & 7) !== 4; inner = this.uint32()) this.skip(inner);
    else if (kind === 5) this.raw(4);
    else throw new Error(`there is no field of kind ${kind}`);
  }

  /** Here the message must end. */
  finish(end: number): void {
    if (this.position !== end) throw new Error('the message does not end where it should');
  }

  /** The low 32 bits. */
  private varint() {
    const { data } = this;
    let part = data[this.position++]!;
    if (part < 128) return part;
    let value = part & 127;
    for (let shift = 7; shift < 70; shift += 7) {
      part = data[this.position++]!;
      if (shift < 32) value |= (part & 127) << shift;
      if (part < 128) return value;
    }
    throw new Error('a number is cut off');
  }

  private long(isSigned: boolean) {
    const { data } = this;
    let part = data[this.position++]!;
    if (part < 128) return part;
    let low = part & 127;
    // Most fit into 49 bits, where nothing is lost.
    for (let place = 128; place < 2 ** 49; place *= 128) {
      part = data[this.position++]!;
      low += (part & 127) * place;
      if (part < 128) return low;
    }
    let high = 0;
    for (let place = 1; place < 2 ** 21; place *= 128) {
      part = data[this.position++]!;
      high += (part & 127) * place;
      if (part < 128) {
        high %= 2 ** 15;
        return (isSigned && high >= 2 ** 14 ? high - 2 ** 15 : high) * 2 ** 49 + low;
      }
    }
    throw new Error('a number is cut off');
  }

  private raw(count: number) {
    for (let i = 0; i < count; i++) {
      const part = this.data[this.position++];
      if (part === undefined) throw new Error('a number is cut off');
      scratch.setUint8(i, part);
    }
    return scratch;
  }
}
