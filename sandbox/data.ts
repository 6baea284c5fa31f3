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

/** What was read since the server last waited: one question asks for the same things thousands of times. */
const fresh = new Map<string | symbol, any>();

function look(name: string | symbol, read: () => unknown): any {
  if (!fresh.size) queueMicrotask(() => fresh.clear());
  const value = read();
  fresh.set(name, value);
  return value;
}

/** The tables that the client plays by, as they stand in `game/` now. */
export const tables = new Proxy({} as Tables, { get: (_, name) => fresh.get(name) ?? look(name, () => read(String(name))) });

const ERRORS = 'game/errors';
const readErrors = () => Object.assign({}, ...filesIn(ERRORS, '.json').map(readJson));

/** What the player reads when he is refused with that code. */
export const errorText = (code: number): string | undefined => (fresh.get(ERRORS) ?? look(ERRORS, readErrors))[code];

export const buildFile = (name: string) => join(ROOT, 'build/public', name);
