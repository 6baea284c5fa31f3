import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';

const FONTS = dirname(createRequire(import.meta.url).resolve('@expo-google-fonts/noto-sans-sc/package.json'));
const fontFiles = ['700Bold/NotoSansSC_700Bold.ttf', '900Black/NotoSansSC_900Black.ttf'].map((file) => join(FONTS, file));

/** SVG to PNG, `scale` pixels to a unit; reading the fonts takes time, so only pictures with words do. */
export function raster(svg: string, scale: number, written: boolean) {
  const font = written
    ? { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Noto Sans SC' }
    : { loadSystemFonts: false };
  const image = new Resvg(svg, { font, fitTo: { mode: 'zoom', value: scale } }).render();
  return { bytes: new Uint8Array(image.asPng()), width: image.width, height: image.height };
}
