import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Tables } from '../build/types/tables';
import { filesIn, readJson } from '../tools/data/sources';

/** Where the project lies. */
export const ROOT = fileURLToPath(new URL('..', import.meta.url));

let places: Map<string, string> | undefined;

function read(name: string) {
  places ??= new Map(filesIn('game/tables', '.json').map((file) => [basename(file, '.json'), file]));
  const file = places.get(name);
  if (!file) throw new Error(`there is no table ${name}`);
  return readJson(file);
}

/** The tables that the client plays by, as they stand in `game/` now. */
export const tables = new Proxy({} as Tables, { get: (_, name) => read(String(name)) });

/** What the player reads when he is refused with that code. */
export function errorText(code: number): string | undefined {
  return filesIn('game/errors', '.json')
    .map((file) => readJson(file)[code])
    .find(Boolean);
}

export const buildFile = (name: string) => join(ROOT, 'build/public', name);
