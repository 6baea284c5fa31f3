import type { Slice } from './KitPiece';
import type { Pixels } from './png';

/** Where along a side each pixel comes from: the rims as they are, the middle stretched. */
function places(from: number, to: number, start: number, inner: number): Float32Array {
  const end = from - start - inner;
  const rims = Math.min(1, to / (start + end));
  const [first, last] = [start * rims, to - end * rims];
  return Float32Array.from({ length: to }, (_, i) => {
    const at = i + 0.5;
    if (at < first) return at / rims - 0.5;
    if (at >= last) return from - (to - at) / rims - 0.5;
    return start + ((at - first) / (last - first)) * inner - 0.5;
  });
}

/** A frame as large as is asked for; its rims keep their form. */
export function stretch(picture: Pixels, slice: Slice, width: number, height: number): Pixels {
  const across = places(picture.width, width, slice.x, slice.width);
  const down = places(picture.height, height, slice.y, slice.height);
  const data = new Uint8Array(width * height * 4);
  for (let y = 0; y < height; y++) {
    const [top, below, low] = between(down[y]!, picture.height);
    for (let x = 0; x < width; x++) {
      const [left, right, far] = between(across[x]!, picture.width);
      const to = (y * width + x) * 4;
      for (let k = 0; k < 4; k++) {
        const at = (column: number, row: number) => picture.data[(row * picture.width + column) * 4 + k]!;
        const upper = at(left, top) * (1 - far) + at(right, top) * far;
        const lower = at(left, below) * (1 - far) + at(right, below) * far;
        data[to + k] = Math.round(upper * (1 - low) + lower * low);
      }
    }
  }
  return { width, height, data };
}

/** The two pixels around a place, and how near the second one is. */
function between(at: number, length: number): readonly [number, number, number] {
  const place = Math.max(0, Math.min(length - 1, at));
  const first = Math.floor(place);
  return [first, Math.min(length - 1, first + 1), place - first];
}
