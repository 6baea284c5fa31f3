const name = 'Game Sans';

/** The game's own font, then the device's. */
export const fontFamily = `"${name}", system-ui, sans-serif`;

/** A part of the font that is loaded when a text needs it, each weight for itself. */
interface Slice {
  file: string;
  ranges: string;
  loading: Map<number, Promise<void>>;
  loaded: Set<number>;
}

/** What is told when the font is in. */
export const fonts = { arrived: (): void => {} };

let folder = '';
let slices: Slice[] = [];
/** For each character that the first files lack: its slice, counted from 1. */
let sliceOf = new Uint8Array(0);

/** Loads the characters of the first screens; until then, and without it, text is in the device's font. */
export async function loadFonts(from = 'font/'): Promise<void> {
  if (typeof document === 'undefined') return;
  folder = from;
  await Promise.all([loadFace('first', 400), loadFace('first', 700), loadSlices()]);
  fonts.arrived();
}

/** Loads what the game's texts use besides, before one of them needs it. */
export async function loadGameFont(): Promise<void> {
  const game = slices.find(({ file }) => file === 'game');
  if (game) await Promise.all([loadSlice(game, 400), loadSlice(game, 700)]);
}

/** Whether a text has characters that are drawn in the device's font until `loadGlyphs` is done. */
export function missingGlyphs(text: string, bold = false): boolean {
  for (let i = 0; i < text.length; i++) {
    const slice = sliceAt(text, i);
    if (slice && !slice.loaded.has(weightOf(bold))) return true;
  }
  return false;
}

/** Loads what the font lacks for a text, which is then to be painted again. */
export async function loadGlyphs(text: string, bold = false): Promise<void> {
  const needed = new Set<Slice>();
  for (let i = 0; i < text.length; i++) {
    const slice = sliceAt(text, i);
    if (slice) needed.add(slice);
  }
  await Promise.all([...needed].map((slice) => loadSlice(slice, weightOf(bold))));
}

const weightOf = (bold: boolean) => (bold ? 700 : 400);

function sliceAt(text: string, i: number): Slice | undefined {
  const code = text.charCodeAt(i);
  if (code < 0x80) return undefined;
  return slices[sliceOf[code >= 0xd800 && code < 0xdc00 ? text.codePointAt(i)! : code]! - 1];
}

function loadSlice(slice: Slice, weight: number): Promise<void> {
  let loading = slice.loading.get(weight);
  if (!loading) {
    const ranges = slice.ranges.replace(/(^|,)/g, '$1U+');
    // A slice that cannot be had counts as loaded: the device's font stays in its place.
    loading = loadFace(slice.file, weight, ranges).then(() => void slice.loaded.add(weight));
    slice.loading.set(weight, loading);
  }
  return loading;
}

async function loadFace(file: string, weight: number, unicodeRange = 'U+0-10FFFF'): Promise<void> {
  try {
    const source = `url("${folder}${file}-${weight}.woff2")`;
    const face = new FontFace(name, source, { weight: String(weight), unicodeRange });
    await face.load();
    document.fonts.add(face);
  } catch (error) {
    console.warn(`font ${file}-${weight} is missing`, error);
  }
}

async function loadSlices(): Promise<void> {
  try {
    const reply = await fetch(`${folder}slices.json`);
    const list = Object.entries((await reply.json()) as Record<string, string>);
    slices = list.map(([file, ranges]) => ({ file, ranges, loading: new Map(), loaded: new Set() }));
    sliceOf = new Uint8Array(0x30000);
    slices.forEach(({ ranges }, i) => {
      for (const range of ranges.split(',')) {
        const [first = 0, last = first] = range.split('-').map((hex) => parseInt(hex, 16));
        sliceOf.fill(i + 1, first, last + 1);
      }
    });
  } catch (error) {
    console.warn('the list of font slices is missing', error);
  }
}
