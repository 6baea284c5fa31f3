import { withDensity } from './density';
import { type ArtHints, sketchOf } from './kinds';
import { raster } from './raster';

export type { ArtHints } from './kinds';

/** A picture for a name. */
export interface Art {
  type: 'image/png' | 'image/webp';
  bytes: Uint8Array;
  /** Its size on the stage. */
  width: number;
  height: number;
  /** How many pixels make a unit of the stage; the file says it too. */
  scale: number;
}

/** Paints now, without looking for what was painted before. */
export function paint(path: string, hints: ArtHints = {}): Art {
  const { svg, width, height, scale, written, cut } = sketchOf(path, hints);
  const { bytes } = raster(svg, scale, written, cut);
  return { type: 'image/png', bytes: withDensity(bytes, scale), width, height, scale };
}
