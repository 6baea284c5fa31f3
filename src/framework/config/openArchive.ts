/*
 * Unzips an archive and then checks each part that the central directory lists against its CRC-32,
 * so that changed bytes are reported instead of read as tables.
 */
import { unzipSync, type Unzipped } from 'fflate';

const END = 0x06054b50;
const END_SIZE = 22;
const HEAD_SIZE = 46;

/** The entries of a zip archive. One that is not as it was packed is an error. */
export function openArchive(archive: Uint8Array): Unzipped {
  const files = unzipSync(archive);
  const view = new DataView(archive.buffer, archive.byteOffset, archive.length);
  let end = archive.length - END_SIZE;
  // A comment may follow the end record, so the search goes backwards from the last place where
  // the record fits.
  while (view.getUint32(end, true) !== END) end--;
  let at = view.getUint32(end + 16, true);
  for (let left = view.getUint16(end + 10, true); left > 0; left--) {
    const nameEnd = at + HEAD_SIZE + view.getUint16(at + 28, true);
    const name = new TextDecoder().decode(archive.subarray(at + HEAD_SIZE, nameEnd));
    if (crc32(files[name]!) !== view.getUint32(at + 16, true)) throw new Error(`the part "${name}" is damaged`);
    at = nameEnd + view.getUint16(at + 30, true) + view.getUint16(at + 32, true);
  }
  return files;
}

const steps = Int32Array.from({ length: 256 }, (_, byte) => {
  let value = byte;
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? (value >>> 1) ^ 0xedb88320 : value >>> 1;
  return value;
});

function crc32(bytes: Uint8Array): number {
  let value = -1;
  for (let i = 0; i < bytes.length; i++) value = steps[(value ^ bytes[i]!) & 0xff]! ^ (value >>> 8);
  // The shift makes the result unsigned, as `getUint32` reads it; a negative number would never
  // match.
  return ~value >>> 0;
}
