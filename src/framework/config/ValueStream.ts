import type { Unzipped } from 'fflate';
import { openArchive } from './openArchive';

const RECORD = 0, NUMBERED = 1, LIST = 2;
type Kind = typeof RECORD | typeof NUMBERED | typeof LIST;

/** A record or list that is being filled: `at` is the last number that a numbered record gave, or where a list begins among `items`. */
interface Box { kind: Kind; value: any; at: number }

/** The values of a packed file, read from front to back. Reading can stop anywhere and go on later. */
export class ValueStream {
  /** The root record, as far as it has been read. */
  root: Record<string, unknown> = {};
  private readonly view: DataView;
  private at = 2;
  private nextText: number;
  private open: Box[] = [];
  /** What all lists that are being filled hold so far, one behind the other: each is cut out when it ends. */
  private items: unknown[] = [];
  /** The tag of the value before which reading stopped. */
  private waiting = -1;

  constructor(private readonly bytes: Uint8Array, private readonly texts: string[]) {
    if (bytes.length < 3) throw new Error('The packed tables hold no data');
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
    this.nextText = this.view.getUint16(0);
    this.start(this.nextText, this.at);
  }

  /** Opens an archive. The entries named in `besides` are not part of the values. */
  static unpack(archive: Uint8Array, besides: string[] = []) {
    let files: Unzipped;
    try {
      files = openArchive(archive);
    } catch (error) {
      throw new Error(`The packed tables cannot be opened: ${(error as Error).message}`);
    }
    const texts = readText(files['0']);
    if (!texts) throw new Error('The packed tables lack their texts');
    const parts = Object.keys(files).filter((name) => name !== '0' && !besides.includes(name)).map((name) => files[name]!);
    return { files, values: new ValueStream(join(parts), ValueStream.split(texts)) };
  }

  /** The last character of the texts is what parts them. */
  static split(texts: string): string[] {
    return texts.split(texts.at(-1)!);
  }

  /** The byte that is read next. */
  get position() {
    return this.at;
  }

  get size() {
    return this.bytes.length;
  }

  /** Starts a new root record at a place of the data. */
  start(nextText: number, at: number) {
    this.root = {};
    this.open = [{ kind: RECORD, value: this.root, at: 0 }];
    this.items = [];
    this.waiting = -1;
    this.nextText = nextText;
    this.at = at;
  }

  /**
   * Reads on and answers true when the root is complete. Stops before the first value that begins at `pause`
   * or later. The root also counts as complete when one of its entries ends at `end` or later.
   */
  read(pause: number, end = Infinity): boolean {
    const { bytes, view, texts, open, items } = this;
    const size = bytes.length;
    let at = this.at, nextText = this.nextText, tag = this.waiting;
    let box = open.pop()!;
    let { kind, value: into, at: number } = box;
    let value: unknown;

    for (;;) {
      if (tag < 0) {
        if (at >= size) throw new Error(`The packed tables are cut off or damaged (at byte ${at})`);
        tag = bytes[at++]!;
        if (kind === NUMBERED) {
          while (tag >> 4 === 5 || tag >> 4 === 6) {
            const bytesOfNumber = tag & 15;
            const gap = readNumber(view, at, bytesOfNumber);
            number += tag >> 4 === 5 ? -gap : gap;
            at += bytesOfNumber;
            if (at >= size) throw new Error(`The packed tables are cut off or damaged (at byte ${at})`);
            tag = bytes[at++]!;
          }
        }
        if (tag !== 0 && at >= pause) {
          box.at = number;
          open.push(box);
          this.at = at;
          this.nextText = nextText;
          this.waiting = tag;
          return false;
        }
      }

      switch (tag) {
        case 0x00:
          if (open.length === 0) return this.finish(at, nextText);
          value = kind === LIST ? items.splice(number) : into;
          box = open.pop()!;
          ({ kind, value: into, at: number } = box);
          break;
        case 0x10: value = false; break;
        case 0x11: value = true; break;
        case 0x12: value = 0; break;
        case 0x13: value = ''; break;
        case 0x14: value = null; break;
        case 0x16: value = NaN; break;
        case 0x31: value = bytes[at++]; break;
        case 0x32: value = bytes[at]! << 8 | bytes[at + 1]!; at += 2; break;
        case 0x40: value = texts[bytes[at]! << 8 | bytes[at + 1]!]; at += 2; break;
        default:
          if (tag >> 4 === 1) value = undefined;
          else if (tag >> 4 === 2 || tag >> 4 === 3) {
            value = readNumber(view, at, tag & 15);
            if (tag >> 4 === 2) value = -(value as number);
            at += tag & 15;
          } else if (tag >> 4 === 4) value = texts[nextText++];
          else {
            box.at = number;
            open.push(box);
            kind = tag === 0x81 ? NUMBERED : tag === 0x82 ? LIST : RECORD;
            into = kind === LIST ? items : {};
            number = kind === LIST ? items.length : 0;
            box = { kind, value: into, at: number };
            tag = -1;
            continue;
          }
      }
      if (value === undefined && tag >> 4 === 4) throw new Error(`The packed tables lack a text (at byte ${at})`);
      tag = -1;

      if (kind === LIST) into.push(value);
      else if (kind === NUMBERED) into[++number] = value;
      else {
        const high = bytes[at++]!;
        const key = high === 0xff ? texts[nextText++] : texts[high << 8 | bytes[at++]!];
        if (key === undefined) throw new Error(`The packed tables lack a name (at byte ${at})`);
        if (key === '__proto__') defineName(into, key, value);
        else into[key] = value;
        if (at >= end && open.length === 0) return this.finish(at, nextText);
      }
    }
  }

  private finish(at: number, nextText: number) {
    if (at > this.bytes.length) throw new Error('The packed tables are cut off');
    this.at = at;
    this.nextText = nextText;
    return true;
  }
}

/** Reads an entry of an archive as text; a broken one is an error. */
export function readText(file?: Uint8Array) {
  return new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(file);
}

/** An assignment would change what the record is. */
function defineName(into: object, name: string, value: unknown) {
  Object.defineProperty(into, name, { value, enumerable: true, configurable: true, writable: true });
}

function readNumber(view: DataView, at: number, size: number): number {
  if (at + size > view.byteLength) throw new Error(`The packed tables are cut off (at byte ${at})`);
  if (size === 1) return view.getUint8(at);
  if (size === 2) return view.getUint16(at);
  if (size === 4) return view.getInt32(at);
  if (size === 8) return view.getFloat64(at);
  throw new Error(`The packed tables are damaged (at byte ${at})`);
}

function join(parts: Uint8Array[]): Uint8Array {
  if (parts.length === 1) return parts[0]!;
  const all = new Uint8Array(parts.reduce((size, part) => size + part.length, 0));
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}
