import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { Resvg, type ResvgRenderOptions } from '@resvg/resvg-js';

const FONTS = dirname(createRequire(import.meta.url).resolve('@expo-google-fonts/noto-sans-sc/package.json'));
const fontFiles = ['700Bold/NotoSansSC_700Bold.ttf', '900Black/NotoSansSC_900Black.ttf'].map((file) => join(FONTS, file));

/** SVG to PNG, `scale` pixels to a unit; reading the fonts takes time, so only pictures with words do. */
export function raster(svg: string, scale: number, written: boolean, cut?: ResvgRenderOptions['crop']) {
  const font = written
    ? { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Noto Sans SC' }
    : { loadSystemFonts: false };
  const image = new Resvg(svg, { font, fitTo: { mode: 'zoom', value: scale }, ...(cut && { crop: cut }) }).render();
  return { bytes: new Uint8Array(image.asPng()), width: image.width, height: image.height };
}

/** A drawing as a finished picture within another one. Layers far outside of what is seen bring the rasterizer down, so parts of scenes and figures go in like this. */
export function embed(svg: string, [x, y, width, height]: readonly [number, number, number, number], scale: number, written = false) {
  const png = Buffer.from(raster(svg, scale, written).bytes).toString('base64');
  return `<image x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice" href="data:image/png;base64,${png}"/>`;
}
