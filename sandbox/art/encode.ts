import sharp from 'sharp';
import type { Pixels } from './png';

/** Dots to an inch of a picture whose pixels are the units of the stage. */
const PLAIN = 72;
/** Beside the picture itself nobody sees a difference, at half to a tenth of its size. */
const PACKING = { quality: 80, alphaQuality: 80, smartSubsample: true };

/**
 * Pixels as a WebP, whatever ending its address has: the client looks at the bytes. It says how many of them make a unit
 * of the stage.
 */
export async function encode({ width, height, data }: Pixels, scale: number): Promise<Uint8Array> {
  const image = sharp(data, { raw: { width, height, channels: 4 } });
  if (scale !== 1) image.withDensity(PLAIN * scale);
  return new Uint8Array(await image.webp(PACKING).toBuffer());
}
