import { readFileSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { codesOf } from './ranges';
import { root } from './source';

const always = codesOf('U+20-7E,U+A0-FF,U+2010-2027,U+2030-205E,U+2190-2199,U+2460-2473,U+25A0-25FF,U+2605-2606,'
  + 'U+3000-301F,U+FF01-FF5E,U+FFE5');
/** So many that all Chinese texts use most come along with the game's own. */
const frequent = 2500;
/** So many that the game's own texts use most come along with the first screens'. */
const common = 500;
const firstScreens = [
  'src/login', 'src/main', 'src/ui/kit', 'game/texts/login.json', 'game/errors/login.json', 'game/texts/framework.json', 'game/files/config',
];

/** Every character that the game's own texts, tables and sources hold, and the most frequent ones beside them. */
export function gameCharacters(slices: Map<string, number[]>): Set<number> {
  const found = new Set([...always, ...usesIn('game', 'src').keys()]);
  addFrequent(slices, found);
  return found;
}

/** Those that the game begins with. */
export function firstCharacters(): Set<number> {
  const byUse = [...usesIn('game', 'src')].sort(([, a], [, b]) => b - a);
  return new Set([...always, ...usesIn(...firstScreens).keys(), ...byUse.slice(0, common).map(([code]) => code)]);
}

/** How often some files, or all in some folders, use each character that is not of the Latin letters. */
function usesIn(...paths: string[]): Map<number, number> {
  const uses = new Map<number, number>();
  for (const path of paths.flatMap(filesIn)) {
    for (const character of readFileSync(path, 'utf8').match(/[^\0-\x7f]/gu) ?? []) {
      const code = character.codePointAt(0)!;
      uses.set(code, (uses.get(code) ?? 0) + 1);
    }
  }
  return uses;
}

function filesIn(path: string): string[] {
  const whole = join(root, path);
  if (!statSync(whole).isDirectory()) return [whole];
  const files = readdirSync(whole, { recursive: true, encoding: 'utf8' });
  return files.filter((file) => /(?<!\.test)\.(json|ts|txt|csv)$/.test(file)).map((file) => join(whole, file));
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
