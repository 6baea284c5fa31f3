import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { renderAsync, type RenderedImage, Resvg, type ResvgRenderOptions } from '@resvg/resvg-js';
import { encode } from './encode';
import { painted } from './painted';
import type { Pixels } from './png';

const FONTS = dirname(createRequire(import.meta.url).resolve('@expo-google-fonts/noto-sans-sc/package.json'));
export const fontFiles = [
  '700Bold/NotoSansSC_700Bold.ttf', '900Black/NotoSansSC_900Black.ttf',
].map((file) => join(FONTS, file));

/** Reading the fonts takes time, so only pictures with words do. */
function options(scale: number, written: boolean, crop?: ResvgRenderOptions['crop']): ResvgRenderOptions {
  const font = written
    ? { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Noto Sans SC' }
    : { loadSystemFonts: false };
  return { font, fitTo: { mode: 'zoom', value: scale }, ...(crop && { crop }) };
}

/** SVG to PNG, `scale` pixels to a unit: for what goes into another drawing. */
export function raster(svg: string, scale: number, written: boolean) {
  const place = painted.placeOf(svg, scale, written, undefined);
  const bytes = painted.find(place)
    ?? painted.keep(place, new Uint8Array(new Resvg(svg, options(scale, written)).render().asPng()));
  return { bytes };
}

/**
 * A drawing as a file of the game, made beside the main thread. The file says that so many of its pixels make a unit of
 * the stage: `scale`, unless somebody else knows how large it is.
 */
export async function pictureOf(
  svg: string, scale: number, written = false, crop?: ResvgRenderOptions['crop'], told = scale,
): Promise<Uint8Array> {
  const place = painted.placeOf('file', svg, scale, written, crop, told);
  return painted.find(place)
    ?? painted.keep(place, await encode(plain(await renderAsync(svg, options(scale, written, crop))), told));
}

export const pixelsOf = (svg: string, scale: number, written: boolean): Pixels =>
  plain(new Resvg(svg, options(scale, written)).render());

/** The rasterizer multiplies colours by their opacity. */
function plain({ width, height, pixels }: RenderedImage): Pixels {
  const data = new Uint8Array(pixels);
  for (let i = 0; i < data.length; i += 4) {
    const see = data[i + 3]!;
    if (see === 255 || !see) continue;
    for (let k = i; k < i + 3; k++) data[k] = Math.min(255, Math.round((data[k]! * 255) / see));
  }
  return { width, height, data };
}

type Place = readonly [x: number, y: number, width: number, height: number];

/** A finished picture within a drawing. */
export function embedded(png: Uint8Array, [x, y, width, height]: Place) {
  const data = Buffer.from(png.buffer, png.byteOffset, png.length).toString('base64');
  return (
    `<image x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice" ` +
    `href="data:image/png;base64,${data}"/>`
  );
}

/**
 * A drawing as a finished picture within another one. Layers far outside of what is seen bring the rasterizer down,
 * so parts of scenes and figures go in like this.
 */
export const embed = (svg: string, place: Place, scale: number, written = false) =>
  embedded(raster(svg, scale, written).bytes, place);
