import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { basename } from 'node:path';
import { Mistake } from './Mistake';

/** Where `game/` and `build/` lie. */
export const project = { folder: '.' };

const pathOf = (file: string) => `${project.folder}/${file}`;

export const isThere = (file: string) => existsSync(pathOf(file));

export const readBytes = (file: string) => readFileSync(pathOf(file));

const readText = (file: string) => readFileSync(pathOf(file), 'utf8');

/** All files below a folder with this ending, by path. */
export function filesIn(folder: string, ending: string): string[] {
  if (!isThere(folder)) return [];
  return readdirSync(pathOf(folder), { withFileTypes: true })
    .flatMap((entry) => {
      const path = `${folder}/${entry.name}`;
      return entry.isDirectory() ? filesIn(path, ending) : path.endsWith(ending) ? [path] : [];
    })
    .sort();
}

/** The file's name without folder and ending. */
export const nameOf = (file: string) => basename(file).replace(/\.\w+$/, '');

/** Tells one state of a file from another without reading it; empty where there is none. */
export function stampOf(file: string): string {
  const stat = statSync(pathOf(file), { throwIfNoEntry: false });
  return stat ? `${stat.mtimeMs} ${stat.size}` : '';
}

/** What `readOnce` has read. */
export const kept = new Map<string, { stamp: string; value: unknown }>();

/** What `read` makes of a file, kept until the file changes. */
export function readOnce<T>(file: string, read: (text: string, file: string) => T): T {
  const stamp = stampOf(file);
  const known = kept.get(file);
  if (known?.stamp === stamp) return known.value as T;
  const value = read(readText(file), file);
  kept.set(file, { stamp, value });
  return value;
}

/** Reads a JSON file. A key that stands twice in one record is a mistake. */
export function readJson(file: string): any {
  return readOnce(file, (text) => {
    let value: unknown;
    try {
      value = JSON.parse(text);
    } catch (error) {
      const message = (error as Error).message;
      const at = Number(/position (\d+)/.exec(message)?.[1] ?? text.length);
      throw new Mistake(`${file}:${lineAt(text, at)}: ${message.replace(/ in JSON at position.*/, '')}`);
    }
    eachKey(text, (path, at, twice) => {
      if (twice) throw new Mistake(`${file}:${lineAt(text, at)}: ${path.join('.')} is there twice`);
    });
    return value;
  });
}

/** `file:line` of the value that these keys lead to. */
export function placeOf(file: string, keys: string[]): string {
  const text = readText(file);
  let found = 0;
  eachKey(text, (path, at) => {
    if (path.length <= keys.length && path.every((key, i) => key === keys[i])) found = at;
  });
  return `${file}:${lineAt(text, found)}`;
}

const lineAt = (text: string, at: number) => text.slice(0, at).split('\n').length;

function eachKey(text: string, visit: (path: string[], at: number, twice: boolean) => void) {
  const token = /"((?:[^"\\]|\\.)*)"(\s*:)?|[{}]/g;
  const path: string[] = [], seen: Set<string>[] = [];
  for (let found = token.exec(text); found; found = token.exec(text)) {
    if (found[0] === '{') {
      seen.push(new Set());
      path.push('');
    } else if (found[0] === '}') {
      seen.pop();
      path.pop();
    } else if (found[2]) {
      const key = found[1]!, keys = seen.at(-1)!;
      path[path.length - 1] = key;
      visit(path, found.index, keys.has(key));
      keys.add(key);
    }
  }
}
