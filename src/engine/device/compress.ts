import { strToU8, Unzlib, zlibSync } from 'fflate';

/** So many bytes may come out of what a stranger has packed: each of his can stand for a thousand. */
const MOST = 16e6;
/** So many go in at a time. */
const PIECE = 4096;

/** Makes bytes or a text small. */
export function deflate(data: Uint8Array | string): Uint8Array {
  return zlibSync(typeof data === 'string' ? strToU8(data) : data);
}

/** The bytes that `deflate` made small; throws when they are no such bytes, or stand for too many. */
export function inflate(data: Uint8Array): Uint8Array {
  const parts: Uint8Array[] = [];
  let size = 0;
  const unzip = new Unzlib((part) => {
    parts.push(part);
    size += part.length;
    if (size > MOST) throw new Error('too large');
  });
  for (let from = 0; from < data.length; from += PIECE) {
    unzip.push(data.subarray(from, from + PIECE), from + PIECE >= data.length);
  }
  const all = new Uint8Array(size);
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}
