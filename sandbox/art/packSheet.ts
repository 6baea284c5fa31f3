import { pack } from './figures/pack';
import { encodePng, type Pixels } from './png';

export interface Sheet {
  json: {
    /** Pixels to a unit of the stage. */
    scale: number;
    /** Where each picture lies, in pixels: x, y, width, height. */
    frames: Record<string, readonly [x: number, y: number, width: number, height: number]>;
  };
  png: Uint8Array;
}

/** Lays pictures into one; their rims go on for a pixel, so that stretched ones show no seam. */
export function packPictures(pictures: ReadonlyMap<string, Pixels>, scale: number): Sheet {
  const page = pack([...pictures].map(([name, { width, height }]) => [name, width + 2, height + 2]));
  const data = new Uint8Array(page.width * page.height * 4);
  const frames: Sheet['json']['frames'] = {};
  for (const [name, picture] of pictures) {
    const [left, top] = page.pictures[name]!;
    for (let y = -1; y <= picture.height; y++) {
      for (let x = -1; x <= picture.width; x++) {
        const from = (clamp(y, picture.height) * picture.width + clamp(x, picture.width)) * 4;
        data.set(picture.data.subarray(from, from + 4), ((top + y + 1) * page.width + left + x + 1) * 4);
      }
    }
    frames[name] = [left + 1, top + 1, picture.width, picture.height];
  }
  return { json: { scale, frames }, png: encodePng({ width: page.width, height: page.height, data }, scale) };
}

const clamp = (at: number, length: number) => Math.max(0, Math.min(length - 1, at));
