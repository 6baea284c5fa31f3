import { createHash } from 'node:crypto';
import { copyFileSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import subsetFont from 'subset-font';
import { firstCharacters, gameCharacters } from './characters';
import { codesOf, rangesOf } from './ranges';
import { license, packages, root, sliceFont, sliceRanges, weights, wholeFont, type Weight } from './source';
import { readWidths } from './trueType';

const target = join(root, 'build/public/font');
const stamp = join(root, 'build/font.stamp');

/**
 * Makes the game's font. Of each weight there is a file with what the first screens show, loaded at the start, one with
 * what else the game's texts use, and the rest in slices that are loaded when a text needs them. Does nothing while the
 * characters and the font stay the same.
 */
export async function buildFont(): Promise<void> {
  const slices = new Map(
    Object.entries(JSON.parse(readFileSync(sliceRanges, 'utf8')) as Record<string, string>).map(
      ([name, ranges]) => [name.replace(/[[\]]/g, ''), codesOf(ranges)],
    ),
  );
  const first = firstCharacters(), game = [...gameCharacters(slices)].sort((a, b) => a - b);
  const parts = { first: game.filter((code) => first.has(code)), game: game.filter((code) => !first.has(code)) };
  const state = createHash('sha256').update(JSON.stringify(parts));
  for (const file of [...packages, import.meta.filename]) state.update(readFileSync(file));
  const now = state.digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now && existsSync(target)) return;

  const fonts = new Map<string, Buffer>();
  for (const weight of weights) {
    for (const [name, codes] of Object.entries(parts)) fonts.set(`${name}-${weight}`, await fontOf(codes, weight));
  }

  rmSync(stamp, { force: true });
  rmSync(target, { recursive: true, force: true });
  mkdirSync(target, { recursive: true });
  for (const [name, font] of fonts) writeFileSync(join(target, `${name}.woff2`), font);
  writeSlices(slices, new Set(game), { game: rangesOf(parts.game) });
  copyFileSync(license, join(target, 'OFL.txt'));
  writeFileSync(stamp, now);
}

/** No kerning, ligatures or trimmed punctuation: characters are as wide as the width table says. */
const fontOf = (codes: readonly number[], weight: Weight): Promise<Buffer> =>
  subsetFont(readFileSync(wholeFont(weight)), String.fromCodePoint(...codes), {
    targetFormat: 'woff2',
    keepFeatures: [],
    dropTables: ['GPOS', 'GSUB', 'GDEF', 'BASE', 'STAT', 'vhea', 'vmtx'],
    noHinting: true,
  });

/** The slices' ranges also name characters that the font does not have. */
function writeSlices(slices: Map<string, number[]>, have: Set<number>, list: Record<string, string>) {
  const all = readWidths(wholeFont(400));
  for (const [name, codes] of slices) {
    const rest = codes.filter((code) => all.has(code) && !have.has(code)).sort((a, b) => a - b);
    if (!rest.length) continue;
    list[name] = rangesOf(rest);
    for (const weight of weights) copyFileSync(sliceFont(name, weight), join(target, `${name}-${weight}.woff2`));
  }
  writeFileSync(join(target, 'slices.json'), JSON.stringify(list));
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) void buildFont();
