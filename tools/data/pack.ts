/*
 * Writes tables as a stream of tagged values, with the texts kept apart in a list of their own.
 * The writer first counts all texts, gives numbers to the repeated ones, and then writes table
 * after table. Texts that have no number are appended to the list at the moment the stream needs
 * them, so both must be read in the same order. `pack` zips the texts, the stream and, if wanted,
 * the places of the tables.
 */
import { strToU8, zipSync } from 'fflate';

/** Texts up to here can be named by two bytes whose first is not 0xFF. */
const SHARED_TEXTS = 0xff00;

/**
 * Nine digits at most keep each key, and each gap between two keys, within four signed bytes.
 * Leading zeros are refused because the number alone could not give them back.
 */
const WHOLE = /^(0|[1-9]\d{0,8})$/;

/** Where a table lies: the number of its first sequential text, its first byte and its end. */
type Place = [text: number, from: number, to: number];

/** Packs tables by name into one archive. `index` adds what is needed to unpack a single table. */
export function pack(tables: Record<string, unknown>, index = true): Uint8Array {
  const writer = new TableWriter(tables);
  const files: Record<string, Uint8Array> = { 0: strToU8(joinTexts(writer.texts)), 1: writer.bytes() };
  if (index) files['p'] = strToU8(JSON.stringify(writer.places));
  // A fixed time makes equal tables give equal bytes; 1980 is the first year that a ZIP entry can
  // hold.
  return zipSync(files, { level: 6, mtime: new Date(1980, 0, 1) });
}

/** The last character of the text table is its separator: one that no text holds. */
function joinTexts(texts: string[]) {
  const all = texts.join('');
  let code = 1;
  while (all.includes(String.fromCharCode(code))) code++;
  const separator = String.fromCharCode(code);
  // Each text is followed by the separator, so ["a", "b"] ends with it too. Without any text the
  // separator stands alone, so that the last character still tells it.
  return texts.map((text) => text + separator).join('') || separator;
}

/**
 * Texts that occur once stand in reading order and cost no number; texts that occur often stand
 * before them and are named by their place.
 */
class TableWriter {
  readonly texts: string[];
  readonly places: Record<string, Place> = {};
  private readonly shared = new Map<string, number>();
  private data = new Uint8Array(1 << 16);
  private view = new DataView(this.data.buffer);
  private size = 0;

  constructor(tables: Record<string, unknown>) {
    const counts = new Map<string, number>();
    countTexts(tables, counts);
    this.texts = [...counts.keys()].filter((text) => counts.get(text)! > 1);
    // The most frequent come first, so the limit below cuts off those that gain least from a
    // number.
    this.texts.sort((a, b) => counts.get(b)! - counts.get(a)!);
    this.texts.length = Math.min(this.texts.length, SHARED_TEXTS);
    this.texts.forEach((text, i) => this.shared.set(text, i));

    this.number(2, this.texts.length);
    // The tables follow one another like the fields of a named record: value, key, and a zero byte
    // after the last.
    for (const [name, table] of Object.entries(tables)) {
      const text = this.texts.length, from = this.size;
      this.value(table);
      this.key(name);
      this.places[name] = [text, from, this.size];
    }
    this.byte(0);
  }

  bytes() {
    return this.data.slice(0, this.size);
  }

  private value(value: unknown) {
    if (value === false) this.byte(0x10);
    else if (value === true) this.byte(0x11);
    else if (value === '') this.byte(0x13);
    else if (value === null) this.byte(0x14);
    else if (value === undefined) this.byte(0x15);
    else if (typeof value === 'string') this.text(value);
    else if (typeof value === 'number') this.anyNumber(value);
    else if (Array.isArray(value)) this.list(value);
    else this.record(value as Record<string, unknown>);
  }

  private text(text: string) {
    const at = this.shared.get(text);
    if (at === undefined) {
      this.byte(0x41);
      this.texts.push(text);
    } else {
      this.byte(0x40);
      this.number(2, at);
    }
  }

  /**
   * A key has no tag. A first byte of 0xFF means the next text in reading order; otherwise two
   * bytes give a shared number, which stays below 0xFF00 and so cannot begin with 0xFF.
   */
  private key(key: string) {
    const at = this.shared.get(key);
    if (at === undefined) {
      this.byte(0xff);
      this.texts.push(key);
    } else this.number(2, at);
  }

  private anyNumber(value: number) {
    if (value === 0) this.byte(0x12);
    else if (Number.isNaN(value)) this.byte(0x16);
    else this.sized(value < 0 ? 0x20 : 0x30, Math.abs(value));
  }

  private sized(tag: number, value: number) {
    // The size goes into the low bits of the tag: 300 becomes 0x32 and two bytes, -1 becomes 0x21
    // and one. Four bytes are written signed, so whole numbers above 0x7fffffff take eight, as do
    // fractions.
    const size = !Number.isInteger(value) || value > 0x7fffffff ? 8 : value > 0xffff ? 4 : value > 0xff ? 2 : 1;
    this.byte(tag | size);
    this.number(size, value);
  }

  private list(list: unknown[]) {
    this.byte(0x82);
    for (const value of list) this.value(value);
    // No value starts with a zero byte, so it can mark the end.
    this.byte(0);
  }

  private record(record: Record<string, unknown>) {
    const keys = Object.keys(record);
    if (keys.length && keys.every((key) => WHOLE.test(key))) {
      this.byte(0x81);
      let last = 0;
      for (const key of keys) {
        // Counts the numbers left out since the last key, so rows in unbroken order cost nothing.
        // Keys 1, 2, 7 give gaps 0, 0 and 4; a first key 0 gives -1.
        const gap = Number(key) - 1 - last;
        if (gap) this.sized(gap < 0 ? 0x50 : 0x60, Math.abs(gap));
        this.value(record[key]);
        last = Number(key);
      }
    } else {
      this.byte(0x80);
      for (const key of keys) {
        this.value(record[key]);
        this.key(key);
      }
    }
    this.byte(0);
  }

  private byte(value: number) {
    this.number(1, value);
  }

  private number(size: number, value: number) {
    // No number takes more than eight bytes, so doubling once is enough.
    if (this.size + 8 > this.data.length) this.grow();
    if (size === 1) this.view.setUint8(this.size, value);
    else if (size === 2) this.view.setUint16(this.size, value);
    else if (size === 4) this.view.setInt32(this.size, value);
    else this.view.setFloat64(this.size, value);
    this.size += size;
  }

  private grow() {
    const data = new Uint8Array(this.data.length * 2);
    data.set(this.data);
    this.data = data;
    // The old view still points to the old buffer.
    this.view = new DataView(data.buffer);
  }
}

function countTexts(value: unknown, counts: Map<string, number>) {
  if (typeof value === 'string') {
    if (value) counts.set(value, (counts.get(value) ?? 0) + 1);
  } else if (Array.isArray(value)) {
    for (const entry of value) countTexts(entry, counts);
  } else if (value && typeof value === 'object') {
    const record = value as Record<string, unknown>;
    // Must decide as `record` does: whole-number keys are written as gaps, not as texts, and would
    // otherwise take up shared numbers.
    const keys = Object.keys(record), named = !keys.every((key) => WHOLE.test(key));
    for (const key of keys) {
      if (named) counts.set(key, (counts.get(key) ?? 0) + 1);
      countTexts(record[key], counts);
    }
  }
}
