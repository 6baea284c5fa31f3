import { existsSync, readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { codesOf } from './ranges';
import { root } from './source';

const always = codesOf('U+20-7E,U+A0-FF,U+2010-2027,U+2030-205E,U+2190-2199,U+2460-2473,U+25A0-25FF,U+2605-2606,'
  + 'U+3000-301F,U+FF01-FF5E,U+FFE5');
const frequent = 2500;

/** Every character that the game's own texts, tables and sources hold, and the most frequent ones beside them. */
export function gameCharacters(slices: Map<string, number[]>): Set<number> {
  const found = new Set(always);
  for (const folder of ['game', 'src']) addFrom(join(root, folder), found);
  addFrequent(slices, found);
  return found;
}

function addFrom(folder: string, found: Set<number>) {
  if (!existsSync(folder)) return;
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = join(entry.parentPath, entry.name);
    if (entry.isDirectory()) addFrom(path, found);
    else if (/\.(json|ts|txt|csv)$/.test(entry.name) && !entry.name.endsWith('.test.ts')) {
      const special = readFileSync(path, 'utf8').match(/[^\0-\x7f]/gu) ?? [];
      for (const character of special) found.add(character.codePointAt(0)!);
    }
  }
}

/** The slices are numbered by how often their characters are used, the most frequent last. */
function addFrequent(slices: Map<string, number[]>, found: Set<number>) {
  const byUse = [...slices].filter(([name]) => /^\d+$/.test(name)).sort(([a], [b]) => Number(b) - Number(a));
  let count = 0;
  for (const [, codes] of byUse) {
    if (count >= frequent) return;
    for (const code of codes) found.add(code);
    count += codes.length;
  }
}
