const pngStart = 0x89504e47;
const riffStart = 0x52494646;

/** The size that the bytes of a PNG, JPEG, WebP or SVG file tell; null when they tell none. */
export function imageSize(bytes: Uint8Array): { width: number; height: number } | null {
  if (bytes.length < 12) return null;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  try {
    if (view.getUint32(0) === pngStart) return size(view.getUint32(16), view.getUint32(20));
    if (view.getUint16(0) === 0xffd8) return jpegSize(view);
    if (view.getUint32(0) === riffStart && view.getUint32(8) === 0x57454250) return webpSize(view);
    return svgSize(new TextDecoder().decode(bytes.subarray(0, 2000)));
  } catch {
    return null;
  }
}

/** Dots to a metre of a PNG, and to an inch of a WebP, whose pixels are those of the stage. */
const plain = { metre: 2835, inch: 72 };

/** How many pixels of an image make one of the stage: a PNG or WebP of twice or three times the usual density says so. */
export function imageScale(bytes: Uint8Array): number {
  if (bytes.length < 12) return 1;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const kind = view.getUint32(0);
  const scale = kind === pngStart ? pngDensity(view) / plain.metre : kind === riffStart ? webpDensity(view) / plain.inch : 1;
  const half = Math.round(scale * 2) / 2;
  return half > 1 && Math.abs(scale - half) < 0.01 ? half : 1;
}

function pngDensity(view: DataView) {
  for (let at = 8; at + 20 < view.byteLength; at += 12 + view.getUint32(at)) {
    const name = view.getUint32(at + 4);
    if (name === 0x49444154) break;
    if (name === 0x70485973) return view.getUint32(at + 8);
  }
  return plain.metre;
}

/** It stands among what a camera would tell, in a list of twelve bytes an entry. */
function webpDensity(view: DataView) {
  for (let at = 12; at + 20 < view.byteLength; at += 8 + ((view.getUint32(at + 4, true) + 1) & ~1)) {
    if (view.getUint32(at) !== 0x45584946) continue;
    const start = at + (view.getUint32(at + 8) === 0x45786966 ? 14 : 8);
    const little = view.getUint16(start) === 0x4949;
    const list = start + view.getUint32(start + 4, little);
    for (let i = 0, entry = list + 2; i < view.getUint16(list, little); i++, entry += 12) {
      if (view.getUint16(entry, little) !== 0x11a) continue;
      const value = start + view.getUint32(entry + 8, little);
      return view.getUint32(value, little) / view.getUint32(value + 4, little);
    }
  }
  return plain.inch;
}

/** The bytes of an empty picture of that size, for tests. */
export function blankImage(width: number, height: number): Uint8Array {
  const bytes = new Uint8Array(24);
  const view = new DataView(bytes.buffer);
  view.setUint32(0, pngStart);
  view.setUint32(16, width);
  view.setUint32(20, height);
  return bytes;
}

const size = (width: number, height: number) => (width > 0 && height > 0 ? { width, height } : null);

function jpegSize(view: DataView) {
  for (let at = 2; ; at += 2 + view.getUint16(at + 2)) {
    const mark = view.getUint8(at + 1);
    // The marks of a frame; three of that range mean something else.
    if (mark >= 0xc0 && mark <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(mark)) {
      return size(view.getUint16(at + 7), view.getUint16(at + 5));
    }
  }
}

function webpSize(view: DataView) {
  const kind = view.getUint32(12);
  const three = (at: number) => view.getUint16(at, true) + (view.getUint8(at + 2) << 16);
  if (kind === 0x56503858) return size(three(24) + 1, three(27) + 1);
  if (kind === 0x5650384c) {
    const bits = view.getUint32(21, true);
    return size((bits & 0x3fff) + 1, ((bits >> 14) & 0x3fff) + 1);
  }
  return size(view.getUint16(26, true) & 0x3fff, view.getUint16(28, true) & 0x3fff);
}

function svgSize(text: string) {
  const tag = /<svg[^>]*>/.exec(text)?.[0];
  if (!tag) return null;
  const side = (name: string) => Number(new RegExp(`\\s${name}="([\\d.]+)(?:px)?"`).exec(tag)?.[1]);
  const box = /\sviewBox="([^"]+)"/.exec(tag)?.[1]?.trim().split(/[\s,]+/).map(Number) ?? [];
  return size(side('width') || box[2] || 0, side('height') || box[3] || 0);
}
