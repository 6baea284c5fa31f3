const texts = new TextEncoder();

/** A frame that is being written, and the place up to which it is. */
export class PacketWriter {
  position = 0;
  private buffer = new Uint8Array(256);
  private view = new DataView(this.buffer.buffer);

  /** What is written so far; the next frame writes over it. */
  get data(): Uint8Array {
    return this.buffer.subarray(0, this.position);
  }

  // Of the frame's own head: big-endian, as nothing in the body is.

  short(value: number): void {
    const at = this.room(2);
    this.view.setUint16(at, value);
  }

  long(value: number): void {
    const at = this.room(4);
    this.view.setUint32(at, value);
  }

  // The kinds of the schemas, each under its own name there.

  uint32(value: number): void {
    let rest = value >>> 0;
    while (rest > 127) {
      this.byte((rest & 127) | 128);
      rest >>>= 7;
    }
    this.byte(rest);
  }

  int32(value: number): void {
    if ((value | 0) < 0) this.int64(value | 0);
    else this.uint32(value);
  }

  sint32(value: number): void {
    this.uint32((value << 1) ^ (value >> 31));
  }

  bool(value: unknown): void {
    this.byte(value ? 1 : 0);
  }

  uint64(value: number | string): void {
    this.int64(value);
  }

  int64(value: number | string): void {
    let rest = BigInt.asUintN(64, BigInt(typeof value === 'string' ? value : Math.trunc(value) || 0));
    while (rest > 127n) {
      this.byte(Number(rest & 127n) | 128);
      rest >>= 7n;
    }
    this.byte(Number(rest));
  }

  sint64(value: number): void {
    this.int64(value < 0 ? -value * 2 - 1 : value * 2);
  }

  fixed32(value: number): void {
    const at = this.room(4);
    this.view.setUint32(at, value, true);
  }

  sfixed32(value: number): void {
    this.fixed32(value);
  }

  fixed64(value: number | string): void {
    const at = this.room(8);
    this.view.setBigUint64(at, BigInt.asUintN(64, BigInt(value)), true);
  }

  sfixed64(value: number | string): void {
    this.fixed64(value);
  }

  float(value: number): void {
    const at = this.room(4);
    this.view.setFloat32(at, value, true);
  }

  double(value: number): void {
    const at = this.room(8);
    this.view.setFloat64(at, value, true);
  }

  string(value: unknown): void {
    this.bytes(texts.encode(String(value)));
  }

  bytes(value: Uint8Array): void {
    this.uint32(value.length);
    const at = this.room(value.length);
    this.buffer.set(value, at);
  }

  /** Writes something with its length in front. */
  sized(write: () => void): void {
    const start = this.room(1);
    write();
    const size = this.position - start - 1;
    const more = size < 0x80 ? 0 : size < 0x4000 ? 1 : size < 0x200000 ? 2 : 3;
    if (more) {
      this.room(more);
      this.buffer.copyWithin(start + 1 + more, start + 1, start + 1 + size);
    }
    this.position = start;
    this.uint32(size);
    this.position += size;
  }

  private byte(value: number) {
    const at = this.room(1);
    this.buffer[at] = value;
  }

  /** Goes on by so many bytes, and tells where they begin. The buffer and its view may be new ones afterwards. */
  private room(count: number) {
    const at = this.position;
    this.position += count;
    if (this.position > this.buffer.length) {
      const old = this.buffer;
      this.buffer = new Uint8Array(this.position * 2);
      this.buffer.set(old);
      this.view = new DataView(this.buffer.buffer);
    }
    return at;
  }
}
