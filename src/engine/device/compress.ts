import { strToU8, unzlibSync, zlibSync } from 'fflate';

/** Makes bytes or a text small. */
export function deflate(data: Uint8Array | string): Uint8Array {
  return zlibSync(typeof data === 'string' ? strToU8(data) : data);
}

/** The bytes that `deflate` made small; throws when they are no such bytes. */
export function inflate(data: Uint8Array): Uint8Array {
  return unzlibSync(data);
}
