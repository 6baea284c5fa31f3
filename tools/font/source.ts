import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const require = createRequire(import.meta.url);

/** The project's folder. */
export const root = fileURLToPath(new URL('../../', import.meta.url));

/** The weights that the game draws with. */
export const weights = [400, 700] as const;
export type Weight = (typeof weights)[number];

const whole = dirname(require.resolve('@expo-google-fonts/noto-sans-sc/package.json'));
const sliced = dirname(require.resolve('@fontsource/noto-sans-sc/package.json'));

/** The whole font of a weight, about 30,000 characters. */
export const wholeFont = (weight: Weight) =>
  join(whole, weight === 400 ? '400Regular/NotoSansSC_400Regular.ttf' : '700Bold/NotoSansSC_700Bold.ttf');

/** One slice of the same font, as the web serves it. */
export const sliceFont = (slice: string, weight: Weight) =>
  join(sliced, `files/noto-sans-sc-${slice}-${weight}-normal.woff2`);

export const sliceRanges = join(sliced, 'unicode.json');
export const license = join(whole, 'LICENSE_FONT');
export const packages = [join(whole, 'package.json'), join(sliced, 'package.json')];
