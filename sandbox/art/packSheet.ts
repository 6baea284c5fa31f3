import { encode } from './encode';
import { pack } from './figures/pack';
import type { Pixels } from './png';

export interface Sheet {
  /** Where each picture lies, in pixels: x, y, width, height. */
  json: { frames: Record<string, readonly [x: number, y: number, width: number, height: number]> };
  picture: Uint8Array;
}

/** Lays pictures into one; their rims go on for a pixel, so that stretched ones show no seam. */
export async function packPictures(pictures: ReadonlyMap<string, Pixels>, scale: number): Promise<Sheet> {
  const page = pack([...pictures].map(([name, { width, height }]) => [name, width + 2, height + 2]));
  const data = new Uint8Array(page.width * page.height * 4);
  const frames: Sheet['json']['frames'] = {};
  for (const [name, picture] of pictures) {
    const [left, top] = page.pictures[name]!;
    const line = picture.width * 4;
    for (let y = -1; y <= picture.height; y++) {
      const from = Math.max(0, Math.min(picture.height - 1, y)) * line;
      const to = ((top + y + 1) * page.width + left + 1) * 4;
      data.set(picture.data.subarray(from, from + line), to);
      data.copyWithin(to - 4, to, to + 4);
      data.copyWithin(to + line, to + line - 4, to + line);
    }
    frames[name] = [left + 1, top + 1, picture.width, picture.height];
  }
  return { json: { frames }, picture: await encode({ width: page.width, height: page.height, data }, scale) };
}
