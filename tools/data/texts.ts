/*
 * Builds the JSON files of texts, result codes and battle log lines, each merged from a folder of
 * files. merge does the reading and the checks for the three builders, which differ in folder,
 * allowed keys and allowed values; the first bad entry stops the build with its place. The texts
 * also get a declaration file with one member per key.
 */
import { Mistake } from './Mistake';
import { filesIn, placeOf, readJson } from './sources';
import type { Files } from './write';

/** Merges the JSON files of a folder. A key that two files have is a mistake. */
export function merge<T>(
  folder: string,
  isValue: (value: unknown) => value is T,
  what: string,
  isKey = /./,
): Record<string, T> {
  const all: Record<string, T> = {}, from = new Map<string, string>();
  for (const file of filesIn(folder, '.json')) {
    for (const [key, value] of Object.entries(readJson(file))) {
      if (!isKey.test(key)) throw new Mistake(`${placeOf(file, [key])}: ${key} cannot be a key here`);
      if (from.has(key)) throw new Mistake(`${placeOf(file, [key])}: ${key} is in ${from.get(key)} already`);
      if (!isValue(value)) throw new Mistake(`${placeOf(file, [key])}: ${key} is not ${what}`);
      from.set(key, file);
      all[key] = value;
    }
  }
  return all;
}

const isText = (value: unknown): value is string => typeof value === 'string';

function isTextOrList(value: unknown): value is string | string[] {
  return isText(value) || (Array.isArray(value) && value.every(isText));
}

/** The texts of all features, by key. */
export function buildTexts(): Files {
  // Keys become member names without quotes in the declaration, so one with a dot or a dash must
  // not pass.
  const texts = merge('game/texts', isTextOrList, 'a text or a list of texts', /^\w+$/);
  const keys = Object.entries(texts).map(([key, text]) => {
    const hint = JSON.stringify(text).replaceAll('*/', '* /');
    return `  /** ${hint} */\n  ${key}: ${isText(text) ? 'string' : 'readonly string[]'};`;
  });
  return {
    'public/config/i18n_cn.json': JSON.stringify(texts),
    'types/texts.d.ts': `export interface Texts {\n${keys.join('\n')}\n}\n`,
  };
}

/** What the server's result codes mean. */
export function buildErrors(): Files {
  return { 'public/config/error_msg.json': JSON.stringify(merge('game/errors', isText, 'a text', /^\d+$/)) };
}

/** What the battle log says, by number. */
export function buildLogs(): Files {
  return { 'public/config/log_tex.json': JSON.stringify(merge('game/logs', isText, 'a text', /^\d+$/)) };
}
